/*
 * Asks for an automation's name, starts the save and leaves once the store says that it is done.
 * The typed name lives in the inner component, while the progress of the save comes from the store
 * through the outer one, which also sets the limits and the next page. While a save is under way
 * or finished, the field is locked and going back leads to the actions and not to the previous
 * step.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { FormContent } from "@/components/form/form-page";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { goToActions } from "@/parts/automations/go-to-actions";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { saveActionName } from "@/state/automations/editor-actions";
import {
  MIN_LENGTH,
  QUICK_ACTION_NAME_LENGTH,
  REGULAR_NAME_LENGTH,
  type SavingState,
  savingStates,
} from "@/state/automations/editor-reducer";
import { currentSavingState } from "@/state/automations/editor-selectors";
import type { ActionForm } from "@/state/automations/form-types";
import { QUICK_ACTION } from "@/state/automations/quick-actions";
import { editorMessages } from "./messages";

interface ActionRenameComponentProps {
  name: string;
  /**
   * Compared with the trimmed name, so spaces don't help: with a minimum of 3, a name of "ab" and
   * two spaces is still too short.
   */
  minLength: number;
  /**
   * Compared with the name as typed, outer spaces included, since that is also what gets saved.
   */
  maxLength: number;
  savingState: SavingState;
  saveActionName: (name: string) => void;
  onSaved: () => void;
  /** Gets what was typed so far. */
  onBack: (name: string) => void;
}

/** A field for the name, and the save. Whatever becomes of that, the name stays. */
export function ActionRenameComponent(props: ActionRenameComponentProps) {
  const { minLength, maxLength, savingState, onBack } = props;
  // The prop sets the first value and no more. A later change of it doesn't overwrite what has
  // been typed.
  const [name, setName] = useState(props.name);

  const isSaved = savingState === savingStates.SAVED;
  // Lets the effect call the latest callback without listing it as a dependency. Otherwise a new
  // function on each render would run the effect again and navigate twice.
  const onSaved = useEffectEvent(props.onSaved);
  useEffect(() => {
    // Also runs after the first render, so a page that opens with the state already SAVED moves on
    // at once.
    if (isSaved) onSaved();
  }, [isSaved]);

  // SAVED still counts as busy, which keeps a second save from starting while the next page opens.
  // Any other state, as after a failure, unlocks the field with the name intact.
  const isBusy = isSaved || savingState === savingStates.SAVING;
  // The name that a template suggests may be too long for a button.
  const isWrong = name.trim().length < minLength || name.length > maxLength;
  const save = () => {
    // The keyboard's done key calls this too, bypassing the disabled button, so the checks are
    // needed here as well.
    if (!isWrong && !isBusy) props.saveActionName(name);
  };
  // The save goes on by itself, and what it takes along can't be changed any more.
  const goBack = () => (isBusy ? void goToActions() : onBack(name));
  // The device's own back control and the arrow in the header share one handler, so neither can
  // drop the typed name.
  useBackControl(goBack);
  return (
    <Container>
      <Header title={editorMessages.nameTitle} a11yFocusOnTitle backAction={goBack} hideSettings />
      <FormContent
        actions={
          <Button
            message={editorMessages.save}
            isDisabled={isWrong}
            isLoading={isBusy}
            onPress={save}
            qaName="save"
          />
        }
      >
        <TextInput
          label={editorMessages.nameLabel}
          value={name}
          onChangeText={setName}
          maxLength={maxLength}
          showCharacterCount
          editable={!isBusy}
          returnKeyType="done"
          onSubmitEditing={save}
          qaName="action-name"
        />
      </FormContent>
    </Container>
  );
}

const goToSiri = () => void corvelNavigate.push(screenIds.actionAddToSiri);

interface ActionRenameProps extends Pick<ActionRenameComponentProps, "onBack"> {
  form: ActionForm;
}

/** The last step of the editor, from which the automation is saved. */
export function ActionRename({ form, onBack }: ActionRenameProps) {
  const dispatch = useDispatch();
  const savingState = useSelector(currentSavingState);
  // A form without a "when" event gives undefined here and is treated as a regular automation,
  // with the regular length.
  const isQuickAction = form.when[0]?.type === QUICK_ACTION;
  // An existing quick action that is merely renamed, or a phone without the shortcuts, goes
  // straight to the actions after the save.
  const getsPhrase = form.status === "new" && isQuickAction && hasSiriShortcutCapability();
  return (
    <ActionRenameComponent
      name={form.name}
      minLength={MIN_LENGTH}
      maxLength={isQuickAction ? QUICK_ACTION_NAME_LENGTH : REGULAR_NAME_LENGTH}
      savingState={savingState}
      saveActionName={(name) => dispatch(saveActionName({ name }))}
      onSaved={getsPhrase ? goToSiri : () => void goToActions()}
      onBack={onBack}
    />
  );
}
