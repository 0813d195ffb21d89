import { joinUrl, pathOf } from "./platform";
import { handleApi, impatientFetch } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting, sessionHeader } from "./session-access";
import { flag, listOf, record, tableOf, text } from "./shapes";
import { fetchGet, fetchPost } from "./vantrel";

// How alerts of devices reach the user. Each kind of device keeps that in a place of its own.

export interface Channels {
  push: boolean;
  email: boolean;
  sms: boolean;
}
interface OfDevice {
  id: string;
}

export const readChannels = record({ push: flag, email: flag, sms: flag });

/** For leaks and for running water the sensor holds the same; what counts is the leak. */
const readLeak = record({ leak: readChannels });
const leakAlerts = ({ id }: OfDevice) => pathOf("leak-detector", id, "leak-notifications");
export const getLeakSensorNotifications = handleApi<[OfDevice], Channels>(
  (device) => fetchGet(leakAlerts(device)),
  { read: (body) => readLeak(body)?.leak },
);
export const setLeakSensorNotifications = handleApi<[OfDevice & Channels], Channels>(
  ({ id, push, email, sms }) =>
    fetchPost(leakAlerts({ id }), { leak: { push, email, sms }, flow: { push, email, sms } }),
  { read: (body) => readLeak(body)?.leak },
);

/** Of the boiler monitor's lite edition. */
const boilerAlerts = ({ id }: OfDevice) => pathOf("heat-sage-lite", id, "notifications");
export const getHeatSageNotifications = handleApi<[OfDevice], Channels>(
  (device) => fetchGet(boilerAlerts(device)),
  { read: readChannels },
);
export const setHeatSageNotifications = handleApi<[OfDevice & Channels], Channels>(
  ({ id, push, email, sms }) => fetchPost(boilerAlerts({ id }), { push, email, sms }),
  { read: readChannels },
);

/** The full edition has one choice for all devices of a user, at a service of its own. */
function preferenceOf(userId: string): string {
  const environment = getSetting("environment") === "staging" ? "staging" : "production";
  const base = getSetting(`customerPreferences:${environment}`);
  refuseUnsafe(base);
  return joinUrl(base, pathOf("customer", userId, "preference"));
}

export const getHSGFNotifications = handleApi<[{ userId: string }], { Channels: string[] }>(
  async ({ userId }) => impatientFetch(preferenceOf(userId), { headers: sessionHeader() }),
  { read: record({ Channels: listOf(text) }) },
);
export const setHSGFNotifications = handleApi<[{ userId: string; channels: string[] }], Response>(
  async ({ userId, channels }) =>
    impatientFetch(preferenceOf(userId), {
      method: "PUT",
      headers: { "Content-Type": "application/json", ...sessionHeader() },
      body: JSON.stringify({ Channels: channels }),
      // It arrives also when the page is closed before its answer.
      keepalive: true,
    }),
  { parseBody: false },
);

const offlineAlerts = (hubId: string) => pathOf("quenta", hubId, "hub-offline-notifications");
/** Whether the user hears of an audio hub that has gone offline. */
export const getHubOfflineNotificationsStatus = handleApi<[hubId: string], { status: boolean }>(
  (hubId) => fetchGet(offlineAlerts(hubId)),
  { read: record({ status: flag }) },
);
export const setHubOfflineNotificationsStatus = handleApi<[hubId: string, status: boolean], Response>(
  (hubId, status) => fetchPost(offlineAlerts(hubId), { status }),
  { parseBody: false },
);

/** A camera has a choice for each kind of alert. */
const cameraAlerts = (id: string, homeId: string) =>
  `${pathOf("products", "corvelcamera", id, "notifications")}?${new URLSearchParams({ homeId })}`;
type AlertsOfCamera = Record<string, Partial<Channels & { phoneCall: boolean }>>;

export const fetchNotifications = handleApi<[id: string, homeId: string], AlertsOfCamera>(
  (id, homeId) => fetchGet(cameraAlerts(id, homeId)),
  { read: tableOf(record({}, { push: flag, email: flag, sms: flag, phoneCall: flag })) },
);
export const setNotifications = handleApi<[id: string, patch: AlertsOfCamera, homeId: string], Response>(
  (id, patch, homeId) => fetchPost(cameraAlerts(id, homeId), patch),
  { parseBody: false },
);
