/*
 * Asks for a new name for a home in a dialog and dispatches the renaming once the name passes the
 * checks. The trimmed text is checked on each render, but an error shows only after the first
 * attempt to save. Success is reported through onRenamed and dismissal through onClose, so the
 * parent decides what closes.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Modal } from "@/components/modal/dialog";
import { TextInput } from "@/components/text-input/text-input";
import { renameHome } from "@/state/homes/actions";
import { getUserId } from "@/state/user/selectors";
import { messages } from "@/texts/general";
import type { HomeItem } from "./home-list";
import { homeMessages } from "./home-messages";

/**
 * The limit is inclusive: 16 passes and 17 doesn't. It counts UTF-16 units, so a rare letter
 * outside the basic plane takes two.
 */
const LONGEST = 16;

/** Why a home can't have that name. */
function findNameError(name: string) {
  // Must come first, as an empty name would fail the pattern below too and be blamed on its
  // characters.
  if (!name) return homeMessages.required;
  if (name.length > LONGEST) return homeMessages.homeLength;
  // Letters and digits of any script, combining marks and plain spaces: "Elm Road 2" passes,
  // "Mum's" fails for its apostrophe.
  return /^[\p{L}\p{M}\p{N} ]+$/u.test(name) ? undefined : homeMessages.invalidCharacters;
}

interface RenameHomeProps {
  home: HomeItem;
  isOpen: boolean;
  onClose: () => void;
  onRenamed: () => void;
}

export function RenameHome({ home, isOpen, onClose, onRenamed }: RenameHomeProps) {
  const dispatch = useDispatch();
  const userId = useSelector(getUserId);
  // Filled from the home at mount only; a later change of home.name doesn't replace the text.
  const [text, setText] = useState(home.name);
  const [isChecked, setIsChecked] = useState(false);
  const name = text.trim();
  const error = findNameError(name);

  const submit = () => {
    setIsChecked(true);
    if (error) return;
    // An unchanged name sends nothing but still counts as done.
    if (name !== home.name) dispatch(renameHome({ name, homeId: home.id, userId }));
    onRenamed();
  };
  return (
    <Modal isModalOpen={isOpen} onDismiss={onClose} allowCloseByOverlayTap>
      <Modal.Title>{homeMessages.renameHome}</Modal.Title>
      <TextInput
        label={homeMessages.enterNew}
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
        error={isChecked ? error : undefined}
        autoFocus
        qaName="home-name"
      />
      <Modal.Button message={homeMessages.save} onPress={submit} hasNoMargin />
      <Modal.ButtonSecondary message={messages.cancel} onPress={onClose} hasNoMargin />
    </Modal>
  );
}
