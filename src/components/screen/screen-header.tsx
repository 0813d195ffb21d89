import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4 } from "@/theme/text";
import { BackButton } from "./back-button";
import { useFocusOnOpen } from "./focus-on-open";

const HEADER_HEIGHT = 56;

export interface HeaderProps {
  title?: string | MessageDescriptor;
  /** What the back button does in place of leaving the screen. */
  onPressBack?: () => void;
  hideBackButton?: boolean;
  a11yFocusOnTitle?: boolean;
  renderRightAlignedIcon?: () => ReactNode;
}

const leaveScreen = () => void corvelNavigate.pop();

/** The bar at the top of a screen. Both ends are equally wide, so that the title stands in the middle. */
export function Header(props: HeaderProps) {
  const { title, onPressBack = leaveScreen, hideBackButton, a11yFocusOnTitle = false } = props;
  const heading = useRef<View>(null);
  useFocusOnOpen(heading, a11yFocusOnTitle);
  return (
    <View style={styles.header}>
      <View style={styles.end}>
        {!hideBackButton && <BackButton onPress={onPressBack} a11yFocusOnTitle={a11yFocusOnTitle} />}
      </View>
      <View ref={heading} role="heading" tabIndex={-1} style={styles.title}>
        <TextMedium4 numberOfLines={1}>{title}</TextMedium4>
      </View>
      <View style={styles.end}>{props.renderRightAlignedIcon?.()}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, flexDirection: "row", alignItems: "center" },
  end: { width: HEADER_HEIGHT, alignItems: "center" },
  title: { flex: 1, alignItems: "center", outlineStyle: "none" } as object,
});
