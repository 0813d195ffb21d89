import { StyleSheet, View, type ViewStyle } from "react-native";
import { theme } from "@/theme/theme";

/** A moving bar for work of open-ended length. */
export const IndeterminateLinearIndicator = () => (
  <View style={styles.bar}>
    <View style={styles.piece} />
  </View>
);

const passes: ViewStyle = {
  animationKeyframes: [{ from: { transform: "translateX(-100%)" }, to: { transform: "translateX(250%)" } }],
  animationDuration: "1.5s",
  animationTimingFunction: "ease-in-out",
  animationIterationCount: "infinite",
};

const styles = StyleSheet.create({
  bar: {
    width: "100%",
    height: 4,
    borderRadius: 9999,
    overflow: "hidden",
    backgroundColor: theme.colors.stone,
  },
  piece: {
    width: "40%",
    height: "100%",
    borderRadius: 9999,
    backgroundColor: theme.colors.sapphire,
    ...passes,
  },
});
