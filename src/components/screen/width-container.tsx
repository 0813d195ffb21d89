import { StyleSheet, View, type ViewProps } from "react-native";

interface WidthContainerProps extends ViewProps {
  isFullWidth?: boolean;
}

/** A band of content as wide as reads well, in the middle of a large screen. */
export const WidthContainer = ({ isFullWidth = false, style, ...props }: WidthContainerProps) => (
  <View {...props} style={[styles.band, isFullWidth && styles.full, style]} />
);

const styles = StyleSheet.create({
  band: { width: "100%", minWidth: 320, maxWidth: 688, marginHorizontal: "auto" },
  full: { maxWidth: "100%" },
});
