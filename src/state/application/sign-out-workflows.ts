import { call, delay, put, race, select } from "typed-redux-saga";
import { signOut } from "@/api/identity/identity-client";
import { changesEnded } from "@/api/open-changes";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { captureException, setCrashReportUser } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { launchPicture } from "@/phone/launch-picture";
import { openLiveChat } from "@/phone/open-live-chat";
import { sendAsAtPageEnd } from "@/phone/page-end";
import { forgetPictures } from "@/phone/pictures";
import { alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { removeTokens } from "@/state/cognito-tokens/actions";
import { getIsOnline } from "@/state/network/selectors";
import { pinMessages } from "@/state/pin/messages";
import { waitAtMost } from "@/state/waiting";
import { clearAllStorage } from "@/storage/clear-all-storage";
import { markAsMoved } from "@/storage/old-data";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import { logOut, type logOutRN, onAfterLogout } from "./actions";
import { sessionMessages } from "./messages";
import { forgetAttempt } from "./sign-in-workflows";

/** The user waits for the next sign-in meanwhile. */
const LONGEST_STEP = 2000;
const LONGEST_ROLE_CHANGE = 6000;

const loadRegistration = () => import("@/state/push-notifications/registration-workflows");

/** Without this the phone would go on receiving the alarms of the account that it leaves. */
function* leavePushNotifications() {
  const { pushClient } = yield* call(() => import("@/phone/push-client"));
  pushClient.userId = "";
  const { deregisterDeviceTokens } = yield* call(loadRegistration);
  yield* deregisterDeviceTokens();
}

/** A step that fails or hangs doesn't keep the user signed in. */
function* attempt(step: () => Generator, onFailure: (error: unknown) => void = () => undefined) {
  try {
    yield* race([call(step), delay(LONGEST_STEP)]);
  } catch (error) {
    onFailure(error);
  }
}

/** It stands long enough for a user who comes upon the sign-in page without having asked for it. */
export const SESSION_OVER = { text: sessionMessages.isOver, type: alertTypes.ERROR, expiryMs: 60_000 };

const reportFailure = (error: unknown) =>
  captureException(error, { tags: { auth_error: "could not sign out" } });

/** Empties the phone's disk and the store of all that belongs to an account whose session has ended. */
export function* forgetAccount() {
  yield* call(clearAllStorage, { exclusions: [StorageInstanceId.AUTH] });
  yield* call(forgetPictures);
  markAsMoved();
  setCrashReportUser();
  yield* put(logOut());
  yield* put(removeTokens());
  yield* put(onAfterLogout());
}

/**
 * Ends the session: on the phone's disk and in every slice that belongs to the account at once, at the services as soon as
 * they answer. The next user can sign in before that.
 */
export function* logOutRNSaga({ payload }: ReturnType<typeof logOutRN>) {
  if (!(yield* select(getIsOnline))) {
    yield* put(requestErrorAlert(generic.NETWORK_ERROR));
    return;
  }
  forgetAttempt();
  signOutMark.set(payload.showPinLockError ? "pin" : "user");
  launchPicture.drop();
  const openForNext = corvelNavigate.closeSession();
  yield* attempt(function* showSignIn() {
    yield* call(() => corvelNavigate.goToAuth());
  }, reportFailure);
  openLiveChat.end?.();
  // Before anybody is asked, as nothing may ring here any more, even if nobody answers or the user closes the app now.
  yield* attempt(leavePushNotifications);
  yield* attempt(function* finishChanges() {
    // The platform takes the phone off its list, and what was pressed last, only for a session that holds.
    if (hasTokenExpired() && !payload.isSessionOver) yield* call(refreshTokens);
    yield* call(changesEnded);
  });
  let lastRequest: Promise<unknown> = Promise.resolve();
  yield* attempt(function* leavePlatform() {
    const { deleteRegistration } = yield* call(loadRegistration);
    lastRequest = deleteRegistration();
  });
  // Whoever was taken out of a home for another role has no access until they are added again. A launch that ends a session
  // knows nothing of homes yet.
  yield* waitAtMost(LONGEST_ROLE_CHANGE, (state) => !state.securityPeople?.underWay.changeUserType);
  // What still waits for its turn goes out at once, and is answered before the session ends at the services.
  yield* attempt(() => call(sendAsAtPageEnd), reportFailure);
  signOut(Promise.all([lastRequest, changesEnded()])).catch(reportFailure);
  // The mark goes with the rest. If the session were still on the disk, an app that is closed then would begin with it.
  yield* attempt(() => call(PersistenceManager.instanceOf(StorageInstanceId.AUTH).flush));
  yield* forgetAccount();
  openForNext();
  if (payload.showPinLockError) yield* put(requestErrorAlert(pinMessages.pinTooManyAttempts));
  else if (payload.isSessionOver) yield* put(requestAlert(SESSION_OVER));
}
