/*
 * Shows hours and minutes as one pressable label with an arrow. It holds no state: the caller
 * passes the time and opens whatever changes it.
 */
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { TextMedium5 } from "@/theme/text";
import { size } from "@/theme/theme";

/**
 * Pads to at least two digits and raises negatives to zero: 7 gives "07", -3 gives "00". Longer
 * numbers aren't cut, and 75 minutes aren't carried over into the hours.
 */
const twoDigits = (value: number) => String(Math.max(value, 0)).padStart(2, "0");

interface TimerProps {
  hours: number;
  minutes: number;
  onPress: () => void;
  qaName?: string;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

/** A time that the user can change. */
export function Timer({ hours, minutes, onPress, qaName = "timer", a11yMessage, a11yHint }: TimerProps) {
  const time = [hours, minutes].map(twoDigits).join(":");
  return (
    <Touchable
      a11y={{ label: a11yMessage, hint: a11yHint, role: "button", forceUpdate: false }}
      qa={[qaName]}
      hitSlop={size.ss4}
      onPress={onPress}
    >
      <View style={styles.timer}>
        <TextMedium5>{time}</TextMedium5>
        <Icon type="ARROW_DOWN" />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  timer: { flexDirection: "row", alignItems: "center", gap: size.ss2 },
});
