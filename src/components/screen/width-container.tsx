import { StyleSheet, View, type ViewProps } from "react-native";

/** A band of content as wide as reads well, in the middle of a large screen. */
export function WidthContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.band, style]} />;
}

const styles = StyleSheet.create({
  band: { width: "100%", minWidth: 320, maxWidth: 688, marginHorizontal: "auto" },
});
