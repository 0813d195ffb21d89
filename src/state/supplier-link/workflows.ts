import type { Action } from "@reduxjs/toolkit";
import { call, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { linkAccount } from "@/api/energy-display";
import { sendPlainlyAgain } from "@/api/plain-request";
import { filledText, listOf, record } from "@/api/shapes";
import * as supplier from "@/api/supplier-account";
import { captureException } from "@/log/crash-reports";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { type Pattern, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as errors from "./errors";
import { getAccessToken, getFetchingToken } from "./selectors";

/** Nothing if the supplier has refused, or hasn't answered. */
export function* fetchAccessTokenSaga({
  payload: { username, password },
}: {
  payload: supplier.SupplierLogin;
}): SagaGenerator<supplier.SupplierTokens | undefined> {
  // The user may have given it up before these workflows were there.
  if (!(yield* select(getFetchingToken))) return undefined;
  const [answer, error] = yield* call(supplier.fetchAccessToken, { username, password });
  const tokens = supplier.readTokens(answer);
  if (tokens) {
    yield* put(actions.fetchAccessTokenSuccess(tokens));
    return tokens;
  }
  const description = supplier.readDescription(error);
  const isLocked = description === errors.API_ERROR_ACCOUNT_LOCKED;
  const tokenError = errors.findTokenError(description);
  captureException(new Error("QVO Login - error fetching access token"), {
    level: "warning",
    tags: { [errors.QVO_LINK_ERROR_SENTRY_TAG]: tokenError },
    extras: { [errors.QVO_LINK_ERROR_DESCRIPTION]: description },
  });
  yield* put(actions.fetchAccessTokenError({ isLocked, tokenError }));
  return undefined;
}

export function* qvoSmartMeterLoginSaga(action: ReturnType<typeof actions.qvoSmartMeterLogin>) {
  const homeId = yield* select(getCurrentHomeId);
  const tokens = yield* call(fetchAccessTokenSaga, action);
  // Whoever has gone to another home meanwhile doesn't want the account there.
  if (!tokens || homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(actions.qvoSmartMeterLinkAccount({ accessToken: tokens.access_token }));
}

const refusal = record({}, { reason: filledText, addresses: listOf(supplier.supplyAddress) });

export function* qvoSmartMeterLinkAccountSaga({
  payload: { accessToken, address },
}: ReturnType<typeof actions.qvoSmartMeterLinkAccount>) {
  const [, error] = yield* call(sendPlainlyAgain, () => linkAccount({ accessToken, address }));
  if (error) {
    const { reason, addresses } = refusal(error) ?? {};
    yield* put(actions.qvoSmartMeterLinkAccountError({ addresses, error: reason }));
    return;
  }
  yield* put(actions.qvoSmartMeterLinkAccountSuccess());
}

export function* qvoHeatingLoginSaga(action: ReturnType<typeof actions.qvoHeatingLogin>) {
  yield* call(fetchAccessTokenSaga, action);
}

export function* fetchTokenInfoSaga() {
  const [data, error] = yield* call(supplier.handleFetchTokenInfo, yield* select(getAccessToken));
  if (!error) {
    yield* put(actions.fetchTokenInfoSuccess({ ...(data as object) }));
    return;
  }
  const description = supplier.readDescription(error);
  captureException(new Error("QVO Login - failed to fetch token info"), {
    level: "warning",
    tags: { [errors.QVO_LINK_ERROR_SENTRY_TAG]: errors.FETCH_TOKEN_INFO_FAILED },
    extras: description ? { [errors.QVO_LINK_ERROR_DESCRIPTION]: description } : {},
  });
  yield* put(actions.fetchTokenInfoError());
}

/** Nothing of an earlier sign-in may come to light in the next one. */
const watchUntilReset = <A extends Action>(
  pattern: Pattern<A>,
  worker: (action: A) => SagaGenerator<unknown>,
) =>
  watchLatest(pattern, function* (action: A) {
    yield* race({ work: call(worker, action), isGivenUp: take(actions.resetQVOState) });
  });

export const qvoSagas = [
  watchUntilReset(actions.qvoHeatingLogin, qvoHeatingLoginSaga),
  watchUntilReset(actions.qvoSmartMeterLogin, qvoSmartMeterLoginSaga),
  watchUntilReset(actions.qvoSmartMeterLinkAccount, qvoSmartMeterLinkAccountSaga),
  watchUntilReset(actions.fetchAccessToken, fetchAccessTokenSaga),
  watchUntilReset(actions.fetchTokenInfo, fetchTokenInfoSaga),
];
