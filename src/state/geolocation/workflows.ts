/*
 * Keeps the phone's geofences in step with the current home and turns crossings into
 * notifications. Choices and new locations go through one queue, which saves them to the account
 * and then lays or removes the fences. Entries from the account, a change of home and a return to
 * the foreground lead back to that queue through followGeofences. Crossings take the other way: an
 * event channel puts them as actions, and geofenceSaga decides whether to notify. Most steps read
 * the current home's state afresh, so it has to be updated before they are asked for.
 */
import type { Action } from "@reduxjs/toolkit";
import { buffers, eventChannel } from "redux-saga";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import {
  ENTER_ACTION,
  EXIT_ACTION,
  type GeofenceDefinition,
  type GeofenceEvent,
  Geolocation,
  type GeolocationConfig,
} from "@/phone/geofences";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { isIos, phoneProfile } from "@/phone/profile";
import { pushClient } from "@/phone/push-client";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { followAppState } from "@/state/app-state-changes";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesFailure } from "@/state/hub/actions";
import { getProducts, getProductsSuccess } from "@/state/products/actions";
import { getTypeForProduct } from "@/state/products/selectors";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchInTurn, watchLatest, watchLeading } from "@/state/workflow-runner";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { ARRIVING, LEAVING } from "./constants";
import { validateGeoPayload } from "./distances";
import { geolocationMessages as messages } from "./messages";
import {
  activationError,
  changeHomeLocationSaga,
  checkLocationPermissionSaga,
  enableGeolocationSaga,
  requestLocationPermissionSaga,
} from "./place-workflows";
import { type FenceIdentifier, getGeofenceNotificationPayload } from "./reminders";
import * as selectors from "./selectors";
import { setGeofenceNotification } from "./set-notification";

const { GRANTED } = permissionStatuses;

/** The phone goes on watching without the app, and starts it at a fence. */
export const config: GeolocationConfig = {
  desiredAccuracy: Geolocation.DESIRED_ACCURACY_LOW,
  distanceFilter: 10,
  disableMotionActivityUpdates: true,
  stopOnTerminate: false,
  startOnBoot: true,
  geofenceInitialTriggerEntry: false,
  forceReloadOnGeofence: true,
  enableHeadless: true,
  disableLocationAuthorizationAlert: true,
  saveBatteryOnBackground: true,
  reset: true,
};

/**
 * Lays both fences around the same place and then stores their texts. Failures end here, as an
 * alert and a report, and aren't passed to the caller.
 */
export function* configureGeofences() {
  try {
    const { latitude, longitude } = (yield* select(selectors.getHomeLocation)) ?? {};
    const arriving = yield* select(selectors.getArrivingDistanceInMeters);
    const leaving = yield* select(selectors.getLeavingDistanceInMeters);
    // The phone keeps it beside each fence, for whoever looks into its logs.
    const setTime = String(new Date());
    const place = { latitude, longitude };
    const definitions: GeofenceDefinition[] = [
      {
        ...{ identifier: ARRIVING, radius: arriving, ...place, notifyOnEntry: true, notifyOnExit: false },
        extras: { temperature: yield* select(selectors.getArrivingTemperature), setTime },
      },
      {
        ...{ identifier: LEAVING, radius: leaving, ...place, notifyOnEntry: false, notifyOnExit: true },
        extras: { temperature: yield* select(selectors.getLeavingTemperature), setTime },
      },
    ];
    // Thrown before the phone is touched, so the fences it has stay as they are.
    if (arriving === 0 || leaving === 0) {
      throw new Error(`Invalid geofence radius - arriving: ${arriving} ; leaving: ${leaving}`);
    }
    yield* call(Geolocation.addGeofences, definitions);
    // Undefined when the heating already is as wanted for that direction; it is handed over all
    // the same, together with the other one.
    const arrivingPayload = yield* select(getGeofenceNotificationPayload, ARRIVING);
    const leavingPayload = yield* select(getGeofenceNotificationPayload, LEAVING);
    yield* call(setGeofenceNotification, arrivingPayload, leavingPayload);
  } catch (error) {
    // Ends the loading state too, so that a screen doesn't go on waiting after the alert.
    yield* put(actions.loading(false));
    yield* put(activationError(error));
    captureException(error, { level: "warning", extras: { msg: "Error configuring geofences" } });
  }
}

