import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { Selection } from "@/components/cell/selection-rows";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { otherWayMessages } from "@/parts/notification-settings/messages";
import { PushNotice } from "@/parts/notification-settings/push-obstacle";
import { HeldFirst } from "@/parts/read-first/held-first";
import { getEVChargerNotifications, putEVChargerNotifications } from "@/state/ev-charger/actions";
import { NOTIFICATION_CHANNELS } from "@/state/ev-charger/constants";
import { getHasNotificationsError, getNotifications } from "@/state/ev-charger/selectors";
import { placeOfAlerts } from "@/state/ev-charger/settings";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { useWanted } from "@/state/use-wanted";
import { messages } from "@/texts/general";
import { size } from "@/theme/theme";
import { channelMessages, evChargerMessages } from "./messages";

type News = keyof typeof evChargerMessages;
type Channel = keyof typeof NOTIFICATION_CHANNELS;

const news = Object.keys(evChargerMessages) as News[];
const channels = Object.values(NOTIFICATION_CHANNELS).map((value) => ({
  value,
  label: channelMessages[value],
}));

function Choices() {
  const dispatch = useDispatch();
  const place = placeOfAlerts(useSelector(getCurrentHomeId));
  const notifications = useWanted(place, useSelector(getNotifications) ?? {});
  const [picked, setPicked] = useState<News>("chargingStarted");
  const picker = useModalVisible(false);
  const channelOf = (name: News) => (notifications[name] ?? NOTIFICATION_CHANNELS.NONE) as Channel;
  const choose = (channel: Channel) => {
    if (channel !== channelOf(picked)) dispatch(putEVChargerNotifications({ [picked]: channel }));
  };
  return (
    <>
      {news.map((name) => (
        <Selection
          key={name}
          label={evChargerMessages[name]}
          value={channelMessages[channelOf(name)]}
          qaName={name}
          onPress={() => {
            setPicked(name);
            picker.open();
          }}
        />
      ))}
      <SelectPickerModal
        // Its choice is that of one row.
        key={`${picked} ${channelOf(picked)}`}
        isModalVisible={picker.isVisible}
        onClose={picker.close}
        title={evChargerMessages[picked]}
        options={channels}
        selectedValue={channelOf(picked)}
        onValueChange={choose}
      />
    </>
  );
}

/** How the users of the home hear of its chargers. Each choice is saved at once. */
export function EVChargerNotificationsSettings({ isOnboarding = false }: { isOnboarding?: boolean }) {
  const dispatch = useDispatch();
  const isRead = useSelector(getNotifications) !== undefined;
  const hasFailed = useSelector(getHasNotificationsError);
  return (
    <>
      <Alert />
      <Toaster />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <WidthContainer>
          <PushNotice otherWay={otherWayMessages.email} />
          <HeldFirst isHeld={isRead} hasFailed={hasFailed} read={() => dispatch(getEVChargerNotifications())}>
            <Choices />
          </HeldFirst>
        </WidthContainer>
        {isOnboarding && (
          <WidthContainer style={styles.done}>
            <Button message={messages.done} onPress={() => void corvelNavigate.popToRoot()} hasNoMargin />
          </WidthContainer>
        )}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { flexGrow: 1, justifyContent: "space-between" },
  done: { padding: size.ss8 },
});
