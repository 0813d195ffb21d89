import { jwtDecode } from "jwt-decode";
import { call, put, select } from "typed-redux-saga";
import { fetchAccountData } from "@/api/account-data";
import * as accountService from "@/api/account-service";
import { changeHeld, dataOf, sendAgain, sendOnce } from "@/api/held";
import { type RequestResult, UnansweredError } from "@/api/request";
import { getSessionToken } from "@/api/session-access";
import { refreshTokens } from "@/api/token-refresh";
import * as userService from "@/api/user-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { accountPlace } from "./account-place";
import * as actions from "./actions";
import { contactErrors, generalErrorMessages } from "./messages";
import { isConflict, isRefusal } from "./refusals";
import {
  getAnalyticsSharingAllowed,
  getPlaceOfDetail,
  getPlaceOfSharing,
  getUser,
  getUserId,
} from "./selectors";

const setters = {
  email: userService.setEmail,
  mobile: userService.setMobile,
  phone: userService.setPhone,
};

function* setUserFieldSaga({ payload }: ReturnType<typeof actions.setUserField>) {
  const { field, value } = payload;
  yield* put(actions.fieldEditing());
  const userId = yield* select(getUserId);
  const place = accountPlace({
    name: yield* select(getPlaceOfDetail, field),
    known: (yield* select(getUser))[field],
    pick: ({ user }) => user && String(user[field] ?? ""),
    write: (wanted) => setters[field](userId, wanted),
  });
  const [, error] = yield* call(() => changeHeld(place, () => value));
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
  // Two codes do no harm.
  const result = yield* call(() =>
    sendAgain(() => accountService.verifyContact(type, value), { isRationed: true }),
  );
  const [, error] = result;
  const isTaken = error !== null && isConflict(error);
  // A number of another account has a page of its own, and the page itself tells of a code that may be on its way.
  const isShown = (isTaken && type !== actions.fieldKeys.EMAIL) || error instanceof UnansweredError;
  if (error && !isShown) {
    yield* tellFailure(error, isTaken ? contactErrors.invalidEntry : contactErrors.verifyError);
  }
  finish(result, payload);
}

/** Services write addresses and numbers in their own way. */
const toPlain = (text: unknown) =>
  String(text ?? "")
    .replace(/[\s()-]/g, "")
    .toLowerCase();

/** What a new token says is proved. */
async function findProof({ type, value }: { type: actions.FieldKey; value: string }) {
  const error = await refreshTokens();
  if (error) throw new UnansweredError(error.message);
  const { email, phone_number_verified: isProved } = jwtDecode<Record<string, unknown>>(getSessionToken());
  if (type === actions.fieldKeys.EMAIL) return toPlain(email) === toPlain(value) || undefined;
  const { user } = await dataOf(fetchAccountData("", { user: true }));
  return (isProved === true && toPlain(user?.[type]) === toPlain(value)) || undefined;
}

function* confirmCodeSaga({ payload }: ReturnType<typeof actions.confirmCode>) {
  const { type, value, code } = payload;
  // A code holds once, so that the same one is refused when it comes twice.
  const result = yield* call(() =>
    sendOnce<unknown>(
      () => accountService.confirmCode(type, code),
      () => findProof(payload),
      { isRationed: true },
    ),
  );
  if (!result[1] && type !== actions.fieldKeys.EMAIL) {
    yield* put(actions.fieldEditSuccess({ field: type, value }));
    // Only a new token says that the number is proved.
    yield* call(refreshTokens);
  }
  finish(result, payload);
}

function* setAnalyticsSharingSaga({ payload }: ReturnType<typeof actions.toggleAnalyticsSharingAllowed>) {
  const userId = yield* select(getUserId);
  const place = accountPlace({
    name: yield* select(getPlaceOfSharing),
    known: yield* select(getAnalyticsSharingAllowed),
    pick: ({ user, media }) => user && (media?.allowAnalyticsSharing ?? false),
    write: (isWanted) => userService.setAllowAnalyticsSharing(userId, isWanted),
  });
  const [isHeld, error] = yield* call(() => changeHeld(place, () => payload.allowAnalyticsSharing));
  if (error) yield* tellFailure(error, generalErrorMessages.tryAgain);
  // The action only flips the flag, which may have changed meanwhile.
  const isAllowed = yield* select(getAnalyticsSharingAllowed);
  if (isHeld !== null && isAllowed !== isHeld) yield* put(actions.analyticsSharingToggled());
}

export const userSagas = [
  watchEvery(actions.setUserField, setUserFieldSaga),
  watchEvery(actions.verifyContact, verifyContactSaga),
  watchEvery(actions.confirmCode, confirmCodeSaga),
  watchEvery(actions.toggleAnalyticsSharingAllowed, setAnalyticsSharingSaga),
];
