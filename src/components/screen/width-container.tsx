import { StyleSheet, View, type ViewProps } from "react-native";

interface WidthContainerProps extends ViewProps {
  isFullWidth?: boolean;
}

/** Of content that reads well on a large screen, or on a phone held sideways. */
export const MAX_WIDTH = 688;

/** A band of content as wide as reads well, in the middle of a large screen. */
export const WidthContainer = ({ isFullWidth = false, style, ...props }: WidthContainerProps) => (
  <View {...props} style={[styles.band, isFullWidth && styles.full, style]} />
);

const styles = StyleSheet.create({
  band: { width: "100%", minWidth: 320, maxWidth: MAX_WIDTH, marginHorizontal: "auto" },
  full: { maxWidth: "100%" },
});
