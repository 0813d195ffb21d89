import type { RootState } from "@/state/root-reducer";

export const getUser = (state: RootState) => state.user.userDetails;
export const getUserId = (state: RootState) => getUser(state).id;
export const getUserUsername = (state: RootState) => getUser(state).username;
/** The country code, upper case. */
export const getUserCountry = (state: RootState) => getUser(state).country;
