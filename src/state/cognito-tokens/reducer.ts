/*
 * Holds the session's tokens, which are replaced as a set and never merged.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { SessionTokens } from "@/api/session-access";
import { removeTokens, setTokens } from "./actions";

export const initialState: Partial<SessionTokens> = {};

/**
 * A token missing from the payload becomes undefined, even if the store had one before.
 */
export const cognitoTokens = createReducer(initialState, (builder) => {
  builder
    .addCase(setTokens, (_, { payload: { token, accessToken, refreshToken } }) => ({
      token,
      accessToken,
      refreshToken,
    }))
    .addCase(removeTokens, () => initialState);
});
