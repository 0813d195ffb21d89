import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { useClosable } from "@/components/permissions/closable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3Center, TextMedium6Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ModeButtonProps {
  icon: IconType;
  title: MessageDescriptor;
  subtitle?: MessageDescriptor;
  hint?: SpokenText;
  /** The only one in the header. */
  isLarge?: boolean;
  /** Marks the mode in force. */
  isActive?: boolean;
  /** Why it can't be used now, if so. */
  closedReason?: MessageDescriptor;
  /** Without it there is nothing to press. */
  onPress?: () => void;
  qaName: string;
  ref?: Ref<View>;
}

/** A round button with its name under it, in white on the header. */
export function ModeButton(props: ModeButtonProps) {
  const { icon, title, subtitle, isLarge = false, isActive = false, closedReason, qaName, ref } = props;
  const { onPress, hint, style } = useClosable(closedReason, props);
  const Title = isLarge ? TextMedium6Center : TextMedium3Center;
  return (
    <TouchableArea
      ref={ref}
      a11y={{
        label: [title, subtitle, isActive && !isLarge && a11yMessages.a11yActive],
        hint: onPress && hint,
        role: onPress && "button",
      }}
      qaName={`security-dashboard.mode.${qaName}`}
      onPress={onPress}
      style={[styles.button, isLarge && styles.largeButton, style]}
    >
      <View style={[styles.circle, isLarge && styles.largeCircle, isActive && styles.opaque]}>
        <Icon
          type={icon}
          size={isLarge ? "XLARGE" : "LARGE"}
          colour={isActive ? theme.colors.midnight : theme.colors.white}
        />
      </View>
      <Title style={styles.text}>{title}</Title>
      {subtitle && <TextRegular3Center style={styles.text}>{subtitle}</TextRegular3Center>}
    </TouchableArea>
  );
}

const styles = StyleSheet.create({
  button: { width: 96, alignItems: "center", gap: size.ss3 },
  largeButton: { width: "auto", maxWidth: 300 },
  circle: {
    width: 72,
    height: 72,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 44,
    borderColor: theme.colors.transparentWhite,
  },
  largeCircle: { width: 88, height: 88 },
  opaque: { borderColor: theme.colors.white, backgroundColor: theme.colors.white },
  text: { color: theme.colors.white },
});
