import once from "lodash/once";
import { call, put } from "typed-redux-saga";
import { dataOf, sendAgain, sendOnce } from "@/api/held";
import * as passwordService from "@/api/password-service";
import { INVALID_OLD_PASSWORD } from "@/api/platform-errors";
import { APIError, isUnanswered, UnansweredError } from "@/api/request";
import { alertTypes, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { watchLatest } from "@/state/workflow-runner";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";
import { changePasswordErrors, errorMessages } from "./messages";

/** The alert of the last failure. The next try removes it, so that it never stands above a success. */
const FAILURE = { id: "PASSWORD_FAILURE", type: alertTypes.ERROR, isGeneric: true };

/** What the user is told of a failure: the text for its code, unless the request layer has told already. */
function* tell(
  error: Error,
  texts: Record<string, MessageDescriptor>,
  other: MessageDescriptor,
  unknown?: MessageDescriptor,
) {
  const { alertRequested = false, status } = error instanceof APIError ? error : {};
  if (alertRequested) return;
  const isUnknown = unknown !== undefined && error instanceof UnansweredError;
  const text = isUnknown ? unknown : failureText(error, texts[status?.[0]?.code ?? ""] ?? other);
  yield* put(requestAlert({ ...FAILURE, text }));
}

/** Nobody can look whether a password was taken. So without an answer, nobody knows. */
async function findPassword(reason: unknown): Promise<undefined> {
  if (isUnanswered(reason)) throw new UnansweredError("Only a sign-in tells");
}

const emailErrors = {
  TOO_MANY_REQUESTS: errorMessages.TOO_MANY_REQUESTS,
  LIMIT_EXCEEDED: errorMessages.TOO_MANY_REQUESTS,
};

const resetErrors = {
  ...emailErrors,
  INVALID_VERIFICATION_CODE: errorMessages.CODE_REFUSED,
  NOT_AUTHORIZED: errorMessages.CODE_REFUSED,
  INVALID_NEW_PASSWORD: errorMessages.MALFORMED,
};

function* sendPasswordResetEmailSaga({ payload }: ReturnType<typeof actions.sendPasswordResetEmail>) {
  yield* put(dismissAlert(FAILURE.id));
  // Two codes do no harm.
  const [, error] = yield* call(() =>
    sendAgain(() => passwordService.sendPasswordResetEmail(payload), { isRationed: true }),
  );
  if (error) yield* tell(error, emailErrors, errorMessages.DEFAULT_ERROR_MSG, errorMessages.MAYBE_SENT);
  yield* put(error ? actions.passwordEmailRequestSentError(error) : actions.passwordEmailRequestSent());
}

/**
 * A code holds once. If the request has come twice, the first may have changed the password before the second was refused,
 * and only a sign-in tells that from a wrong code. The user makes it, since each wrong one counts against the account.
 */
function* resetPasswordSaga({ payload }: ReturnType<typeof actions.passwordResetRequest>) {
  const { newPassword, code, email } = payload;
  yield* put(dismissAlert(FAILURE.id));
  const [, error] = yield* call(() =>
    sendOnce<unknown>(() => passwordService.resetPassword(newPassword, code, email), findPassword, {
      isRationed: true,
    }),
  );
  if (error) yield* tell(error, resetErrors, errorMessages.DEFAULT_ERROR_MSG, errorMessages.MAYBE_RESET);
  yield* put(error ? actions.resetPasswordError(error) : actions.resetPassword());
}

const isOldPasswordRefused = (reason: unknown) =>
  reason instanceof APIError && reason.status?.[0]?.code === INVALID_OLD_PASSWORD.code;

function* changePasswordSaga({ payload }: ReturnType<typeof actions.changePassword>) {
  const { newPassword, existingPassword, userId } = payload;
  yield* put(dismissAlert(FAILURE.id));
  const change = (oldPassword: string) => passwordService.changePassword(userId, newPassword, oldPassword);
  // An account that takes the new password for the old one has it. Asked once, as too many wrong ones lock an account.
  const ask = once(() => dataOf(change(newPassword)));
  const find = async (reason: unknown) => {
    if (isOldPasswordRefused(reason)) return ask();
    return isUnanswered(reason) ? ask().catch(() => findPassword(reason)) : undefined;
  };
  const [, error] = yield* call(() => sendOnce(() => change(existingPassword), find, { isRationed: true }));
  if (error) yield* tell(error, changePasswordErrors, changePasswordErrors.UNEXPECTED_ERROR);
  yield* put(error ? actions.resetPasswordError(error) : actions.resetPassword());
}

export const authenticationSagas = [
  watchLatest(actions.sendPasswordResetEmail, sendPasswordResetEmailSaga),
  watchLatest(actions.passwordResetRequest, resetPasswordSaga),
  watchLatest(actions.changePassword, changePasswordSaga),
];
