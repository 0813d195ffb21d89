/*
 * Renders the events of one day as a column and works out for each what follows it and whether it
 * is in force. The current weekday and minutes come from the store and are matched against the
 * whole week, provided that the context says the week is followed. The outcome reaches each Event
 * through the IsInForce context, while the start of what follows goes in as a prop.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { styleFor } from "@/components/base-cell/style-for";
import { WidthContainer } from "@/components/screen/width-container";
import { getMinsSinceMidnight, getTimeMoment } from "@/state/hub/node-selectors";
import type { ScheduleConfig } from "@/state/schedules/config";
import type { Day as DayKey, EditedEvent, EditedWeek } from "@/state/schedules/variations";
import { useStored } from "@/state/use-stored";
import { Event } from "./event";
import { findEventInForce, IsInForce, IsWeekFollowed } from "./event-in-force";

interface DayProps {
  activeDay: DayKey;
  /**
   * Has to mean the same day as activeDay: that one picks the events, this one is compared with
   * the day in force and leads to the next day.
   */
  selectedDayIndex: number;
  schedule: EditedWeek;
  config: ScheduleConfig;
  nextDayFirstEvent?: EditedEvent;
  selectEvent: (selection: { selectedEventIndex: number }) => void;
  bottomPadding?: number;
}

/** The events of one day. The last one lasts until the first one of the next day. */
export function Day(props: DayProps) {
  const { activeDay, selectedDayIndex, schedule, config, nextDayFirstEvent, selectEvent } = props;
  const events = schedule[activeDay];
  const isFollowed = useContext(IsWeekFollowed);
  // Turns a weekday that counts from 1 into an index that counts from 0.
  const dayIndex = useStored((state) => getTimeMoment(state).weekday - 1);
  const minutes = useSelector(getMinsSinceMidnight);
  const inForce = isFollowed ? findEventInForce(schedule, { dayIndex, minutes }) : undefined;
  // Both indexes have to match, since the same place in another day of the week would otherwise be
  // marked too.
  const isInForce = (index: number) => inForce?.dayIndex === selectedDayIndex && inForce.eventIndex === index;
  return (
    <View style={[styles.column, styleFor("paddingBottom", props.bottomPadding ?? 0)]}>
      <WidthContainer>
        {events.map((event, index) => {
          // Undefined for the last event. Its end then comes from the next day's first event, or
          // is 0 if there is none, and the next day's index goes along: after index 6, (6 + 1) % 7
          // gives 0.
          const next = events[index + 1];
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: an event is known by its place in the day
            <IsInForce key={index} value={isInForce(index)}>
              <Event
                qaName={`event-${index}`}
                activeDay={activeDay}
                event={event}
                config={config}
                nextEventStart={next?.start ?? nextDayFirstEvent?.start ?? 0}
                nextDayIndex={next ? undefined : (selectedDayIndex + 1) % 7}
                onPress={() => selectEvent({ selectedEventIndex: index })}
              />
            </IsInForce>
          );
        })}
      </WidthContainer>
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: "center" } });
