import { homeKitStatusTypes } from "@/nodes/hub/homekit";
import { getIsProductionBuild } from "@/state/application/selectors";
import { getConfigText } from "@/state/config/selectors";
import { getHub, getIsHubTavik1 } from "@/state/devices/selectors";
import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

const getSlice = (state: RootState) => getHomeState(state).homekit;
export const getIsLoading = (state: RootState) => getSlice(state).isLoading;
export const getWasPaired = (state: RootState) => getSlice(state).wasPaired;
export const getWasUnpaired = (state: RootState) => getSlice(state).wasUnpaired;

/** Nothing for a hub that the phone's Home app can't control. */
const getHubHomeKit = (state: RootState) => getHub(state)?.props.homeKit;
export const getIsHomeKitHub = (state: RootState) => getHubHomeKit(state) !== undefined;

export const getHomeKitStatus = (state: RootState) =>
  getHubHomeKit(state)?.status ?? homeKitStatusTypes.DISABLED;
export const getHomeKitSetupCode = (state: RootState) => getHubHomeKit(state)?.setupCode?.reveal() ?? "";
/** A phone takes it only from the app of the store. From others, it wants the code. */
export const getHomeKitPayload = (state: RootState) =>
  (getIsProductionBuild(state) && getHubHomeKit(state)?.setupPayload?.reveal()) || "";

export const getHomeKitIsPaired = (state: RootState) =>
  getWasPaired(state) || (!getWasUnpaired(state) && (getHubHomeKit(state)?.paired ?? false));

/** The hub is ready, but has nothing with which a phone could add it. */
export const getIsFactoryProvisioned = (state: RootState) =>
  getHomeKitStatus(state) === homeKitStatusTypes.ENABLED &&
  !getHomeKitSetupCode(state) &&
  !getHomeKitPayload(state);

/** Hubs of the first generation have a page of their own. */
export const getHomekitUrl = (state: RootState) =>
  getConfigText(state, `help:${getIsHubTavik1(state) ? "homekitTavik1" : "homekit"}:url`);
