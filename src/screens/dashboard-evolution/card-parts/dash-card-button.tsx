import { useState } from "react";
import { StyleSheet } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { styleFor } from "@/components/base-cell/style-for";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { Colour } from "../colours";

interface DashCardButtonProps {
  text: string | MessageDescriptor;
  icon?: IconType;
  onPress: () => void;
  isPrimary?: boolean;
  textColor?: Colour;
  activeTextColor?: Colour;
  /** Takes the width that its row leaves. */
  fluidWidth?: boolean;
}

/** The pill of every action on a card. */
export function DashCardButton(props: DashCardButtonProps) {
  const { text, icon, onPress, isPrimary = false, activeTextColor = "white", fluidWidth = false } = props;
  const { textColor = isPrimary ? "white" : "evening" } = props;
  const [isHeld, setIsHeld] = useState(false);
  const colour = theme.colors[isHeld ? activeTextColor : textColor];
  const press = () => {
    if (isIos()) triggerHapticFeedback("impactLight");
    onPress();
  };
  return (
    <Touchable
      a11y={{ label: text, role: "button" }}
      onPressIn={() => setIsHeld(true)}
      onPressOut={() => setIsHeld(false)}
      onPress={press}
      style={[styles.button, isPrimary && styles.primary, isHeld && styles.held, fluidWidth && styles.fluid]}
    >
      {icon && <Icon type={icon} size="SNORMAL" colour={colour} />}
      <TextMedium2 style={styleFor("color", colour)}>{text}</TextMedium2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss3,
    paddingVertical: size.ss3,
    paddingHorizontal: size.ss6,
    borderRadius: size.br3,
    backgroundColor: theme.colors.chalk,
    pointerEvents: "auto",
  },
  primary: { backgroundColor: theme.colors.slate },
  held: { backgroundColor: theme.colors.evening },
  fluid: { flex: 1 },
});
