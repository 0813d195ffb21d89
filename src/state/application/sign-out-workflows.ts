import { call, put, select } from "typed-redux-saga";
import { signOut } from "@/api/identity/identity-client";
import { captureException } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { requestErrorAlert } from "@/state/alerts/actions";
import { removeTokens } from "@/state/cognito-tokens/actions";
import { getIsOnline } from "@/state/network/selectors";
import { clearAllStorage } from "@/storage/clear-all-storage";
import { StorageInstanceId } from "@/storage/persistence-manager";
import { generic } from "@/texts/feedback";
import { logOut, onAfterLogout } from "./actions";
import { forgetAttempt } from "./sign-in-workflows";

function* leaveSession() {
  try {
    yield* call(() => corvelNavigate.goToAuth());
    yield* call(signOut);
  } catch (error) {
    captureException(error, { tags: { auth_error: "could not sign out" } });
  }
}

/** Ends the session: at the identity service, on the phone's disk and in every slice that belongs to the account. */
export function* logOutRNSaga() {
  if (!(yield* select(getIsOnline))) {
    yield* put(requestErrorAlert(generic.NETWORK_ERROR));
    return;
  }
  forgetAttempt();
  yield* call(leaveSession);
  yield* put(logOut());
  yield* put(removeTokens());
  yield* call(clearAllStorage, { exclusions: [StorageInstanceId.AUTH] });
  yield* put(onAfterLogout());
}
