import { sirenReaders } from "@/nodes/alarm/siren";
import { findSiren, name, online } from "@/nodes/alarm/siren-light";
import type { Reader } from "@/nodes/readers";
import { getDevicePowerSupplyType } from "@/state/devices/field-selectors";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductParentId } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsSirenLight } from "./place-selectors";

// What a siren tells of itself, and what its light tells of the siren. Nothing for a node that isn't there.

const ofNode =
  <T>(read: Reader<T>) =>
  (state: RootState, id: string) =>
    read(selectNodeById(state, id)?.featureAttributes);

export const getAlarmActive = ofNode(sirenReaders.alarmActive);
export const getSirenLevel = ofNode(sirenReaders.sirenLevel);
export const getWarningMode = ofNode(sirenReaders.warningMode);
export const getWarningDuration = ofNode(sirenReaders.warningDuration);
export const getMaxDuration = ofNode(sirenReaders.maxDuration);
export const getStrobeEnabled = ofNode(sirenReaders.strobeEnabled);
export const getStrobeLevel = ofNode(sirenReaders.strobeLevel);
export const getStrobeDutyCycle = ofNode(sirenReaders.strobeDutyCycle);

/** Whether a light is built into a siren. */
export const getIsSiren = (state: RootState, id: string) => {
  const light = selectNodeById(state, id);
  return light !== undefined && findSiren(light, selectAllNodes(state)) !== undefined;
};
/** Whether the siren of a light can be reached. */
export const getOnline = (state: RootState, id: string) => {
  const light = selectNodeById(state, id);
  return light && online(light, selectAllNodes(state));
};
export const getName = (state: RootState, id: string) => {
  const light = selectNodeById(state, id);
  return light && name(light, selectAllNodes(state));
};

/** Whether a light can't shine: that of a siren needs the mains. */
export const getIsLightWithoutPower = (state: RootState, props: { id: string }) =>
  getIsSirenLight(state, props) &&
  getDevicePowerSupplyType(state, { id: getProductParentId(state, props) ?? "" }) === "BATTERY";
