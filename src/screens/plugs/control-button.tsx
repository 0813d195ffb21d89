import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { calculateContainerSize } from "@/parts/product-control/container-size";
import { messages } from "@/parts/product-control/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ControlButtonProps {
  iconType: IconType;
  isOff: boolean;
  /** Of a coloured light: its red, green and blue, separated by commas. */
  rgb?: string;
  onPress: () => void;
  a11yMessage: SpokenText;
  a11yHint: SpokenText;
}

/** Turns a product on and off. While it is on, a coloured light's button wears its colour. */
export const ControlButton = memo((props: ControlButtonProps) => {
  const { iconType, isOff, rgb, onPress, a11yMessage, a11yHint } = props;
  const diameter = calculateContainerSize();
  const outside = diameter + size.ss4;
  const ring = {
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    borderWidth: isOff ? size.ss2 : size.ss4,
    borderColor: isOff || !rgb ? theme.colors.stone : `rgb(${rgb})`,
  };
  return (
    <Touchable
      testID="control-button"
      a11y={{ label: a11yMessage, hint: a11yHint, role: "button" }}
      onPress={onPress}
      style={[styles.centred, { width: outside, height: outside }]}
    >
      <View style={[styles.centred, styles.circle, ring]}>
        <Icon type={iconType} size="LARGE" colour={theme.colors.slate} />
        <TextMedium3 style={styles.label}>{isOff ? messages.off : messages.on}</TextMedium3>
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  circle: { backgroundColor: theme.colors.white, gap: size.ss4 },
  label: { textAlign: "center" },
});
