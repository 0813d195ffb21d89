/*
 * Shows a camera's notification settings: one toggle for activity alerts, one for system alerts,
 * and a row that leads to the schedule. The settings live in the Redux store and are fetched by an
 * action, and the screen wraps that fetch in a promise because ReadFirst expects one. Each toggle
 * stands for a list of alert kinds, which it reads together and saves as one patch. The schedule
 * row lies outside ReadFirst and so doesn't hang on the outcome of the fetch.
 */
import { ScrollView } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { SingleLineIcon } from "@/components/cell/line-rows";
import { Closable } from "@/components/permissions/closable";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { CellToggle } from "@/parts/cameras/cell-toggle";
import { scheduleMessages } from "@/parts/cameras/schedule-messages";
import { askForPush, PushNotice } from "@/parts/notification-settings/push-obstacle";
import { ReadFirst } from "@/parts/read-first/read-first";
import { fetchNotifications, saveNotifications } from "@/state/cameras/actions";
import { getAreNotificationsKnown, getCameraNotifications } from "@/state/cameras/selectors";
import { activityAlertTypes, type NotificationKind, systemAlertTypes } from "@/state/cameras/vocabulary";
import { getMissingRight } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

/**
 * The two descriptions sum up whole lists of kinds, so they need to keep pace with
 * activityAlertTypes and systemAlertTypes.
 */
const messages = defineMessages({
  activityAlertTitle: {
    id: "camera.settings.notifications.activity-alert.cell.title",
    defaultMessage: "Activity alerts",
  },
  activityAlertDescription: {
    id: "camera.settings.notifications.activity-alert.cell.description",
    defaultMessage: "Get notifications when activity is detected.",
  },
  systemAlertsTitle: {
    id: "camera.settings.notifications.system-alerts.cell.title",
    defaultMessage: "System alerts",
  },
  systemAlertsDescription: {
    id: "camera.settings.notifications.system-alerts.cell.description",
    defaultMessage: "Get notifications when your camera goes offline, has low battery or is overheating.",
  },
});

interface AlertToggleProps {
  /** Of the camera. */
  id: string;
  /**
   * The first kind also gives the toggle its qaName, so reordering a list changes the name that
   * tests look for.
   */
  kinds: readonly NotificationKind[];
  title: MessageDescriptor;
  description: MessageDescriptor;
}

/** Switches the push notifications of several kinds of alerts together. */
function AlertToggle({ id, kinds, title, description }: AlertToggleProps) {
  const dispatch = useDispatch();
  // The settings need an entry for every kind in the list, as the next step reads push from each
  // without a check.
  const { settings } = useStored(getCameraNotifications, { id });
  // One kind with push on is enough for the toggle to show on.
  const isOn = kinds.some((kind) => settings[kind].push);
  const toggle = () => {
    // All kinds get the same value. With one of two kinds on, the toggle shows on and a tap sets
    // both to false; the next tap sets both to true. A mixed state is therefore lost with the
    // first tap.
    const patch = Object.fromEntries(kinds.map((kind) => [kind, { push: !isOn }]));
    dispatch(saveNotifications({ id, patch }));
    // Permission for push matters only when alerts are being switched on, so switching off asks
    // for nothing.
    if (!isOn) askForPush();
  };
  return (
    <Closable reason={useStored(getMissingRight)} name={title}>
      <CellToggle
        text={title}
        supportText={description}
        qaName={kinds[0] ?? ""}
        hasKeyline
        on={isOn}
        toggle={toggle}
      />
    </Closable>
  );
}

/** Of what a camera tells the user, and when. */
export function CameraNotificationSettings({ id }: { id: string }) {
  // The store itself is needed, not just dispatch, since read has to follow the state outside of
  // rendering.
  const store = useStore<RootState>();
  // The action returns no result to wait for here, so the promise settles by watching the store
  // instead.
  const read = () =>
    new Promise<boolean>((resolve) => {
      store.dispatch(fetchNotifications({ id }));
      // Redux calls this after any dispatched action, including those that have nothing to do with
      // cameras, which is why the loading flag of this camera is checked each time.
      const unfollow = store.subscribe(() => {
        const state = store.getState();
        if (getCameraNotifications(state, { id }).isLoading) return;
        // Ends the subscription before resolving, so that later store changes don't run this
        // listener again.
        unfollow();
        // A failed fetch doesn't reject: the promise resolves with whether the settings are known
        // once loading is over.
        resolve(getAreNotificationsKnown(state, { id }));
      });
    });
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView>
        <WidthContainer>
          <PushNotice />
          <ReadFirst read={read}>
            <AlertToggle
              id={id}
              kinds={activityAlertTypes}
              title={messages.activityAlertTitle}
              description={messages.activityAlertDescription}
            />
            <AlertToggle
              id={id}
              kinds={systemAlertTypes}
              title={messages.systemAlertsTitle}
              description={messages.systemAlertsDescription}
            />
          </ReadFirst>
          <SingleLineIcon
            text={scheduleMessages.cameraScheduleTitle}
            icon="FORWARD"
            iconPosition="RIGHT"
            onPress={() => void corvelNavigate.push(screenIds.cameraNotificationsSchedule, { productId: id })}
          />
        </WidthContainer>
      </ScrollView>
    </ResponsiveContainer>
  );
}
