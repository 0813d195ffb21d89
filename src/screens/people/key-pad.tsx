import { useDispatch, useSelector } from "react-redux";
import { Screen } from "@/components/screen/screen";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { keypadMessages as messages } from "@/parts/people/messages";
import { PinEntry } from "@/parts/people/pin-entry";
import { useEndOf } from "@/parts/people/use-end-of";
import type { NewPerson } from "@/state/people/new-person";
import { SecurityUserTypes } from "@/state/security/constants";
import { addExternalUser, inviteUser, setPINForUser } from "@/state/security/people-actions";
import {
  getExistingPINs,
  getIsUnderWay,
  getPINError,
  getSecurityUserById,
} from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";
import { getUserFirstName, getUserId } from "@/state/user/selectors";
import { useInvitationText } from "./use-invitation-text";
import { useReadPeople } from "./use-read-people";

/** Goes back to where the page was opened from, or to the people once there is one more. */
function leave(isNew: boolean): void {
  const { securityPeople, securityInviteKeypad } = screenIds;
  if (isNew && corvelNavigate.isScreenInStack(securityPeople)) void corvelNavigate.popTo(securityPeople);
  else void corvelNavigate.pop(securityInviteKeypad);
}

/** Adds somebody with the PIN that they were given. */
function useAddPerson() {
  const dispatch = useDispatch();
  const writeInvitation = useInvitationText();
  return ({ name, userType, ...rest }: NewPerson, pinText: string) => {
    if (userType === SecurityUserTypes.GUEST) dispatch(addExternalUser({ nickname: name, pinText, ...rest }));
    else dispatch(inviteUser({ recipient: name, userType, pinText, smsCopy: writeInvitation(name) }));
  };
}

interface KeyPadProps {
  /** Whose PIN is set. */
  userId?: string;
  /** Somebody who is added to the home with it. */
  newPerson?: NewPerson;
  /** The users change their own PIN, and aren't named. */
  changeKeypadPIN?: boolean;
}

/** Gives a PIN for the alarm's keypad to somebody. */
export function KeyPad({ userId = "", newPerson, changeKeypadPIN = false }: KeyPadProps) {
  const dispatch = useDispatch();
  const isOwn = useSelector(getUserId) === userId;
  const firstName = useSelector(getUserFirstName);
  const person = useStored(getSecurityUserById, { userId });
  const isInitial = !useSelector(getExistingPINs).some((pin) => pin.userId === userId);
  const refusal = useSelector(getPINError);
  const addPerson = useAddPerson();
  useReadPeople();

  // An invitation leads back by itself, with what is to be shared.
  const isInviting = useStored(getIsUnderWay, "invite");
  const isAdding = useEndOf("addExternalUser", () => refusal ?? leave(true));
  const isSetting = useEndOf("setPIN", () => refusal ?? leave(false));

  const confirm = (pinText: string) => {
    if (newPerson) addPerson(newPerson, pinText);
    else dispatch(setPINForUser({ userId, pinText, isInitial }));
  };
  const isInvited = newPerson !== undefined && newPerson.userType !== SecurityUserTypes.GUEST;
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle={false} contentAlignment="stretch">
      <PinEntry
        name={newPerson?.name ?? person?.name ?? (isOwn ? firstName : "")}
        isNamed={!(isOwn && changeKeypadPIN)}
        doneMessage={isInvited ? messages.sendInvite : messages.buttonTitleDone}
        isSaving={isInviting || isAdding || isSetting}
        onConfirm={confirm}
      />
    </Screen>
  );
}
