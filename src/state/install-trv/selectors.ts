import { createSelector } from "@reduxjs/toolkit";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { getDeviceItems } from "@/state/devices/selectors";
import { getTrvCompatibleHeatingZones } from "@/state/heating-control/selectors";
import {
  getPatchHubInterval,
  getPollErrorsBeforeStop,
  getPollInterval,
} from "@/state/install-devices/selectors";
import { createItemsSelector } from "@/state/items-selector";
import type { RootState } from "@/state/root-reducer";
import { getTrvProductByDeviceId } from "@/state/valves/readers";
import { getTrvMountingModeActive } from "@/state/valves/selectors";

export const getAdaptor = ({ installTrv }: RootState) => installTrv.adaptor;
export const getIsSearchingForTRVControls = ({ installTrv }: RootState) =>
  installTrv.isSearchingForTRVControls;
export const getHasFoundAllTRVControls = ({ installTrv }: RootState) => installTrv.hasFoundAllTRVControls;

export const getSearchFailure = ({ installTrv }: RootState) => installTrv.searchFailure;
export const getFirstSearchAt = ({ installTrv }: RootState) => installTrv.firstSearchAt;
export const getIsUnmounting = ({ installTrv }: RootState) => installTrv.isUnmounting;
export const getHasUnmountingFailed = ({ installTrv }: RootState) => installTrv.hasUnmountingFailed;
export const getIsSavingChoices = ({ installTrv }: RootState) => installTrv.isSavingChoices;
export const getUnsavedChoices = ({ installTrv }: RootState) => installTrv.unsavedChoices;

/** Whether a valve has joined the home, and was never told that it is on its radiator. */
export const getIsToBeSetUp = (state: RootState, device: DeviceItem) =>
  device.type === typeNames.TRV && device.props.online === true && getTrvMountingModeActive(state, device);

export const getDiscoveredDevices = ({ installTrv }: RootState) => installTrv.discoveredDevices;
export const getDiscoveredTRVs = createSelector([getDiscoveredDevices], (devices) =>
  devices.filter(({ type }) => type === typeNames.TRV),
);

/** The same valves as the home holds them now, under the names that they have been given since. */
export const getNewlyInstalledTRVDevices = createItemsSelector(
  [getDiscoveredTRVs, getDeviceItems],
  (found, devices) => found.map((valve) => devices.find(({ id }) => id === valve.id) ?? valve),
);
export const getFirstInstalledTRVName = (state: RootState) =>
  getNewlyInstalledTRVDevices(state)[0]?.state.name ?? "";
/** What controls them, as far as the home has that already. */
export const getNewlyInstalledTRVProductIds = (state: RootState) => [
  ...new Set(getDiscoveredTRVs(state).flatMap(({ id }) => getTrvProductByDeviceId(state, id)?.id ?? [])),
];

/** The zones that a valve can call for heat. The id is the one that its links hold. */
export const getLinkableHeatingZones = createSelector([getTrvCompatibleHeatingZones], (zones) =>
  zones.map(({ props, state }) => ({ id: String(props.zone), name: state.name ?? "" })),
);
export const getCanEnableHeatOnDemand = (state: RootState) => getTrvCompatibleHeatingZones(state).length > 0;

/** The pauses of every search through the hub, in milliseconds. */
export const getInstallTrvDevicesPollInterval = getPollInterval;
export const getInstallTrvHubPollInterval = getPatchHubInterval;
/** So many reads of the home may fail one after the other. */
export const getInstallTrvErrorLimit = getPollErrorsBeforeStop;
