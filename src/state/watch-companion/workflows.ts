import { eventChannel } from "redux-saga";
import { call, delay, join, put, race, select, takeLatest } from "typed-redux-saga";
import { devConsole, TAGS } from "@/log/dev-console";
import { typeNames } from "@/nodes/profile";
import { appState } from "@/phone/app-state";
import { backgroundFetch } from "@/phone/background-fetch";
import { now } from "@/phone/clock";
import { isIos } from "@/phone/profile";
import { activationStates, watchConnectivity } from "@/phone/watch";
import { getIsLoggedIn } from "@/state/application/selectors";
import { attemptTriggerQuickAction } from "@/state/automations/actions";
import { getMayBlindCamera } from "@/state/automations/blinding";
import { isQuickAction } from "@/state/automations/selectors";
import { getConfig } from "@/state/config/selectors";
import { loadDevices } from "@/state/devices/actions";
import type { Operation } from "@/state/nodes/commit";
import { toggleBulb } from "@/state/nodes/node-operations";
import { run } from "@/state/operations";
import { wishMessages } from "@/state/pin/messages";
import { passLock } from "@/state/pin/outside-wishes";
import { getProducts, setBoostHeatingTakeEvery, stopBoostHeatingTakeEvery } from "@/state/products/actions";
import { getProductsLoadedAt, getTypeForProduct } from "@/state/products/selectors";
import { refreshHome, waitForNodes } from "@/state/waiting";
import { alone, watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getApplicationContext, SIGNED_OUT, switchedTypes } from "./selectors";
import { WatchBackgroundFetchIntervalMinutes, WatchSessionMessageSuccessResponse } from "./watch-messages";

/** Does what a press on the watch asks for. */
export function* toggleSaga({ payload }: ReturnType<typeof actions.toggle>) {
  const { node, nodeId, isOn } = payload;
  const id = node?.id ?? nodeId;
  if (!id || !(yield* select(getIsLoggedIn))) return;
  const type = (yield* select(getTypeForProduct, { id })) ?? "";
  if (switchedTypes.includes(type)) {
    // Nobody follows the home while the app isn't in front, and the press turns round what is so now.
    if (appState.get() === "background") yield* refreshHome();
    yield* call(toggleBulb, id);
  } else if (type === typeNames.HEATING || type === typeNames.HOT_WATER) {
    yield* isOn ? startBoost(id, type) : put(stopBoostHeatingTakeEvery({ productId: id }));
  } else if (yield* select(isQuickAction, { actionId: id })) {
    const mayBlindCamera = yield* select(getMayBlindCamera, id);
    if (!mayBlindCamera || (yield* run(askPinFor(payload)))) {
      yield* put(attemptTriggerQuickAction({ actionId: id, isWidgetRequest: false }));
    }
  }
}

/** Whoever takes the phone of another has its watch beside it. The watch goes on showing what is so. */
const askPinFor =
  (message: actions.ToggleMessage): Operation<boolean> =>
  (dispatch, getState) =>
    passLock(
      { dispatch, getState },
      {
        ...{ task: "watchMessage", data: message, wish: wishMessages.quickAction },
        ...{ isGuarded: async () => true, refuse: () => undefined },
      },
    );

function* startBoost(productId: string, type: string) {
  const { defaultBoostDuration, defaultBoostTarget } = (yield* select(
    getConfig,
    `products:${type}`,
  )) as Record<string, unknown>;
  const duration = Number.parseInt(String(defaultBoostDuration), 10);
  const boost = { productId, duration, loadedAt: now() };
  const isHeating = type === typeNames.HEATING;
  yield* put(setBoostHeatingTakeEvery(isHeating ? { ...boost, target: Number(defaultBoostTarget) } : boost));
}

const OLDEST = 60_000;

/** Gives the watch what is so now. Products that were read a while ago are read again for that. */
export function* refreshProducts() {
  if (!(yield* select(getIsLoggedIn))) {
    yield* put(actions.staleAppContext(SIGNED_OUT));
    return;
  }
  const loadedAt = yield* select(getProductsLoadedAt);
  if (loadedAt && now() - loadedAt > OLDEST) {
    yield* put(loadDevices());
    yield* put(getProducts());
    // If nothing has changed, nobody else tells a watch that has lost what it showed.
    yield* waitForNodes();
  }
  yield* put(actions.staleAppContext(yield* select(getApplicationContext)));
}

const LONGEST_WAIT = 10_000;

/** Answers nothing if it fails, or takes too long. The user can't do anything about that. */
function* attempt<Result>(operation: () => Promise<Result>) {
  try {
    return (yield* race({ result: call(operation), isOver: delay(LONGEST_WAIT) })).result;
  } catch (error) {
    devConsole.error(TAGS.WATCH, "Error sending the application context", error);
    return undefined;
  }
}

/** Hands the watch what it is to show. One that sleeps gets it when it wakes. */
export function* updateAppContext({ payload }: ReturnType<typeof actions.staleAppContext>) {
  if (!isIos()) return;
  const push = {
    type: "success",
    successData: {
      type: WatchSessionMessageSuccessResponse.APP_CONTEXT_PUSH,
      appContext: JSON.stringify(payload),
    },
  };
  const send = () => watchConnectivity.sendMessage(push).then(() => true);
  const isSent = (yield* attempt(watchConnectivity.isReachable)) && (yield* attempt(send));
  // It can go out of reach at any moment, and would go on showing what is no longer so.
  if (!isSent) yield* attempt(() => watchConnectivity.updateApplicationContext(push));
}

/** Has the phone wake the app from time to time, as long as there is a watch that shows something of it. */
export function* handleActivationStateChange({ payload }: ReturnType<typeof actions.activationStateChange>) {
  if (!isIos() || payload.activationState !== activationStates.ACTIVATED) return;
  const { REGULAR, NEVER } = WatchBackgroundFetchIntervalMinutes;
  const minimumFetchInterval = (yield* call(watchConnectivity.isWatchAppInstalled)) ? REGULAR : NEVER;
  const fetches = eventChannel<true>((emit) => backgroundFetch.follow(() => emit(true)));
  try {
    yield* call(backgroundFetch.configure, { minimumFetchInterval });
    yield* join(yield* takeLatest(fetches, alone(refreshProducts)));
  } finally {
    fetches.close();
  }
}

export const watchCompanionSagas = [
  watchEvery(actions.toggle, toggleSaga),
  watchLatest([actions.freshAppContext, actions.backgroundAppContextRefresh], refreshProducts),
  watchLatest(actions.staleAppContext, updateAppContext),
  watchLatest(actions.activationStateChange, handleActivationStateChange),
];
