/*
 * Draws four circles that grow towards a house icon below them and pulse in turn through style
 * animations alone, without timers or state.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";

const SIZES = [5, 8, 11, 14];
const STEP_MS = 250;

/** A house that sends its signals up. */
export const LoadingHouse = () => (
  <View style={styles.column} aria-hidden>
    {SIZES.map((size, place) => {
      // The delay shrinks down the column: the top circle waits 4 * 250 = 1000 ms, the one next to
      // the house 250 ms, so the glow travels upwards.
      const look: ViewStyle = {
        width: size,
        height: size,
        animationDelay: `${(SIZES.length - place) * STEP_MS}ms`,
      };
      return <View key={size} style={[styles.signal, look]} />;
    })}
    <Icon type="HOME" size="XXLARGE" colour={theme.colors.slate} />
  </View>
);

/**
 * One pulse lasts 4 * 250 * 1.5 = 1500 ms, longer than the 750 ms between the first and the last
 * start, so the pulses overlap.
 */
const glow: ViewStyle = {
  animationKeyframes: [{ from: { opacity: 0.2 }, "40%": { opacity: 1 }, to: { opacity: 0.2 } }],
  animationDuration: `${SIZES.length * STEP_MS * 1.5}ms`,
  animationTimingFunction: "ease-in-out",
  animationIterationCount: "infinite",
};

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: "center", justifyContent: "space-evenly" },
  signal: { borderRadius: 9999, backgroundColor: theme.colors.sapphire, ...glow },
});
