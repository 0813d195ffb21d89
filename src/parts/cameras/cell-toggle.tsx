/*
 * Draws a row with a title, an optional icon and second line, and a switch whose state belongs to
 * the caller. Who takes the press depends on the screen reader: without one the small Toggle does,
 * with one the whole Cell does. Just one of the two is accessible at a time, so the same switch
 * isn't announced twice. Both call the same function, so the result is the same either way.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import {
  a11yMessages,
  toggleHintMessage,
  toggleValueMessage,
} from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Cell } from "@/components/cell/cell";
import { Toggle } from "@/components/selection/toggle";
import type { IconType } from "@/icons/glyphs";
import { Icon, type iconSizePx } from "@/icons/icon";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface CellToggleProps {
  text: MessageDescriptor;
  on: boolean;
  /**
   * Called without the new value. The caller works it out from what it passed as on, and the row
   * changes when on does.
   */
  toggle: () => void;
  /** A second line. */
  supportText?: MessageDescriptor;
  iconType?: IconType;
  iconFill?: string;
  iconSize?: keyof typeof iconSizePx;
  /**
   * The switch carries this name itself. The title adds "-title" to it and the second line
   * "-support-text", so it should be unique on its screen.
   */
  qaName: string;
  isDisabled?: boolean;
  /**
   * Goes to the Toggle alone. A press on the whole row, as with a screen reader, does not call it.
   */
  onPressIn?: () => void;
  hasKeyline?: boolean;
  a11yHint?: SpokenText;
}

/** Switches a part of a camera on and off. With a screen reader the whole row does. */
export function CellToggle(props: CellToggleProps) {
  const { text, on, toggle, supportText, iconType, qaName, isDisabled = false, hasKeyline = false } = props;
  // The usual hint depends on the current state, so it is made anew from on at each render unless
  // the caller gives one.
  const { a11yHint = toggleHintMessage(on) } = props;
  const isScreenReaderOn = useSelector(getIsAccessibilityEnabled);
  // Without a screen reader the Cell gets no onPress, so a tap beside the switch does nothing. The
  // message read aloud carries the second line as well, since the texts inside are then not
  // reached one by one.
  return (
    <Cell
      height="auto"
      hasKeyline={hasKeyline}
      isDisabled={isDisabled}
      onPress={isScreenReaderOn ? toggle : undefined}
      accessible={isScreenReaderOn}
      a11yMessage={[text, a11yMessages.a11yToggleButton, supportText, toggleValueMessage(on)]}
      a11yHint={a11yHint}
      a11yControl={{ role: "switch", isOn: on }}
    >
      <View style={styles.rows}>
        <View style={styles.row}>
          {iconType && (
            <View style={styles.icon}>
              <Icon type={iconType} colour={props.iconFill} size={props.iconSize} />
            </View>
          )}
          <TextMedium3 {...getQAProps(`${qaName}-title`)} style={styles.title}>
            {text}
          </TextMedium3>
          <Toggle
            active={on}
            onPress={toggle}
            onPressIn={props.onPressIn}
            isDisabled={isDisabled}
            qaName={qaName}
            a11yMessage={text}
            accessible={!isScreenReaderOn}
          />
        </View>
        {supportText && (
          <TextRegular2 {...getQAProps(`${qaName}-support-text`)} style={styles.support}>
            {supportText}
          </TextRegular2>
        )}
      </View>
    </Cell>
  );
}

/**
 * A minWidth of 0 lets a long title shrink and wrap. Without it the text could push the switch out
 * of the row on the web.
 */
const styles = StyleSheet.create({
  rows: { flex: 1, minWidth: 0 },
  row: { flexDirection: "row", alignItems: "center", minHeight: size.ss10 },
  icon: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  title: { flex: 1, minWidth: 0, marginRight: size.ss5 },
  support: { marginBottom: size.ss3, color: theme.colors.evening },
});
