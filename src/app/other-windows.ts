import { getStoredSession } from "@/api/identity/identity-client";
import { restartApp } from "@/phone/restart";
import { setTokens } from "@/state/cognito-tokens/actions";
import { getRefreshToken, getToken } from "@/state/cognito-tokens/selectors";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import type { AppStore } from "./store";

/**
 * Has this window go along with what the user does in another one. Whoever signs in or out there has done so here, too:
 * the window starts anew, so that nothing of the last user is left in it.
 */
export function followOtherWindows({ getState, dispatch }: Pick<AppStore, "getState" | "dispatch">): void {
  PersistenceManager.instanceOf(StorageInstanceId.AUTH).subscribe(() => {
    const session = getStoredSession();
    // A session keeps this token for as long as it lasts.
    if ((session?.refreshToken.reveal() ?? "") !== getRefreshToken(getState())) restartApp();
    else if (session && session.token.reveal() !== getToken(getState())) dispatch(setTokens(session));
  });
}
