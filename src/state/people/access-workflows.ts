import { call, put, select } from "typed-redux-saga";
import * as homeService from "@/api/home-service";
import { APIError, isUnanswered } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { shareText } from "@/phone/share";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getConfig } from "@/state/config/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import {
  CHANGE_USER_NO_PIN_FOUND_TOAST_ID,
  CHANGE_USER_NOT_FOUND_TOAST_ID,
  REVOKE_INVITE_CANCELLED_TOAST_ID,
  SecurityUserTypes,
} from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import * as actions from "@/state/security/people-actions";
import { getSecurityUserById } from "@/state/security/people-selectors";
import { getUserId } from "@/state/user/selectors";
import { waitFor } from "@/state/waiting";
import { watchEvery, watchLeading } from "@/state/workflow-runner";
import { roleChange } from "@/storage/role-change";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { addOncePINIsFree, findPINError, isTaken, refusePIN, waitForPINToAppear } from "./pin-workflows";
import { isStillAt, readPINs, refreshPeople } from "./read-people";

const { GUEST } = SecurityUserTypes;

export function* inviteUserSaga({ payload }: ReturnType<typeof actions.inviteUser>) {
  const { smsCopy, ...invitation } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const userId = yield* select(getUserId);
  const [answer, error] = yield* addOncePINIsFree(invitation.pinText ?? "", () =>
    homeService.inviteUserToHome(homeId, userId, invitation),
  );
  if (!answer) {
    yield* refusePIN(error);
    return;
  }
  yield* put(actions.receiveToken({ token: answer.token, smsCopy }));
  yield* put(actions.getPeople());
}

const SHARED_TOAST_ID = "invitation-shared-toast";
const sharedMessages = { shared: messages.inviteSent, copied: messages.inviteCopied };

/** Only the invited person may use the link, so nothing but the sheet ever holds it. */
export function* receiveTokenSaga({ payload }: ReturnType<typeof actions.receiveToken>) {
  const { token, smsCopy } = payload;
  const text = `${smsCopy} ${yield* select(getConfig, "securityLink:url")}${token}`;
  const { securityPeople } = screenIds;
  if (corvelNavigate.currentScreenId !== securityPeople) {
    yield* call(() => corvelNavigate.popTo(securityPeople));
  }
  const sharing = yield* call(shareText, text, {
    title: formatMessage(messages.shareTitle),
    share: formatMessage(messages.share),
    copy: formatMessage(messages.copy),
    close: formatMessage(messages.close),
  });
  yield* put(actions.clearPINError());
  if (!sharing) return;
  yield* put(requestToast({ id: SHARED_TOAST_ID, message: sharedMessages[sharing], isHappy: true }));
}

/** A success without a body. */
const isEmptyAnswer = (error: Error) => error instanceof APIError && (error.code ?? 400) < 300;

export function* revokeInviteSaga({ payload }: ReturnType<typeof actions.revokeInvite>) {
  const { ownerId, inviteId, finish } = payload;
  const [answer, error] = yield* call(homeService.revokeInvite, ownerId, inviteId);
  if (error && !isEmptyAnswer(error)) {
    yield* tellFailure(error, messages.inviteNotCancelled);
    yield* put(actions.invitationRevokedError({ error }));
    yield* call(finish, error);
    return;
  }
  yield* call(finish, {});
  yield* put(actions.invitationRevoked());
  if (!answer) return;
  yield* put(actions.getPeople());
  const message = messages.successfullyCancelled;
  yield* put(requestToast({ id: REVOKE_INVITE_CANCELLED_TOAST_ID, message, isHappy: true }));
}

export function* removeUserSaga({ payload }: ReturnType<typeof actions.removeUser>) {
  const { removerUserId, homeId, userId } = payload;
  const [, error] = yield* call(homeService.removeUser, removerUserId, homeId, userId);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  // Without an answer, they may be gone all the same.
  if (!error || isUnanswered(error)) yield* put(actions.getPeople());
  yield* put(actions.userRemoved(error ? { error } : undefined));
}

/** Whoever was added again has another id, so that the page can't show them any more. */
function* closeProfile() {
  const { securityPeopleUserProfile } = screenIds;
  if (!corvelNavigate.isScreenInStack(securityPeopleUserProfile)) return;
  yield* call(() => corvelNavigate.pop(securityPeopleUserProfile));
}

