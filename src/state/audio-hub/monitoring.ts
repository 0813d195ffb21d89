import { createSelector } from "@reduxjs/toolkit";
import { encode } from "@/nodes/encode";
import { typeNames } from "@/nodes/profile";
import { setAppSettings } from "@/state/app-settings/actions";
import { QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { type Change, change } from "@/state/nodes/change";
import { productProp, productState } from "@/state/products/selectors";
import { getIdFromParentByType } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";

// Whether the part of an audio hub that listens does so.

/** The listening part of a hub. */
export const getQuentaIdByParentId = (state: RootState, { parent }: { parent: string }) =>
  getIdFromParentByType(state, { parent, type: typeNames.QUENTA });

const getIsMuted = productState("mute", true);
export const getIsMonitoringAll = (state: RootState, props: { id: string }) => !getIsMuted(state, props);

/** How a hub begins to listen for the first time. */
export const defaultMuting = {
  mute: false,
  sensors: { SMOKE_CO: true, GLASS_BREAK: true, DOG_BARK: true },
};

interface Toggle {
  productId: string;
  /** Whether the hub listens now, and so is to be muted. */
  isMonitoring: boolean;
}

/** Lets a hub listen for the first time, with all of its sensors. */
export const setDefaultMuting =
  ({ productId }: Pick<Toggle, "productId">): Change =>
  async (dispatch) => {
    const isTaken = await dispatch(change((nodes) => encode(productId, "quenta", defaultMuting, nodes)));
    if (isTaken) dispatch(setAppSettings({ [QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE]: true }));
    return isTaken;
  };

/** Mutes a hub that listens, and the other way round. */
export const toggleMonitoringAll =
  ({ productId, isMonitoring }: Toggle): Change =>
  (dispatch, getState) => {
    const isFirst = !getAppSetting(getState(), QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE);
    // Somebody else in the home may have let it listen already.
    if (isFirst && !isMonitoring) return dispatch(setDefaultMuting({ productId }));
    return dispatch(change((nodes) => encode(productId, "quenta", { mute: isMonitoring }, nodes)));
  };

const NO_SENSORS: Record<string, never> = {};

/** The sensor that has been hearing its sound for the longest time. */
export const getActiveSensor = createSelector(
  [productProp("sensors", NO_SENSORS)],
  (sensors): { sensor: string } | undefined => {
    const active = Object.entries(sensors).filter(([, { active }]) => active);
    const [first] = active.sort(([, a], [, b]) => (a.start ?? 0) - (b.start ?? 0));
    return first && { sensor: first[0] };
  },
);

/** The sounds that an audio hub listens for, in the order in which they are listed. */
const SENSORS = ["SMOKE_CO", "GLASS_BREAK", "DOG_BARK"] as const;
export interface Sensor {
  label: string;
  isMonitoring: boolean;
}

const getSensors = productState("sensors", NO_SENSORS);
export function getSortedSensors(state: RootState, props: { id: string }): Sensor[] {
  const sensors = getSensors(state, props);
  return SENSORS.filter((label) => label in sensors).map((label) => ({
    label,
    isMonitoring: sensors[label] === true,
  }));
}

export const anySensorCurrentlyMonitoring = (sensors: readonly Sensor[]) =>
  sensors.some(({ isMonitoring }) => isMonitoring);

const setSensors = (productId: string, sensors: Record<string, boolean>): Change =>
  change((nodes) => encode(productId, "quenta", { sensors }, nodes));

export const toggleMonitoringSensor = ({ productId, label, isMonitoring }: Sensor & { productId: string }) =>
  setSensors(productId, { [label]: !isMonitoring });

/** Switches all sensors off if one is on, else all of them on. */
export function toggleMonitoringSensorAll({
  productId,
  sensors,
}: {
  productId: string;
  sensors: readonly Sensor[];
}) {
  const isWanted = !anySensorCurrentlyMonitoring(sensors);
  return setSensors(productId, Object.fromEntries(sensors.map(({ label }) => [label, isWanted])));
}
