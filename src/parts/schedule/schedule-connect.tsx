/*
 * Connects the stored week of a product to the component that shows it. The week is formatted for
 * the product's variation and given to `ScheduleStore`, which keeps the edits and calls `save`
 * with them. `save` then records the change for analytics and hands `saveSchedule` a function that
 * applies the edits to a week. Whether the week is followed, and why it may be closed to changes,
 * travel by context, so the components between need not pass them on.
 */
import { type ComponentType, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Toaster } from "@/components/toast/toaster";
import { trackFeature } from "@/state/analytics/actions";
import { getNotificationScheduleEnabled, getScheduleEnabled } from "@/state/cameras/selectors";
import { trackingEvents } from "@/state/heating-control/constants";
import { getIsBySchedule } from "@/state/heating-control/readers";
import { getTimeMoment } from "@/state/hub/node-selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { getScheduleConfig, getStoredSchedule, type ScheduleProps } from "@/state/schedules/config";
import { cleanSchedule, formatSchedule } from "@/state/schedules/events";
import { useSaveSchedule } from "@/state/schedules/use-save-schedule";
import { SCHEDULE_KEY, type ScheduleKey } from "@/state/schedules/variations";
import { editedDays, type WorkingCopy } from "@/state/schedules/working-copy";
import { useStored } from "@/state/use-stored";
import { IsWeekFollowed, WeekClosedReason } from "./event-in-force";
import { type ScheduleEditor, ScheduleStore } from "./schedule-store";

interface ScheduleConnectProps {
  productId: string;
  /** What shows the week: `DisplaySchedule`, or `CameraNotificationsSchedule` for the second week of a camera. */
  render: ComponentType<ScheduleEditor>;
  scheduleKey?: ScheduleKey;
  /** The name under which analytics know the screen. */
  trackingScreenId?: string;
}

/** A camera has a switch for each of its weeks. */
const getIsWeekFollowed = (state: RootState, product: ScheduleProps) => {
  // Without a config there is no variation, and the general reading at the end applies.
  const { variation } = getScheduleConfig(state, product) ?? {};
  // Anything but `true`, such as a switch that is not known yet, counts as not followed.
  if (variation === "CORVEL_CAMERA") return getScheduleEnabled(state, product.id) === true;
  if (variation === "CORVEL_CAMERA_NOTIFICATION") {
    return getNotificationScheduleEnabled(state, product.id) === true;
  }
  return getIsBySchedule(state, product.id);
};

/** Today's place in the week, where the home is. */
const getCurrentDayIndex = (state: RootState) => getTimeMoment(state).weekday - 1;

/** The week of any product that follows one, to be seen and changed. Nothing for all others. */
export function ScheduleConnect(props: ScheduleConnectProps) {
  const { productId, render, scheduleKey = SCHEDULE_KEY, trackingScreenId = "schedule" } = props;
  const dispatch = useDispatch();
  const product: ScheduleProps = { id: productId, scheduleKey };
  const config = useStored(getScheduleConfig, product);
  const stored = useStored(getStoredSchedule, product);
  const currentDayIndex = useSelector(getCurrentDayIndex);
  const { saveSchedule, isLoading } = useSaveSchedule(productId);
  const isFollowed = useStored(getIsWeekFollowed, product);
  const closedReason = useStored(getClosedReason, productId);
  const variation = config?.variation;
  // Formats again only when the variation or the stored week changes. The hook has to stay above
  // the early return, as React needs the same hooks in each render; without a variation it gives
  // `undefined`, and nothing is shown.
  const scheduleData = useMemo(() => variation && formatSchedule(variation, stored), [variation, stored]);
  if (!config || !scheduleData) return null;

  const save = (copy: WorkingCopy) => {
    // Recorded before the outcome is known, so a save that the home refuses counts as well.
    dispatch(trackFeature(trackingScreenId, trackingEvents.CHANGE_SCHEDULE));
    // Works on the week it is given and not on `stored` from this render. The order matters: the
    // week is first brought into the form in which the edits were made, and cleaned only once they
    // are in it.
    const toDays = (week: typeof stored) =>
      cleanSchedule(editedDays(formatSchedule(config.variation, week), copy));
    // The key picks which of the product's weeks is saved. The promise has to be returned, because
    // `ScheduleStore` waits for it before it settles the edits.
    return saveSchedule({ [scheduleKey]: toDays });
  };
  // With the variation as its key, `ScheduleStore` starts afresh when the variation changes, and
  // unsaved edits meant for another kind of event are dropped.
  return (
    <View style={styles.page}>
      <Toaster />
      <IsWeekFollowed value={isFollowed}>
        <WeekClosedReason value={closedReason}>
          <ScheduleStore
            key={config.variation}
            config={config}
            scheduleData={scheduleData}
            currentDayIndex={currentDayIndex}
            isSavingSchedule={isLoading}
            onSave={save}
            render={render}
          />
        </WeekClosedReason>
      </IsWeekFollowed>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
