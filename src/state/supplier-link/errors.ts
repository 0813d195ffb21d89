// What the supplier says when it refuses a sign-in.

export const API_ERROR_LOGIN_ATTEMPT_1 = "error.client.userProfile.notFound";
export const API_ERROR_LOGIN_ATTEMPT_2 = "error.client.userProfile.login.triesLeft.2";
export const API_ERROR_LOGIN_ATTEMPT_3 = "error.client.userProfile.login.triesLeft.1";
export const QVO_ACCOUNT_LINK_PASSWORD_ERROR = "error.client.userProfile.password.incorrect";
export const API_ERROR_ACCOUNT_LOCKED = "error.server.userProfile.locked";
export const API_ERROR_SYSTEM_FAILURE = "error.system.pi.operation.fail";
export const API_ERROR_500 = "Internal Server Error";

// What that means here.

export const LOGIN_ATTEMPT_FAILED = "LOGIN_ATTEMPT_FAILED";
export const ACCOUNT_LOCKED = "ACCOUNT_LOCKED";
export const SYSTEM_FAILURE = "SYSTEM_FAILURE";
export const UNKNOWN_ERROR = "UNKNOWN_ERROR";
export type TokenError =
  typeof LOGIN_ATTEMPT_FAILED | typeof ACCOUNT_LOCKED | typeof SYSTEM_FAILURE | typeof UNKNOWN_ERROR;

export const errorMap: Partial<Record<string, TokenError>> = {
  [API_ERROR_LOGIN_ATTEMPT_1]: LOGIN_ATTEMPT_FAILED,
  [API_ERROR_LOGIN_ATTEMPT_2]: LOGIN_ATTEMPT_FAILED,
  [API_ERROR_LOGIN_ATTEMPT_3]: LOGIN_ATTEMPT_FAILED,
  [QVO_ACCOUNT_LINK_PASSWORD_ERROR]: LOGIN_ATTEMPT_FAILED,
  [API_ERROR_ACCOUNT_LOCKED]: ACCOUNT_LOCKED,
  [API_ERROR_SYSTEM_FAILURE]: SYSTEM_FAILURE,
  [API_ERROR_500]: SYSTEM_FAILURE,
};

export const findTokenError = (description = ""): TokenError =>
  (Object.hasOwn(errorMap, description) && errorMap[description]) || UNKNOWN_ERROR;

/** Why a link was refused whose account has several addresses: the user has to choose one. */
export const MULTIPLE_ADDRESSES = "MULTIPLE_ADDRESSES";

// What crash reports call these failures.

export const FETCH_TOKEN_INFO_FAILED = "FETCH_TOKEN_INFO_FAILED";
export const QVO_LINK_ERROR_SENTRY_TAG = "qvo_account_link_error";
export const QVO_LINK_ERROR_DESCRIPTION = "error_description";
