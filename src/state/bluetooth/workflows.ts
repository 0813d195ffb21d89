import { buffers, type EventChannel, eventChannel } from "redux-saga";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { BluetoothError, bluetoothManager, bluetoothReasons, type Peripheral } from "@/phone/bluetooth";
import { showDialog } from "@/phone/dialogs";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { watchLatest } from "@/state/workflow-runner";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { isBluetoothOn } from "./check";
import { releaseLink } from "./link";
import { locationPermissionMessages as messages } from "./messages";
import { checkAndForceEnableBluetoothPermission, findsWithoutPlace } from "./permissions";
import { devicesOfJourney } from "./selectors";

const LONGEST_SEARCH = 15_000;

const { DENIED, BLOCKED } = permissionStatuses;
const ENABLE = 1;

/** Not everybody wants to tell it. */
let isPlaceRefused = false;

/** Without the place, some phones find nothing. All others ask for it only until the user has refused. */
function* askForPlace() {
  if (isPlaceRefused && findsWithoutPlace()) return;
  const search = new AbortController();
  try {
    while (true) {
      const status = yield* call(checkAndForceEnableBluetoothPermission);
      if (status !== DENIED && status !== BLOCKED) return;
      const answer = yield* call(showDialog, {
        title: formatMessage(messages.title),
        message: formatMessage(messages.content),
        buttons: [formatMessage(messages.buttonDeny), formatMessage(messages.buttonEnable)],
        signal: search.signal,
      });
      isPlaceRefused = answer !== ENABLE;
      if (isPlaceRefused) return;
      // This phone doesn't ask any more.
      if (status === BLOCKED) yield* call(permissionService().openSettings);
    }
  } finally {
    search.abort();
  }
}

type Told = { found: readonly Peripheral[]; failure?: undefined } | { failure: Error };

/** Shows what the phone finds until it can't search any more. Answers why. */
function* follow(told: EventChannel<Told>) {
  while (true) {
    const next = yield* take(told);
    if (next.failure) return next.failure;
    yield* put(actions.peripheralDiscoveryResult(next.found));
  }
}

const { UNAUTHORIZED, LOCATION_OFF } = bluetoothReasons;

function toResult(failure: Error): actions.DiscoveryOutcome["result"] {
  const reason = failure instanceof BluetoothError ? failure.reason : undefined;
  if (reason === UNAUTHORIZED) return "unauthorized";
  return reason === LOCATION_OFF ? "noLocation" : "disconnected";
}

function* discover(journey: actions.SearchingJourney) {
  // A device isn't found as long as somebody has a link to it.
  releaseLink();
  yield* put(actions.peripheralDiscoveryResult([]));
  yield* askForPlace();
  const search = (emit: (told: Told) => void) =>
    bluetoothManager.search(
      (found) => emit({ found }),
      (failure) => emit({ failure }),
    );
  const told = yield* call(() => eventChannel<Told>(search, buffers.expanding()));
  try {
    const { failure } = yield* race({ failure: call(follow, told), isOver: delay(LONGEST_SEARCH) });
    const hasFound = (yield* select(devicesOfJourney[journey])).length > 0;
    const isBluetoothEnabled = yield* call(isBluetoothOn);
    const result = failure ? toResult(failure) : hasFound ? "found" : "nothingFound";
    yield* put(actions.endPeripheralDiscovery({ journey, result, isBluetoothEnabled }));
  } finally {
    told.close();
  }
}

type Request = ReturnType<typeof actions.startPeripheralDiscovery | typeof actions.stopPeripheralDiscovery>;

function* searchSaga({ type, payload: journey }: Request) {
  if (type === actions.startPeripheralDiscovery.type) {
    yield* discover(journey);
    return;
  }
  const isBluetoothEnabled = yield* call(isBluetoothOn);
  yield* put(actions.endPeripheralDiscovery({ journey, result: "stopped", isBluetoothEnabled }));
}

export const bluetoothSagas = [
  watchLatest([actions.startPeripheralDiscovery, actions.stopPeripheralDiscovery], searchSaga),
];
