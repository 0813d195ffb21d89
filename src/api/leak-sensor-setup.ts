import { phoneWifi } from "@/phone/wifi";
import { done, handleDevice } from "./device-request";
import { pathOf } from "./platform";
import { handleApi, isConnectionLost, type RequestResult } from "./request";
import { session } from "./session-access";
import { filledText, listOf, record, type Shape, text, withDefault } from "./shapes";
import { fetchGet } from "./vantrel";

// What a leak sensor tells and takes while it is being set up: in its own network, at an address of its own.

const LEAK_SENSOR_ADDRESS = "http://192.168.10.1";
/** As the app sends them, and a simulated sensor answers them. */
const leakSensorRequests = {
  getDeviceInfo: "GET /device",
  getWifiList: "GET /networks",
  postWifiCredentials: "POST /network",
  postUserId: "POST /user",
} as const;

const toSensor = <Args extends unknown[], T>(
  name: keyof typeof leakSensorRequests,
  read: Shape<T>,
  toBody?: (...args: Args) => object,
) => {
  const [method, path] = leakSensorRequests[name].split(" ") as ["GET" | "POST", string];
  const url = `${LEAK_SENSOR_ADDRESS}${path}`;
  return handleDevice((...args: Args) => phoneWifi.request({ method, url, body: toBody?.(...args) }), read);
};

/** For what does no harm twice: an answer can get lost. */
const askAgain =
  <Args extends unknown[], T>(ask: (...args: Args) => Promise<RequestResult<T>>) =>
  async (...args: Args) => {
    const answer = await ask(...args);
    return isConnectionLost(answer[1]) ? ask(...args) : answer;
  };

/** After an attempt that has failed, the sensor says why. */
const deviceInfo = record({ UID: filledText }, { reason: text });

/** A network that the sensor sees. Its name is written as in an address. */
const network = record({ name: filledText }, { prot: withDefault(text, ""), rssi: Number });
export type LeakNetwork = NonNullable<ReturnType<typeof network>>;

export const getDeviceInfo = toSensor("getDeviceInfo", deviceInfo);
export const handleGetDeviceWifiList = askAgain(
  toSensor("getWifiList", record({ SSID: withDefault(listOf(network), []) })),
);
export const postWifiCredentials = toSensor(
  "postWifiCredentials",
  done,
  (name: string, password: string) => ({ name, password }),
);
/** The sensor registers itself for the user once it is online. */
export const handlePostUserId = askAgain(
  toSensor("postUserId", done, (userId: string) => ({
    userId,
    homeId: session().getCurrentHomeId(),
  })),
);

/** Whose the sensor is: nobody's while the platform doesn't know it. */
export const handleGetNodeReservation = handleApi<[uid: string], { userId: string }>(
  (uid) => fetchGet(pathOf("reservation", uid)),
  { read: record({ userId: filledText }) },
);
