import { defineMessages } from "@/texts/messages";

export const zoneMessages = defineMessages({
  save: { id: "camera.activity-zones.save", defaultMessage: "Save" },
  limit: {
    id: "camera.activity-zones.limit",
    defaultMessage:
      "{maxFrames, plural, one {There is room for one zone.} other {There is room for # zones.}}",
  },
  remove: { id: "camera.activity-zones.remove", defaultMessage: "Remove the zone" },
  grid: { id: "camera.activity-zones.grid", defaultMessage: "Picture" },
  gridHint: {
    id: "camera.activity-zones.grid-hint",
    defaultMessage: "Drag over the picture, or press Enter, to add a zone",
  },
  draw: {
    id: "camera.activity-zones.draw",
    defaultMessage: "Draw a zone with your finger.",
  },
  drawWhileOff: {
    id: "camera.activity-zones.draw-while-off",
    defaultMessage: "Draw a zone with your finger. It counts once you switch on Activity Zones.",
  },
  zone: { id: "camera.activity-zones.zone", defaultMessage: "Zone {number}" },
  zonePlace: {
    id: "camera.activity-zones.zone-place",
    defaultMessage: "column {column}, row {row}, {width} wide, {height} high",
  },
  zoneHint: {
    id: "camera.activity-zones.zone-hint",
    defaultMessage: "Arrows move it, with Shift they change its size, Delete removes it",
  },
  count: { id: "camera.activity-zones.count", defaultMessage: "{count} of {maxFrames} zones" },
});
