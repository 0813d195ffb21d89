import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";

interface ChevronProps {
  label: MessageDescriptor;
  isExpanded?: boolean;
  onPress?: () => void;
}

/** Opens and closes a part of a card. */
export const Chevron = ({ label, isExpanded = false, onPress }: ChevronProps) => (
  <Touchable
    a11y={{ label, role: "button", accessibilityState: { expanded: isExpanded } }}
    hitSlop={size.ss3}
    onPress={onPress}
    style={styles.chevron}
  >
    <View style={[styles.icon, isExpanded && styles.turned]}>
      <Icon type="ARROW_DOWN" size="SNORMAL" colour={theme.colors.evening} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  chevron: {
    width: size.fs6,
    height: size.fs6,
    marginRight: size.ss6,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br3,
    backgroundColor: theme.colors.chalk,
    pointerEvents: "auto",
  },
  icon: {
    transform: [{ rotate: "0deg" }],
    transitionProperty: "transform",
    transitionDuration: "100ms",
  },
  turned: { transform: [{ rotate: "180deg" }] },
});
