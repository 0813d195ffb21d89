import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Closable } from "@/components/permissions/closable";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { NotificationSetup } from "@/parts/notification-settings/notification-setup";
import { ReadFirst } from "@/parts/read-first/read-first";
import type { RootState } from "@/state/root-reducer";
import { HOME_NOTIFIER_MESSAGE } from "@/state/security/constants";
import {
  fetchHomeNotifierSetting,
  fetchNotifications,
  type SecurityNotifications,
  saveNotifications,
} from "@/state/security/settings-actions";
import { getPlaceOfAlarms } from "@/state/security/settings-selectors";
import { useWanted } from "@/state/use-wanted";
import { getUserEmail, getUserPhone } from "@/state/user/selectors";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "../settings-messages";
import { ModeChanges } from "./mode-changes";
import { useEditRight } from "./use-edit-right";

const messageType = HOME_NOTIFIER_MESSAGE.SECURITY_SYSTEM_MODE_CHANGED;
const NOTHING: Partial<SecurityNotifications> = {};
const getNotifications = (state: RootState) => state.security.notifications ?? NOTHING;

function Choices() {
  const dispatch = useDispatch();
  const notifications = useWanted(useSelector(getPlaceOfAlarms), useSelector(getNotifications));
  const areModeChangesKnown = useSelector(
    (state: RootState) => state.security.notifierChannels[messageType] !== undefined,
  );
  return (
    <>
      <NotificationSetup
        notifications={notifications}
        handleOptionChange={(wanted) => dispatch(saveNotifications({ notifications: wanted }))}
        hasPhoneCall
        emailAddress={useSelector(getUserEmail)}
        phoneNumber={useSelector(getUserPhone)}
      />
      <ModeChanges isDisabled={!notifications.push || !areModeChangesKnown} />
    </>
  );
}

/** How the user hears of alarms, and whether of changes of the mode as well. */
export function NotificationSettings() {
  const dispatch = useDispatch();
  const { reason } = useEditRight(undefined, false);
  const read = () => {
    dispatch(fetchHomeNotifierSetting({ messageType }));
    return new Promise<boolean>((finished) => dispatch(fetchNotifications({ finished })));
  };
  return (
    <Screen title={messages.notifications} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <ResponsiveContainer before={<Alert />} tabletHeight="85%">
        <ScrollView contentContainerStyle={styles.page}>
          <WidthContainer>
            <View style={styles.intro}>
              <TextRegular3>{messages.notificationsIntro}</TextRegular3>
            </View>
            <ReadFirst read={read}>
              <Closable reason={reason} name={messages.notifications}>
                <Choices />
              </Closable>
            </ReadFirst>
          </WidthContainer>
        </ScrollView>
      </ResponsiveContainer>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: size.ss8 },
  intro: { padding: size.ss8 },
});
