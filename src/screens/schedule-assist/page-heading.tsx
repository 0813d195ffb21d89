/*
 * Draws a centred heading and hands its ref to useFocusOnOpen, so that focus can be put on it when
 * the page opens.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useFocusOnOpen } from "@/components/screen/focus-on-open";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium4Center } from "@/theme/text";

/** Names a page that has no header. A screen reader starts there. */
export function PageHeading({ children }: { children: MessageDescriptor }) {
  const heading = useRef<View>(null);
  useFocusOnOpen(heading, true);
  // A tabIndex of -1 lets code focus the heading without making it a stop for the Tab key.
  return (
    <View ref={heading} role="heading" tabIndex={-1} style={styles.heading}>
      <TextMedium4Center>{children}</TextMedium4Center>
    </View>
  );
}

const styles = StyleSheet.create({ heading: css({ outlineStyle: "none" }) });
