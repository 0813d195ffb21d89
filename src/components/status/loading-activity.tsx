/*
 * Shows a turning indicator, a message below it, or both, centred either over the parent or among
 * its siblings. The props choose between two layouts, and the outer view keeps its status role in
 * both.
 */
import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface LoadingActivityProps {
  /** Covers its parent, which can't be touched meanwhile. Otherwise it stands among its siblings. */
  isOverlay?: boolean;
  /**
   * Its background comes last in the style list, so it replaces the overlay's white. Without an
   * overlay it gives the box a background that it otherwise lacks.
   */
  isTransparent?: boolean;
  /**
   * Leaves out the indicator but not the view, so an overlay still covers its parent.
   */
  hideLoader?: boolean;
  loaderColor?: string;
  message?: MessageDescriptor | string;
}

/** Tells that something is being fetched. */
export function LoadingActivity(props: LoadingActivityProps) {
  const { isOverlay = true, isTransparent = false, hideLoader = false, message } = props;
  const { loaderColor = theme.colors.slate } = props;
  return (
    <View
      role="status"
      style={[styles.centred, isOverlay ? styles.overlay : styles.box, isTransparent && styles.transparent]}
    >
      {!hideLoader && <IndeterminateCircularIndicator color={loaderColor} />}
      {message && <TextMedium4Center style={styles.message}>{message}</TextMedium4Center>}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  box: { flexGrow: 1 },
  overlay: { position: "absolute", inset: 0, zIndex: 1, backgroundColor: theme.colors.white },
  transparent: { backgroundColor: theme.colors.semiTransparentWhite },
  message: { marginTop: size.ss8 },
});
