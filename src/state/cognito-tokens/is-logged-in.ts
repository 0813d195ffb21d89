/*
 * Answers from the store where it can, and otherwise restores the session from storage into it.
 * Any failure on the way is reported and counts as not logged in.
 */
import type { Store } from "@reduxjs/toolkit";
import { configureAuth, getStoredSession } from "@/api/identity/identity-client";
import { captureException } from "@/log/crash-reports";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getEnv, identityPoolOf } from "@/state/config/environments";
import type { RootState } from "@/state/root-reducer";
import { setTokens } from "./actions";
import { getAccessToken } from "./selectors";

/** Whether there is a user with a session. Takes the session's tokens from the phone's storage if the store has none. */
export async function isLoggedIn({
  getState,
  dispatch,
}: Pick<Store<RootState>, "getState" | "dispatch">): Promise<boolean> {
  // Without the login flag this gives false, with flag and token true; neither case touches the
  // storage.
  if (!getIsLoggedIn(getState()) || getAccessToken(getState())) return getIsLoggedIn(getState());
  try {
    // Inside the try because identityPoolOf throws for an environment without a user pool.
    configureAuth(identityPoolOf(getEnv()));
    const session = getStoredSession();
    if (!session) throw new Error("The phone has no session");
    // Later calls find the token in the store and stop at the first check.
    dispatch(setTokens(session));
    return session.accessToken.reveal() !== "";
  } catch (error) {
    captureException(error, { tags: { auth_error: "Auth.user.getSignInUserSession failed" } });
    return false;
  }
}
