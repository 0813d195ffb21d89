import { createSelector } from "@reduxjs/toolkit";
import { getConfig } from "@/state/config/selectors";
import { getHueBridgeId } from "@/state/devices/field-selectors";
import {
  getDeviceItems,
  getHubHasCapability,
  getHubId,
  getIsDevicesLoaded,
  getIsHubQuenta,
  getIsHubTavik1,
  getQuenta,
} from "@/state/devices/selectors";
import { getThermostatsForQPXUpgrade } from "@/state/devices/zone-selectors";
import { getHasHub } from "@/state/hub/selectors";
import { getUnfinishedUpgrade } from "@/state/install-qpx-upgrade/selectors";
import { getHasHublessProducts, getProductItems } from "@/state/products/selectors";
import { getHasHeating } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsNorthAmericaUser } from "@/state/user/selectors";

// What the home can add. As long as its devices aren't known, that is nothing of which there can be only one.

/** Whether something is connected to the hub. */
export const getHasDevices = createSelector(
  [getHasHub, getHubId, getDeviceItems],
  (hasHub, hubId, devices) =>
    Boolean(hasHub && hubId) && devices.some(({ id, parent }) => id !== hubId && parent === hubId),
);

export const getShowCorvelHub = (state: RootState) => getHasHub(state) === false;
export const getShowOtherDevices = (state: RootState) => getHasHub(state) === true;
export const getShowHubTavik1 = (state: RootState) => getShowOtherDevices(state) && getIsHubTavik1(state);
export const getShowTavik1UpgradeOrbit = (state: RootState) =>
  getShowOtherDevices(state) && !getIsHubQuenta(state);

/** The same page links the bridge and unlinks it. */
export const getShowPhilipsHue = (state: RootState) =>
  getHubHasCapability(state, "INSTALL_PHILIPS_HUE") || getHueBridgeId(state) !== undefined;

/** The first generation of hubs has one zone. */
const canAddZone = (state: RootState) =>
  getShowOtherDevices(state) &&
  !getIsHubTavik1(state) &&
  getConfig(state, "features:installAddZone") === true;
export const getShowAddThermostat = (state: RootState) => canAddZone(state) && !getHasHeating(state);
export const getShowAddZone = (state: RootState) => canAddZone(state) && getHasHeating(state);

export const getShowQPXReplacement = (state: RootState) =>
  getShowOtherDevices(state) &&
  getIsDevicesLoaded(state) &&
  (getThermostatsForQPXUpgrade(state).length > 0 || getUnfinishedUpgrade(state) !== undefined);
export const getShowAddTRV = (state: RootState) =>
  getShowOtherDevices(state) && !getIsNorthAmericaUser(state);

/** Whether there is nothing to control yet. */
export const getIsNewCustomer = (state: RootState) =>
  !getHasDevices(state) && !getHasHublessProducts(state) && !getQuenta(state);
/** Whether the menu of things to add stands in the dashboard's place. It never hides what another hub has brought. */
export const getShowsInstallAsHome = (state: RootState) =>
  getIsDevicesLoaded(state) && getIsNewCustomer(state) && getProductItems(state).length === 0;

export const getShowLogoutOption = (state: RootState) =>
  getShowCorvelHub(state) && !getHasHublessProducts(state) && !getHasDevices(state);
