import { getStoredSession } from "@/api/identity/identity-client";
import { restartApp, takeRestartNote } from "@/phone/restart";
import { requestAlert } from "@/state/alerts/actions";
import { SESSION_OVER } from "@/state/application/sign-out-workflows";
import { setTokens } from "@/state/cognito-tokens/actions";
import { getRefreshToken, getToken } from "@/state/cognito-tokens/selectors";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { signOutMark } from "@/storage/sign-out-mark";
import type { AppStore } from "./store";

/** Tells the window, once it has started anew, to say why its user sees the sign-in page. */
const SIGNED_OUT = "signed out elsewhere";

/**
 * Has this window go along with what the user does in another one. Whoever signs in or out there has done so here, too:
 * the window starts anew, so that nothing of the last user is left in it.
 */
export function followOtherWindows({ getState, dispatch }: Pick<AppStore, "getState" | "dispatch">): void {
  if (takeRestartNote() === SIGNED_OUT) dispatch(requestAlert(SESSION_OVER));
  PersistenceManager.instanceOf(StorageInstanceId.AUTH).subscribe(() => {
    const session = getStoredSession();
    // A session keeps this token for as long as it lasts.
    if ((session?.refreshToken.reveal() ?? "") !== getRefreshToken(getState()))
      restartApp(session ? "" : SIGNED_OUT);
    else if (session && session.token.reveal() !== getToken(getState())) dispatch(setTokens(session));
  });
  // The browser may have kept this page, and go back to it from one whose sign-out then stands still. The next start ends it.
  window.addEventListener("pageshow", async ({ persisted }) => {
    if (!persisted) return;
    await PersistenceManager.instanceOf(StorageInstanceId.SETTINGS).refresh();
    if (signOutMark.get()) restartApp();
  });
}
