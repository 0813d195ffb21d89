import { StyleSheet, View, type ViewProps } from "react-native";
import { useFocusShown } from "./use-focus-shown";

/**
 * Controls that only those need who use keys or a screen reader. No browser tells whether one runs, so they are always
 * there, and can be seen while they have the focus.
 */
export function ForKeys({ style, ...props }: ViewProps) {
  const [isShown, focusProps] = useFocusShown();
  return <View {...props} {...(focusProps as object)} style={[style, !isShown && styles.unseen]} />;
}

const styles = StyleSheet.create({ unseen: { opacity: 0, pointerEvents: "none" } });
