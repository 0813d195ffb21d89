import { type EditedEvent, MINIMUM_EVENT_DURATION } from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import { DetailView, type DetailViewProps } from "./detail-view";
import { DetailViewTimePicker } from "./detail-view-time-picker";
import type { RenderOptions, RenderProps } from "./edit";
import { messages } from "./messages";

/** When a new event will end. One that starts at the same time as another pushes that one on. */
export function getEndOfNewSlot(
  start: number,
  selectedDayEvents: readonly number[],
  nextDayFirstEvent: Pick<EditedEvent, "start"> | undefined,
): number {
  const next = selectedDayEvents.toSorted((a, b) => a - b).find((other) => other >= start);
  const end = next ?? nextDayFirstEvent?.start ?? 0;
  return end === start ? start + MINIMUM_EVENT_DURATION : end;
}

interface AddEventProps extends Pick<DetailViewProps, "isModalVisible" | "isSavingSchedule" | "onSave"> {
  dayName: string;
  onCloseModal: () => void;
  /** In minutes after midnight. */
  newEventTime: number;
  onMinuteChange: (minutes: number) => void;
  /** The starts of the day's events. */
  selectedDayEvents: readonly number[];
  nextDayFirstEvent?: EditedEvent;
  render: RenderOptions;
  renderProps: RenderProps;
}

/** Adds an event to a day. */
export function AddEvent(props: AddEventProps) {
  const { dayName, newEventTime, onMinuteChange, selectedDayEvents, nextDayFirstEvent, ...others } = props;
  const { render, renderProps, onCloseModal, ...dialog } = others;
  return (
    <DetailView
      {...dialog}
      mode={DetailView.mode.ADD}
      title={dayName}
      isModified
      isSaveSynchronous
      onSaveEnd={onCloseModal}
      onCloseModal={onCloseModal}
      renderDetailViewOptions={(view) => (
        <>
          <DetailViewTimePicker
            {...view}
            title={formatMessage(messages.newSlot)}
            minutes={newEventTime}
            endTimeMinutes={getEndOfNewSlot(newEventTime, selectedDayEvents, nextDayFirstEvent)}
            onMinuteChange={onMinuteChange}
          />
          {render(renderProps, view)}
        </>
      )}
    />
  );
}
