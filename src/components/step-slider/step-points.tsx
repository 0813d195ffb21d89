/*
 * Draws a track and spreads the points along it, with the current one as a thumb. It takes no
 * input and keeps no state: position and points come from the slide area, sizes from the look. It
 * shares the slide area's top and height, so the drawing lies right under the unseen input.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { theme } from "@/theme/theme";
import { SLIDE_HEIGHT, SLIDE_TOP } from "./slide-area";

interface StepPointsProps {
  /**
   * Compared exactly with the points. A value between two of them shows dots only and no thumb.
   */
  position: number;
  points: readonly number[];
  /** How large each part is, and where. */
  look: Record<"track" | "points" | "point" | "activePoint" | "dot", ViewStyle>;
}

/** The points of a slider on their track. The one at which it stands is a thumb. */
export const StepPoints = ({ position, points, look }: StepPointsProps) => (
  <View style={styles.area}>
    <View style={[styles.track, look.track]} />
    <View style={[styles.points, look.points]}>
      {points.map((point) => (
        <View
          key={point}
          style={[styles.point, look.point, point === position && [styles.activePoint, look.activePoint]]}
        >
          {point !== position && <View style={look.dot} />}
        </View>
      ))}
    </View>
  </View>
);

/**
 * The transparent border of a point takes the same room as the thumb's white one, so nothing moves
 * when the position changes.
 */
const styles = StyleSheet.create({
  area: { position: "absolute", top: SLIDE_TOP, left: 0, right: 0, height: SLIDE_HEIGHT },
  track: { position: "absolute", backgroundColor: theme.colors.stone },
  points: { flexDirection: "row", justifyContent: "space-between" },
  point: { alignItems: "center", justifyContent: "center", borderColor: "transparent" },
  activePoint: { borderColor: theme.colors.white },
});
