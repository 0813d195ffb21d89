import { useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useEndOf } from "@/parts/people/use-end-of";
import { trackAction } from "@/state/analytics/actions";
import { leaveHome } from "@/state/homes/actions";
import { getCurrentHomeId, getIsLeaving } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { SecurityUserTypes } from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import { removeUser } from "@/state/security/people-actions";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { getUserId } from "@/state/user/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { closeProfile } from "./close-profile";
import { profileMessages as messages } from "./messages";
import { eventActions, getPeopleScreen } from "./tracking";

type Person = Pick<SecurityPerson, "profileUrl" | "name" | "userType">;

/** Analytics tell two kinds of people apart. */
const kindOf = ({ userType }: Person) => (userType === SecurityUserTypes.FAMILY ? "Family" : "Partner");

interface AccessButtonProps {
  person: Person;
  title: MessageDescriptor;
  question: MessageDescriptor;
  isLoading: boolean;
  onConfirm: () => void;
  qaName: string;
}

/** Ends somebody's access, once the user has confirmed it. */
function AccessButton({ person, title, question, isLoading, onConfirm, qaName }: AccessButtonProps) {
  const { isVisible, open, close } = useModalVisible(false);
  const confirm = () => {
    close();
    onConfirm();
  };
  return (
    <>
      <Button.Destructive message={title} isLoading={isLoading} onPress={open} qaName={qaName} />
      <ActionSheet
        isModalVisible={isVisible}
        onClose={close}
        profileUrl={person.profileUrl}
        name={person.name}
        title={title}
        content={[question]}
        buttons={[{ title, action: confirm, Component: Button.Destructive }]}
      />
    </>
  );
}

/** Takes somebody else out of the home. */
export function RemoveButton({ userId, ...person }: Person & { userId: string }) {
  const dispatch = useDispatch();
  const screen = useSelector(getPeopleScreen);
  const removerUserId = useSelector(getUserId);
  const homeId = useSelector(getCurrentHomeId);
  // A change of role removes people, too.
  const isAsked = useRef(false);
  const isRemoving = useEndOf("removeUser", () => {
    if (!isAsked.current) return;
    dispatch(trackAction(screen, eventActions.personRemoved));
    closeProfile();
  });
  const remove = () => {
    isAsked.current = true;
    dispatch(trackAction(screen, eventActions.tapRemoveAccess, { removedUser: kindOf(person) }));
    dispatch(removeUser({ removerUserId, homeId, userId }));
  };
  return (
    <AccessButton
      person={person}
      title={messages.removeAccess}
      question={messages.removeAccessContent}
      isLoading={isRemoving}
      onConfirm={remove}
      qaName="profile.remove"
    />
  );
}

async function leaveForGood(): Promise<void> {
  await corvelNavigate.dismissAllModals();
  await corvelNavigate.popToRoot();
}

/** Lets the signed-in user leave the home. */
export function LeaveButton(person: Person) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isLeaving = useSelector(getIsLeaving);
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  const leave = () => {
    const state = store.getState();
    dispatch(trackAction(getPeopleScreen(state), eventActions.tapLeaveHome, { role: kindOf(person) }));
    dispatch(leaveHome({ homeId: getCurrentHomeId(state), completed: () => void leaveForGood() }));
  };
  return (
    <AccessButton
      person={person}
      title={messages.leaveHome}
      question={hasAlarm ? messages.leaveAccessContent : messages.leaveAccessClassicContent}
      isLoading={isLeaving}
      onConfirm={leave}
      qaName="profile.leave"
    />
  );
}
