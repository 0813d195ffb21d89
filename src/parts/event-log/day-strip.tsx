import type { DateTime } from "luxon";
import { useLayoutEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useBox } from "@/components/layout-aware/layout-aware";
import { dayKeyOf, dayOfKey } from "@/state/event-logs/days";
import { formatDay, formatWeekday } from "@/texts/dates";
import { size } from "@/theme/theme";
import { Day } from "./day";

interface DayStripProps {
  /** The keys of the days, in their order. */
  days: readonly string[];
  now: DateTime;
  /** How many days can be picked, today being the last one. */
  dayLimit: number;
  selected: string;
  onSelectDay: (day: string) => void;
}

/** A row of days to pick from. All that can be picked are in view. */
export function DayStrip({ days, now, dayLimit, selected, onSelectDay }: DayStripProps) {
  const strip = useRef<ScrollView>(null);
  const { layout, box } = useBox();
  const width = layout.width / dayLimit;
  const today = dayKeyOf(now);
  const first = dayKeyOf(now.minus({ days: dayLimit - 1 }));
  const x = days.indexOf(first) * width;
  useLayoutEffect(() => strip.current?.scrollTo({ x, animated: false }), [x]);
  return (
    <View {...box}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        {days.map((day) => {
          const moment = dayOfKey(day, now.zoneName ?? "");
          const isSelected = day === selected;
          return (
            <Day
              key={day}
              day={day}
              dayAsMoment={moment}
              weekday={formatWeekday(moment)}
              isSelected={isSelected}
              isActive={day >= first && day <= today}
              calendarItemWidth={width}
              a11y={{
                label: formatDay(moment),
                hint: a11yMessages.a11yDoubleTapSelect,
                role: "button",
                accessibilityState: { selected: isSelected },
                forceUpdate: false,
              }}
              qa={["day", day]}
              selectDayFn={onSelectDay}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ strip: { paddingBottom: size.ss3 } });
