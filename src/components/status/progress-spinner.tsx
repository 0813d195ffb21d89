/*
 * Draws an endless circular progress arc, alone or around an icon. Two nested views carry the
 * animations: the outer one turns at an even pace, the inner one changes the dash pattern. The
 * circles inside the drawing inherit that pattern, which is why the dashes are set on a view and
 * not on a circle.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Cell } from "@/components/cell/cell";
import { Canvas } from "@/icons/canvas";
import type { IconType } from "@/icons/glyphs";
import type { Easing, Keyframes, Time } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";

const SIZE = 42;
const SIZE_AROUND_ICON = 48;
const THICKNESS = 3;

/** An arc that grows and shrinks while it turns over its track. */
function Arc({ size }: { size: number }) {
  const middle = size / 2;
  // The stroke lies half on either side of the path, so the radius gives up half the thickness:
  // for 42 it is 21 - 1.5 = 19.5, and the outer edge just touches the canvas. With pathLength 100,
  // dashes count in hundredths of the circle at either size.
  const circle = { cx: middle, cy: middle, r: middle - THICKNESS / 2, pathLength: 100 };
  return (
    <View style={styles.turning}>
      <View style={styles.growing}>
        <Canvas size={size} viewBox={`0 0 ${size} ${size}`}>
          <g fill="none" strokeWidth={THICKNESS}>
            <circle {...circle} stroke={theme.colors.chalk} strokeDasharray="none" />
            <circle {...circle} stroke={theme.colors.sapphire} strokeLinecap="round" />
          </g>
        </Canvas>
      </View>
    </View>
  );
}

interface ProgressSpinnerProps {
  /**
   * Comes after the box's own size and can override it, but the arc keeps its fixed size.
   */
  style?: StyleProp<ViewStyle>;
}

export const ProgressSpinner = ({ style }: ProgressSpinnerProps) => (
  <View style={[styles.box, style]}>
    <Arc size={SIZE} />
  </View>
);

export const ProgressSpinnerWithIcon = ({ style, icon }: ProgressSpinnerProps & { icon: IconType }) => (
  <View style={[styles.box, styles.boxAroundIcon, style]}>
    <Arc size={SIZE_AROUND_ICON} />
    <View style={styles.icon}>
      <Cell.Icon type={icon} />
    </View>
  </View>
);

const endless = (duration: Time, frames: Keyframes, timing: Easing): ViewStyle => ({
  animationKeyframes: [frames],
  animationDuration: duration,
  animationTimingFunction: timing,
  animationIterationCount: "infinite",
});
/**
 * Dash and gap add up to the pathLength of 100, so there is one arc at a time, here a tenth of the
 * circle. The track opts out with "none", or it would be dashed too.
 */
const SHORT: ViewStyle = { strokeDasharray: "10 90" };
const LONG: ViewStyle = { strokeDasharray: "70 30" };

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  boxAroundIcon: { width: SIZE_AROUND_ICON, height: SIZE_AROUND_ICON },
  turning: endless("2s", { to: { transform: "rotate(1turn)" } }, "linear"),
  // The drawing in it inherits the dashes of its lines.
  growing: { ...SHORT, ...endless("1s", { from: SHORT, "50%": LONG, to: SHORT }, "ease-in-out") },
  icon: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
});
