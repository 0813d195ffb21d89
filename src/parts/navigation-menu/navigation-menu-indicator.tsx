import { useSyncExternalStore } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { phoneProfile } from "@/phone/profile";
import { theme } from "@/theme/theme";

/** A dot that asks for attention: something is to be done, or there is news when it is blue. */
export function NavigationMenuIndicator({ isBlue = false }: { isBlue?: boolean }) {
  const colour = isBlue ? styles.blue : styles.red;
  const { isMotionReduced } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return (
    <View style={styles.box}>
      {!isMotionReduced && <View style={[styles.dot, colour, styles.halo]} />}
      <View style={[styles.dot, colour]} />
    </View>
  );
}

const DIAMETER = 10;

/** A halo grows from under the dot and fades. It comes to rest, as whatever moves keeps the phone's processor busy. */
const grows: ViewStyle = {
  animationKeyframes: [
    {
      "0%": { opacity: 1, transform: "scale(1)" },
      "25%": { opacity: 0.8, transform: "scale(1.2)" },
      "50%": { opacity: 0.7, transform: "scale(1.5)" },
      "75%": { opacity: 0.4, transform: "scale(1.7)" },
      "100%": { opacity: 0, transform: "scale(2)" },
    },
  ],
  animationDuration: "1600ms",
  animationTimingFunction: "linear",
  animationIterationCount: 2,
};

const styles = StyleSheet.create({
  box: { width: DIAMETER, height: DIAMETER },
  dot: { position: "absolute", width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2 },
  halo: grows,
  blue: { backgroundColor: theme.colors.sapphire },
  red: { backgroundColor: theme.colors.cranberry },
});
