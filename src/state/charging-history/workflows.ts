/*
 * Loads a charger's history into the store and moves a charge to another car. The lists at the end
 * tie each saga to its action. A change doesn't edit the stored history: it dispatches
 * getChargingHistory, so the first saga fetches the list anew. Both note the current home before
 * they call the service, and their outcomes carry that home.
 */
import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/ev-charger";
import { answerOf, changeHeld, dataOf, type Place } from "@/api/held";
import { isTold } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { requestToast } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { messages } from "./messages";
import { getChargingHistory } from "./selectors";

/**
 * The home is read before the request, so an answer that comes after a switch of homes is still
 * filed under the home that asked.
 */
export function* getChargingHistorySaga({ payload }: ReturnType<typeof actions.getChargingHistory>) {
  const { id, from, to } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* call(service.getChargingHistory, id, from, to);
  // The data alone decides: an empty list of transactions is a success, while an answer without
  // data is a failure even without an error.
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

export function* putTransactionDetailSaga({ payload }: ReturnType<typeof actions.putTransactionDetail>) {
  const { chargerId: id, mergedTransactionIds, vehicleId } = payload;
  const homeId = yield* select(getCurrentHomeId);
  // A charge may be merged from several transactions, and any of their ids matches.
  const isOfChange = ({ transactionId }: service.ChargingTransaction) =>
    mergedTransactionIds.includes(transactionId);
  // The history's order counts, not that of the ids: with ids a and b and a history of c, b, a,
  // the car of b is taken. No match or no car gives an empty string.
  const findCar = (charges: readonly service.ChargingTransaction[]) =>
    charges.find(isOfChange)?.vehicleData?.id ?? "";
  // The service tells it in the history alone.
  const place: Place<string> = {
    name: `car of ${mergedTransactionIds.join()} at ${id}`,
    known: findCar((yield* select(getChargingHistory, { id })).transactions),
    read: () =>
      answerOf(async () => findCar((await dataOf(service.getChargingHistory(id))).transactionDataList)),
    write: () => service.putTransactionsDetail(payload),
  };
  // The result is dropped because the reload below brings the new state, after a failure too. It
  // is left out once the user has switched homes, since getChargingHistorySaga would file the
  // answer under the new home.
  const [, error] = yield* call(() => changeHeld(place, () => vehicleId));
  // The service alone knows what the change makes of the charge.
  if (homeId === (yield* select(getCurrentHomeId))) yield* put(actions.getChargingHistory({ id }));
  if (!error) {
    yield* put(actions.putTransactionDetailSuccess(payload, { homeId }));
    return;
  }
  devConsole.error(TAGS.EV_CHARGER, "putTransactionDetailSaga", error);
  // The store hears of every failure, the user only of one not yet told.
  yield* put(actions.putTransactionDetailError({ homeId, id }));
  if (!isTold(error)) {
    const message = failureText(error, messages.errorUpdateTransaction);
    yield* put(requestToast({ id: actions.PUT_TRANSACTION_DETAIL_ERROR, message, isHappy: false }));
  }
}

export const chargingHistorySagas = [
  watchLatest(actions.getChargingHistory, getChargingHistorySaga),
  watchEvery(actions.putTransactionDetail, putTransactionDetailSaga),
];
