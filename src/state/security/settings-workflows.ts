import type { UnknownAction } from "@reduxjs/toolkit";
import { all, call, fork, join, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, changeHeld, dataOf, type Place, readHeld } from "@/api/held";
import * as homeService from "@/api/home-service";
import { UnansweredError } from "@/api/request";
import type { SecurityChange } from "@/nodes/alarm/alarm-encoder";
import { type SecurityMode, TWO_TRIGGER_OFF_VALUE, TWO_TRIGGER_ON_VALUE } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { untilLeft } from "@/state/at-page-end";
import { getDeviceType } from "@/state/devices/field-selectors";
import { getHubHasCapability } from "@/state/devices/selectors";
import { changePeopleTold } from "@/state/homes/circle-workflows";
import { getAPIHomeId, getCurrentHomeId } from "@/state/homes/selectors";
import { channelsToOptions, optionsToChannels } from "@/state/notification-settings/channels";
import type { NotificationOptions } from "@/state/notification-settings/options";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { waitFor } from "@/state/waiting";
import { watchEvery, watchInTurn, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { refreshedSecurity, refreshSecurity } from "./actions";
import { CAMERA_SETTINGS_UPDATED_TOAST_ID, NotificationChannels } from "./constants";
import * as service from "./data-service";
import { switchOnSoundAlert } from "./membership-workflows";
import { messages } from "./messages";
import { getSecurityMode } from "./selectors";
import * as actions from "./settings-actions";
import { getActionDeviceIdsLinkedToMode, getPlaceOfAlarms } from "./settings-selectors";

const tell = (error: Error) => tellFailure(error, generic.UNEXPECTED_ERROR);

/** The mode that is meant: the present one unless another is given. */
function* readMode(given?: SecurityMode) {
  const mode = given ?? (yield* select(getSecurityMode));
  if (!mode) throw new Error("The alarm isn't known yet");
  return mode;
}

// What acts when the alarm goes off. It shows at once, and as before when the home refuses.

function* changeAction({ id, mode: given }: actions.DeviceInMode, isWanted: boolean) {
  const homeId = yield* select(getCurrentHomeId);
  const mode = yield* readMode(given);
  const wasLinked = (yield* select(getActionDeviceIdsLinkedToMode, { mode })).includes(id);
  const show = (isLinked: boolean) =>
    put((isLinked ? actions.securityActionAdded : actions.securityActionRemoved)({ id, mode }));
  yield* show(isWanted);
  const [, error] = yield* call(
    isWanted ? service.addSecurityAction : service.removeSecurityAction,
    mode,
    id,
  );
  if (!error) return undefined;
  if (homeId === (yield* select(getCurrentHomeId))) yield* show(wasLinked);
  yield* tell(error);
  return { error };
}

export function* addSecurityActionSaga({ payload }: ReturnType<typeof actions.addSecurityAction>) {
  yield* put(actions.addSecurityActionFinished(yield* changeAction(payload, true)));
}

export function* removeSecurityActionSaga({ payload }: ReturnType<typeof actions.removeSecurityAction>) {
  const failure = yield* changeAction(payload, false);
  yield* put(actions.removeSecurityActionFinished(failure));
  return failure;
}

/** Stops at the first refusal, so that the user hears of it once. */
export function* removeSecurityActionFromModesSaga({
  payload: { id, modes },
}: ReturnType<typeof actions.removeSecurityActionFromModes>) {
  for (const mode of modes) {
    if (yield* removeSecurityActionSaga(actions.removeSecurityAction({ id, mode }))) break;
  }
  yield* put(refreshSecurity());
}

// What raises the alarm. It shows at once, too. Once the home has answered, the user may have chosen otherwise.

const isCamera = function* (id: string) {
  return (yield* select(getDeviceType, { id })) === typeNames.CORVEL_CAMERA;
};

/** A camera that raises the alarm records as well. */
export function* addSecurityTriggerSaga({ payload }: ReturnType<typeof actions.addSecurityTrigger>) {
  const { id } = payload;
  const mode = yield* readMode(payload.mode);
  const add = (yield* isCamera(id)) ? service.addRecordingTrigger : service.addSecurityTrigger;
  yield* put(actions.securityTriggerAdded({ id, mode }));
  const [, error] = yield* call(add, mode, id);
  if (error) yield* tell(error);
  else yield* put(refreshSecurity({ full: false }));
}

export function* removeSecurityTriggerSaga({ payload }: ReturnType<typeof actions.removeSecurityTrigger>) {
  const { id } = payload;
  const mode = yield* readMode(payload.mode);
  yield* put(actions.securityTriggerRemoved({ id, mode }));
  const [, error] = yield* call(service.removeSecurityTrigger, mode, id);
  if (error) yield* tell(error);
  yield* put(refreshSecurity({ full: false }));
}

// All of a mode at once.

function* refresh() {
  yield* put(refreshSecurity({ full: false }));
  yield* waitFor(refreshedSecurity);
}

/** All in one write, so that the home takes it whole. Answers why it hasn't. */
function* saveDevices(payload: actions.BatchUpdate, mode: SecurityMode): SagaGenerator<Error | undefined> {
  const { actionDeviceIds, triggerDeviceIds, alexaGuardTriggeringEvents } = payload;
  if (!actionDeviceIds && !triggerDeviceIds) return undefined;
  const change: SecurityChange = {
    ...(actionDeviceIds && { actions: { [mode]: actionDeviceIds } }),
    ...(triggerDeviceIds && { triggers: { [mode]: triggerDeviceIds } }),
    ...(triggerDeviceIds &&
      alexaGuardTriggeringEvents && { alexaGuardTriggeringEvents: { [mode]: alexaGuardTriggeringEvents } }),
  };
  const [, error] = yield* call(service.setSecurityState, change);
  return error ?? undefined;
}

/** Cameras that are new among the sirens make themselves heard. Tells whether all of them will. */
function* giveVoice(mode: SecurityMode, ids: readonly string[]) {
  const hasCameraSirens = yield* select(getHubHasCapability, "CAMERA_SIREN");
  // For help, they sound at any hub.
  if (!hasCameraSirens && mode !== "sos") return true;
  const cameras: string[] = [];
  for (const id of ids) if (yield* isCamera(id)) cameras.push(id);
  return (yield* all(cameras.map((id) => call(switchOnSoundAlert, id)))).every(Boolean);
}

/** Gives the first failure. Nothing else is saved unless the home has taken the devices. */
function* saveMode(payload: actions.BatchUpdate) {
  const { actionDeviceIds = [], people } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const mode = yield* readMode(payload.mode);
  const before = yield* select(getActionDeviceIdsLinkedToMode, { mode });
  const devices = yield* fork(saveDevices, payload, mode);
  const refusal = yield* call(() => untilLeft(devices.toPromise(), undefined));
  if (refusal) return refusal;
  const added = actionDeviceIds.filter((id) => !before.includes(id));
  const others = yield* all({
    doAllSound: call(giveVoice, mode, added),
    error: call(function* savePeople() {
      return people && (yield* changePeopleTold(homeId, mode, people));
    }),
  });
  const error = (yield* join(devices)) ?? others.error;
  if (!error && others.doAllSound) {
    const message = messages.respondWithSettingsUpdatedToast;
    yield* put(requestToast({ id: CAMERA_SETTINGS_UPDATED_TOAST_ID, message, isHappy: true }));
  }
  return error;
}

export function* batchUpdateSecuritySaga({ payload }: ReturnType<typeof actions.batchUpdateSecurity>) {
  try {
    const error = yield* saveMode(payload);
    yield* refresh();
    if (error) yield* tell(error);
  } finally {
    yield* put(actions.securityBatchUpdated());
  }
}

// How the alarm behaves.

function* changeAlarm(change: SecurityChange, undo: UnknownAction) {
  const [, error] = yield* call(service.setSecurityState, change);
  if (!error) return;
  yield* put(undo);
  yield* tell(error);
}

export const setNumberOfTriggersToAlarmSaga = ({
  payload: { isEnabled, mode },
}: ReturnType<typeof actions.setNumberOfTriggersToAlarm>) =>
  changeAlarm(
    { numberOfTriggersToAlarm: { [mode]: isEnabled ? TWO_TRIGGER_ON_VALUE : TWO_TRIGGER_OFF_VALUE } },
    actions.undoNumberOfTriggersToAlarmSet({ mode }),
  );

export const setArmingGracePeriodSaga = ({ payload }: ReturnType<typeof actions.setArmingGracePeriod>) =>
  changeAlarm({ armingGracePeriod: payload.gracePeriod }, actions.undoSetArmingGracePeriod());

export const setAlarmingGracePeriodSaga = ({ payload }: ReturnType<typeof actions.setAlarmingGracePeriod>) =>
  changeAlarm({ alarmingGracePeriod: payload.gracePeriod }, actions.undoSetAlarmingGracePeriod());

export function* setAlarmingChirpSiren({ payload }: ReturnType<typeof actions.setAlarmingChirp>) {
  const { value } = payload;
  if (Object.keys(value).length === 0) return;
  const [, error] = yield* call(service.setSecurityState, { alarmingGraceChirp: value });
  yield* put(actions.alarmingChirpSet({ errored: error !== null, payload: { value } }));
}

/** A refusal isn't told: the switch goes back. */
export function* toggleFlashLightsSaga({ payload }: ReturnType<typeof actions.toggleFlashLights>) {
  const change = { enableAlarmingGraceLightFlashing: payload.flashLights };
  const [, error] = yield* call(service.setSecurityState, change, { isQuiet: true });
  if (error instanceof UnansweredError) yield* put(requestErrorAlert(generic.NO_ANSWER));
  yield* put(refreshSecurity({ full: true }));
}

// How people hear of it.

/** Where it is kept how the user hears of alarms. */
function* findPlaceOfAlarms(homeId: string) {
  const userId = yield* select(getUserId);
  const place: Place<NotificationOptions> = {
    name: yield* select(getPlaceOfAlarms),
    known: yield* select(({ security }: RootState) => security.notifications),
    read: () =>
      answerOf(async () => {
        const held = await dataOf(homeService.getNotificationSettings(userId, homeId));
        return channelsToOptions(held.notificationChannels);
      }),
    write: (options) => homeService.saveNotificationSettings(userId, homeId, optionsToChannels(options)),
  };
  return place;
}

export function* fetchNotificationsSaga({ payload }: ReturnType<typeof actions.fetchNotifications>) {
  const homeId = yield* select(getAPIHomeId);
  const place = yield* findPlaceOfAlarms(homeId);
  const [result] = yield* call(() => readHeld(place));
  const isRead = result !== null && homeId === (yield* select(getAPIHomeId));
  if (isRead) yield* put(actions.receivedNotifications({ result }));
  payload?.finished?.(isRead);
}

export function* saveNotificationsSaga({ payload }: ReturnType<typeof actions.saveNotifications>) {
  const homeId = yield* select(getAPIHomeId);
  const place = yield* findPlaceOfAlarms(homeId);
  const [held, error] = yield* call(() =>
    changeHeld(place, (options) => ({ ...options, ...payload.notifications })),
  );
  if (error) yield* tell(error);
  if (homeId !== (yield* select(getAPIHomeId))) return;
  if (held) yield* put(actions.receivedNotifications({ result: held }));
  if (error) yield* put(actions.undoNotificationsSave());
  yield* put(actions.saveNotificationsComplete());
}

/** A service may answer with an empty list in place of "NONE". */
const withoutNone = (channels: readonly string[]) =>
  channels.filter((channel) => channel !== NotificationChannels.NONE).sort();

/** Where it is kept how the home's people hear of other messages. */
const findPlaceOfMessages = (homeId: string, messageType: string, known?: string[]): Place<string[]> => ({
  name: `home notifier ${homeId} ${messageType}`,
  known,
  read: () =>
    answerOf(async () =>
      withoutNone((await dataOf(homeService.getHomeNotifierSettings(homeId, messageType))).Channels),
    ),
  write: (channels) =>
    homeService.saveHomeNotifierSettings(
      homeId,
      messageType,
      channels.length > 0 ? channels : [NotificationChannels.NONE],
    ),
});

export function* saveHomeNotifierSettingSaga({
  payload: { messageType, value },
}: ReturnType<typeof actions.saveHomeNotifierSetting>) {
  const homeId = yield* select(getCurrentHomeId);
  const wanted = withoutNone(value);
  const place = findPlaceOfMessages(homeId, messageType, wanted);
  const [held, error] = yield* call(() => changeHeld(place, () => wanted));
  if (error) yield* tell(error);
  if (homeId !== (yield* select(getCurrentHomeId))) return;
  const payload = { messageType, value: held ?? undefined };
  yield* put(actions.homeNotifierSettingSaved({ errored: error !== null, payload }));
}

export function* fetchHomeNotifierSettingSaga({
  payload: { messageType },
}: ReturnType<typeof actions.fetchHomeNotifierSetting>) {
  const homeId = yield* select(getCurrentHomeId);
  const [value] = yield* call(() => readHeld(findPlaceOfMessages(homeId, messageType)));
  if (homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(
    actions.homeNotifierSettingFetched(
      value ? { errored: false, payload: { messageType, value } } : { errored: true },
    ),
  );
}

export const settingsSagas = [
  watchEvery(actions.addSecurityAction, addSecurityActionSaga),
  watchEvery(actions.removeSecurityAction, removeSecurityActionSaga),
  watchEvery(actions.removeSecurityActionFromModes, removeSecurityActionFromModesSaga),
  watchEvery(actions.addSecurityTrigger, addSecurityTriggerSaga),
  watchEvery(actions.removeSecurityTrigger, removeSecurityTriggerSaga),
  watchInTurn(actions.batchUpdateSecurity, batchUpdateSecuritySaga),
  watchEvery(actions.setNumberOfTriggersToAlarm, setNumberOfTriggersToAlarmSaga),
  watchEvery(actions.setArmingGracePeriod, setArmingGracePeriodSaga),
  watchEvery(actions.setAlarmingGracePeriod, setAlarmingGracePeriodSaga),
  watchEvery(actions.setAlarmingChirp, setAlarmingChirpSiren),
  watchEvery(actions.toggleFlashLights, toggleFlashLightsSaga),
  watchEvery(actions.fetchNotifications, fetchNotificationsSaga),
  watchEvery(actions.saveNotifications, saveNotificationsSaga),
  watchLatest(actions.saveHomeNotifierSetting, saveHomeNotifierSettingSaga),
  watchEvery(actions.fetchHomeNotifierSetting, fetchHomeNotifierSettingSaga),
];
