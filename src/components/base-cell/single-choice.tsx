/*
 * Draws a row with a radio button, a text and an optional badge that has its own press handler.
 * The choice and the badge are built first and then placed in one of two frames: a BaseCell that
 * is the radio for screen readers, or a plain View when touch is disabled. No state is kept here:
 * the caller passes isSelected and has to change it after onPress.
 */
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Badge, BadgeText } from "@/components/badge/badge";
import { RadioButton } from "@/components/selection/radio-button";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { BaseCell, type KeylineKind, RightAlignedItemWrapper } from "./base-cell";
import { EveningTextRegular3, EveningTextRegular4, StoneTextRegular4 } from "./cell-texts";
import { RowItems } from "./text-cell";

interface CellSingleChoiceProps {
  text?: string | MessageDescriptor;
  isSelected?: boolean;
  onPress?: () => void;
  isTouchDisabled?: boolean;
  /** Sets the text one step larger. */
  isTitle?: boolean;
  badge?: string;
  onBadgePress?: () => void;
  keyline?: KeylineKind;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

/** A row with a radio button, one of a group. */
export function CellSingleChoice(props: CellSingleChoiceProps) {
  const { text, isSelected = false, onPress, isTouchDisabled = false, badge, onBadgePress } = props;
  // The disabled look wins over isTitle: with both set, the text is StoneTextRegular4.
  const Text = isTouchDisabled
    ? StoneTextRegular4
    : props.isTitle
      ? EveningTextRegular4
      : EveningTextRegular3;
  // The button gets the row's handler but is not accessible by itself, since the row around it
  // already has the radio role and the checked state.
  const button = (
    <RadioButton
      value={isSelected}
      onValueChange={onPress}
      isTouchDisabled={isTouchDisabled}
      accessible={false}
    />
  );
  const choice = (
    <RowItems
      style={styles.row}
      left={isTouchDisabled ? <View style={styles.stillButton}>{button}</View> : button}
    >
      <Text>{text}</Text>
    </RowItems>
  );
  // The badge is a button even without onBadgePress; a press on it then does nothing.
  const badgeControl = badge && (
    <RightAlignedItemWrapper>
      <Touchable a11y={{ label: badge, role: "button" }} onPress={() => onBadgePress?.()}>
        <Badge color="sapphire">
          <BadgeText>{badge}</BadgeText>
        </Badge>
      </Touchable>
    </RightAlignedItemWrapper>
  );
  // This frame takes no keyline, spoken message or hint, so those props have no effect while touch
  // is disabled.
  if (isTouchDisabled) {
    return (
      <View style={styles.plain}>
        {choice}
        {badgeControl}
      </View>
    );
  }
  // The badge goes in as `aside` and not among the children, because a press on it must not select
  // the row.
  return (
    <BaseCell
      onPress={onPress}
      keyline={props.keyline}
      a11yMessage={props.a11yMessage}
      a11yHint={props.a11yHint}
      a11yRole="radio"
      a11yState={{ checked: isSelected }}
      aside={badgeControl}
    >
      {choice}
    </BaseCell>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, minHeight: 56 },
  plain: { flexDirection: "row", alignItems: "center", paddingRight: size.ss8 },
  // As much room as a button that can be pressed has.
  stillButton: { padding: size.ss2 },
});
