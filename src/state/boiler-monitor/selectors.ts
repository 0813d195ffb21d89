import { createSelector } from "@reduxjs/toolkit";
import { heatSageFullStatusTypes, heatSageStatusTypes } from "@/nodes/boiler-monitor/vocabulary";
import { now } from "@/phone/clock";
import {
  buildKey,
  HSGF_ONBOARDING_CONTROL_VIEWED,
  HSGF_ONBOARDING_INTRO_VIEWED,
  HSGF_ONBOARDING_NOTIFICATIONS_SET,
  SYSTEM_CHECK_EXPIRY,
} from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import {
  getDeviceNativeIdentifier,
  getDeviceOnlineStatus,
  getIsHeatSageDeprecatedModel,
  getIsHeatSageFull,
} from "@/state/devices/field-selectors";
import { getCurrentTime } from "@/state/hub/selectors";
import { getProductItemById, getPropsForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import type { Fault } from "./faults";
import { initialMonitorState } from "./reducer";

interface ById {
  /** Of the boiler monitor. */
  id: string;
}

// What the monitor itself reports.

const getFailure = (state: RootState, id: string) => getPropsForProduct(state, { id })?.failure;

/** A failure that somebody has taken note of is none any more. */
export const getIsHSGFailing = (state: RootState, id: string) =>
  getFailure(state, id)?.failureStatus === heatSageStatusTypes.FAILURE;
export const getOnline = (state: RootState, id: string) => getDeviceOnlineStatus(state, { id });
export const getNativeIdentifier = (state: RootState, id: string) => getDeviceNativeIdentifier(state, { id });

/** What the product screen needs. */
export const getProductScreenProps = (state: RootState, { id }: ById) => ({
  id,
  product: getProductItemById(state, { id }),
  isHeatSageDeprecatedModel: getIsHeatSageDeprecatedModel(state, { id }),
  isOnline: getDeviceOnlineStatus(state, { id }),
});
/** What the page of the smaller editions needs. */
export const getStandardScreenProps = (state: RootState, { id }: ById) => ({
  isFailing: getIsHSGFailing(state, id),
  failureTimestamp: getFailure(state, id)?.failureTimestamp,
});

// How far the user knows the full edition.

const isSet = (key: string) => (state: RootState) => Boolean(getAppSetting(state, key));
export const getHsgfOnboardingIntroViewed = isSet(HSGF_ONBOARDING_INTRO_VIEWED);
export const getHsgfOnboardingControlViewed = isSet(HSGF_ONBOARDING_CONTROL_VIEWED);
export const getHsgfOnboardingNotificationsSet = isSet(HSGF_ONBOARDING_NOTIFICATIONS_SET);

/** Whether there is still something to get to know. Until the settings have been read, nobody is bothered. */
export const getShowHSGFOnboardingModal = (state: RootState) =>
  getAppSettingsLoaded(state) &&
  !(
    getHsgfOnboardingIntroViewed(state) &&
    getHsgfOnboardingControlViewed(state) &&
    getHsgfOnboardingNotificationsSet(state)
  );

/** For the badge of a monitor on the dashboard. */
export const getOnboardingCount = (state: RootState, id: string) =>
  Number(getIsHeatSageFull(state, { id }) && getShowHSGFOnboardingModal(state));

export const getIsOnboardingOffered = (state: RootState) => state.boilerMonitor.isOnboardingOffered;

// What the services of the full edition have told.

export const getMonitor = (state: RootState, { id }: ById) =>
  state.boilerMonitor.byDevice[id] ?? initialMonitorState;
export const getUsage = (state: RootState, props: ById) => getMonitor(state, props).usage;
export const getBurnInsights = (state: RootState, props: ById) => getMonitor(state, props).insights;

const NO_FAULTS: Fault[] = [];
/** Newest first. */
export const getFaultList = createSelector(
  [(state: RootState, props: ById) => getMonitor(state, props).faults ?? NO_FAULTS],
  (faults) => faults.toSorted((a, b) => b.timestamp - a.timestamp),
);
export const getOpenFaults = createSelector([getFaultList], (faults) =>
  faults.filter(({ state }) => state !== heatSageFullStatusTypes.CLOSED),
);
export const getAreFaultsRead = (state: RootState, props: ById) =>
  getMonitor(state, props).faults !== undefined;

export const buildSystemCheckKey = (id: string) => buildKey(SYSTEM_CHECK_EXPIRY, id);
/** Until when the monitor watches whether a repair has helped; nothing while it doesn't. */
export function getSystemCheckExpiry(state: RootState, { id }: ById): number | undefined {
  const expiry = getAppSetting(state, buildSystemCheckKey(id));
  return expiry === undefined || expiry === null || expiry === "" ? undefined : Number(expiry);
}
export const getIsInSystemCheck = (state: RootState, props: ById) =>
  (getSystemCheckExpiry(state, props) ?? 0) > (getCurrentTime(state) ?? now());
