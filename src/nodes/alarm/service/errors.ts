// What the platform's refusals are called here.

const errorCodes = {
  ACCOUNT_LOCKED: "ACCOUNT_LOCKED",
  CONFLICT: "CONFLICT",
  FORBIDDEN: "FORBIDDEN",
  MALFORMED_REQUEST: "MALFORMED_REQUEST",
  NOT_AUTHORIZED: "NOT_AUTHORIZED",
  NOT_FOUND: "NOT_FOUND",
  NO_SUCH_CODE: "NO_SUCH_CODE",
  NOT_MODIFIED: "NOT_MODIFIED",
  REQUEST_TIMEOUT: "REQUEST_TIMEOUT",
  SERVICE_UNAVAILABLE: "SERVICE_UNAVAILABLE",
  UNEXPECTED_ERROR: "UNEXPECTED_ERROR",
  INVALID_PHONE_NUMBER: "INVALID_PHONE_NUMBER",
  INVALID_VERIFICATION_CODE: "INVALID_VERIFICATION_CODE",
  INVALID_OLD_PASSWORD: "INVALID_OLD_PASSWORD",
  INVALID_NEW_PASSWORD: "INVALID_NEW_PASSWORD",
} as const;
export type ErrorCode = keyof typeof errorCodes;

/** By the status of an answer. */
export const HTTP: Partial<Record<number, ErrorCode>> = {
  304: "NOT_MODIFIED",
  400: "MALFORMED_REQUEST",
  401: "NOT_AUTHORIZED",
  403: "FORBIDDEN",
  404: "NOT_FOUND",
  409: "CONFLICT",
  500: "UNEXPECTED_ERROR",
  503: "SERVICE_UNAVAILABLE",
};

// By status and code, and by the title where the same code means several things.

export const MORDELL_NOT_MODIFIED = "304_NOT_MODIFIED";
export const MORDELL_ACCOUNT_LOCKED = "400_ACCOUNT_LOCKED";
export const MORDELL_RESET_PASSWORD_INVALID_PARAMETER = "400_INVALID_PARAMETER";
export const MORDELL_RESET_PASSWORD_NO_SUCH_CODE = "400_NO_SUCH_CODE";
export const MORDELL_SESSION_INVALID = "400_INVALID_PARAMETER";
export const MORDELL_CONFLICT = "409_CONFLICT";
export const MORDELL_USERNAME_PASSWORD_ERROR = "400_USERNAME_PASSWORD_ERROR";
export const MORDELL_INVALID_OLD_PASSWORD_ERROR =
  "400_INVALID_PARAMETER_Parameters are invalid: old_password";
export const MORDELL_INVALID_NEW_PASSWORD_ERROR = "400_INVALID_PARAMETER_Parameters are invalid: password";
export const OAUTH_USERNAME_PASSWORD_ERROR = "400_username_password_error";
export const OAUTH_ACCOUNT_LOCKED = "423_account_locked";

export type ErrorMap = Partial<Record<string, ErrorCode>>;

/** What a request throws that has failed. Without an answer, the status is 500 and the response a text. */
export interface RequestFailure {
  statusCode: number;
  response: unknown;
}

interface AnsweredError {
  code?: unknown;
  title?: unknown;
}
export function getErrorFromResponse(response: unknown): AnsweredError {
  const { errors, error } = (response ?? {}) as { errors?: AnsweredError[]; error?: unknown };
  return (Array.isArray(errors) && errors[0]) || { code: error };
}

/** Gives the result of a request, or throws the code of its error where it has one. */
export async function performRequest<T>(request: Promise<T>, errorMap: ErrorMap = {}): Promise<T> {
  try {
    return await request;
  } catch (failure) {
    const { statusCode, response } = failure as RequestFailure;
    const { code, title } = getErrorFromResponse(response);
    const key = `${statusCode}_${code}`;
    throw errorMap[`${key}_${title}`] ?? errorMap[key] ?? HTTP[statusCode] ?? failure;
  }
}
