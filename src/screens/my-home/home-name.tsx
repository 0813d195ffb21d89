/*
 * Asks for a home's name in a dialog, either to rename a home or to add one. Both entry points use
 * the same form and differ in texts, starting name and the action they dispatch. The form trims
 * and checks the text, closes, and only then passes on a name that has changed.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Modal } from "@/components/modal/dialog";
import { TextInput } from "@/components/text-input/text-input";
import { addHome, renameHome } from "@/state/homes/actions";
import type { getCurrentHome } from "@/state/homes/selectors";
import { getUserId } from "@/state/user/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import messages from "./messages";

/**
 * Compared with the string's length in UTF-16 units, so a letter outside the basic plane takes
 * two. The text of messages.homeLength states this limit as well and must change with it.
 */
const LONGEST = 16;

/** Why a home can't have that name. */
function findNameError(name: string) {
  if (!name) return messages.required;
  if (name.length > LONGEST) return messages.homeLength;
  // Letters with their combining marks, numbers and plain spaces pass: "Flat 2" does, "Mum's"
  // doesn't because of its apostrophe.
  return /^[\p{L}\p{M}\p{N} ]+$/u.test(name) ? undefined : messages.invalidCharacters;
}

interface DialogProps {
  isOpen: boolean;
  onClose: () => void;
}
interface HomeNameProps extends DialogProps {
  title: MessageDescriptor;
  button: MessageDescriptor;
  hint?: MessageDescriptor;
  /** What the home is called until now. */
  name?: string;
  onSubmit: (name: string) => void;
}

function HomeNameForm({ name: oldName = "", ...props }: Omit<HomeNameProps, "isOpen">) {
  const [text, setText] = useState(oldName);
  const [isChecked, setIsChecked] = useState(false);
  const name = text.trim();
  // Worked out at each render but shown only after the first attempt to submit, so no error
  // appears while the user first types. From then on it follows the text.
  const error = findNameError(name);
  const isNew = name !== oldName;
  const submit = () => {
    setIsChecked(true);
    if (error) return;
    props.onClose();
    // The keyboard can submit an unchanged name although the button is disabled; if that name is
    // valid, the dialog just closes.
    if (isNew) props.onSubmit(name);
  };
  return (
    <>
      <Modal.Title>{props.title}</Modal.Title>
      <TextInput
        label={messages.enterNew}
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
        error={isChecked ? error : undefined}
        autoFocus
        qaName="home-name"
      />
      <Modal.Button
        message={props.button}
        onPress={submit}
        isDisabled={!isNew}
        a11yHint={props.hint}
        a11yDisabledHint={messages.renameHomeButtonDisable}
        hasNoMargin
      />
      <Modal.ButtonSecondary message={messages.cancel} onPress={props.onClose} hasNoMargin />
    </>
  );
}

/** Asks for the name of a home. It begins anew each time. */
const HomeName = ({ isOpen, ...form }: HomeNameProps) => (
  <Modal isModalOpen={isOpen} onDismiss={form.onClose} allowCloseByOverlayTap>
    <HomeNameForm {...form} />
  </Modal>
);

export function RenameHome({
  home,
  ...dialog
}: DialogProps & { home: NonNullable<ReturnType<typeof getCurrentHome>> }) {
  const dispatch = useDispatch();
  const userId = useSelector(getUserId);
  return (
    <HomeName
      {...dialog}
      title={messages.renameHome}
      button={messages.save}
      hint={messages.renameHomeButtonHint}
      name={home.name}
      onSubmit={(name) => dispatch(renameHome({ name, homeId: home.id, userId }))}
    />
  );
}

export function AddHome(dialog: DialogProps) {
  const dispatch = useDispatch();
  return (
    <HomeName
      {...dialog}
      title={messages.addNewHome}
      button={messages.addNewHome}
      onSubmit={(name) => dispatch(addHome({ name }))}
    />
  );
}
