import { phoneWifi } from "@/phone/wifi";
import { done, handleDevice } from "./device-request";
import { anything, filledText, listOf, record, type Shape, text } from "./shapes";

// The bridge of an energy display, as it speaks in its own network while it is being set up.

const ADDRESS = "http://192.168.4.1";
const HEADERS = { "Content-Type": "application/json", Connection: "close" };

const ask = (method: "GET" | "PUT", path: string, body?: object) =>
  phoneWifi.request({ method, url: ADDRESS + path, headers: HEADERS, body });

export const getDeviceInfo = () => ask("GET", "/data/system/device_info");
export const getNetworkInfo = () => ask("GET", "/data/wifi_net/network_info");
export const getDeviceWifiList = () => ask("GET", "/data/wifi_net");
export const getDeviceStatus = () => ask("GET", "/data/system/status");
export const joinWifiNetwork = (ssid: string, pw: string) =>
  ask("PUT", "/data/wifi_net", { ssid, pw, bJoinLeave: 1 });
export const leaveWifiNetwork = () => ask("PUT", "/data/wifi_net", { bJoinLeave: 0 });

export const handleGetDeviceInfo = handleDevice(getDeviceInfo, record({}, { sFirmwareVersion: text }));
export const handleGetNetworkInfo = handleDevice(getNetworkInfo, record({}, { sStatus: text, sSsid: text }));

/** A network that the bridge hears. Its name is written as in an address. */
const network = record({ ssid: filledText }, { password: anything as Shape<boolean> });
export type BridgeNetwork = NonNullable<ReturnType<typeof network>>;

/** Older bridges put the networks into the first record of a list. */
const older = record({ ssids: listOf(record({})) });
const networks: Shape<BridgeNetwork[]> = (value) =>
  listOf(network)(Array.isArray(value) ? value : Object.values(older(value)?.ssids[0] ?? {}));

export const handleGetDeviceWifiList = handleDevice(getDeviceWifiList, networks);
/** The bridge tries the network before it answers. */
export const handleJoinWifiNetwork = handleDevice(joinWifiNetwork, done);
