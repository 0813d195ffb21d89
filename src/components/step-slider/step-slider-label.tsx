/*
 * Puts a row of numbers above a slider's points and colours the current one. The slide area holds
 * the position and hands it to the drawing function, so numbers and thumb change together. The
 * numbers are hidden from screen readers, which get the position from the input instead.
 */
import { StyleSheet, View } from "react-native";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { SlideArea, type SlideProps } from "./slide-area";
import { StepPoints } from "./step-points";

interface StepSliderLabelProps extends SlideProps {
  /** Stands behind each point's number, such as "%". */
  label?: string;
}

/** A slider with a number over each of its points. */
export const StepSliderLabel = ({ label = "", ...props }: StepSliderLabelProps) => (
  <SlideArea {...props} unit={label}>
    {(position, points) => (
      <>
        <View style={styles.labels} aria-hidden>
          {points.map((point) => {
            // With the point 20 and the label "%" this gives "20%". The label is also passed on as
            // the unit, so the spoken value has the same form.
            const name = `${point}${label}`;
            return (
              <View key={point} style={styles.label}>
                <TextMedium2Center style={[styles.text, point === position && styles.activeText]}>
                  {name}
                </TextMedium2Center>
              </View>
            );
          })}
        </View>
        <StepPoints position={position} points={points} look={look} />
      </>
    )}
  </SlideArea>
);

/**
 * Labels and points must share this width: both rows spread their items with space-between, so
 * equal widths put their centres in line. The text may be twice as wide, 72, and then sticks out
 * by 18 on either side.
 */
const POINT = 36;

const styles = StyleSheet.create({
  labels: { flexDirection: "row", justifyContent: "space-between", marginBottom: size.ss6 },
  /** Centred over its point, however wide it is. */
  label: { width: POINT, alignItems: "center" },
  text: { width: 2 * POINT },
  activeText: { color: theme.colors.sapphire },
});

/**
 * The track's middle is at 15 + 5 = 20, half of the slide height of 40.
 */
const look = StyleSheet.create({
  track: { top: 15, left: 0, right: 0, height: 10, borderRadius: 5 },
  points: { paddingVertical: size.ss1 },
  point: { width: POINT, height: POINT, borderWidth: 3, borderRadius: POINT / 2 },
  activePoint: { backgroundColor: theme.colors.sapphire },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: theme.colors.graphite },
});
