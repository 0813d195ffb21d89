import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { logNavigation, trackAction, trackView } from "@/state/analytics/actions";
import { getHasNewOffer, type MenuType, OFFER_COUNTRIES } from "@/state/app-menu/selectors";
import { openWebSSO } from "@/state/application/actions";
import { getTrackingScreenName, trackingEvents } from "@/state/help/tracking";
import { getActiveInAppOffer } from "@/state/offers/selectors";
import { boilerService } from "@/state/offers/tracking";
import { switchOnSecurityMode } from "@/state/security/actions";
import { emergencyMessages } from "@/state/security/messages";
import { theme } from "@/theme/theme";
import { type MenuItemDefinition, opens } from "./menu-item";

const people: MenuItemDefinition = {
  id: "menu.people",
  icon: "MULTI_PROFILE",
  ...opens(screenIds.securityPeople),
  renderIf: ({ hidePeopleInClassicHomes }) => !hidePeopleInClassicHomes,
};
const manageDevices: MenuItemDefinition = {
  id: "menu.manage-devices",
  icon: "LIST_DEVICE_MENU",
  ...opens(screenIds.devices),
};

const myHome: MenuItemDefinition = { id: "menu.my-home", icon: "HOME", ...opens(screenIds.myHome) };

/** Stands above all else while it lasts, and leads to where the alarm is stopped. */
const emergencies = (["alarm", "sos", "grace"] as const).map(
  (kind): MenuItemDefinition => ({
    id: emergencyMessages[kind].id,
    icon: "ALARM",
    color: theme.colors.cranberry,
    isPrimary: true,
    renderIf: ({ emergency }) => emergency === kind,
    onPress: (dispatch) => void dispatch(switchOnSecurityMode()),
  }),
);

/** What the side menu begins with. */
export const ContextSpecificMenu: Record<MenuType, readonly MenuItemDefinition[]> = {
  DEFAULT: [
    ...emergencies,
    { id: "menu.add-device", icon: "PLUS", ...opens(screenIds.install) },
    manageDevices,
    { id: "menu.actions", icon: "ACTIONS", ...opens(screenIds.actions) },
    { id: "menu.groups", icon: "GROUP_CONTROL", ...opens(screenIds.groups) },
    myHome,
    people,
  ],
  SECURITY: [
    { id: "menu.security-settings", icon: "SHIELD", ...opens(screenIds.securitySettings) },
    people,
    {
      id: "menu.add-security-devices",
      icon: "PLUS",
      screen: screenIds.installKeepward,
      onPress: () => void corvelNavigate.showModal(screenIds.installKeepward),
    },
    manageDevices,
    myHome,
  ],
};

const opensAndLogs = (screen: PlainScreen): Pick<MenuItemDefinition, "screen" | "onPress"> => ({
  screen,
  onPress(dispatch) {
    dispatch(logNavigation(screen));
    void corvelNavigate.push(screen);
  },
});

/** What concerns the user, whatever the home shows. */
export const userMenu = ({ userIcon }: { userIcon: IconType }): MenuItemDefinition[] => [
  {
    id: "menu.recommendations-hub",
    icon: "SALES",
    isPrimary: true,
    limitedToCountries: ["GB", "IE"],
    onPress(dispatch, { shopUrl }) {
      dispatch(trackAction(getTrackingScreenName("menu"), trackingEvents.tapShop));
      dispatch(openWebSSO(shopUrl));
    },
  },
  { id: "menu.works-with", icon: "WORKS_WITH", isPrimary: true, ...opensAndLogs(screenIds.worksWithMenu) },
  { id: "menu.settings", icon: userIcon, isPrimary: true, ...opensAndLogs(screenIds.accountMenu) },
  { id: "menu.app-settings", icon: "SETTINGS", isPrimary: true, ...opens(screenIds.appSettingsMenu) },
  {
    id: "menu.help",
    icon: "HELP",
    isPrimary: true,
    limitedToCountries: ["GB", "US", "CA", "IT", "IE"],
    ...opens(screenIds.helpMenu),
  },
  {
    id: "menu.help-support",
    icon: "HELP",
    isPrimary: true,
    limitedToCountries: ["FR"],
    onPress(dispatch, { helpUrl }) {
      if (helpUrl) dispatch(openWebSSO(helpUrl));
    },
  },
];

/** What the side menu ends with. */
export const generalMenu: readonly MenuItemDefinition[] = [
  {
    id: "menu.offers",
    icon: "SAVINGS",
    limitedToCountries: OFFER_COUNTRIES,
    getSubtitle: (state) => getActiveInAppOffer(state)?.title,
    getShowDiscoveryDot: getHasNewOffer,
    ...opens(screenIds.recommendationsHub),
  },
  {
    id: "menu.boiler-service",
    icon: "SERVICE",
    screen: screenIds.boilerServiceUpsell,
    renderIf: ({ isBoilerServiceOffered }) => isBoilerServiceOffered,
    onPress(dispatch) {
      dispatch(trackView(boilerService.screen));
      void corvelNavigate.showModal(screenIds.boilerServiceUpsell);
    },
  },
  {
    id: "menu.beta-labs",
    icon: "IDEA",
    ...opens(screenIds.betaLabs),
    renderIf: ({ isBetaLabsEnabled }) => isBetaLabsEnabled,
  },
];
