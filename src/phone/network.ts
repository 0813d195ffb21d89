import { type ObservedValue, observedValue } from "./observed-value";

/** What the phone tells of its connection. */
export interface Connection {
  /** Nothing while the phone doesn't know. */
  isConnected: boolean | null;
  type: string;
}

/** Phones call a missing connection and one that they aren't sure of so. */
const NO_CONNECTION = ["none", "unknown"];

export const isUsable = ({ isConnected, type }: Connection): boolean =>
  isConnected === true && !NO_CONNECTION.includes(type);

declare global {
  interface Navigator {
    /** Not every browser tells it. */
    connection?: EventTarget & { type?: string };
  }
}

function readConnection(): Connection {
  if (!(navigator.onLine ?? true)) return { isConnected: false, type: "none" };
  const { type = "" } = navigator.connection ?? {};
  // The browser is online, whatever it can't name.
  return { isConnected: true, type: type === "" || NO_CONNECTION.includes(type) ? "other" : type };
}

export const phoneConnection = observedValue<Connection>(readConnection());

/** What the phone has told last, and whether the app can reach nothing but a device that is being set up. */
let told = phoneConnection.get();
let isCutOff = false;
const update = () => phoneConnection.set(isCutOff ? { isConnected: false, type: "none" } : told);

export function setConnection(connection: Connection): void {
  told = connection;
  update();
}

/** The network of a device leads nowhere else. Until it is left, the app has no connection. */
export function cutOff(isNowCutOff: boolean): void {
  isCutOff = isNowCutOff;
  update();
}

const follow = () => setConnection(readConnection());
window.addEventListener("online", follow);
window.addEventListener("offline", follow);
navigator.connection?.addEventListener?.("change", follow);

/** Whether the phone has a network. */
export const isNetworkOnline: ObservedValue<boolean> = observedValue(isUsable(phoneConnection.get()));
phoneConnection.subscribe((connection) => isNetworkOnline.set(isUsable(connection)));
