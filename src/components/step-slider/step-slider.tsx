import { StyleSheet, View } from "react-native";
import { size, theme } from "@/theme/theme";
import { SLIDE_HEIGHT, SLIDE_TOP, SlideArea, type SlideProps } from "./slide-area";

/** A slider with a point for each of its positions. */
export const StepSlider = (props: SlideProps) => (
  <SlideArea {...props}>
    {(position, points) => (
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
    )}
  </SlideArea>
);

const styles = StyleSheet.create({
  area: { position: "absolute", top: SLIDE_TOP, left: 0, right: 0, height: SLIDE_HEIGHT },
  track: {
    position: "absolute",
    top: 18,
    left: size.ss4,
    right: size.ss4,
    height: 4,
    backgroundColor: theme.colors.stone,
  },
  points: { flexDirection: "row", justifyContent: "space-between", paddingVertical: 7 },
  point: {
    width: 26,
    height: 26,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 13,
    borderColor: "transparent",
  },
  activePoint: { borderColor: theme.colors.white, backgroundColor: theme.colors.slate },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: theme.colors.stone },
});
