/*
 * Draws one of two saving buttons. The synchronous one calls onSave and onSaveEnd within the same
 * press. The other calls onSave, shows its loading state while isSaving is set, and calls
 * onSaveEnd once the button reports that loading has finished.
 */
import { useRef } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import { CtaBox } from "@/components/text/content-styles";
import type { MessageDescriptor } from "@/texts/messages";
import { commonMessages, messages } from "./messages";

interface DoneOrSaveButtonProps {
  onSave: () => void;
  /** Called at once, or when the save that this button has started has ended. */
  onSaveEnd?: () => void;
  isSaving?: boolean;
  /** Leaves without waiting for the save. */
  isSaveSynchronous?: boolean;
  isDisabled?: boolean;
  /** Pressing it takes a tick first. */
  hasCheckbox?: boolean;
  message?: MessageDescriptor;
  a11yHintMessage?: SpokenText;
}

export function DoneOrSaveButton(props: DoneOrSaveButtonProps) {
  const { onSave, onSaveEnd, isSaving, isSaveSynchronous, isDisabled = false, hasCheckbox, message } = props;
  // The parent's isSaving may also stem from a save begun elsewhere, whose end must not trigger
  // onSaveEnd here. A ref fits because the mark has no effect on what is drawn.
  const isOwnSave = useRef(false);
  const hint =
    isDisabled && hasCheckbox ? a11yMessages.a11yDisabledButtonCheckbox : a11yMessages.a11yDoubleTapSave;
  if (isSaveSynchronous) {
    const finish = () => {
      onSave();
      onSaveEnd?.();
    };
    return (
      <CtaBox>
        <Button
          message={message ?? commonMessages.done}
          onPress={finish}
          isDisabled={isDisabled}
          hasNoMargin
          a11yHint={hint}
          a11yDisabledHint={hint}
        />
      </CtaBox>
    );
  }
  const save = () => {
    // Set before onSave, so that the mark is in place however soon the save ends.
    isOwnSave.current = true;
    onSave();
  };
  const end = () => {
    if (isOwnSave.current) onSaveEnd?.();
    // Cleared each time, or a later save from elsewhere would pass for this button's own.
    isOwnSave.current = false;
  };
  return (
    <CtaBox>
      <Button
        message={message ?? messages.save}
        onPress={save}
        isDisabled={isDisabled}
        hasNoMargin
        isLoading={isSaving}
        onLoadingFinished={end}
        a11yHint={props.a11yHintMessage ?? hint}
        a11yDisabledHint={props.a11yHintMessage ?? hint}
        qaName="save"
      />
    </CtaBox>
  );
}
