import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import { Spacer } from "@/components/screen/spacer";
import { notificationSetupMessages as messages } from "@/parts/notification-settings/messages";
import { HOME_NOTIFIER_MESSAGE, NotificationChannels } from "@/state/security/constants";
import { saveHomeNotifierSetting } from "@/state/security/settings-actions";
import { getModeChangeNotificationChannels } from "@/state/security/settings-selectors";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

/** Whether people are told on their phones when the alarm changes its mode. */
export function ModeChanges({ isDisabled = false }: { isDisabled?: boolean }) {
  const dispatch = useDispatch();
  const { push } = useSelector(getModeChangeNotificationChannels);
  const toggle = () => {
    const messageType = HOME_NOTIFIER_MESSAGE.SECURITY_SYSTEM_MODE_CHANGED;
    const value = [push ? NotificationChannels.NONE : NotificationChannels.PUSH];
    dispatch(saveHomeNotifierSetting({ messageType, value }));
  };
  return (
    <View>
      <View style={[styles.texts, isDisabled && styles.dimmed]}>
        <TextMedium3 role="heading">{messages.modeChanges}</TextMedium3>
        <TextRegular2>{messages.modeChangesBody}</TextRegular2>
      </View>
      <Spacer size={5} />
      <CellMultiChoice.IconTitleSub
        icon="PUSH"
        title={messages.optionModeChangeTitle}
        subtitle={messages.optionModeChangeDescription}
        isChecked={!isDisabled && push}
        isDisabled={isDisabled}
        onPress={toggle}
        accessible
        a11yMessage={[messages.optionModeChangeTitle, messages.optionModeChangeDescription]}
        qaName="notification-setup.mode-changes"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: size.ss4, paddingTop: size.ss8, paddingHorizontal: size.ss8 },
  dimmed: { opacity: 0.5 },
});