/**
 * Failures while laying the fences are handled in configureGeofences, so this catch is there for
 * the start itself. The permission status goes into the report.
 */
export function* startGeo() {
  try {
    yield* call(configureGeofences);
    yield* call(Geolocation.startGeofences);
  } catch (error) {
    const permissionStatus = yield* select(selectors.getGeoLocationPermissionStatus);
    captureException(error, { extras: { permissionStatus } });
  }
}

/** One that fails keeps none of the others from being done. */
async function clearPhone(...steps: (() => Promise<void>)[]): Promise<void> {
  // Runs the steps strictly in the order given, each after the one before has settled.
  for (const step of steps) await step().catch(captureException);
}

/** Leaves nothing of a home on the phone. */
export async function releaseGeofences(): Promise<void> {
  // Without geofencing on the phone there is nothing to release.
  if (!Geolocation.isAvailable()) return;
  // Watching stops before the fences go; addNotifications without arguments leaves no text for
  // either direction.
  await clearPhone(Geolocation.stop, Geolocation.removeGeofences, () => Geolocation.addNotifications());
}

/** The phone watches the fences of the current home, if the reminders are on there. */
function* followGeofencesSaga() {
  // Also runs when the reminders are on already: startGeo then lays the fences anew with the
  // latest distances and temperatures.
  if (yield* select(selectors.getStatus)) yield* call(startGeo);
  else yield* call(releaseGeofences);
}

export function* persistGeoSettingsSaga() {
  // The distances are Immutable records and are validated as plain objects; the rest of the state
  // is copied as it is.
  const { leavingDistance, arrivingDistance, ...state } = yield* select(selectors.getGeoState);
  // What one home leaves out would stay as another one has stored it.
  const settings = {
    ...{ isActive: false, homeLocation: null, isLoading: false },
    ...state,
    leavingDistance: validateGeoPayload(leavingDistance.toObject()),
    arrivingDistance: validateGeoPayload(arrivingDistance.toObject()),
    homeId: yield* select(getCurrentHomeId),
  };
  // The home's own values come after the defaults and win over them. The homeId says whose entry
  // it is, as all homes share the one key.
  yield* put(setAppSettings({ [selectors.GEO_SETTINGS_KEY]: settings }));
}

/**
 * Each of these changes what the account must remember and what the phone must watch.
 */
const choices = [actions.toggleGeolocation, actions.setLeaving, actions.setArriving] as const;

/** The account and the phone learn of every choice, one after the other. */
function* followChoiceSaga() {
  // The account comes first, so a choice is kept even if the phone then fails to lay its fences.
  yield* call(persistGeoSettingsSaga);
  yield* call(followGeofencesSaga);
}

/** A new place for the home: an Android phone has to begin again. */
function* followHomeLocationSaga({ meta }: ReturnType<typeof actions.receiveHomeLocation>) {
  // The user may have changed homes while the position was being found. Saving now would store the
  // current home, not the one the position is for.
  if (meta.homeId !== (yield* select(getCurrentHomeId))) return;
  yield* call(persistGeoSettingsSaga);
  // With the reminders off, the place is only remembered.
  if (!(yield* select(selectors.getStatus))) return;
  // On iOS the fences are laid again while the watching goes on.
  if (isIos()) {
    yield* call(configureGeofences);
    return;
  }
  // The notifications aren't cleared here, since startGeo hands over new ones.
  yield* call(clearPhone, Geolocation.stop, Geolocation.removeGeofences);
  yield* call(startGeo);
}

/**
 * One saga for all these actions, run in turn: side by side, a release could remove the fences
 * that another run has just laid.
 */
