import { call, delay, put, race, select } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { showDialog } from "@/phone/dialogs";
import { ANDROID_10, Geolocation } from "@/phone/geofences";
import {
  type PermissionName,
  type PermissionStatus,
  permissionService,
  permissionStatuses,
} from "@/phone/permissions";
import { isIos, phoneProfile } from "@/phone/profile";
import { alertTypes, requestAlert, requestToast } from "@/state/alerts/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveLocationPermission } from "@/state/phone-permissions/actions";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import * as actions from "./actions";
import { geolocationMessages as messages } from "./messages";

// How the app comes to know where the home is, and may watch where the phone is.

const { GRANTED, DENIED, BLOCKED, UNAVAILABLE } = permissionStatuses;

/** Tells why the reminders can't be switched on. */
export function activationError(reason: unknown) {
  const value = reason instanceof Error ? reason.message : String(reason);
  return requestAlert({
    text: messages.activationErrorWithCode,
    type: alertTypes.ERROR,
    intlValues: { value },
  });
}

const check = (name: PermissionName) => permissionService().check(name);
const needsBackgroundPermission = () => !isIos() && phoneProfile.get().version >= ANDROID_10;

/** Whether the phone tells the app at any time where it is. */
export async function getDevicePermissionStatus() {
  if (!Geolocation.isAvailable()) return UNAVAILABLE;
  if (isIos()) return check("backgroundLocation");
  if (!(await Geolocation.isLocationEnabled())) return DENIED;
  if (needsBackgroundPermission() && (await check("backgroundLocation")) !== GRANTED) return DENIED;
  return check("location");
}

/** As long as a user would wait for a phone that doesn't tell. */
const LONGEST_CHECK = 5000;

export function* checkLocationPermissionSaga() {
  let permissionStatus: PermissionStatus | undefined;
  try {
    ({ permissionStatus } = yield* race({
      permissionStatus: call(getDevicePermissionStatus),
      isLate: delay(LONGEST_CHECK),
    }));
  } catch (error) {
    captureException(error, { level: "warning" });
  }
  // The page waits for an answer.
  yield* put(receiveLocationPermission({ permissionStatus: permissionStatus ?? UNAVAILABLE }));
}

async function askFor(name: PermissionName) {
  const status = await check(name);
  return status === DENIED ? permissionService().request(name) : status;
}

/** Answers what the user has decided; nothing on a phone that has no such permission. */
export function* requestLocationPermissionSaga() {
  let permissionStatus = yield* call(() => askFor(isIos() ? "backgroundLocation" : "location"));
  if (permissionStatus === UNAVAILABLE) {
    yield* put(activationError("-1"));
    return undefined;
  }
  if (permissionStatus === GRANTED && needsBackgroundPermission()) {
    permissionStatus = yield* call(() => askFor("backgroundLocation"));
  }
  yield* put(receiveLocationPermission({ permissionStatus }));
  return permissionStatus;
}

function getAlert(error: unknown) {
  if (Geolocation.isPermissionDenied(error)) return requestAlert({ text: messages.enablePermissionAlert });
  if (Geolocation.isLocationDisabled(error)) {
    return requestAlert({ text: messages.enableLocationServicesAlert });
  }
  return activationError(error);
}

/** Answers whether the phone could tell where it is. */
export function* requestHomeLocationSaga() {
  const homeId = yield* select(getCurrentHomeId);
  try {
    const { coords } = yield* call(Geolocation.getCurrentPosition);
    yield* put(actions.receiveHomeLocation({ homeLocation: coords }, homeId));
    return true;
  } catch (error) {
    yield* put(actions.loading(false, homeId));
    yield* put(getAlert(error));
    return false;
  }
}

/** The user says that the home is here. */
export function* changeHomeLocationSaga() {
  if (!(yield* call(requestHomeLocationSaga))) return;
  const { UPDATE_SUCCESSFUL: message } = generic;
  yield* put(requestToast({ id: message.id, message, isHappy: true }));
}

/** Answers whether the user goes to the phone's settings. */
const locationAlwaysOnPrompt = async () =>
  (await showDialog({
    message: formatMessage(messages.alwaysAllowPrompt),
    buttons: [formatMessage(messages.pickAgin), formatMessage(general.cancel)],
    isCancellable: true,
  })) === 0;

export function* enableGeolocationSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const status = yield* call(requestLocationPermissionSaga);
  if (status === BLOCKED && !isIos()) {
    yield* call(() => corvelNavigate.showModal(screenIds.geolocationHelp, {}, { isAnimated: false }));
  }
  if (status === DENIED && (yield* call(locationAlwaysOnPrompt))) {
    yield* call(() => permissionService().openSettings());
    yield* call(checkLocationPermissionSaga);
  }
  if (status !== GRANTED) return;
  yield* put(actions.loading(true, homeId));
  const isLocated = yield* call(requestHomeLocationSaga);
  // What was asked for one home doesn't switch on another.
  const isStillHere = (yield* select(getCurrentHomeId)) === homeId;
  if (isLocated && isStillHere) yield* put(actions.toggleGeolocation({ isActive: true }));
  yield* put(actions.loading(false, homeId));
}
