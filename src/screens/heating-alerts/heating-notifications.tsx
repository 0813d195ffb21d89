import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { Channels } from "@/api/alert-channels";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Closable } from "@/components/permissions/closable";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { NotificationSetup } from "@/parts/notification-settings/notification-setup";
import { ReadFirst } from "@/parts/read-first/read-first";
import { trackAction } from "@/state/analytics/actions";
import { getConfig } from "@/state/config/selectors";
import {
  getHeatingNotifications,
  requestAcceptTerms,
  setHeatingNotifications,
} from "@/state/heating-alerts/actions";
import { trackingActions, trackingScreens } from "@/state/heating-alerts/constants";
import { heatingAlertsMessages as messages } from "@/state/heating-alerts/messages";
import { getNotificationSettings, getPlaceOfAlerts } from "@/state/heating-alerts/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { getUserEmail, getUserPhone } from "@/state/user/selectors";
import { TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { PreferencesEnd, PreferencesIntro } from "./preferences-step";

/** It has alerts of its own, which these don't switch off. */
const getHasBoilerMonitor = (state: RootState) =>
  getProductItems(state).some(({ type }) => type === typeNames.HEAT_SAGE);

const NOTHING: Channels = { push: false, email: false, sms: false };
const COUNTING = ["push", "email", "sms"] as const;

const termsMessages = {
  label: messages.heatingAlerts,
  description: messages.tcDescription,
  open: messages.tcOpen,
  dismiss: messages.tcDismiss,
  agree: messages.tcAgree,
};

interface ChoicesProps {
  deviceId?: string;
  /** Stands over the choice in place of what the alerts are for. */
  intro?: ReactNode;
}

function Choices({ deviceId, intro }: ChoicesProps) {
  const dispatch = useDispatch();
  const held = useSelector(getNotificationSettings);
  const { push = false, email = false, sms = false } = useWanted(useSelector(getPlaceOfAlerts), held);
  const emailAddress = useSelector(getUserEmail);
  const phoneNumber = useSelector(getUserPhone);
  const url = String(useStored(getConfig, "help:termsConditionsLink") ?? "");
  const hasBoilerMonitor = useSelector(getHasBoilerMonitor);
  const note = useModalVisible(false);
  const isOn = push || email || sms;

  const save = (wanted: Partial<Channels>) => {
    dispatch(setHeatingNotifications({ deviceId, wanted }));
    const eventAttributes = { push, email, sms, ...wanted };
    dispatch(
      trackAction(trackingScreens.notifications, trackingActions.preferenceUpdate, { eventAttributes }),
    );
  };
  const toggle = () => {
    if (!isOn) {
      dispatch(requestAcceptTerms({ deviceId, url, messages: termsMessages }));
      return;
    }
    save(NOTHING);
    if (hasBoilerMonitor) note.open();
  };
  return (
    <ContentScrollView>
      <View style={styles.text}>{intro ?? <TextRegular2>{messages.infoDescription1}</TextRegular2>}</View>
      <Closable reason={useStored(getMissingRight)} name={messages.heatingAlerts}>
        <SingleLineToggle
          text={messages.heatingAlerts}
          isToggleActive={isOn}
          onPress={toggle}
          hasKeyline
          qaName="heating-alerts-toggle"
        />
        {isOn && (
          <NotificationSetup
            notifications={{ push, email, sms }}
            handleOptionChange={save}
            countingTypes={COUNTING}
            {...{ emailAddress, phoneNumber }}
          />
        )}
      </Closable>
      <Button.Flat
        message={messages.learnMore}
        onPress={() => void corvelNavigate.push(screenIds.heatingAlertsInfo)}
      />
      <ActionSheet
        isModalVisible={note.isVisible}
        title={messages.infoNoteLabel}
        content={[messages.infoDescription2]}
        cancelButtonText={messages.buttonDone}
        onClose={note.close}
      />
    </ContentScrollView>
  );
}

/** Switches the alerts about heating on and off, and chooses how they reach the user. */
export function HeatingNotifications({ deviceId, intro }: ChoicesProps) {
  const dispatch = useDispatch();
  useTrackView(trackingScreens.notifications);
  const read = () => new Promise<boolean>((onEnd) => dispatch(getHeatingNotifications({ deviceId, onEnd })));
  return (
    <ReadFirst read={read}>
      <Choices deviceId={deviceId} intro={intro} />
    </ReadFirst>
  );
}

/** Among the settings of a thermostat. */
export const HeatingAlertsSetting = ({ id }: { id: string }) => (
  <View style={styles.page}>
    <HeatingNotifications deviceId={id} />
  </View>
);

interface HeatingFailureAlertsSettingsProps {
  /** Of the heating product. */
  id?: string;
  /** It is a step of the set-up, which the user ends. */
  isOnboarding?: boolean;
}

/** The same as a screen of its own. */
export function HeatingFailureAlertsSettings({ id, isOnboarding }: HeatingFailureAlertsSettingsProps) {
  return (
    <Screen title={messages.heatingAlerts} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <Alert includedAlerts={[]} />
      <WidthContainer style={styles.page}>
        <HeatingNotifications deviceId={id} intro={isOnboarding && <PreferencesIntro />} />
      </WidthContainer>
      {isOnboarding && <PreferencesEnd />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch" },
  text: { paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
});