function* followSaga(action: Action) {
  if (actions.receiveHomeLocation.match(action)) yield* followHomeLocationSaga(action);
  else if (actions.followGeofences.match(action)) yield* followGeofencesSaga();
  else yield* followChoiceSaga();
}

/** Brings the reminders back for a home in which nobody has chosen on this phone yet. */
export function* watchGeoSettingsFetchSaga() {
  const settings = yield* select(selectors.getGeoSettings);
  // No entry, or one that belongs to another home.
  if (!settings) return;
  // Held from here on, so that what is put after the permission check still goes to this home if
  // the user has switched meanwhile.
  const homeId = yield* select(getCurrentHomeId);
  yield* call(checkLocationPermissionSaga);
  yield* put(actions.loading(false, homeId));
  // Read after the permission check, as a choice may have been made during it. True means already
  // on, false means switched off on this phone, and undefined means nobody has chosen.
  const { isActive } = yield* select(selectors.getGeoState);
  const permissionStatus = yield* select(selectors.getGeoLocationPermissionStatus);
  if (!settings.isActive || isActive) return;
  // They were switched off where the account couldn't hear of it.
  if (isActive === false) yield* call(persistGeoSettingsSaga);
  // With true on the account and false here, the account has just been corrected and nothing is
  // restored. With undefined and no permission the state stays undefined, so a later grant can
  // still restore.
  if (isActive === false || permissionStatus !== GRANTED) return;
  try {
    // The state has to change before followGeofences is put, because the fences depend on the
    // status. A stored isLoading is overridden.
    yield* put(actions.receiveGeoSettings({ ...settings, isLoading: false }, homeId));
    yield* put(actions.followGeofences());
  } catch (error) {
    const tags = { geo_settings_fetch: "watchGeoSettingsFetchSaga" };
    captureException(error, { tags, extras: { permissionStatus } });
  }
}

/** Whoever is asked again for the sake of stored reminders wants these back. */
function* renewPermissionSaga() {
  // Any other answer leaves things as they are.
  if ((yield* call(requestLocationPermissionSaga)) === GRANTED) yield* call(watchGeoSettingsFetchSaga);
}

/** Another home has fences of its own, or none. */
export function* watchHomeChanges() {
  // Compares ids rather than listening for one action, so it doesn't matter what changed the
  // current home.
  let homeId = yield* select(getCurrentHomeId);
  while (true) {
    const last = homeId;
    homeId = yield* waitUntil(getCurrentHomeId, (id) => id !== last);
    yield* call(watchGeoSettingsFetchSaga);
    // Put even if nothing was restored: a home without reminders needs the fences of the previous
    // one removed.
    yield* put(actions.followGeofences());
  }
}

export function* appActivatedSaga() {
  try {
    // The user may have changed the permission in the system's settings while the app was away.
    yield* call(checkLocationPermissionSaga);
    const isPermitted = (yield* select(selectors.getGeoLocationPermissionStatus)) === GRANTED;
    const isOn = (yield* select(getIsLoggedIn)) && (yield* select(selectors.getStatus));
    // Lays the fences again on Android, but only for somebody signed in who has the reminders on
    // and permits them.
    if (!isIos() && isOn && isPermitted) yield* put(actions.followGeofences());
  } catch (error) {
    const extras = { operation: "re-establish geolocation/geofence" };
    captureException(error, { tags: { appStateChange: "foreground" }, extras });
  }
}

function* watchForeground() {
  const changes = yield* call(followAppState);
  // States other than "active" are taken and dropped.
  while (true) if ((yield* take(changes)) === "active") yield* call(appActivatedSaga);
}

export interface LocalNotification {
  title: string;
  body: string;
  triggeringNodeId: string;
  triggeringNodeType?: string;
  type?: string;
  imageUrl?: string;
  homeId?: string;
  incidentId?: string;
  pageId?: string;
}

/** Shows a notification of the app's own, as far as the user wants any. */
export async function sendLocalNotification({ body, ...content }: LocalNotification): Promise<void> {
  // This is the permission for notifications, separate from the one for the location.
  if ((await permissionService().check("notifications")) !== GRANTED) return;
  // The push client calls the text message and the type nodeType, hence the renaming.
  pushClient.deliver({ ...content, message: body, nodeType: content.triggeringNodeType });
}

