import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/ev-charger";
import { isTold } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { requestToast } from "@/state/alerts/actions";
import { watchHomeWrites } from "@/state/home-writes";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { messages } from "./messages";

export function* getChargingHistorySaga({ payload }: ReturnType<typeof actions.getChargingHistory>) {
  const { id, from, to } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* call(service.getChargingHistory, id, from, to);
  if (data) {
    const { transactionDataList } = data;
    yield* put(actions.getChargingHistorySuccess({ id, transactionDataList }, { homeId }));
    return;
  }
  const text = `Empty Response for /evcharger/history/${id}?from=&to=${to ?? ""}`;
  devConsole.error(TAGS.EV_CHARGER, text, error);
  // The user knows of a missing network, and nobody can mend that.
  if (!isTold(error)) {
    const tags = { ev_charger: "Empty Response from getChargingHistory" };
    captureException(new Error(text, { cause: error }), { level: "info", tags });
  }
  yield* put(actions.getChargingHistoryError({ homeId, id }));
}

export function* putTransactionDetailSaga(
  { payload }: ReturnType<typeof actions.putTransactionDetail>,
  homeId: string,
) {
  const { chargerId: id } = payload;
  const [, error] = yield* call(service.putTransactionsDetail, payload);
  if (error) {
    devConsole.error(TAGS.EV_CHARGER, "putTransactionDetailSaga", error);
    yield* put(actions.putTransactionDetailError({ homeId, id }));
    const toast = actions.PUT_TRANSACTION_DETAIL_ERROR;
    if (!isTold(error)) {
      yield* put(requestToast({ id: toast, message: messages.errorUpdateTransaction, isHappy: false }));
    }
    return;
  }
  // The service alone knows what the change makes of the charge.
  if (homeId === (yield* select(getCurrentHomeId))) yield* put(actions.getChargingHistory({ id }));
  yield* put(actions.putTransactionDetailSuccess(payload, { homeId }));
}

export const chargingHistorySagas = [
  watchLatest(actions.getChargingHistory, getChargingHistorySaga),
  watchHomeWrites(actions.putTransactionDetail, putTransactionDetailSaga),
];
