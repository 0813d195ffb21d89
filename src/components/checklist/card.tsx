import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { CardWrapper } from "@/components/cell/card-cell";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/** A step without a status is open. */
export const STATUS_TYPES = { COMPLETE: "COMPLETE", DISABLED: "DISABLED" } as const;
export type StepStatus = keyof typeof STATUS_TYPES;

interface CardProps {
  title: MessageDescriptor | string;
  subtitle?: MessageDescriptor | string;
  a11yLabel?: SpokenText;
  icon: IconType;
  status?: StepStatus;
  /** Nobody knows yet whether it is done. */
  isLoading?: boolean;
  /** Opens the step. */
  onPress: () => void;
}

/** A step of a checklist. It can be gone through again once it is done. */
export function Card(props: CardProps) {
  const { title, subtitle, a11yLabel = [title, subtitle], icon, status, isLoading = false, onPress } = props;
  const isComplete = status === STATUS_TYPES.COMPLETE;
  const isDisabled = status === STATUS_TYPES.DISABLED;
  return (
    <CardWrapper
      onPress={onPress}
      isDisabled={isDisabled}
      a11y={{
        label: [...[a11yLabel].flat(), isComplete && messages.done],
        hint: a11yMessages.a11yDoubleTapOpen,
        role: "button",
        accessibilityState: { disabled: isDisabled, busy: isLoading },
      }}
      qaName="checklist-card"
    >
      <View style={[styles.row, isDisabled && styles.disabled]}>
        <Icon type={icon} size="LARGE" />
        <View style={styles.texts}>
          <TextMedium3>{title}</TextMedium3>
          {Boolean(subtitle) && <TextRegular2 style={styles.subtitle}>{subtitle}</TextRegular2>}
        </View>
        {isLoading ? (
          <IndeterminateCircularIndicator color={theme.colors.slate} size={ARROW_SIZE} thickness={2} />
        ) : (
          <Icon
            type={isComplete ? "TICK_SIMPLE" : "FORWARD"}
            colour={isComplete ? theme.colors.green : undefined}
          />
        )}
      </View>
    </CardWrapper>
  );
}

const ARROW_SIZE = 24;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: size.ss6, padding: size.ss6 },
  disabled: { opacity: 0.4 },
  texts: { flex: 1, minWidth: 0, gap: size.ss2 },
  subtitle: { color: theme.colors.evening },
});
