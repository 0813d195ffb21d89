import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type MenuItemDefinition, opens } from "@/parts/navigation-menu/menu-item";
import { trackAction } from "@/state/analytics/actions";
import { menuTypes } from "@/state/app-menu/selectors";
import { openWeb, openWebSSO } from "@/state/application/actions";
import { startSecurityGuide } from "@/state/guide/actions";
import type { FaqMenuItem } from "@/state/help/faq-links";
import { getTrackingScreenName, trackingEvents } from "@/state/help/tracking";
import { switchOnSecurityMode } from "@/state/security/actions";

const HELP_MENU = getTrackingScreenName("menu");

export interface HelpMenuValues {
  countryCode: string;
  faqMenuItem: FaqMenuItem | null;
  /** The real-time channel to the hub is up. */
  isLQCReady: boolean;
}

const reportFaqs = trackAction(HELP_MENU, trackingEvents.tapFAQs);

export const helpMenu: readonly MenuItemDefinition<HelpMenuValues>[] = [
  // The questions stand in the app, or on the country's own site.
  {
    id: "menu.help.faq",
    icon: "QUESTION",
    screen: screenIds.faq,
    renderIf: ({ faqMenuItem }) => faqMenuItem?.isExternal === false,
    onPress(dispatch) {
      dispatch(reportFaqs);
      void corvelNavigate.push(screenIds.faq);
    },
  },
  {
    id: "menu.help.faq",
    icon: "QUESTION",
    rightIcon: "EXTERNAL_LINK",
    renderIf: ({ faqMenuItem }) => faqMenuItem?.isExternal === true,
    onPress(dispatch, { faqMenuItem }) {
      dispatch(reportFaqs);
      if (faqMenuItem) dispatch(openWebSSO(faqMenuItem.path));
    },
  },
  {
    id: "menu.help.service-status",
    icon: "SERVICE",
    screen: screenIds.serviceStatus,
    onPress(dispatch) {
      dispatch(trackAction(HELP_MENU, trackingEvents.tapServiceStatus));
      void corvelNavigate.push(screenIds.serviceStatus);
    },
  },
  { id: "menu.help.setup-voice-assistant", icon: "MICROPHONE_ON", ...opens(screenIds.voiceAssistants) },
  {
    id: "menu.help.channel-status",
    icon: "CONNECTED",
    renderIf: ({ isLQCReady }) => isLQCReady,
    ...opens(screenIds.channelStatus),
  },
  {
    id: "menu.help.keep-ward-main",
    icon: "SHIELD",
    menuTypeFilter: menuTypes.SECURITY,
    ...opens(screenIds.securityHelpMenu),
  },
];

export interface SecurityHelpValues {
  keepwardHelpUrl: string;
}

export const securityHelpMenu: readonly MenuItemDefinition<SecurityHelpValues>[] = [
  { id: "menu.help.keep-ward-app-tutorials", icon: "PLAY", ...opens(screenIds.videoTutorials) },
  {
    id: "menu.help.take-tour",
    icon: "GUIDE",
    screen: screenIds.security,
    onPress(dispatch) {
      dispatch(switchOnSecurityMode());
      void corvelNavigate.popToRoot();
      dispatch(startSecurityGuide({ force: true }));
    },
  },
  {
    id: "menu.help.keep-ward-pages",
    icon: "HELP",
    rightIcon: "EXTERNAL_LINK",
    onPress: (dispatch, { keepwardHelpUrl }) => dispatch(openWeb(keepwardHelpUrl)),
  },
];
