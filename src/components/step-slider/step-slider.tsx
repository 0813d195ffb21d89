/*
 * Joins the slide area, which holds the position and takes the input, to a plain drawing of its
 * points without numbers.
 */
import { StyleSheet } from "react-native";
import { size, theme } from "@/theme/theme";
import { SlideArea, type SlideProps } from "./slide-area";
import { StepPoints } from "./step-points";

/** A slider with a point for each of its positions. */
export const StepSlider = (props: SlideProps) => (
  <SlideArea {...props}>
    {(position, points) => <StepPoints position={position} points={points} look={look} />}
  </SlideArea>
);

/**
 * Track and points share a middle at 20: 18 + 2 for the track, 7 + 13 for the points. Change these
 * sizes together.
 */
const look = StyleSheet.create({
  track: { top: 18, left: size.ss4, right: size.ss4, height: 4 },
  points: { paddingVertical: 7 },
  point: { width: 26, height: 26, borderWidth: 1, borderRadius: 13 },
  activePoint: { backgroundColor: theme.colors.slate },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: theme.colors.stone },
});
