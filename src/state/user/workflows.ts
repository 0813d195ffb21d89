import { call, put, select } from "typed-redux-saga";
import * as accountService from "@/api/account-service";
import type { RequestResult } from "@/api/request";
import { refreshTokens } from "@/api/token-refresh";
import * as userService from "@/api/user-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { contactErrors, generalErrorMessages } from "./messages";
import { isConflict, isRefusal } from "./refusals";
import { getAnalyticsSharingAllowed, getUserId } from "./selectors";

const setters = {
  email: userService.setEmail,
  mobile: userService.setMobile,
  phone: userService.setPhone,
};

function* setUserFieldSaga({ payload }: ReturnType<typeof actions.setUserField>) {
  yield* put(actions.fieldEditing());
  const userId = yield* select(getUserId);
  const [, error] = yield* call(setters[payload.field], userId, payload.value);
  if (error) {
    yield* tellFailure(error, isRefusal(error) ? contactErrors.invalidEntry : generic.SAVE_FAILED);
  }
  yield* put(error ? actions.fieldEditError() : actions.fieldEditSuccess(payload));
}

function finish([, error]: RequestResult<unknown>, { onSuccess, onError }: actions.Outcome): void {
  if (error) onError?.(error);
  else onSuccess?.();
}

function* verifyContactSaga({ payload }: ReturnType<typeof actions.verifyContact>) {
  const { type, value } = payload;
  const result = yield* call(accountService.verifyContact, type, value);
  const [, error] = result;
  const isTaken = error !== null && isConflict(error);
  // A number of another account has a page of its own.
  if (error && !(isTaken && type !== actions.fieldKeys.EMAIL)) {
    yield* tellFailure(error, isTaken ? contactErrors.invalidEntry : contactErrors.verifyError);
  }
  finish(result, payload);
}

function* confirmCodeSaga({ payload }: ReturnType<typeof actions.confirmCode>) {
  const { type, value, code } = payload;
  const result = yield* call(accountService.confirmCode, type, code);
  if (!result[1] && type !== actions.fieldKeys.EMAIL) {
    yield* put(actions.fieldEditSuccess({ field: type, value }));
    // Only a new token says that the number is proved.
    yield* call(refreshTokens);
  }
  finish(result, payload);
}

function* setAnalyticsSharingSaga({ payload }: ReturnType<typeof actions.toggleAnalyticsSharingAllowed>) {
  const { allowAnalyticsSharing } = payload;
  const userId = yield* select(getUserId);
  const [, error] = yield* call(userService.setAllowAnalyticsSharing, userId, allowAnalyticsSharing);
  if (error) {
    yield* tellFailure(error, generalErrorMessages.tryAgain);
    return;
  }
  // The action only flips the flag, which may have changed meanwhile.
  const isAllowed = yield* select(getAnalyticsSharingAllowed);
  if (isAllowed !== allowAnalyticsSharing) yield* put(actions.analyticsSharingToggled());
}

export const userSagas = [
  watchEvery(actions.setUserField, setUserFieldSaga),
  watchEvery(actions.verifyContact, verifyContactSaga),
  watchEvery(actions.confirmCode, confirmCodeSaga),
  watchInTurn(actions.toggleAnalyticsSharingAllowed, setAnalyticsSharingSaga),
];
