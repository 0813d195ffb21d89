import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import { messages } from "@/state/heating-control/messages";
import { TextRegular1 } from "@/theme/text";
import { size } from "@/theme/theme";

interface BoostButtonProps {
  isDisabled: boolean;
  onPress: () => void;
}

export function BoostButton({ isDisabled, onPress }: BoostButtonProps) {
  const press = () => {
    if (isIos()) triggerHapticFeedback("impactLight");
    onPress();
  };
  const a11y = {
    label: messages.boost,
    hint: a11yMessages.a11yStartBoost,
    role: "button",
    accessibilityState: { disabled: isDisabled },
  } as const;
  return (
    <Touchable
      a11y={a11y}
      qa={["boost-button"]}
      disabled={isDisabled}
      onPress={press}
      style={[styles.button, isDisabled && styles.disabled]}
    >
      <Icon type="BOOST" />
      <TextRegular1>{messages.boost}</TextRegular1>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: "100%", minHeight: 56, alignItems: "center", justifyContent: "center", gap: size.ss2 },
  disabled: { opacity: 0.5 },
});
