/*
 * Draws a heading as a text inside a view, where the view carries the header role and the spoken
 * label. `Temperature` formats its number and passes the result to `Title` as the children, along
 * with the remaining title props.
 */
import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { formatTemperature, type TemperatureUnit } from "@/components/temperature/format-temperature";
import { isIntlDescriptor, Text, type TextProps } from "@/theme/text";
import { size as sizes } from "@/theme/theme";

interface TitleProps extends Omit<TextProps, "ref"> {
  a11yMessage?: SpokenText;
  size?: Parameters<typeof Text>[0]["size"];
  ref?: Ref<View>;
}

/** A heading with a spoken label of its own. */
export function Title({ a11yMessage, size = 5, ref, children, ...props }: TitleProps) {
  // A given label wins, then the children if they are a message descriptor. Other children, such
  // as a plain string, fall back to the general title message, so pass `a11yMessage` where the
  // exact words must be spoken.
  const label = a11yMessage ?? (isIntlDescriptor(children) ? children : a11yMessages.a11yTitle);
  const { key, ...a11y } = getA11yQAProps({ label, role: "header" });
  // The ref reaches this view, while `style` and the other text props go to the text inside it.
  return (
    <View key={key} {...a11y} ref={ref} style={styles.block}>
      <Text {...props} size={size}>
        {children}
      </Text>
    </View>
  );
}

interface TemperatureProps extends Omit<TitleProps, "children"> {
  /** In °C. */
  value: number;
  unit: TemperatureUnit;
  precision?: number;
  showSymbol?: boolean;
  showUnit?: boolean;
}

export function Temperature(props: TemperatureProps) {
  const { value, unit, precision, showSymbol = true, showUnit = true, ...title } = props;
  return <Title {...title}>{formatTemperature(value, unit, precision, showSymbol, showUnit)}</Title>;
}

const styles = StyleSheet.create({ block: { marginBottom: sizes.ss4 } });
