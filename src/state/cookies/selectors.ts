import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";

/** Values are kept for each user by itself. */
export const buildCookieKey = (userId: string, key: string) => `${userId}-${key}`;

/** What was kept for the signed-in user. */
export const getCookie = (state: RootState, key: string) =>
  state.cookies[buildCookieKey(getUserId(state), key)];
