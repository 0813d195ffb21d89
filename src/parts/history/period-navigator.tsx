import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({
  current: { id: "period-navigator.current", defaultMessage: "Period: {period}" },
  previous: { id: "period-navigator.previous", defaultMessage: "See the previous period" },
  next: { id: "period-navigator.next", defaultMessage: "See the next period" },
});

const ARROW = 40;

interface ArrowProps {
  icon: IconType;
  label: MessageDescriptor;
  qaName: string;
  onPress?: () => void;
}

const Arrow = ({ icon, label, qaName, onPress }: ArrowProps) => (
  <Touchable a11y={{ label, role: "button" }} qa={[qaName]} onPress={onPress} style={styles.arrow}>
    <Icon type={icon} />
  </Touchable>
);

interface PeriodNavigatorProps {
  label?: string;
  /** Stands in place of the text. */
  labelComponent?: ReactNode;
  onPageLeft?: () => void;
  onPageRight?: () => void;
  /** There is nothing that way. */
  hideLeftControl?: boolean;
  hideRightControl?: boolean;
}

/** The period on view, between the ways to the one before and the one after. */
export function PeriodNavigator(props: PeriodNavigatorProps) {
  const { label = "", labelComponent, onPageLeft, onPageRight } = props;
  const spoken = getA11yQAProps(
    { label: { ...messages.current, values: { period: label } }, role: "header" },
    "period",
  );
  const { key, ...title } = spoken;
  return (
    <View style={styles.row}>
      {props.hideLeftControl ? (
        <View style={styles.arrow} />
      ) : (
        <Arrow icon="ARROW_LEFT" label={messages.previous} qaName="left" onPress={onPageLeft} />
      )}
      <View aria-live="polite" style={styles.title}>
        {labelComponent ?? (
          <TextMedium4Center key={key} {...title} aria-level={2}>
            {label}
          </TextMedium4Center>
        )}
      </View>
      {props.hideRightControl ? (
        <View style={styles.arrow} />
      ) : (
        <Arrow icon="ARROW_RIGHT" label={messages.next} qaName="right" onPress={onPageRight} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  arrow: { width: ARROW, height: ARROW, alignItems: "center", justifyContent: "center" },
  title: { flex: 1, minWidth: 0 },
});
