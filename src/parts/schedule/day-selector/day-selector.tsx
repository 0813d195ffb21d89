/*
 * Draws a row of day letters, each a button that reports its index, with one circle for today and
 * one for the selected day. The circles are absolutely placed and come before the buttons, so the
 * letters lie on top of them. Circles and buttons take their size from the same getDaySize result,
 * which keeps them in line. No selection is held here: a press calls selectDay, and the circle
 * slides when the new index arrives as a prop.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { isIos } from "@/phone/profile";
import { listTranslatedDays } from "@/state/schedules/events";
import { formatMessage } from "@/texts/format-message";
import { TextMedium4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "../messages";
import { getDaySize, getRowWidth } from "./day-size";

interface DaySelectorProps {
  /** Of the window. */
  width?: number;
  /** Today's place in the week. */
  currentDay: number;
  /**
   * Counts from 0, as currentDay does. Both are compared with positions in listTranslatedDays and
   * multiplied by the day's width to place a circle.
   */
  selectedDayIndex: number;
  selectDay: (index: number) => void;
}

const MARKER_SHARE = 0.8;
/**
 * Also sets the letters' margin: 2 * (5 - 2) = 6 on iOS and 2 * (5 - 4) = 2 elsewhere. Changing it
 * moves circles and letters together.
 */
const MARKER_TOP = isIos() ? 2 : 4;

function Marker({ daySize, day, colour, isMoving }: MarkerProps) {
  const diameter = MARKER_SHARE * daySize;
  // With days 50 wide the circle is 40 across and starts 5 from the left, which centres it. Day 3
  // then moves it by 150. The shift has to be a transform, because that is the property which the
  // moving style animates.
  const place = {
    left: ((1 - MARKER_SHARE) / 2) * daySize,
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    backgroundColor: colour,
    transform: [{ translateX: day * daySize }],
  };
  return <View style={[styles.marker, isMoving && styles.moving, place]} />;
}
interface MarkerProps {
  daySize: number;
  day: number;
  colour: string;
  isMoving?: boolean;
}

/** The days of the week, with today and the shown one marked. */
export function DaySelector({ width, currentDay, selectedDayIndex, selectDay }: DaySelectorProps) {
  const daySize = getDaySize(width);
  const { orange, white, midnight, slate } = theme.colors;
  // On today itself both circles share one place, and the midnight one, drawn later, covers this
  // one.
  const todaysColour = currentDay === selectedDayIndex ? white : orange;
  return (
    <View style={styles.strip}>
      <View style={[styles.row, { width: getRowWidth(width) }]}>
        <Marker daySize={daySize} day={currentDay} colour={todaysColour} />
        <Marker daySize={daySize} day={selectedDayIndex} colour={midnight} isMoving />
        {listTranslatedDays.map((name, index) => {
          // A letter on either circle is white, the others are slate.
          const isMarked = index === selectedDayIndex || index === currentDay;
          // Spoken numbers start at 1, so index 0 is read out as day 1.
          const number = { ...messages.dayNumber, values: { index: index + 1 } };
          return (
            <Touchable
              key={name.id}
              a11y={{
                label: `${formatMessage(number)}. ${formatMessage(name)}.`,
                hint: a11yMessages.a11yDoubleTapViewSchedule,
                role: "button",
                accessibilityState: { selected: isMarked },
              }}
              qa={[`day-${index}`]}
              onPress={() => selectDay(index)}
              style={[styles.day, { width: daySize, height: daySize }]}
            >
              <TextMedium4 allowResize={false} style={[styles.letter, { color: isMarked ? white : slate }]}>
                {formatMessage(name).charAt(0).toUpperCase()}
              </TextMedium4>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: "row", justifyContent: "center", paddingVertical: size.ss2 },
  row: { flexDirection: "row", justifyContent: "space-between" },
  day: { alignItems: "center", justifyContent: "center" },
  /** Markers stand a little above the middle of their day, which is 5 from its top, and the letters with them. */
  letter: { marginBottom: 2 * (5 - MARKER_TOP) },
  marker: { position: "absolute", top: MARKER_TOP },
  moving: {
    transitionProperty: "transform",
    transitionDuration: "250ms",
    transitionTimingFunction: "cubic-bezier(0.5, 1, 0.89, 1)",
  },
});
