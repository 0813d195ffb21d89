/*
 * Declares the rows of two help menus as data, each with an id, an icon and what a press does.
 * Rows that lead to a screen of the app take their behaviour from opens, while the others bring an
 * onPress that gets dispatch and the values of its menu. Where a row depends on the moment,
 * renderIf decides from those same values whether it applies.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { trackAction } from "@/state/analytics/actions";
import { type FaqMenuItem, menuTypes } from "@/state/app-menu/selectors";
import { openWeb, openWebSSO } from "@/state/application/actions";
import { startSecurityGuide } from "@/state/guide/actions";
import { switchOnSecurityMode } from "@/state/security/actions";
import { type MenuItemDefinition, opens } from "./menu-item";

export interface HelpMenuValues {
  countryCode: string;
  faqMenuItem?: FaqMenuItem;
  /** The real-time channel to the hub is up. */
  isLQCReady: boolean;
}

export const helpMenu: readonly MenuItemDefinition<HelpMenuValues>[] = [
  {
    id: "menu.help.faq",
    icon: "QUESTION",
    // An external path needs no entry in the screen table, but a path within the app does. Without
    // this test, a path that has no screen here would give a row that leads nowhere.
    renderIf: ({ faqMenuItem }) =>
      faqMenuItem !== undefined && (faqMenuItem.isExternal || screens.has(faqMenuItem.path)),
    onPress(dispatch, { faqMenuItem }) {
      // The row is not meant to show without an item, but the type still allows undefined, so this
      // narrows it for the lines below.
      if (!faqMenuItem) return;
      dispatch(trackAction("help.Menu", "tapFAQs"));
      // Follows the same flag as renderIf, so push gets just those paths that were looked up in
      // the screen table.
      if (faqMenuItem.isExternal) dispatch(openWebSSO(faqMenuItem.path));
      else void corvelNavigate.push(faqMenuItem.path);
    },
  },
  { id: "menu.help.service-status", icon: "SERVICE", ...opens(screenIds.serviceStatus) },
  { id: "menu.help.setup-voice-assistant", icon: "MICROPHONE_ON", ...opens(screenIds.voiceAssistants) },
  {
    id: "menu.help.channel-status",
    icon: "CONNECTED",
    // The row comes and goes with the channel, as its state is read from the values and not kept
    // here.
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
    // The guide is asked for last, after the security mode has been switched on and the way back
    // to the root has begun. The result of popToRoot is not awaited.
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
