import { call, put, select } from "typed-redux-saga";
import * as accountService from "@/api/account-service";
import { APIError, type RequestResult } from "@/api/request";
import { refreshTokens } from "@/api/token-refresh";
import * as userService from "@/api/user-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import * as actions from "./actions";
import { generalErrorMessages } from "./messages";
import { getAnalyticsSharingAllowed, getUserId } from "./selectors";

const setters = {
  email: userService.setEmail,
  mobile: userService.setMobile,
  phone: userService.setPhone,
};

export function* setUserFieldSaga({ payload }: ReturnType<typeof actions.setUserField>) {
  yield* put(actions.fieldEditing());
  const userId = yield* select(getUserId);
  const [, error] = yield* call(setters[payload.field], userId, payload.value);
  yield* put(error ? actions.fieldEditError() : actions.fieldEditSuccess(payload));
}

interface Outcome {
  onSuccess?: () => void;
  onError?: (status?: number) => void;
}

/** The screen that has asked tells the user; it alone knows what was being done. */
function tell([, error]: RequestResult<unknown>, { onSuccess, onError }: Outcome): void {
  if (error) onError?.(error instanceof APIError ? error.code : undefined);
  else onSuccess?.();
}

export function* verifyContactSaga({ payload }: ReturnType<typeof actions.verifyContact>) {
  tell(yield* call(accountService.verifyContact, payload.type, payload.value), payload);
}

export function* confirmCodeSaga({ payload }: ReturnType<typeof actions.confirmCode>) {
  const { type, value, code } = payload;
  const result = yield* call(accountService.confirmCode, type, code);
  if (!result[1] && type !== actions.fieldKeys.EMAIL) {
    yield* put(actions.fieldEditSuccess({ field: type, value }));
    // Only a new token says that the number is proved.
    yield* call(refreshTokens);
  }
  tell(result, payload);
}

export function* setAnalyticsSharingSaga({
  payload,
}: ReturnType<typeof actions.toggleAnalyticsSharingAllowed>) {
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
