import { jwtDecode } from "jwt-decode";
import { call, put, select } from "typed-redux-saga";
import { configureAuth, hasPreferredFactor, type SignInStep, signIn } from "@/api/identity/identity-client";
import type { Platform } from "@/api/platform";
import type { SessionTokens } from "@/api/session-access";
import { devConsole, TAGS } from "@/log/dev-console";
import { type AlertRequest, alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { setTokens } from "@/state/cognito-tokens/actions";
import { getEnv, getEnvironmentName, identityPoolOf } from "@/state/config/environments";
import { getConfigJS } from "@/state/config/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { generic } from "@/texts/feedback";
import { appSetupCompletedError, type attemptLogIn, loginSuccess, setPlatform } from "./actions";
import { signInErrors } from "./messages";

export const loginStatuses = {
  ACCOUNT_LOCKED: "ACCOUNT_LOCKED",
  NOT_AUTHORIZED: "NOT_AUTHORIZED",
  TOO_MANY_REQUESTS: "TOO_MANY_REQUESTS",
  RESET_PASSWORD: "RESET_PASSWORD",
} as const;

/** What the user is told of a refusal, by the identity service's code. */
const REFUSALS: Record<string, AlertRequest> = {
  NotAuthorizedException: { id: loginStatuses.NOT_AUTHORIZED, text: signInErrors.notAuthorized },
  UserNotFoundException: { id: loginStatuses.NOT_AUTHORIZED, text: signInErrors.notAuthorized },
  LimitExceededException: { id: loginStatuses.TOO_MANY_REQUESTS, text: signInErrors.limitExceededException },
  TooManyRequestsException: {
    id: loginStatuses.TOO_MANY_REQUESTS,
    text: signInErrors.limitExceededException,
  },
  PasswordResetRequiredException: {
    id: loginStatuses.RESET_PASSWORD,
    text: signInErrors.passwordResetRequired,
  },
  NetworkError: { text: signInErrors.serviceUnavailable },
};

function codeOf(error: unknown): string {
  const { code, name, message } = error as { code?: unknown; name?: string; message?: string };
  if (name === "TimeoutError" || message === "Network error") return "NetworkError";
  return String(code);
}

function refusalOf(error: unknown): AlertRequest {
  const refusal = REFUSALS[codeOf(error)];
  if (!refusal) devConsole.error(TAGS.AUTH, "error without custom message", error);
  return {
    isGeneric: true,
    ...(refusal ?? { text: signInErrors.loginUnknownError }),
    type: alertTypes.ERROR,
  };
}

/**
 * Puts the session's tokens and the addresses of its services into the store. The addresses are those of the
 * account's own environment, else of the one that the app runs in.
 */
export function* openSession(tokens: SessionTokens) {
  const claims = jwtDecode<{ "custom:environment"?: string }>(tokens.token);
  const named = yield* select(getConfigJS, `platformConfigs:${claims["custom:environment"] ?? ""}`);
  const own = yield* select(getConfigJS, `platformConfigs:${getEnvironmentName()}`);
  yield* put(setPlatform((named ?? own) as Platform));
  yield* put(setTokens(tokens));
}

function* completeLogin({ user, tokens }: SignInStep) {
  if (!tokens) throw new Error("The sign-in has no session");
  const isMFAEnabled = yield* call(hasPreferredFactor, user);
  yield* openSession(tokens);
  yield* put(loginSuccess({ isMFAEnabled }));
}

export function* startPasswordAuthentication({ payload }: ReturnType<typeof attemptLogIn>) {
  try {
    if (!(yield* select(getIsOnline))) {
      yield* put(requestErrorAlert(generic.NETWORK_ERROR));
      yield* put(appSetupCompletedError(new Error("No network")));
      return;
    }
    configureAuth(identityPoolOf(getEnv()));
    const step = yield* call(signIn, payload);
    if (step.challengeName === "NEW_PASSWORD_REQUIRED") {
      yield* put(requestErrorAlert(signInErrors.newPasswordRequired));
      yield* put(appSetupCompletedError(new Error(step.challengeName)));
      return;
    }
    if (step.challengeName) throw new Error(`Unexpected cognito challenge: ${step.challengeName}`);
    yield* completeLogin(step);
  } catch (error) {
    devConsole.error(TAGS.AUTH, "authenticateUserPassword error:", error);
    yield* put(requestAlert(refusalOf(error)));
    yield* put(appSetupCompletedError(error));
  }
}
