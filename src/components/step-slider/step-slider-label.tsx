import { StyleSheet, View } from "react-native";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { SLIDE_HEIGHT, SLIDE_TOP, SlideArea, type SlideProps } from "./slide-area";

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
        <View style={styles.area}>
          <View style={styles.track} />
          <View style={styles.points}>
            {points.map((point) => (
              <View key={point} style={[styles.point, point === position && styles.activePoint]}>
                {point !== position && <View style={styles.dot} />}
              </View>
            ))}
          </View>
        </View>
      </>
    )}
  </SlideArea>
);

const POINT = 36;

const styles = StyleSheet.create({
  labels: { flexDirection: "row", justifyContent: "space-between", marginBottom: size.ss6 },
  /** Centred over its point, however wide it is. */
  label: { width: POINT, alignItems: "center" },
  text: { width: 2 * POINT },
  activeText: { color: theme.colors.sapphire },
  area: { position: "absolute", top: SLIDE_TOP, left: 0, right: 0, height: SLIDE_HEIGHT },
  track: {
    position: "absolute",
    top: 15,
    left: 0,
    right: 0,
    height: 10,
    borderRadius: 5,
    backgroundColor: theme.colors.stone,
  },
  points: { flexDirection: "row", justifyContent: "space-between", paddingVertical: size.ss1 },
  point: {
    width: POINT,
    height: POINT,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: POINT / 2,
    borderColor: "transparent",
  },
  activePoint: { borderColor: theme.colors.white, backgroundColor: theme.colors.sapphire },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: theme.colors.graphite },
});
