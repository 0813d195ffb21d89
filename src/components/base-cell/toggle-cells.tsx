/*
 * Draws a title, a body and a toggle as one switch. The caller owns the state: isActive sets the
 * toggle, the spoken state and the hint, and a press only calls onPress.
 */
import { toggleHintMessage } from "@/components/accessibility/a11y-messages";
import { Toggle } from "@/components/selection/toggle";
import type { MessageDescriptor } from "@/texts/messages";
import { BaseCell, type KeylineKind } from "./base-cell";
import { TwoLines } from "./cell-texts";
import { RowItems, rowHeights } from "./text-cell";

// Rows with a toggle. Screens import them all as `CellToggle`.

interface MultiLineProps {
  title?: string | MessageDescriptor;
  body?: string | MessageDescriptor;
  isActive: boolean;
  onPress?: () => void;
  isDisabled?: boolean;
  keyline?: KeylineKind;
  qaName?: string;
}

/**
 * Row and toggle get the same handler and the same isDisabled, so they have to be changed
 * together. The toggle is not accessible by itself, since the row has the switch role and speaks
 * title and body as one message.
 */
export function MultiLine({ title, body, isActive, onPress, isDisabled = false, ...row }: MultiLineProps) {
  return (
    <BaseCell
      {...row}
      onPress={onPress}
      isDisabled={isDisabled}
      a11yMessage={[title, body]}
      a11yHint={toggleHintMessage(isActive)}
      a11yRole="switch"
      a11yState={{ checked: isActive, disabled: isDisabled }}
    >
      <RowItems
        style={rowHeights.tall}
        right={<Toggle active={isActive} onPress={onPress} isDisabled={isDisabled} accessible={false} />}
      >
        <TwoLines title={title} subtitle={body} />
      </RowItems>
    </BaseCell>
  );
}
