import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  sirenLightOn: { id: "security-dashboard.siren-light.on", defaultMessage: "Light on" },
  sirenLightOff: { id: "security-dashboard.siren-light.off", defaultMessage: "Light off" },
  open: { id: "security-dashboard.tile.open", defaultMessage: "Open" },
  closed: { id: "security-dashboard.tile.closed", defaultMessage: "Closed" },
  motion: { id: "security-dashboard.tile.motion", defaultMessage: "Motion now" },
  noMotion: { id: "security-dashboard.tile.no-motion", defaultMessage: "No motion" },
  cameras: { id: "security-dashboard.zone.cameras", defaultMessage: "Cameras" },
  noZone: { id: "security-dashboard.zone.none", defaultMessage: "Other devices" },
  empty: {
    id: "security-dashboard.devices.empty",
    defaultMessage: "No device watches over your home yet.",
  },
});
