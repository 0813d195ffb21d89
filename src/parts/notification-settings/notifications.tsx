import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { ContentScrollView, CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { useIsStillHere } from "@/parts/device-settings/use-removal";
import { InstallScreen } from "@/parts/install/install-screen";
import { ReadFirst } from "@/parts/read-first/read-first";
import { trackAction } from "@/state/analytics/actions";
import { setAppSettings } from "@/state/app-settings/actions";
import { HSGF_ONBOARDING_NOTIFICATIONS_SET } from "@/state/app-settings/keys";
import { getCannotModifyDetails } from "@/state/application/selectors";
import { trackingActions, trackingScreens } from "@/state/boiler-monitor/tracking";
import type { NotificationOptions } from "@/state/notification-settings/options";
import { getIsSavingData } from "@/state/notification-settings/selectors";
import { TextMedium5 } from "@/theme/text";
import { size } from "@/theme/theme";
import { boilerNotificationMessages as messages, notificationSetupMessages } from "./messages";
import { NotificationSetup } from "./notification-setup";
import { useNotifications } from "./use-notifications";

const TRACKED_SCREEN = trackingScreens.onboardingNotifications;

/** The service calls alone don't reach everybody in time. */
const COUNTING = ["push", "email", "sms"] as const;

/** The chosen channels as one word of the analytics. */
export function getTrackingOptions({ push, sms, email, phoneCall }: NotificationOptions): string {
  const words = [push && "app", sms && "text", email && "email", phoneCall && "call"];
  return words.filter(Boolean).join(":");
}

interface NotificationsProps {
  /** Of the boiler monitor. */
  id: string;
  /** Among the settings of a device that has its channels already, and not in its set-up. */
  isSetting?: boolean;
}

const goBack = () => void corvelNavigate.pop();

/** How the user hears of the boiler from the full edition of its monitor. */
export function Notifications({ id, isSetting = false }: NotificationsProps) {
  const dispatch = useDispatch();
  const { wanted, emailAddress, phoneNumber, read, save } = useNotifications(id, typeNames.HEAT_SAGE);
  const isSaving = useSelector(getIsSavingData);
  const cannotModifyDetails = useSelector(getCannotModifyDetails);
  const isStillHere = useIsStillHere();
  const [edited, setEdited] = useState<Partial<NotificationOptions>>();
  const options = { ...wanted, ...edited };
  useTrackView(TRACKED_SCREEN);

  const confirm = async () => {
    const eventNotificationPreferences = getTrackingOptions(options);
    const isSaved = save(edited ?? {});
    if (eventNotificationPreferences) {
      dispatch(
        trackAction(TRACKED_SCREEN, trackingActions.onboardingNotificationsSet, {
          eventAttributes: { eventNotificationPreferences },
        }),
      );
    }
    // After a failure the page shows again what the service holds.
    if (!(await isSaved)) setEdited(undefined);
    else if (!isStillHere()) return;
    else if (isSetting) goBack();
    else {
      dispatch(setAppSettings({ [HSGF_ONBOARDING_NOTIFICATIONS_SET]: true }));
      const route = screenIds.hsgOnboardingNotificationsSaved;
      void corvelNavigate.push(route, { notificationOptions: options, id, isSetting });
    }
  };

  const content = (
    <ContentScrollView contentContainerStyle={styles.page}>
      <View style={styles.content}>
        <TextMedium5 role="heading">{messages.notificationsTitle}</TextMedium5>
      </View>
      <NotificationSetup
        notifications={options}
        handleOptionChange={(change) => setEdited({ ...edited, ...change })}
        hasPhoneCall={isSetting}
        countingTypes={COUNTING}
        notificationMessage={notificationSetupMessages.notificationChannelsAlertHeatSage}
        {...{ emailAddress, phoneNumber }}
      />
      <CtaBox>
        <Button message={messages.save} isLoading={isSaving} onPress={() => void confirm()} hasNoMargin />
        {!cannotModifyDetails && (
          <Button.Flat
            message={messages.editPersonalDetails}
            onPress={() => void corvelNavigate.push(screenIds.accountDetails)}
            hasNoMargin
          />
        )}
      </CtaBox>
    </ContentScrollView>
  );
  return (
    <InstallScreen backAction={goBack} isFullWidth collapse hideHeader={isSetting}>
      <ReadFirst read={read}>{content}</ReadFirst>
    </InstallScreen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  content: { paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
});
