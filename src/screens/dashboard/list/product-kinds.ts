import { typeNames } from "@/nodes/profile";
import { bulbTypes, plugTypes } from "@/nodes/vocabulary";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const names = defineMessages({
  heating: { id: "dashboard.kind.heating", defaultMessage: "Heating" },
  hotWater: { id: "dashboard.kind.hot-water", defaultMessage: "Hot water" },
  valve: { id: "dashboard.kind.valve", defaultMessage: "Radiator valve" },
  light: { id: "dashboard.kind.light", defaultMessage: "Light" },
  group: { id: "dashboard.kind.group", defaultMessage: "Group" },
  plug: { id: "dashboard.kind.plug", defaultMessage: "Plug" },
  siren: { id: "dashboard.kind.siren", defaultMessage: "Siren" },
  contactSensor: { id: "dashboard.kind.contact-sensor", defaultMessage: "Contact sensor" },
  motionSensor: { id: "dashboard.kind.motion-sensor", defaultMessage: "Motion sensor" },
  leakSensor: { id: "dashboard.kind.leak-sensor", defaultMessage: "Leak sensor" },
  camera: { id: "dashboard.kind.camera", defaultMessage: "Camera" },
  audioHub: { id: "dashboard.kind.audio-hub", defaultMessage: "Audio hub" },
  boilerMonitor: { id: "dashboard.kind.boiler-monitor", defaultMessage: "Boiler monitor" },
  energyDisplay: { id: "dashboard.kind.energy-display", defaultMessage: "Energy display" },
  charger: { id: "dashboard.kind.charger", defaultMessage: "EV charger" },
  heatPump: { id: "dashboard.kind.heat-pump", defaultMessage: "Heat pump" },
  tank: { id: "dashboard.kind.tank", defaultMessage: "Hot water tank" },
  other: { id: "dashboard.kind.other", defaultMessage: "Other device" },
});

/** What users see as one kind of product, though the home may know several types of it. */
export interface ProductKind {
  name: MessageDescriptor;
  types: readonly string[];
}

const kinds: readonly ProductKind[] = [
  { name: names.heating, types: [typeNames.HEATING] },
  { name: names.hotWater, types: [typeNames.HOT_WATER] },
  { name: names.valve, types: [typeNames.TRV_CONTROL] },
  { name: names.light, types: bulbTypes },
  { name: names.group, types: [typeNames.PRODUCT_GROUP] },
  { name: names.plug, types: plugTypes },
  { name: names.siren, types: [typeNames.SIREN] },
  { name: names.contactSensor, types: [typeNames.CONTACT_SENSOR] },
  { name: names.motionSensor, types: [typeNames.MOTION_SENSOR] },
  { name: names.leakSensor, types: [typeNames.LEAK_SENSOR] },
  { name: names.camera, types: [typeNames.CORVEL_CAMERA] },
  { name: names.audioHub, types: [typeNames.QUENTA] },
  { name: names.boilerMonitor, types: [typeNames.HEAT_SAGE] },
  { name: names.energyDisplay, types: [typeNames.CAD] },
  { name: names.charger, types: [typeNames.EV_CHARGER] },
  { name: names.heatPump, types: [typeNames.HEAT_PUMP] },
  { name: names.tank, types: [typeNames.MIXERGY] },
];
const kindsByType = new Map(kinds.flatMap((kind) => kind.types.map((type) => [type, kind] as const)));
const otherKind: ProductKind = { name: names.other, types: [] };

export const getKind = (type: string): ProductKind => kindsByType.get(type) ?? otherKind;
