/*
 * Draws an endless animation out of two parts: an arc turning round the edge, and a small window
 * in the middle through which a strip of icons moves. The strip starts with the child that the
 * owner passes, followed by the fixed list. Both parts run on keyframe styles alone, without
 * timers or state, and the whole is hidden from screen readers.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Canvas } from "@/icons/canvas";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";

const DIAMETER = 48;
const STROKE = 2;
/**
 * A stroke is drawn half to each side of its path, so the radius leaves room for it: (48 - 2) / 2
 * = 23, and the outer edge at 23 + 1 = 24 just touches the canvas.
 */
const RADIUS = (DIAMETER - STROKE) / 2;
/** For how long each icon shows. */
const TURN_MS = 1200;

/** What there is to tell apart in a home. */
const icons: readonly IconType[] = [
  "FRIDGE",
  "CUPBOARD",
  "DOOR_FRONT",
  "DOOR_BACK",
  "BATHROOM",
  "CUTTLERY_DRAWER",
  "KITCHEN",
  "HALLWAY",
  "LIVING_ROOM",
  "BATHROOM",
  "TELEVISION",
  "MICROWAVE",
  "TOASTER",
  "KETTLE",
];

/** Shows that something is still being learned: a path runs round the row's icon, which takes turns with others. */
export const LearningModeCircle = ({ children }: { children?: ReactNode }) => (
  <View aria-hidden style={styles.circle}>
    <View style={styles.path}>
      <Canvas size={DIAMETER} viewBox={`0 0 ${DIAMETER} ${DIAMETER}`}>
        <circle
          cx={DIAMETER / 2}
          cy={DIAMETER / 2}
          r={RADIUS}
          fill="none"
          stroke={theme.colors.sapphire}
          strokeWidth={STROKE}
          strokeLinecap="round"
          pathLength={100}
          strokeDasharray="70 30"
        />
      </Canvas>
    </View>
    <View style={styles.window}>
      <View style={styles.icons}>
        <View style={styles.place}>{children}</View>
        {icons.map((icon, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an icon has its turn more than once
          <View key={place} style={styles.place}>
            <Icon type={icon} />
          </View>
        ))}
      </View>
    </View>
  </View>
);

/**
 * The turning is visible because the circle isn't closed: its length is counted as 100, of which
 * 70 are drawn and 30 left open.
 */
const runsRound: ViewStyle = {
  animationKeyframes: [{ from: { transform: "rotate(0deg)" }, to: { transform: "rotate(360deg)" } }],
  animationDuration: "2s",
  animationTimingFunction: "linear",
  animationIterationCount: "infinite",
};

/**
 * The strip holds the child and 14 icons, 15 places of 24 each, so moving by its whole height of
 * 360 in 15 steps shifts it by exactly one place at a time. A round takes 15 × 1200 = 18000 ms.
 * With "end" each jump comes after its pause, so the child is seen first, and the round restarts
 * instead of resting on an empty window.
 */
const takeTurns: ViewStyle = {
  animationKeyframes: [{ from: { transform: "translateY(0)" }, to: { transform: "translateY(-100%)" } }],
  animationDuration: `${TURN_MS * (icons.length + 1)}ms`,
  animationTimingFunction: `steps(${icons.length + 1}, end)`,
  animationIterationCount: "infinite",
};

/**
 * The window and each place must keep the same height, or the steps would stop between two icons.
 */
const styles = StyleSheet.create({
  circle: { width: DIAMETER, height: DIAMETER, alignItems: "center", justifyContent: "center" },
  path: { position: "absolute", inset: 0, ...runsRound },
  window: { width: 24, height: 24, overflow: "hidden" },
  icons: takeTurns,
  place: { width: 24, height: 24, alignItems: "center", justifyContent: "center" },
});
