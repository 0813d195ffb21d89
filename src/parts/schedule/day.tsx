import { StyleSheet, View } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { WidthContainer } from "@/components/screen/width-container";
import type { ScheduleConfig } from "@/state/schedules/config";
import type { Day as DayKey, EditedEvent, EditedWeek } from "@/state/schedules/variations";
import { Event } from "./event";

interface DayProps {
  activeDay: DayKey;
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
  return (
    <View style={[styles.column, styleFor("paddingBottom", props.bottomPadding ?? 0)]}>
      <WidthContainer>
        {events.map((event, index) => {
          const next = events[index + 1];
          return (
            <Event
              // biome-ignore lint/suspicious/noArrayIndexKey: an event is known by its place in the day
              key={index}
              qaName={`event-${index}`}
              activeDay={activeDay}
              event={event}
              config={config}
              nextEventStart={next?.start ?? nextDayFirstEvent?.start ?? 0}
              nextDayIndex={next ? undefined : (selectedDayIndex + 1) % 7}
              onPress={() => selectEvent({ selectedEventIndex: index })}
            />
          );
        })}
      </WidthContainer>
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: "center" } });
