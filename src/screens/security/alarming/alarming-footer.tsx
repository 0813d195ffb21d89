import { StyleSheet, View, type ViewProps } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useClosable } from "@/components/permissions/closable";
import { WidthContainer } from "@/components/screen/width-container";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { phoneProfile } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { callEmergency } from "@/state/security/actions";
import { getIsInSOS } from "@/state/security/selectors";
import { size } from "@/theme/theme";
import { eventActions } from "../tracking";
import { messages } from "./messages";

/** What it covers of the page. */
export const HEIGHT = 100;

const GradientFooter = (props: ViewProps) => <View {...props} style={styles.gradient} />;

interface AlarmingFooterProps {
  setSecurityMode: (mode: SecurityMode) => void;
  /** Under this name analytics know the page. */
  screenId: string;
}

/** What can be done while the alarm goes off: end it, or call for help. */
export function AlarmingFooter(props: AlarmingFooterProps) {
  const { setSecurityMode, screenId } = props;
  const dispatch = useDispatch();
  const isSOS = useSelector(getIsInSOS);
  const { isVisible, open, close } = useModalVisible(false);

  const askToStop = () => {
    open();
    dispatch(trackAction(screenId, eventActions.stopAlarm));
  };
  const stop = () => {
    close();
    setSecurityMode(SECURITY_MODES.home);
  };
  const stopControl = useClosable(useSelector(getMissingRight), { onPress: askToStop });
  const call = () => {
    dispatch(callEmergency());
    dispatch(trackAction(screenId, eventActions.emergency));
  };
  return (
    <GradientFooter>
      <WidthContainer style={[styles.buttons, phoneProfile.get().isTablet && styles.underPanel]}>
        <Button.SecondaryIconCranberryIcon
          secondaryButtonProps={{
            icon: "NOTIFICATIONS_OFF",
            message: isSOS
              ? messages.securityDashboardFooterStopSOSButton
              : messages.securityDashboardFooterStopAlarmButton,
            onPress: stopControl.onPress,
            a11yHint: stopControl.hint,
          }}
          cranberryButtonProps={{
            icon: "CALL",
            message: messages.securityDashboardFooterEmergencyButton,
            a11yHint: messages.emergencyHint,
            onPress: call,
          }}
        />
      </WidthContainer>
      <ActionSheet
        isModalVisible={isVisible}
        title={messages.securityDashboardFooterStopAlarmButton}
        content={[messages.securityDashboardStopAlarmActivitySheetContent]}
        buttons={[
          {
            title: messages.securityDashboardStopConfirmButton,
            action: stop,
            Component: Button.Secondary,
          },
        ]}
        cancelButtonText={messages.securityDashboardStopDenyButton}
        onClose={close}
      />
    </GradientFooter>
  );
}

const styles = StyleSheet.create({
  gradient: {
    width: "100%",
    minHeight: HEIGHT,
    justifyContent: "center",
    backgroundImage: "linear-gradient(rgba(255, 255, 255, 0), #FFFFFF 50%)",
  },
  buttons: { paddingHorizontal: size.ss6 },
  underPanel: { paddingHorizontal: size.ss8 },
});
