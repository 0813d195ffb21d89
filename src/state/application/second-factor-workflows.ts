import { call, put, select } from "typed-redux-saga";
import * as accountService from "@/api/account-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { setAppSettings } from "@/state/app-settings/actions";
import { MFA_ENABLED } from "@/state/app-settings/keys";
import { errorMessages } from "@/state/authentication/messages";
import { getUserId } from "@/state/user/selectors";
import { watchInTurn } from "@/state/workflow-runner";
import { mfaChanged, setMFA, setMFAError } from "./actions";

export function* setCognitoPreferredMFA({ payload }: ReturnType<typeof setMFA>) {
  const { isMFAEnabled, onSuccess, onError } = payload;
  const userId = yield* select(getUserId);
  const [, error] = yield* call(accountService.setMFA, userId, isMFAEnabled);
  if (error) {
    yield* tellFailure(error, errorMessages.DEFAULT_ERROR_MSG);
    yield* put(setMFAError(true));
    onError?.();
    return;
  }
  yield* put(mfaChanged(isMFAEnabled));
  yield* put(setAppSettings({ [MFA_ENABLED]: isMFAEnabled }));
  onSuccess?.();
}

export const secondFactorSagas = [watchInTurn(setMFA, setCognitoPreferredMFA)];
