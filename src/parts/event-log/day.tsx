import type { DateTime } from "luxon";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { A11yArgs } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { styleFor } from "@/components/base-cell/style-for";
import { TextRegular1Center, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface DayProps<Value> {
  /** Handed back on a press. */
  day: Value;
  dayAsMoment: DateTime;
  weekday: string;
  isSelected?: boolean;
  /** It can be picked. */
  isActive?: boolean;
  calendarItemWidth?: number;
  a11y?: A11yArgs;
  qa?: readonly string[];
  selectDayFn: (day: Value) => void;
}

const { white, slate, graphite } = theme.colors;

function DayButton<Value>(props: DayProps<Value>) {
  const { day, dayAsMoment, weekday, isSelected = false, isActive = false, selectDayFn } = props;
  const { calendarItemWidth = 50 } = props;
  return (
    <Touchable
      a11y={props.a11y}
      qa={props.qa}
      disabled={!isActive}
      onPress={() => selectDayFn(day)}
      style={[styles.day, styleFor("width", calendarItemWidth)]}
    >
      <TextRegular1Center allowResize={false}>{weekday.charAt(0).toUpperCase()}</TextRegular1Center>
      <View style={[styles.circle, isSelected && styles.selected]}>
        <TextRegular2Center
          allowResize={false}
          style={styleFor("color", isSelected ? white : isActive ? slate : graphite)}
        >
          {dayAsMoment.day}
        </TextRegular2Center>
      </View>
    </Touchable>
  );
}

/** One day of a strip of days. */
export const Day = memo(DayButton) as typeof DayButton;

const styles = StyleSheet.create({
  day: { height: 60, alignItems: "center", justifyContent: "center", gap: size.ss2 },
  circle: { width: 28, height: 28, alignItems: "center", justifyContent: "center", borderRadius: 14 },
  selected: { backgroundColor: slate },
});
