import { isValidElement, type ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import { useBox } from "@/components/layout-aware/layout-aware";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import type { IconType } from "@/icons/glyphs";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import type { PageText } from "./page-text";

export interface StepButton {
  /** Tells those apart whose texts aren't the app's own. */
  id?: string;
  text: PageText;
  onPress: () => void;
  icon?: IconType;
  /** Matters less than the one above it. */
  isSecondary?: boolean;
  /** Matters least of all: a text without a shape. */
  isFlat?: boolean;
  /** Removes something. */
  isDestructive?: boolean;
  isDisabled?: boolean;
  /** Shows that its work is under way, and takes no presses meanwhile. */
  isLoading?: boolean;
  /** The right in this home that it takes. */
  permission?: string;
  /** What a screen reader says in place of the text. */
  label?: SpokenText;
  hint?: SpokenText;
  qaName?: string;
}

/** A button may bring what it opens, such as a sheet. */
export type StepControl = StepButton | ReactElement;

const findMember = ({ isSecondary, isFlat, isDestructive }: StepButton) => {
  if (isFlat) return Button.Flat;
  if (isDestructive) return Button.Destructive;
  return isSecondary ? Button.Secondary : Button;
};

function keyOf(control: StepControl) {
  if (isValidElement(control)) return control.key;
  const { id, text } = control;
  return id ?? (typeof text === "string" ? text : text.id);
}

function Control({ button, isSmall }: { button: StepControl; isSmall: boolean }) {
  if (isValidElement(button)) return button;
  const Member = findMember(button);
  const { text, label, hint, onPress, icon, isDisabled, isLoading, permission, qaName } = button;
  const member = (
    <Member
      message={text}
      a11yMessage={label}
      a11yHint={hint}
      {...{ onPress, icon, isLoading, qaName }}
      // A disabled button wouldn't show that its work is under way.
      isDisabled={isDisabled && !isLoading}
      isXtraSmall={isSmall}
      hasNoMargin
    />
  );
  return permission ? (
    <PermissionsAwareFeature permission={permission}>{member}</PermissionsAwareFeature>
  ) : (
    member
  );
}

interface StepButtonsProps {
  buttons: readonly StepControl[];
  /** They answer a question: small, on the right, side by side or one below the other. */
  answers?: "row" | "column";
  /** The height of the page that scrolls under them. */
  room?: number;
}

/** Of a page that is too long for the screen. Where all would take more, only the main one stays in sight. */
const MOST_FOR_BUTTONS = 0.4;

/** The ways on from a step, at the bottom of its page. A step that goes on by itself has none. */
export const StepButtons = (props: StepButtonsProps) => props.buttons.length > 0 && <Controls {...props} />;

function Controls({ buttons, answers, room = 0 }: StepButtonsProps) {
  const all = useBox();
  const main = useBox();
  const most = MOST_FOR_BUTTONS * room;
  const height = all.layout.height;
  const inSight = height <= most ? height : size.ss6 + main.layout.height + size.ss5;
  return (
    <View
      {...all.box}
      style={[
        styles.buttons,
        !answers && inSight <= most && [styles.inSight, { bottom: inSight - height }],
        answers && styles.answers,
        answers === "row" && styles.row,
      ]}
    >
      {buttons.map((button, place) => (
        <View key={keyOf(button)} {...(place === 0 && main.box)}>
          <Control button={button} isSmall={answers !== undefined} />
        </View>
      ))}
    </View>
  );
}

const FADE = `linear-gradient(rgba(255, 255, 255, 0), ${theme.colors.white} ${size.ss6}px)` as const;

const styles = StyleSheet.create({
  buttons: { gap: size.ss5, paddingTop: size.ss6, paddingBottom: size.ss8 },
  inSight: { backgroundImage: FADE, ...css({ position: "sticky" }) },
  answers: { alignItems: "flex-end", paddingTop: size.ss8 },
  row: { flexDirection: "row", justifyContent: "flex-end", flexWrap: "wrap" },
});