/** They have lost their access. The PIN page gives it back to them. */
function* offerToAddAgain(newPerson: NewPerson, error: Error) {
  yield* refreshPeople();
  yield* closeProfile();
  yield* put(requestErrorAlert({ ...messages.noAccess, values: { name: newPerson.name } }));
  yield* call(() => corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson }));
  // Nobody else has their old PIN, and no other was tried yet.
  if (!isTaken(error)) yield* put(actions.receivePINError({ reason: yield* findPINError(error) }));
}

type TypeChange = ReturnType<typeof actions.changeUserType>["payload"];
/** What has come of a change; nothing when it has failed, and the user knows. */
type Outcome = { token?: string } | undefined;

/** Guests have no account and members have one, so that nobody can just turn into the other. */
function* removeAndAddAgain({ name }: SecurityPerson, { userType, userId }: TypeChange) {
  const homeId = yield* select(getCurrentHomeId);
  const removerUserId = yield* select(getUserId);
  const { existingPINs, error } = yield* readPINs(homeId);
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return undefined;
  }
  const pinText = existingPINs.find((pin) => pin.userId === userId)?.pin;
  if (!pinText) {
    const id = CHANGE_USER_NO_PIN_FOUND_TOAST_ID;
    yield* put(requestToast({ id, message: messages.noPinFound, isHappy: false }));
    return undefined;
  }
  yield* put(actions.removeUser({ removerUserId, homeId, userId }));
  const removal = yield* waitFor(actions.userRemoved);
  if (!removal) yield* put(requestErrorAlert({ ...messages.notAnswered, values: { name } }));
  if (!removal || removal.payload) return undefined;

  const [answer, refusal] = yield* addOncePINIsFree<Response | { token: string }>(pinText, () =>
    userType === GUEST
      ? homeService.addExternalUser(homeId, { nickname: name, pinText })
      : homeService.inviteUserToHome(homeId, removerUserId, { recipient: name, userType, pinText }),
  );
  if (refusal) {
    // The PIN page adds people to the home in front of the user.
    if (yield* isStillAt(homeId)) yield* offerToAddAgain({ name, userType }, refusal);
    return undefined;
  }
  const token = answer && "token" in answer ? answer.token : undefined;
  // Somebody who is only invited isn't listed with their PIN. A guest's next change needs it.
  if (token) yield* refreshPeople();
  else yield* waitForPINToAppear(homeId, pinText);
  yield* closeProfile();
  return { token };
}

function* changePermissions({ userType, userId }: TypeChange) {
  const homeId = yield* select(getCurrentHomeId);
  const [, error] = yield* call(homeService.updatePermissions, homeId, userId, userType);
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return undefined;
  }
  yield* refreshPeople();
  return {};
}

function* changeType(change: TypeChange): Generator<unknown, Outcome> {
  const { userType, userId } = change;
  const person = yield* select(getSecurityUserById, { userId });
  if (!person) {
    const message = { ...messages.userNotFound, values: { userId } };
    yield* put(requestToast({ id: CHANGE_USER_NOT_FOUND_TOAST_ID, message, isHappy: false }));
    return undefined;
  }
  if (person.userType !== GUEST && userType !== GUEST) return yield* changePermissions(change);
  if (person.userType === userType) return undefined;
  const homeId = yield* select(getCurrentHomeId);
  roleChange.set({ homeId, name: person.name });
  const outcome = yield* removeAndAddAgain(person, change);
  if (yield* isStillAt(homeId)) roleChange.clear();
  return outcome;
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

export function* changeUserTypeSaga({ payload }: ReturnType<typeof actions.changeUserType>) {
  const outcome = yield* changeType(payload);
  yield* put(actions.userTypeChanged());
  if (!outcome) return;
  const message = messages.permissionChanged;
  yield* put(requestToast({ id: PERMISSION_CHANGED_TOAST_ID, message, isHappy: true }));
  const { token } = outcome;
  if (token) yield* put(actions.receiveToken({ token, smsCopy: payload.smsCopy }));
}

export const accessSagas = [
  watchEvery(actions.inviteUser, inviteUserSaga),
  watchEvery(actions.receiveToken, receiveTokenSaga),
  watchEvery(actions.revokeInvite, revokeInviteSaga),
  watchEvery(actions.removeUser, removeUserSaga),
  watchLeading(actions.changeUserType, changeUserTypeSaga),
];
