/*
 * Shows a toggle that switches the alarm's page on or off through the store, with a blue dot until
 * the user has first used it. The toggle holds no state of its own: a press dispatches actions,
 * and the new position comes back through the selector. It renders nothing when there is neither
 * an alarm nor an open alarm page.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { NavigationMenuIndicator } from "@/parts/navigation-menu/navigation-menu-indicator";
import { trackAction } from "@/state/analytics/actions";
import {
  getHasSecuritySwitch,
  getIsKeepwardLiteMenuFirstTime,
  KEEPWARD_MENU_SEEN,
} from "@/state/app-menu/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { size, theme } from "@/theme/theme";
import { homeMessages } from "./home-messages";

const SecuritySwitchWrapper = (props: ViewProps) => <View {...props} style={styles.wrapper} />;
/**
 * Lies over the upper right corner of the wrapper, so the dot doesn't shift the toggle.
 */
const AbsoluteWrapper = (props: ViewProps) => <View {...props} style={styles.mark} />;

/** Leads from the dashboard to the alarm's page and back, in homes that have an alarm. */
export function SecuritySwitch() {
  const dispatch = useDispatch();
  // Not enough by itself to hide the toggle: with the alarm gone but its page still on, the toggle
  // is the way back.
  const hasAlarm = useSelector(getHasSecuritySwitch);
  const isSecurityModeOn = useSelector(getIsUserInSecurityMode);
  const isFirstTime = useSelector(getIsKeepwardLiteMenuFirstTime);
  // A home may lose its alarm while its page shows.
  if (!hasAlarm && !isSecurityModeOn) return null;

  // Receives the wanted position, not the current one: true leads to the alarm's page.
  const change = (isOn: boolean) => {
    dispatch(trackAction("menu", isOn ? "tapSecurityModeOn" : "tapSecurityModeOff"));
    // Stored at the first press in either direction. The menu's button reads the same selector for
    // its news.
    if (isFirstTime) dispatch(setAppSettings({ [KEEPWARD_MENU_SEEN]: true }));
    dispatch(isOn ? switchOnSecurityMode() : switchOffSecurityMode());
  };
  return (
    <SecuritySwitchWrapper>
      <SingleLineToggle
        text={homeMessages.securityMode}
        icon="SHIELD"
        isSlim
        isToggleActive={isSecurityModeOn}
        onPress={change}
        hasKeyline={false}
        qaName="menu.security-mode"
      />
      {isFirstTime && (
        <AbsoluteWrapper>
          <NavigationMenuIndicator isBlue />
        </AbsoluteWrapper>
      )}
    </SecuritySwitchWrapper>
  );
}

const styles = StyleSheet.create({
  wrapper: { borderTopWidth: 1, borderTopColor: theme.colors.lightGrey },
  mark: { position: "absolute", top: size.ss3, right: size.ss3 },
});
