import { jwtDecode } from "jwt-decode";
import { call, put, select } from "typed-redux-saga";
import {
  answerCode,
  configureAuth,
  hasPreferredFactor,
  type SignInStep,
  signIn,
  startEmailCodeSignIn,
} from "@/api/identity/identity-client";
import type { Platform } from "@/api/platform";
import type { SessionTokens } from "@/api/session-access";
import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type AlertRequest, alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { setTokens } from "@/state/cognito-tokens/actions";
import { getEnv, getEnvironmentName, identityPoolOf } from "@/state/config/environments";
import { getConfigJS, getSupportContact } from "@/state/config/selectors";
import { loadHomePart } from "@/state/home-part-loader";
import { getIsOnline } from "@/state/network/selectors";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import type { MessageDescriptor } from "@/texts/messages";
import {
  appSetupCompletedError,
  type attemptLogIn,
  type Credentials,
  cancelLogin,
  loginSuccess,
  type resendCode,
  setEmailOTPChallengeRequested,
  setMFAChallengeRequested,
  setPlatform,
  type submitEmailOTPCode,
  type submitMFACode,
} from "./actions";
import { newPasswordRequired, signInErrors } from "./messages";

export const loginStatuses = {
  ACCOUNT_LOCKED: "ACCOUNT_LOCKED",
  NOT_AUTHORIZED: "NOT_AUTHORIZED",
  TOO_MANY_REQUESTS: "TOO_MANY_REQUESTS",
  RESET_PASSWORD: "RESET_PASSWORD",
} as const;

/** What the user is told of a refusal, by the identity service's code. */
const REFUSALS: Record<string, AlertRequest> = {
  [loginStatuses.ACCOUNT_LOCKED]: {
    id: loginStatuses.ACCOUNT_LOCKED,
    text: signInErrors.limitExceededException,
  },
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
  // For a while not even the right password is taken, under the code of a wrong one.
  if (message === "Password attempts exceeded") return loginStatuses.ACCOUNT_LOCKED;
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
  const claims = jwtDecode<{ "custom:environment"?: string }>(tokens.token.reveal());
  const named = yield* select(getConfigJS, `platformConfigs:${claims["custom:environment"] ?? ""}`);
  const own = yield* select(getConfigJS, `platformConfigs:${getEnvironmentName()}`);
  yield* put(setPlatform((named ?? own) as Platform));
  yield* put(setTokens(tokens));
}

/** What a sign-in holds between its steps. Nothing of it is ever stored. */
let attempt: { credentials?: Credentials; mfaStep?: SignInStep; emailStep?: SignInStep } = {};

export function forgetAttempt(): void {
  attempt = {};
}

function* completeLogin({ user, tokens, hasMadeTrusted }: SignInStep) {
  if (!tokens) throw new Error("The sign-in has no session");
  const isMFAEnabled = yield* call(hasPreferredFactor, user);
  forgetAttempt();
  signOutMark.clear();
  captureException("login_complete", { level: "info", extras: { username: user.getUsername() } });
  yield* call(loadHomePart);
  yield* openSession(tokens);
  yield* put(loginSuccess({ isMFAEnabled }));
  if (hasMadeTrusted) yield* call(() => corvelNavigate.enqueueModal(screenIds.trustedDevice));
}

/** The attempt has ended without a session and without a failure of its own: the user can go on typing. */
function* stopWith(alert: MessageDescriptor) {
  yield* put(requestErrorAlert(alert));
  yield* put(cancelLogin());
}

const unexpected = ({ challengeName }: SignInStep) =>
  new Error(`Unexpected cognito challenge: ${challengeName}`);

