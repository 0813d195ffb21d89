/*
 * Puts a radio button, a checkbox or a toggle at the end of a row and makes the whole row act as
 * that control. The value belongs to the owner: a press reports the opposite of the current value,
 * and nothing changes on screen until the owner passes the new one back. Role and state are given
 * to the row, while the control inside is marked as not accessible, so that the two aren't
 * announced separately. The toggle row can also hold on to the focus as its value changes.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from "react";
import { StyleSheet, type View } from "react-native";
import { a11yMessages, toggleHintMessage } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Checkbox } from "@/components/selection/checkbox";
import { RadioButton } from "@/components/selection/radio-button";
import { Toggle } from "@/components/selection/toggle";
import type { IconType } from "@/icons/glyphs";
import { size } from "@/theme/theme";
import { Cell } from "./cell";
import type { Content } from "./cell-parts";

// Rows with a control at their end. A press anywhere on the row does what the control does.

interface ChoiceRowProps {
  text?: Content;
  icon?: IconType;
  hasKeyline?: boolean;
  isDisabled?: boolean;
}

/**
 * Without a type this yields undefined and React draws nothing, so callers can pass an optional
 * icon as it is. A slim row uses the holder's default gap in place of the small one.
 */
const RowIcon = ({ type, isSlim = false }: { type?: IconType; isSlim?: boolean }) =>
  type && <Cell.Icon type={type} paddingRight isSmallPadding={!isSlim} />;

interface SingleLineRadioProps extends ChoiceRowProps {
  isActive: boolean;
  onValueChange: (value: boolean) => void;
  icon2?: IconType;
  noHorizontalPadding?: boolean;
  a11yHint?: SpokenText;
}

/**
 * Pressing a row that is already active reports false, so an owner whose group must keep one
 * choice has to handle that value. When disabled, the radio button is left out entirely and not
 * just dimmed.
 */
export function SingleLineRadio(props: SingleLineRadioProps) {
  const { text = "", isActive, onValueChange, icon, icon2, isDisabled = false } = props;
  return (
    <Cell
      hasKeyline={props.hasKeyline}
      noHorizontalPadding={props.noHorizontalPadding}
      isDisabled={isDisabled}
      onPress={() => onValueChange(!isActive)}
      a11yHint={props.a11yHint}
      a11yControl={{ role: "radio", isOn: isActive }}
    >
      <RowIcon type={icon} />
      <RowIcon type={icon2} />
      <Cell.Text text={text} />
      {!isDisabled && <RadioButton value={isActive} onValueChange={onValueChange} accessible={false} />}
    </Cell>
  );
}

interface SingleLineCheckProps extends ChoiceRowProps {
  subtext?: Content;
  subtextIcon?: IconType;
  isCheckBoxActive: boolean;
  onValueChange: (value: boolean) => void;
  noHorizontalPadding?: boolean;
  hideCheckbox?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

/**
 * Hiding the checkbox changes only what is drawn. The row still has the checkbox role, its state
 * and its press handler.
 */
export function SingleLineCheck(props: SingleLineCheckProps) {
  const { text = "", isCheckBoxActive: isChecked, onValueChange, icon, isDisabled = false } = props;
  // The spoken sentence takes the row's text as its checkboxLabel value, and the subtext is spoken
  // after it. An a11yMessage from the owner replaces both, so it has to include the subtext if
  // that should still be heard.
  const spoken = isChecked ? a11yMessages.a11yIsChecked : a11yMessages.a11yIsNotChecked;
  const hint = isChecked ? a11yMessages.a11yDoubleTapUncheck : a11yMessages.a11yDoubleTapCheck;
  return (
    <Cell
      hasKeyline={props.hasKeyline}
      noHorizontalPadding={props.noHorizontalPadding}
      isDisabled={isDisabled}
      onPress={() => onValueChange(!isChecked)}
      a11yMessage={props.a11yMessage ?? [{ ...spoken, values: { checkboxLabel: text } }, props.subtext]}
      a11yHint={props.a11yHint ?? hint}
      a11yControl={{ role: "checkbox", isOn: isChecked }}
    >
      <RowIcon type={icon} />
      <Cell.Text text={text} subtext={props.subtext} subtextIcon={props.subtextIcon} noPadding />
      {!props.hideCheckbox && (
        <Checkbox
          value={isChecked}
          onValueChange={onValueChange}
          isDisabled={isDisabled}
          accessible={false}
        />
      )}
    </Cell>
  );
}

interface SingleLineToggleProps extends ChoiceRowProps {
  isToggleActive: boolean;
  /** Stands in line with the rows of a menu. */
  isSlim?: boolean;
  /**
   * Receives the value wanted next and not the current one: a press on a row that is on calls it
   * with false.
   */
  onPress: (value: boolean) => void;
  onPressIn?: () => void;
  qaName?: string;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  a11yIgnoreRole?: boolean;
  disableToggleA11y?: boolean;
  /** With a ref, the row takes the screen reader's focus and keeps it. */
  ref?: Ref<View>;
}

/**
 * The row's test name includes the state, so it changes with each switch: a qaName of "light"
 * gives "light.cell-toggle.enabled" when on and "light.cell-toggle.disabled" when off. The text
 * has no line limit here, unlike the single line that Cell.Text uses by default.
 */
export function SingleLineToggle(props: SingleLineToggleProps) {
  const { text, icon, isToggleActive, isSlim, onPress, isDisabled = false, qaName = "", ref } = props;
  const row = useRef<View>(null);
  // The view is handed up in steps, from Cell to this row and from here to the owner. React fills
  // a child's ref before its parent's, so row.current is already set when the owner's ref is made.
  useImperativeHandle(ref, () => row.current as View);
  // Reduced to a boolean so that the effect depends on whether there is a ref and not on which
  // one. An owner that passes a new callback ref on each render would otherwise pull the focus
  // back each time.
  const keepsFocus = Boolean(ref);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the value may have moved the focus
  useEffect(() => {
    // Runs after mounting and after each change of the value. Without a ref nothing is focused, so
    // an ordinary list of toggles doesn't compete for the focus.
    if (keepsFocus) row.current?.focus();
  }, [keepsFocus, isToggleActive]);

  return (
    <Cell
      ref={row}
      hasKeyline={props.hasKeyline}
      isDisabled={isDisabled}
      onPress={() => onPress(!isToggleActive)}
      qaName={`${qaName}.cell-toggle.${isToggleActive ? "enabled" : "disabled"}`}
      a11yMessage={props.a11yMessage ?? text}
      a11yHint={props.a11yHint ?? toggleHintMessage(isToggleActive)}
      a11yIgnoreRole={props.a11yIgnoreRole}
      a11yControl={{ role: "switch", isOn: isToggleActive }}
      style={isSlim && styles.slim}
    >
      <RowIcon type={icon} isSlim={isSlim} />
      <Cell.Text text={text} textLinesNumber={0} withIcon isSmallText={isSlim} />
      <Toggle
        qaName={qaName}
        active={isToggleActive}
        onPress={onPress}
        onPressIn={props.onPressIn}
        isDisabled={isDisabled}
        accessible={false}
        disableToggleA11y={props.disableToggleA11y}
      />
    </Cell>
  );
}

/**
 * Replaces Cell's own horizontal padding, which works because Cell applies the style it is given
 * last.
 */
const styles = StyleSheet.create({ slim: { paddingHorizontal: size.ss6 } });
