import { HOME_HOME_MANAGEMENT, MULTI_FACTOR_AUTH } from "@/api/rights";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { buildKey, SEEN_OFFER, SEEN_TRV_GROUP_DOT } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getIsFlstLogin, getIsMfaActionRequired, getIsPhoneVerified } from "@/state/application/selectors";
import { getBetaLabFeatures } from "@/state/beta-labs/selectors";
import { getConfig } from "@/state/config/selectors";
import { getIsHubOnline } from "@/state/devices/selectors";
import {
  getIsBetaLabsEnabled,
  getIsBoilerServiceOffered,
  getTRVGroupBetaEnabled,
} from "@/state/feature-flags/selectors";
import { getIsCurrentHomePrimary, getIsUserTypeOwner } from "@/state/homes/selectors";
import { getActiveInAppOffer } from "@/state/offers/selectors";
import {
  getGuestPermissionKey,
  getUserPermissionKey,
  hasPermission,
  hasPermissionsDocument,
} from "@/state/permissions/selectors";
import { getIsHublessCustomer } from "@/state/products/selectors";
import { getHasHeating } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import {
  getIsSecurityHomeWithSecurityInstalled,
  getIsUserInSecurityMode,
  getUnseenEmergency,
} from "@/state/security/selectors";
import { getUserCountry } from "@/state/user/selectors";
import { initialState } from "./reducer";

/** The slice joins the store with the first session, so it may be missing. */
export const getAppMenu = (state: Partial<Pick<RootState, "appMenu">>) => state.appMenu ?? initialState;
export const getIsNavigationVisible = (state: RootState) => getAppMenu(state).isNavigationVisible;

/** Which rows the side menu begins with. */
export const menuTypes = { DEFAULT: "DEFAULT", SECURITY: "SECURITY" } as const;
export type MenuType = keyof typeof menuTypes;

export const getMenuType = (state: RootState): MenuType =>
  getIsUserInSecurityMode(state) ? menuTypes.SECURITY : menuTypes.DEFAULT;

/** The app setting that keeps whether the user has opened the alarm from the menu. */
export const KEEPWARD_MENU_SEEN = "keepward-menu-seen";

/** Whether the user has still to see what sets this app setting. */
export const getIsUnseen = (state: RootState, key: string) =>
  getAppSettingsLoaded(state) && getAppSetting(state, key) !== true;

/** Whether the menu leads to the home's alarm. */
export const getHasSecuritySwitch = (state: RootState) =>
  screens.has(screenIds.security) && getIsSecurityHomeWithSecurityInstalled(state);
/** Whether the menu points out the alarm, since the user hasn't opened it from there yet. */
export const getIsKeepwardLiteMenuFirstTime = (state: RootState) =>
  getHasSecuritySwitch(state) && getIsUnseen(state, KEEPWARD_MENU_SEEN);

/** Where there is a page of offers. */
export const OFFER_COUNTRIES = ["GB", "IE"];
/** Whether there is an offer that the user hasn't seen yet. */
export function getHasNewOffer(state: RootState): boolean {
  const offer = getActiveInAppOffer(state);
  const isOpen = OFFER_COUNTRIES.includes(getUserCountry(state));
  return isOpen && offer !== undefined && getIsUnseen(state, buildKey(SEEN_OFFER, offer.id ?? ""));
}

export const getHasNewValveGroups = (state: RootState) =>
  getTRVGroupBetaEnabled(state) && !getIsHublessCustomer(state) && getIsUnseen(state, SEEN_TRV_GROUP_DOT);

/** Whether the user still has to make the account safe. */
export const getIsAccountUnsafe = (state: RootState) =>
  getIsMfaActionRequired(state) || !getIsPhoneVerified(state);

/** People who may not set up a second factor can't see who else has access either. */
const getHidesPeople = (state: RootState) =>
  hasPermissionsDocument(state) && !hasPermission(state, getUserPermissionKey(state, MULTI_FACTOR_AUTH));

/** The right to change the current home itself. */
export const getHomeManagementKey = (state: RootState) => getGuestPermissionKey(state, HOME_HOME_MANAGEMENT);

const textAt = (state: RootState, key: string) => {
  const value = getConfig(state, key);
  return typeof value === "string" ? value : "";
};

/** What the rows of the side menu may depend on. */
export const getNavigationMenuValues = (state: RootState) => ({
  countryCode: getUserCountry(state),
  shopUrl: textAt(state, "shop:url"),
  helpUrl: textAt(state, "help:helpLink"),
  isFlst: getIsFlstLogin(state),
  isCurrentHomePrimary: getIsCurrentHomePrimary(state),
  isHubOnline: getIsHubOnline(state),
  hidePeopleInClassicHomes: getHidesPeople(state),
  keepwardSettingsNotifications: getConfig(state, "features:keepwardSettingsNotifications") === true,
  isMFAActionRequired: getIsMfaActionRequired(state),
  isOwner: getIsUserTypeOwner(state),
  isSecurityHomeWithSecurityInstalled: getIsSecurityHomeWithSecurityInstalled(state),
  isBetaLabsEnabled: getIsBetaLabsEnabled(state) && getBetaLabFeatures(state).length > 0,
  isPhoneVerified: getIsPhoneVerified(state),
  emergency: getUnseenEmergency(state),
  isBoilerServiceOffered: getIsBoilerServiceOffered(state) && getHasHeating(state),
});
export type NavigationMenuValues = ReturnType<typeof getNavigationMenuValues>;
