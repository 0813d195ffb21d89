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