/**
 * In milliseconds. After 15 seconds the reminder goes out with the generic text instead of waiting
 * longer.
 */
const PRODUCTS_TIMEOUT = 15_000;
/**
 * The direction that counts at each fence, matching notifyOnEntry and notifyOnExit in
 * configureGeofences.
 */
const actionOf: Record<FenceIdentifier, GeofenceEvent["action"]> = {
  [ARRIVING]: ENTER_ACTION,
  [LEAVING]: EXIT_ACTION,
};

export function* geofenceSaga({ payload: { identifier, action } }: ReturnType<typeof actions.geofence>) {
  // A crossing can still arrive after the reminders were switched off.
  if (!(yield* select(selectors.getStatus))) return;
  // The targets in the state may be old, above all when a fence has just started the app.
  yield* put(getProducts());
  // The race gives a value only to the winner, so isRead is undefined after a failure or a
  // timeout.
  const { isRead } = yield* race({
    isRead: take(getProductsSuccess.type),
    hasFailed: take(receiveNodesFailure.type),
    isLate: delay(PRODUCTS_TIMEOUT),
  });
  if (identifier !== ARRIVING && identifier !== LEAVING) return;
  // Entering the leaving fence, for example, is no reason to remind.
  if (action !== actionOf[identifier]) return;
  // Without a fresh read this judges by the last known targets, which decide whether to remind but
  // aren't quoted.
  const reminder = yield* select(getGeofenceNotificationPayload, identifier);
  if (!reminder) return;
  yield* call(sendLocalNotification, {
    ...reminder,
    body: isRead ? reminder.body : formatMessage(messages.changeHeatingGeneric),
    triggeringNodeType: yield* select(getTypeForProduct, { id: reminder.triggeringNodeId }),
    homeId: yield* select(getCurrentHomeId),
  });
}

/** Hears the phone's fences for as long as the session lasts. */
export function* ConfigureGeofence() {
  if (phoneProfile.get().isKindle || !Geolocation.isAvailable()) return;
  // Has to finish before the events are listened to.
  yield* call(Geolocation.ready, config);
  // The buffer grows as needed, so crossings that come in quick succession wait for the loop
  // instead of being lost.
  const events = yield* call(() =>
    eventChannel<GeofenceEvent>((emit) => Geolocation.onGeofence(emit), buffers.expanding()),
  );
  try {
    // Put once the channel is open, so that events it sets off find a listener.
    if (isIos()) yield* put(actions.checkAndTriggerCachedEvents());
    while (true) yield* put(actions.geofence(yield* take(events)));
  } finally {
    // Reached when the end of the session cancels the saga; closing the channel ends the
    // subscription on the phone.
    events.close();
  }
}

/** What a phone with reminders needs for as long as the session lasts. */
export const phoneWatchers = [
  ConfigureGeofence,
  watchForeground,
  watchHomeChanges,
  watchLatest(receiveAppSettings, watchGeoSettingsFetchSaga),
];

/**
 * Crossings have a queue of their own, so waiting up to 15 seconds for products doesn't hold up a
 * choice. A repeated tap on enabling or on the permission is ignored while the first still runs,
 * whereas a newer request for the location replaces the older.
 */
export const geolocationSagas = [
  watchEvery(actions.checkLocationPermission, checkLocationPermissionSaga),
  watchLeading(actions.requestLocationPermission, renewPermissionSaga),
  watchLeading(actions.enableGeolocation, enableGeolocationSaga),
  watchLatest(actions.requestHomeLocation, changeHomeLocationSaga),
  watchLatest(actions.restoreReminders, watchGeoSettingsFetchSaga),
  watchInTurn<Action>([...choices, actions.receiveHomeLocation, actions.followGeofences], followSaga),
  watchInTurn(actions.geofence, geofenceSaga),
];
