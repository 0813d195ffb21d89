import { createSelector, weakMapMemoize } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { typeNames } from "@/nodes/profile";
import type { ItemState } from "@/nodes/types";
import { indoorCameraModel } from "@/nodes/vocabulary";
import { now } from "@/phone/clock";
import {
  getDeviceModel,
  getDeviceOnlineStatus,
  getDeviceSerialNumber,
  getDeviceSignalStrength,
} from "@/state/devices/field-selectors";
import { createDevicesByTypeSelector } from "@/state/devices/selectors";
import { getProductsByTypeList, getStateForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { cameraModes } from "@/state/schedules/variations";
import { CameraProductFactory } from "./records";
import {
  CAMERA_CAPABILITIES,
  type CameraCapability,
  SIGNAL_STRENGTH,
  type SignalStrength,
  type SoundType,
  soundTypes,
} from "./vocabulary";

interface ById {
  id: string;
}

const CAMERA_TYPES = [typeNames.CORVEL_CAMERA];
export const getAllCameraProducts = (state: RootState) =>
  getProductsByTypeList(state, { types: CAMERA_TYPES });
export const getAllCameraDeviceItems = createDevicesByTypeSelector(typeNames.CORVEL_CAMERA);
export const getAllCameraHardwareIds = createSelector([getAllCameraDeviceItems], (items) =>
  items.flatMap(({ props }) => props.hardwareIdentifier ?? []),
);

// What the app has learnt of a camera.

const UNKNOWN = CameraProductFactory();
export const getCamera = ({ cameras }: RootState, { id }: ById) => cameras.products.get(id, UNKNOWN);
export const getSetupCameras = createSelector([({ cameras }: RootState) => cameras.products], (products) => [
  ...products.keys(),
]);

export const getCameraIsLiveStreaming = (state: RootState, props: ById) =>
  getCamera(state, props).liveStreaming;
export const getIsSoundPlaying = (state: RootState, props: ById) => getCamera(state, props).isSoundPlaying;
export const getCameraNotifications = (state: RootState, props: ById) =>
  getCamera(state, props).notifications;
/** As the service has last told or taken it. */
export const getHeldNotifications = ({ cameras }: RootState, { id }: ById) =>
  cameras.alertSaves.get(id)?.saved.toObject();
/** Whether the service has told how the user hears of a camera. Until then the defaults show. */
export const getAreNotificationsKnown = ({ cameras }: RootState, { id }: ById) => cameras.alertSaves.has(id);

const isAble = (capability: CameraCapability) => (state: RootState, props: ById) =>
  getCamera(state, props).capabilities.includes(capability);
export const getTwoWayAudioSupported = isAble(CAMERA_CAPABILITIES.TWO_WAY_AUDIO);
export const getPlaySoundSupported = isAble(CAMERA_CAPABILITIES.PLAY_SOUND);

export const getCurrentPlaybackEventId = (state: RootState, props: ById) =>
  getCamera(state, props).playback.current;
export const getCurrentPlaybackState = (state: RootState, props: ById) =>
  getCamera(state, props).playback.state;

export const getEventDownload = (state: RootState, { id, eventId }: ById & { eventId: string }) =>
  getCamera(state, { id }).eventDownload[eventId];
const toProgress = weakMapMemoize((downloads: ReturnType<typeof getCamera>["eventDownload"]) =>
  Object.fromEntries(
    Object.entries(downloads).map(([eventId, { progressAndroid }]) => [eventId, progressAndroid]),
  ),
);
/** The share of each recording that has been loaded, from 0 to 1, by the id of its event. */
export const getEventsDownloadProgress = (state: RootState, props: ById): Record<string, number> =>
  toProgress(getCamera(state, props).eventDownload);
export const getIsAnyEventDownloading = ({ cameras }: RootState) =>
  cameras.products.some(({ eventDownload }) => Object.keys(eventDownload).length > 0);

interface PicturedEvent {
  eventId: string;
  thumbnailUrls: readonly string[];
}
export const getEventThumbnailUrlForGivenEventsList = (
  _: RootState,
  { eventId, events }: { eventId: string; events: readonly PicturedEvent[] },
) => events.find((event) => event.eventId === eventId)?.thumbnailUrls[0];

/** Below these the picture suffers. In per cent. */
const WEAK_SIGNAL = 50;
const VERY_WEAK_SIGNAL = 25;
export function getCameraSignalStrength(state: RootState, props: ById): SignalStrength {
  if (!getDeviceOnlineStatus(state, props)) return SIGNAL_STRENGTH.OFFLINE;
  const signal = getDeviceSignalStrength(state, props);
  if (signal === undefined) return SIGNAL_STRENGTH.UNKNOWN;
  if (signal <= VERY_WEAK_SIGNAL) return SIGNAL_STRENGTH.VERY_WEAK;
  return signal <= WEAK_SIGNAL ? SIGNAL_STRENGTH.WEAK : SIGNAL_STRENGTH.OK;
}

// How a camera is set. All of it is part of its product, where a change that was just made shows at once. What its service
// hasn't told yet is unknown.

export const getCameraSetting = (state: RootState, id: string, key: keyof ItemState): unknown =>
  getStateForProduct(state, { id })?.[key];

const setting =
  <Value>(key: keyof ItemState) =>
  (state: RootState, id: string) =>
    getCameraSetting(state, id, key) as Value | undefined;

export const getCameraTimezone = setting<string>("timeZone");
export const getCameraMode = setting<keyof typeof cameraModes>("mode");
export const getCameraResolution = setting<"720P" | "1080P">("resolution");
export const getCameraInvertImage = setting<boolean>("invertImage");
export const getScheduleEnabled = setting<boolean>("scheduleEnabled");
export const getNotificationScheduleEnabled = setting<boolean>("notificationScheduleEnabled");
export const getIsCameraArmed = (state: RootState, id: string) =>
  getCameraMode(state, id) === cameraModes.ARMED;
/** As "GMT" or "BST". */
export function getCameraTimezoneAbbreviation(state: RootState, id: string): string | undefined {
  const zone = getCameraTimezone(state, id);
  const time = DateTime.fromMillis(now(), { zone, locale: state.application.locale });
  return zone && time.isValid ? time.toFormat("ZZZZ") : undefined;
}

export const getHardwareId = (state: RootState, id: string) => getDeviceSerialNumber(state, { id });

/** Only a camera for indoors plays a lullaby. */
export const getSoundOptions = (state: RootState, props: ById): SoundType[] =>
  Object.values(soundTypes).filter(
    (sound) => sound !== soundTypes.Lullaby || getDeviceModel(state, props) === indoorCameraModel,
  );
