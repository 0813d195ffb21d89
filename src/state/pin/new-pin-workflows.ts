import { call, delay, put, select } from "typed-redux-saga";
import { changeHeld } from "@/api/held";
import { isConnectionLost, isUnanswered, UnansweredError } from "@/api/request";
import { setPin as sendPin } from "@/api/user-service";
import { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { untilInFront, untilSeen } from "@/state/app-state-changes";
import { getIsOnline } from "@/state/network/selectors";
import { accountPlace } from "@/state/user/account-place";
import { getUserId, getUserPin } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { selectPinStorage } from "./lock-workflows";
import { pinMessages } from "./messages";

// The account and the phone hold a PIN each, and the app can end between the two. So the phone takes a new one first, and
// keeps the old one beside it until the account has answered, if need be to the next run. Until then the app opens with both.

/** Answers why the account hasn't taken it. */
function* changeAccount(change: (held: string) => string, known?: string) {
  const userId = yield* select(getUserId);
  const place = accountPlace({
    name: `PIN of ${userId}`,
    known,
    pick: ({ user }) => user && (user.pin?.reveal() ?? ""),
    write: (wanted) => sendPin(userId, new Secret(wanted)),
  });
  const [, error] = yield* call(() => changeHeld(place, change));
  return error;
}

/** Leaves the phone with one PIN: the new one, or the old one if the account has refused that. */
function* settle(pin: Secret, isTaken: boolean) {
  // Whoever stands before the prompt may know either.
  yield* untilSeen();
  const storage = yield* selectPinStorage();
  const before = storage.before.get();
  // Another window may have chosen one more since.
  const isLast = before !== undefined && pin.reveal() === storage.get("pin");
  if (isLast) {
    storage.before.clear();
    if (!isTaken) {
      storage.set("pin", new Secret(before.pin));
      storage.set("pinLockEnabled", before.pinLockEnabled);
      storage.set("isForgotten", before.isForgotten);
    }
    yield* call(storage.flush);
  }
  yield* put(actions.loadPinData(storage.readAll()));
  return isLast;
}

/** On its own page, the form says what hasn't been saved. */
function* tell(hasFailed: boolean, page?: string) {
  if (!hasFailed) yield* put(requestAlert({ type: alertTypes.SUCCESS, text: pinMessages.pinChanged }));
  else if (page !== corvelNavigate.currentPage) yield* put(requestErrorAlert(pinMessages.pinNotChanged));
}

/** Before the account is asked again, if nobody could tell. */
const PAUSE = 60_000;

export function* setPinSaga({ payload }: ReturnType<typeof actions.setPin>) {
  const { pin, confirm, isLocking } = payload;
  if (!pin.equals(confirm)) {
    yield* put(actions.settingPinError(new Error("Pins not matching")));
    yield* put(requestErrorAlert(pinMessages.notMatching));
    return;
  }
  const page = corvelNavigate.currentPage;
  yield* put(actions.settingPin());
  const storage = yield* selectPinStorage();
  const { pin: old, pinLockEnabled, isForgotten } = storage.readAll();
  const held = (yield* select(getUserPin))?.reveal() ?? "";
  if (!storage.before.get()) storage.before.set({ pin: old.reveal(), held, pinLockEnabled, isForgotten });
  storage.set("pin", pin);
  storage.set("isForgotten", false);
  if (isLocking) storage.set("pinLockEnabled", true);
  yield* call(storage.flush);
  const error = yield* changeAccount(() => pin.reveal(), held);
  // Without a connection it has never left the phone. Else the account may have either, and both go on to open the app.
  if (error instanceof UnansweredError && !isConnectionLost(error)) {
    yield* put(actions.loadPinData(storage.readAll()));
    yield* put(actions.pinSet({ pin }));
    yield* put(requestErrorAlert(generic.NO_ANSWER_FROM_SERVICE));
    yield* delay(PAUSE);
    yield* finishNewPin();
    return;
  }
  yield* settle(pin, !error);
  yield* put(error ? actions.settingPinError(error) : actions.pinSet({ pin }));
  yield* tell(error !== null, page);
}

/** Goes on with a new PIN on which the last run has ended too soon, and tells the user which one holds. */
export function* finishNewPin() {
  yield* waitUntil(getUserId);
  const storage = yield* selectPinStorage();
  for (let before = storage.before.get(); before; before = storage.before.get()) {
    yield* untilInFront();
    yield* waitUntil(getIsOnline);
    const pin = new Secret(storage.get("pin"));
    const known = ["", before.pin, before.held];
    // One that was chosen on another phone since then stays in the account.
    const error = yield* changeAccount((held) => (known.includes(held) ? pin.reveal() : held));
    if (error && isUnanswered(error)) yield* delay(PAUSE);
    else if (yield* settle(pin, !error)) yield* tell(error !== null);
  }
}
