import { type ReactNode, useState } from "react";
import { dayNames } from "@/state/schedules/events";
import type { Day, EditedEvent } from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import {
  DetailView,
  type DetailViewArguments,
  type DetailViewProps,
  type EventReference,
} from "./detail-view";
import { DetailViewTimePicker } from "./detail-view-time-picker";
import { messages } from "./messages";
import { nextDayName } from "./next-day-name";

export interface RenderProps {
  selectedEventIndex?: number;
  selectedDayIndex: number;
  /** The selected event; none while one is added. */
  current?: EventReference;
  /** What follows it, be it on the next day. That day may be empty. */
  next?: EventReference<EditedEvent | undefined>;
}

/** Draws what an event of the product's kind can be set to. */
export type RenderOptions = (renderProps: RenderProps, view: DetailViewArguments) => ReactNode;

type DialogProps = Omit<DetailViewProps, "mode" | "title" | "current" | "renderDetailViewOptions">;

interface EditProps extends DialogProps {
  renderProps: RenderProps;
  isLastEvenOfDay: boolean;
  nextDayIndex: number;
  updateEventStart: (day: Day, eventIndex: number, newStartTime: number) => void;
  render: RenderOptions;
}

/** Changes one event. Its end is the start of what follows. */
export function Edit(props: EditProps) {
  // The event stays in the dialog while that moves away.
  const [shown, setShown] = useState(props);
  if (props.renderProps.current && props !== shown) setShown(props);
  const { renderProps, isLastEvenOfDay, nextDayIndex, updateEventStart, render, ...dialog } = shown;
  const { current, next } = renderProps;
  const end = formatMessage(messages.end);
  const nextDay = isLastEvenOfDay ? nextDayName(nextDayIndex) : undefined;
  return (
    <DetailView
      {...dialog}
      isModalVisible={props.isModalVisible}
      mode={DetailView.mode.EDIT}
      title={current ? formatMessage(dayNames[current.day]) : ""}
      current={current}
      renderDetailViewOptions={(view) =>
        current &&
        next && (
          <>
            <DetailViewTimePicker
              {...view}
              title={formatMessage(messages.start)}
              minutes={current.event.start}
              onMinuteChange={(minutes) => updateEventStart(current.day, current.eventIndex, minutes)}
            />
            <DetailViewTimePicker
              {...view}
              title={end}
              timePickerTitle={nextDay && `${end} (${nextDay})`}
              minutes={next.event?.start ?? 0}
              nextDayName={nextDay}
              onMinuteChange={(minutes) => updateEventStart(next.day, next.eventIndex, minutes)}
            />
            {render(renderProps, view)}
          </>
        )
      }
    />
  );
}
