import type { RootState } from "@/state/root-reducer";

export const getCognitoTokens = (state: RootState) => state.cognitoTokens;
export const getToken = (state: RootState) => getCognitoTokens(state).token?.reveal() ?? "";
export const getAccessToken = (state: RootState) => getCognitoTokens(state).accessToken?.reveal() ?? "";
export const getRefreshToken = (state: RootState) => getCognitoTokens(state).refreshToken?.reveal() ?? "";

/** Whether the platform wants a report of every failed refresh. The flags may be missing before the first session. */
export const getIsErrorLoggingEnabled = (state: Partial<Pick<RootState, "featureFlags">>) =>
  Boolean(state.featureFlags?.LogRefreshTokenErrors);
