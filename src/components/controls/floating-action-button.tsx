import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { useClosable } from "@/components/permissions/closable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";

interface FloatingActionButtonProps {
  iconType?: IconType;
  onPress?: () => void;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  /** Why it can't be used now, if so. */
  closedReason?: MessageDescriptor;
  qaName?: string;
}

/** A round button at the bottom right of a screen. */
export function FloatingActionButton(props: FloatingActionButtonProps) {
  const { iconType = "PLUS", closedReason, a11yMessage = "fab button", qaName = "" } = props;
  const { a11yHint = a11yMessages.a11yDoubleTapActivate } = props;
  const { onPress, hint, style } = useClosable(closedReason, { onPress: props.onPress, hint: a11yHint });
  return (
    <View style={styles.anchor}>
      <Touchable
        a11y={{ label: a11yMessage, hint, role: "button" }}
        qa={[qaName, "fab", "button"]}
        onPress={onPress}
        style={[styles.button, style]}
      >
        <Icon type={iconType} colour={theme.colors.white} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  anchor: {
    position: "absolute",
    right: size.ss8,
    bottom: size.ss8,
    zIndex: 2,
    width: 64,
    height: 64,
    alignItems: "center",
    justifyContent: "center",
  },
  button: {
    width: 56,
    height: 56,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 28,
    backgroundColor: theme.colors.midnight,
    boxShadow: "0 0 3px rgba(31, 47, 61, 0.75)",
  },
});
