import { call, put, race, select, take } from "typed-redux-saga";
import * as accountService from "@/api/account-service";
import { answerOf, changeHeld, type Place } from "@/api/held";
import { fetchHasPreferredFactor } from "@/api/identity/identity-client";
import { tellFailure } from "@/state/alerts/tell-failure";
import { setAppSettings } from "@/state/app-settings/actions";
import { MFA_ENABLED } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { errorMessages } from "@/state/authentication/messages";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { getMFA, mfaChanged, setMFA, setMFAError } from "./actions";
import { getIsMFAEnabled, getPlaceOfSecondFactor } from "./selectors";

/** Other phones learn of it by the setting, which may be missing where an answer got lost. */
function* keep(isEnabled: boolean) {
  yield* put(mfaChanged(isEnabled));
  const isStored = (yield* select(getAppSetting, MFA_ENABLED)) === isEnabled;
  if (!isStored) yield* put(setAppSettings({ [MFA_ENABLED]: isEnabled }));
}

export function* setCognitoPreferredMFA({ payload }: ReturnType<typeof setMFA>) {
  const { isMFAEnabled, onSuccess, onError } = payload;
  const userId = yield* select(getUserId);
  const place: Place<boolean> = {
    name: yield* select(getPlaceOfSecondFactor),
    known: yield* select(getIsMFAEnabled),
    read: () => answerOf(fetchHasPreferredFactor),
    write: (isWanted) => accountService.setMFA(userId, isWanted),
  };
  const [isHeld, error] = yield* call(() => changeHeld(place, () => isMFAEnabled));
  if (isHeld !== null) yield* keep(isHeld);
  if (error) {
    yield* tellFailure(error, errorMessages.DEFAULT_ERROR_MSG);
    yield* put(setMFAError(true));
    onError?.();
    return;
  }
  onSuccess?.();
}

/** Only the identity service knows whether it asks for a second factor. */
function* getMFASaga() {
  const { answer } = yield* race({
    answer: call(() => answerOf(fetchHasPreferredFactor)),
    isOld: take([setMFA.type, mfaChanged.type]),
  });
  if (answer && answer[0] !== null) yield* keep(answer[0]);
}

export const secondFactorSagas = [
  watchEvery(setMFA, setCognitoPreferredMFA),
  watchLatest(getMFA, getMFASaga),
];
