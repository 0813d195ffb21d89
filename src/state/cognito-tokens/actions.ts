/*
 * Actions that replace or clear the session's tokens held in the store.
 */
import { createAction } from "@reduxjs/toolkit";
import type { SessionTokens } from "@/api/session-access";

export const setTokens = createAction<Partial<SessionTokens>>("corvel/cognito-tokens/SET_TOKENS");
export const removeTokens = createAction("corvel/cognito-tokens/REMOVE_TOKENS");
