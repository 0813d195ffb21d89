import { call, put, select } from "typed-redux-saga";
import { v4 as createId } from "uuid";
import { removeHeld } from "@/api/held";
import { removeUser } from "@/api/home-service";
import type { RequestResult } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { platformNow } from "@/phone/clock";
import { shareText } from "@/phone/share";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { untilSeen } from "@/state/app-state-changes";
import { getConfig } from "@/state/config/selectors";
import { REVOKE_INVITE_CANCELLED_TOAST_ID } from "@/state/security/constants";
import * as actions from "@/state/security/people-actions";
import { getIsAccepted, getSecurityPeople } from "@/state/security/people-selectors";
import { watchEvery } from "@/state/workflow-runner";
import type { KeptWork } from "@/storage/kept-value";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import { cancelInvitation, invite } from "./add-person";
import { type Arrival, arrivals } from "./kept-arrival";
import { messages } from "./messages";
import { refusePIN } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, refreshPeople, selectHome } from "./read-people";

/** Shows the link of an invitation. Answers why there is none, if so. */
function* handOver(
  kept: KeptWork<Arrival>,
  smsCopy: string,
  [answer, error]: RequestResult<{ token: string }>,
) {
  // Also without an answer somebody may be invited now, or twice.
  yield* put(actions.getPeople());
  if (!error) yield* put(actions.receiveToken({ token: answer.token, smsCopy, onShown: kept.clear }));
  return error;
}

export function* inviteUserSaga({ payload }: ReturnType<typeof actions.inviteUser>) {
  const { smsCopy, ...invitation } = payload;
  const { recipient: name, ...rest } = invitation;
  const home = yield* selectHome();
  const known = (yield* select(getSecurityPeople)).map(({ id }) => id);
  const kept = arrivals.of(home.userId, createId());
  kept.set({ ...rest, homeId: home.homeId, begunAt: platformNow(), name, smsCopy, known });
  yield* call(kept.claim);
  const error = yield* handOver(kept, smsCopy, yield* invite(home, invitation));
  if (!error) return;
  yield* refusePIN(error);
  kept.clear();
}

const SHARED_TOAST_ID = "invitation-shared-toast";
const sharedMessages = { shared: messages.inviteSent, copied: messages.inviteCopied };

/** Only the invited person may use the link, so nothing but the sheet ever holds it. */
export function* receiveTokenSaga({ payload }: ReturnType<typeof actions.receiveToken>) {
  // A phone in a pocket may end the app before anybody has seen it.
  yield* untilSeen();
  const { token, smsCopy, onShown } = payload;
  const text = `${smsCopy} ${yield* select(getConfig, "securityLink:url")}${token}`;
  yield* call(() => corvelNavigate.pushOrPopToRoute(screenIds.securityPeople));
  // The user may have signed out instead of entering their PIN. Their next session shows it.
  if (signOutMark.get()) return;
  onShown?.();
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

export function* revokeInviteSaga({ payload }: ReturnType<typeof actions.revokeInvite>) {
  const { ownerId, inviteId, finish } = payload;
  const home = { ...(yield* selectHome()), userId: ownerId };
  const [, error] = yield* call(cancelInvitation, home, inviteId);
  yield* call(finish, error ?? {});
  if (!error) yield* put(actions.personChanged({ id: inviteId }));
  yield* put(error ? actions.invitationRevokedError({ error }) : actions.invitationRevoked());
  yield* refreshPeople();
  // It can't be cancelled any more, and whoever has come in by it still has access.
  const isAccepted = yield* select(getIsAccepted, inviteId);
  if (isAccepted) yield* put(requestErrorAlert(messages.inviteAccepted));
  else if (error) yield* tellFailure(error, messages.inviteNotCancelled);
  if (isAccepted || error) return;
  const message = messages.successfullyCancelled;
  yield* put(requestToast({ id: REVOKE_INVITE_CANCELLED_TOAST_ID, message, isHappy: true }));
}

/** Ends somebody's access to a home. */
const takeOut = (home: HomeOfUser, userId: string) =>
  removeHeld(
    () => removeUser(home.userId, home.homeId, userId),
    async () => !(await fetchPeople(home)).some(({ id }) => id === userId),
  );

export function* removeUserSaga({ payload }: ReturnType<typeof actions.removeUser>) {
  const { removerUserId, homeId, userId } = payload;
  const [, error] = yield* call(takeOut, { homeId, userId: removerUserId }, userId);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  else yield* put(actions.personChanged({ id: userId }));
  yield* put(actions.getPeople());
  yield* put(actions.userRemoved(error ? { error } : undefined));
}

export const accessSagas = [
  watchEvery(actions.inviteUser, inviteUserSaga),
  watchEvery(actions.receiveToken, receiveTokenSaga),
  watchEvery(actions.revokeInvite, revokeInviteSaga),
  watchEvery(actions.removeUser, removeUserSaga),
];
