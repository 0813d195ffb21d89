import { Pressable, StyleSheet, View } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ButtonProps {
  message: MessageDescriptor;
  onPress?: () => void;
  isDisabled?: boolean;
  /** Shows a spinner and ignores presses. */
  isLoading?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
}

interface ButtonLook {
  textColor: string;
  backgroundColor: string;
  underlayColor: string;
}

const SPINNER_SIZE = 20;

/** The label stays centred whether or not the spinner shows. */
function BaseButton(props: ButtonProps & ButtonLook) {
  const { message, onPress, isDisabled = false, isLoading = false, qaName = "button" } = props;
  const { a11yMessage = message, a11yHint, textColor, backgroundColor, underlayColor } = props;
  const accessibilityState = { disabled: isDisabled, busy: isLoading };
  return (
    <Pressable
      {...getA11yQAProps({ label: a11yMessage, hint: a11yHint, role: "button", accessibilityState }, qaName)}
      disabled={isDisabled}
      onPress={isLoading ? undefined : onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: pressed && !isLoading ? underlayColor : backgroundColor },
      ]}
    >
      <View style={styles.slot} />
      <TextMedium3 style={{ color: textColor }}>{message}</TextMedium3>
      <View style={styles.slot}>
        {isLoading && !isDisabled && (
          <IndeterminateCircularIndicator color={textColor} size={SPINNER_SIZE} thickness={2} />
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss4,
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss6,
    borderRadius: size.br2,
  },
  slot: { width: SPINNER_SIZE },
});

const { white, slate, midnight, stone, graphite, chalk, lightGrey } = theme.colors;

const Primary = (props: ButtonProps) => (
  <BaseButton
    {...props}
    textColor={white}
    backgroundColor={props.isDisabled ? stone : slate}
    underlayColor={midnight}
  />
);

const Secondary = (props: ButtonProps) => (
  <BaseButton
    {...props}
    textColor={props.isDisabled ? graphite : slate}
    backgroundColor={chalk}
    underlayColor={lightGrey}
  />
);

const Flat = (props: ButtonProps) => (
  <BaseButton
    {...props}
    textColor={props.isDisabled ? graphite : slate}
    backgroundColor="transparent"
    underlayColor={lightGrey}
  />
);

export const Button = Object.assign(Primary, { Secondary, Flat });
