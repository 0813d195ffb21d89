import { type FocusEvent, useState } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";

/**
 * Controls that only those need who use keys or a screen reader. No browser tells whether one runs, so they are always
 * there, and can be seen while they have the focus.
 */
export function ForKeys({ style, ...props }: ViewProps) {
  const [isShown, setIsShown] = useState(false);
  const focusProps = {
    onFocus: ({ target }: FocusEvent) => setIsShown(target.matches(":focus-visible")),
    onBlur: () => setIsShown(false),
  };
  return <View {...props} {...(focusProps as object)} style={[style, !isShown && styles.unseen]} />;
}

const styles = StyleSheet.create({ unseen: { opacity: 0, pointerEvents: "none" } });