/** Signs in with a code that is sent by e-mail. */
export function* startEmailOTPAuthentication() {
  const step = yield* call(startEmailCodeSignIn, attempt.credentials?.username ?? "");
  if (step.challengeName !== "CUSTOM_CHALLENGE") throw unexpected(step);
  const refusal = step.challengeParameters?.error;
  if (refusal === "RATE_LIMIT") {
    yield* stopWith(signInErrors.limitExceededException);
  } else if (refusal) {
    devConsole.error(TAGS.AUTH, "error without custom message", refusal);
    yield* stopWith(signInErrors.loginUnexpectedError);
  } else {
    attempt.emailStep = step;
    yield* put(setEmailOTPChallengeRequested(true));
  }
}

/** The service doesn't take the password of this account, but a code. */
const wantsEmailCode = (error: unknown) =>
  codeOf(error) === "NotAuthorizedException" &&
  (error as Error).message === "Unable to login because of security reasons.";

function* authenticateUserPassword(credentials: Credentials) {
  let step: SignInStep;
  try {
    step = yield* call(signIn, credentials);
  } catch (error) {
    if (!wantsEmailCode(error)) throw error;
    yield* startEmailOTPAuthentication();
    return;
  }
  switch (step.challengeName) {
    case undefined:
      yield* completeLogin(step);
      break;
    case "NEW_PASSWORD_REQUIRED": {
      yield* stopWith(newPasswordRequired(yield* select(getSupportContact)));
      break;
    }
    case "MFA_SETUP":
      yield* startEmailOTPAuthentication();
      break;
    case "SMS_MFA":
    case "SOFTWARE_TOKEN_MFA":
      attempt.mfaStep = step;
      yield* put(setMFAChallengeRequested(true, step.challengeName === "SOFTWARE_TOKEN_MFA"));
      break;
    default:
      throw unexpected(step);
  }
}

/** Runs one step of a sign-in. Whatever goes wrong, the user is told once and can try again. */
function* runStep(step: () => Generator) {
  try {
    if (!(yield* select(getIsOnline))) throw new Error("No network");
    configureAuth(identityPoolOf(getEnv()));
    yield* step();
  } catch (error) {
    devConsole.error(TAGS.AUTH, "authenticateUserPassword error:", error);
    // The network may have gone in the middle of the step.
    const isOnline = yield* select(getIsOnline);
    yield* put(isOnline ? requestAlert(refusalOf(error)) : requestErrorAlert(generic.NETWORK_ERROR));
    yield* put(appSetupCompletedError(error));
  }
}

export function* startPasswordAuthentication({ payload }: ReturnType<typeof attemptLogIn>) {
  yield* runStep(function* start() {
    const { checkHasRequiredPermission } = yield* call(() => import("@/state/phone-permissions/phone-state"));
    if (!(yield* checkHasRequiredPermission())) {
      yield* put(cancelLogin());
      return;
    }
    attempt = { credentials: payload };
    yield* authenticateUserPassword(payload);
  });
}

/** Another SMS comes with another sign-in; a code by e-mail needs no password. */
export function* resendCodeSaga({ payload }: ReturnType<typeof resendCode>) {
  const { credentials, mfaStep, emailStep } = attempt;
  if (!credentials) return;
  yield* runStep(() =>
    payload.by === "sms" ? authenticateUserPassword(credentials) : startEmailOTPAuthentication(),
  );
  const isNew = (step?: SignInStep, before?: SignInStep) => step !== undefined && step !== before;
  payload.onDone(isNew(attempt.mfaStep, mfaStep) || isNew(attempt.emailStep, emailStep));
}

/** Answers the code. The screen that took it tells of a refusal and stays open. */
function* answer(step: SignInStep | undefined, { payload }: ReturnType<typeof submitMFACode>) {
  try {
    if (!step) throw new Error("Missing required authentication state");
    yield* completeLogin(yield* call(answerCode, step, payload.code));
  } catch (error) {
    payload.onError(codeOf(error), (error as Error).message);
  }
}

export function* MFAChallengeInputSaga(action: ReturnType<typeof submitMFACode>) {
  yield* answer(attempt.mfaStep, action);
}

export function* emailOTPChallengeInputSaga(action: ReturnType<typeof submitEmailOTPCode>) {
  yield* answer(attempt.emailStep, action);
}
