import { encode } from "@/nodes/encode";
import { typeNames } from "@/nodes/profile";
import { QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE } from "@/state/alerts/ids";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAppSetting } from "@/state/app-settings/selectors";
import { type Change, change } from "@/state/nodes/change";
import { productState } from "@/state/products/selectors";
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

/** Mutes a hub that listens, and the other way round. The first time, it begins with all of its sensors. */
export const toggleMonitoringAll =
  ({ productId, isMonitoring }: Toggle): Change =>
  async (dispatch, getState) => {
    const isFirst = !getAppSetting(getState(), QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE);
    const wanted = isFirst ? defaultMuting : { mute: isMonitoring };
    const isTaken = await dispatch(change((nodes) => encode(productId, "quenta", wanted, nodes)));
    if (isTaken && isFirst) dispatch(setAppSettings({ [QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE]: true }));
    return isTaken;
  };

/** The sounds that an audio hub listens for, in the order in which they are listed. */
const SENSORS = ["SMOKE_CO", "GLASS_BREAK", "DOG_BARK"] as const;
export interface Sensor {
  label: string;
  isMonitoring: boolean;
}

const getSensors = productState<Record<string, boolean>>("sensors", {});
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
