import { hotWater } from "../classes";
import { type Profile, sortOrders } from "../profile";
import { type Attributes, onOffReaders, waterHeaterReaders } from "../readers";
import { getBoostEnd, TRANSIENT } from "./boost";

function modeOf(attributes: Attributes): string | undefined {
  if (waterHeaterReaders.temporaryOperatingModeOverride(attributes) === TRANSIENT) return "BOOST";
  if (onOffReaders.mode(attributes) === "OFF") return "OFF";
  const mode = waterHeaterReaders.operatingMode(attributes);
  return mode === "ON" ? "MANUAL" : mode;
}

export const hotWaterProfile: Profile = {
  typeName: () => hotWater.TYPE_NAME,
  sortOrder: () => sortOrders.HOTWATER,
  decode: (node) => ({
    state: { mode: modeOf(node.featureAttributes), boostEnd: getBoostEnd(node) },
  }),
};
