import { useEffect, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { windowSize } from "@/phone/window";
import { getTodayAsString } from "@/state/hub/selectors";
import { dayAt, dayNameAt } from "@/state/schedules/events";
import type { EditedEvent } from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { ActionSheetOptions } from "./action-sheet-options";
import { AddEvent } from "./add-event";
import { CopySchedule } from "./copy-schedule";
import { Day } from "./day";
import { DaySelector } from "./day-selector/day-selector";
import { Edit, type RenderOptions } from "./edit";
import type { ScheduleEditor } from "./schedule-store";
import { useSelectedEvent } from "./selected-event";

interface ScheduleProps extends Omit<ScheduleEditor, "updateEventValue"> {
  /** What the add dialog adds. */
  newEvent: EditedEvent;
  /** Saves go on behind the screen, so that no dialog waits for them. */
  isSaveSynchronous?: boolean;
  renderOptions: RenderOptions;
  /** Called when the add dialog opens. */
  resetNewScheduleEvent?: () => void;
  dayEventsBottomPadding?: number;
}

/** Keeps the events clear of the round button. */
const BUTTON_ROOM = 2 * size.ss8 + size.ss11;

/** The screen under a dialog goes on following the home. */
function useStoreUpdatesWhile(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    corvelNavigate.startShouldPreventReduxUnsubscription();
    return () => corvelNavigate.cancelShouldPreventReduxUnsubscription();
  }, [isOpen]);
}

/** The week of a product, a day at a time, with all that can be changed about it. */
export function Schedule(props: ScheduleProps) {
  const { config, schedule, currentDayIndex, newEvent, renderOptions, isSaveSynchronous, isModified } = props;
  const { isSavingSchedule, dayEventsBottomPadding = BUTTON_ROOM } = props;
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const [defaultTime] = useState(newEvent.start);
  const today = useSelector(getTodayAsString);
  const [picked, setPicked] = useState<{ today: string; dayIndex?: number }>({ today });
  const pickDay = (dayIndex: number) => setPicked({ today, dayIndex });
  const selectedDayIndex = picked.dayIndex ?? currentDayIndex;
  const [newEventTime, setNewEventTime] = useState(defaultTime);
  const [isAddingEvent, setIsAddingEvent] = useState(false);
  const [isCopyingDay, setIsCopyingDay] = useState(false);

  const selectedDay = dayAt(selectedDayIndex);
  const events = schedule[selectedDay];
  const nextDayFirstEvent = schedule[dayAt(selectedDayIndex + 1)][0];
  const { renderProps, selectEvent, clearSelection } = useSelectedEvent(schedule, selectedDayIndex);
  const { current, next } = renderProps;
  useStoreUpdatesWhile(current !== undefined || isCopyingDay);
  // Whoever comes back on another day would take yesterday for today. A dialog goes on with its own day.
  const isDialogOpen = current !== undefined || isAddingEvent || isCopyingDay;
  if (picked.today !== today && !isDialogOpen) setPicked({ today });

  /** A dialog goes on with the day for which it was opened. */
  const stay = () => pickDay(selectedDayIndex);
  const closeEdit = ({ shouldUndoEdits }: { shouldUndoEdits: boolean }) => {
    if (shouldUndoEdits) props.undoAll();
    clearSelection();
  };
  const move: typeof props.updateEventStart = (day, eventIndex, newStartTime) => {
    props.updateEventStart(day, eventIndex, newStartTime);
    if (current) selectEvent(current.eventIndex);
  };
  const openAdd = () => {
    stay();
    props.resetNewScheduleEvent?.();
    setIsAddingEvent(true);
  };
  const add = () => {
    props.addEvent(selectedDay, { ...newEvent, start: newEventTime }, true);
    setNewEventTime(defaultTime);
  };
  return (
    <View style={styles.page}>
      <PullToRefresh hasContentContainerStyle={false}>
        <DaySelector
          width={width}
          currentDay={currentDayIndex}
          selectedDayIndex={selectedDayIndex}
          selectDay={pickDay}
        />
        <Day
          activeDay={selectedDay}
          selectedDayIndex={selectedDayIndex}
          schedule={schedule}
          config={config}
          nextDayFirstEvent={nextDayFirstEvent}
          selectEvent={({ selectedEventIndex }) => {
            stay();
            selectEvent(selectedEventIndex);
          }}
          bottomPadding={dayEventsBottomPadding}
        />
      </PullToRefresh>
      <Edit
        renderProps={renderProps}
        isModalVisible={current !== undefined}
        isModified={isModified}
        isLastEvenOfDay={next?.day !== selectedDay}
        nextDayIndex={(selectedDayIndex + 1) % 7}
        updateEventStart={move}
        deleteEvent={props.deleteEvent}
        disableDeleteEvent={events.length === 1}
        isSaveSynchronous={isSaveSynchronous}
        isSavingSchedule={isSavingSchedule}
        onSave={props.saveSchedule}
        onSaveEnd={() => closeEdit({ shouldUndoEdits: false })}
        onCloseModal={closeEdit}
        render={renderOptions}
      />
      <AddEvent
        renderProps={renderProps}
        dayName={formatMessage(dayNameAt(selectedDayIndex))}
        isModalVisible={isAddingEvent}
        isSavingSchedule={isSavingSchedule}
        newEventTime={newEventTime}
        onMinuteChange={setNewEventTime}
        selectedDayEvents={events.map(({ start }) => start)}
        nextDayFirstEvent={nextDayFirstEvent}
        onSave={add}
        onCloseModal={() => setIsAddingEvent(false)}
        render={renderOptions}
      />
      <CopySchedule
        isModalVisible={isCopyingDay}
        selectedDay={selectedDay}
        copyDay={props.copyDay}
        isSaveSynchronous={isSaveSynchronous}
        isSavingSchedule={isSavingSchedule}
        onCloseModal={() => setIsCopyingDay(false)}
      />
      <ActionSheetOptions
        activeDay={selectedDay}
        onAddSchedule={openAdd}
        onCopySchedule={() => {
          stay();
          setIsCopyingDay(true);
        }}
        onResetSchedule={() => props.resetScheduleDay(selectedDay, true)}
        isAddNewEventDisabled={events.length === config.maxEvents}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
