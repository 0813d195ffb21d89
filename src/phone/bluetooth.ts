import { askLine, followLine, hasLine } from "./line";
import { observedValue } from "./observed-value";
import { type PermissionName, permissionService, permissionStatuses } from "./permissions";
import { phoneProfile } from "./profile";

/** A device that can be heard nearby. */
export interface Peripheral {
  id: string;
  /** Not every device tells one. */
  name?: string;
}

/** Why Bluetooth doesn't do what it was asked for. */
export const bluetoothReasons = {
  /** The device has gone, or has ended the link. */
  DISCONNECTED: "Device disconnected",
  POWERED_OFF: "Bluetooth switched off",
  /** The user doesn't let the app use it. */
  UNAUTHORIZED: "Bluetooth not allowed",
  /** Android searches only where it may know the place. */
  LOCATION_OFF: "Location not available",
  /** The app has ended it itself. */
  CANCELLED: "Operation was cancelled",
} as const;
type BluetoothReason = (typeof bluetoothReasons)[keyof typeof bluetoothReasons];

export class BluetoothError extends Error {
  constructor(readonly reason: BluetoothReason) {
    super(reason);
    this.name = "BluetoothError";
  }
}

/** One characteristic of a device's service. */
export interface Characteristic {
  serviceUUID: string;
  uuid: string;
}

/** Gets what a device tells, in base64, or why it can't tell more. */
type ValueListener = (error: BluetoothError | undefined, value?: string) => void;

export interface BluetoothManager {
  /** Whether Bluetooth is switched on. Fails on a phone that can't tell. */
  state(): Promise<boolean>;
  /** Tells at once how it is now. Answers the function that ends it. */
  onStateChange(listener: (isOn: boolean) => void): () => void;
  /** Looks for devices until it fails, or is ended by the function that it answers. */
  search(onFound: (found: readonly Peripheral[]) => void, onFailure: (error: Error) => void): () => void;
  connect(id: string): Promise<void>;
  /** Ends the link, also one that is still being made. */
  disconnect(id: string): Promise<void>;
  /** Writes of one link keep their order. */
  write(id: string, characteristic: Characteristic, value: string): Promise<void>;
  monitor(
    id: string,
    characteristic: Characteristic,
    listener: ValueListener,
    transactionId: string,
  ): () => void;
}

// No browser lets a page look for devices by itself, so only the simulated phone has Bluetooth.

const { DISCONNECTED, POWERED_OFF, UNAUTHORIZED, LOCATION_OFF, CANCELLED } = bluetoothReasons;

interface Adapter {
  isOn: boolean;
  hasLocationServices: boolean;
}
const adapter = observedValue<Adapter>({ isOn: true, hasLocationServices: true });
followLine("adapter", (next: Adapter) => adapter.set(next));

const ask = (request: string, content: object = {}) => askLine("bluetooth", { request, ...content });

interface Link {
  monitors: Map<string, { uuid: string; listener: ValueListener }>;
  lastWrite: Promise<unknown>;
}
const links = new Map<string, Link>();

/** A device that is being let go can't be connected yet. */
let lastEnd: Promise<unknown> = Promise.resolve();

function linkOf(id: string): Link {
  const link = links.get(id) ?? { monitors: new Map(), lastWrite: Promise.resolve() };
  links.set(id, link);
  return link;
}

function endLink(id: string, reason: BluetoothReason): void {
  const monitors = [...(links.get(id)?.monitors.values() ?? [])];
  links.delete(id);
  for (const { listener } of monitors) listener(new BluetoothError(reason));
}

type Told =
  | { event: "found"; found: Peripheral[] }
  | { event: "value"; id: string; uuid: string; value: string }
  | { event: "lost"; id: string; reason?: BluetoothReason };

/** A new search may begin before the phone has ended the last. */
let search: { count: number; onFound?: (found: readonly Peripheral[]) => void } = { count: 0 };

followLine("bluetooth", (told: Told) => {
  if (told.event === "found") search.onFound?.(told.found);
  else if (told.event === "lost") endLink(told.id, told.reason ?? DISCONNECTED);
  else {
    for (const { uuid, listener } of [...(links.get(told.id)?.monitors.values() ?? [])]) {
      if (uuid === told.uuid) listener(undefined, told.value);
    }
  }
});

/** The version of Android from which on searching is a permission of its own, and not one of the place. */
const ANDROID_12 = 31;

/** Fails where the phone of the user wouldn't let the app search or connect. */
async function refuseForbidden(use: "search" | "connect"): Promise<void> {
  const { system, version } = phoneProfile.get();
  const service = permissionService();
  const isHeld = async (name: PermissionName) => (await service.check(name)) === permissionStatuses.GRANTED;
  if (system === "ios") {
    // It asks by itself, with the first use.
    const status = await service.request("bluetooth");
    if (status !== permissionStatuses.GRANTED) throw new BluetoothError(UNAUTHORIZED);
  } else if (version >= ANDROID_12 && !(await isHeld("nearbyDevices"))) {
    throw new BluetoothError(UNAUTHORIZED);
  }
  if (!adapter.get().isOn) throw new BluetoothError(POWERED_OFF);
  if (system === "ios" || use === "connect") return;
  const mayKnowPlace = version >= ANDROID_12 || (await isHeld("location"));
  if (!mayKnowPlace || !adapter.get().hasLocationServices) throw new BluetoothError(LOCATION_OFF);
}

export const bluetoothManager: BluetoothManager = {
  async state() {
    if (!hasLine()) throw new Error("The phone has no Bluetooth");
    return adapter.get().isOn;
  },

  onStateChange(listener) {
    const tell = () => listener(adapter.get().isOn);
    const stop = adapter.subscribe(tell);
    tell();
    return stop;
  },

  search(onFound, onFailure) {
    let isWanted = true;
    const own = { count: search.count + 1, onFound };
    search = own;
    const fail = (error: Error) => {
      if (!isWanted) return;
      end();
      onFailure(error);
    };
    const stopFollowing = adapter.subscribe(({ isOn, hasLocationServices }) => {
      if (!isOn) fail(new BluetoothError(POWERED_OFF));
      else if (!hasLocationServices && phoneProfile.get().system === "android") {
        fail(new BluetoothError(LOCATION_OFF));
      }
    });
    const end = () => {
      isWanted = false;
      stopFollowing();
      if (search === own) search = { count: own.count };
      ask("stopSearch", { count: own.count }).catch(() => undefined);
    };
    const begin = async () => {
      await refuseForbidden("search");
      if (isWanted) await ask("search", { count: own.count });
    };
    begin().catch(fail);
    return end;
  },

  async connect(id) {
    await refuseForbidden("connect");
    endLink(id, CANCELLED);
    const link = linkOf(id);
    try {
      await lastEnd;
      await ask("connect", { id });
    } catch (error) {
      if (links.get(id) === link) links.delete(id);
      throw error;
    }
    if (links.get(id) === link) return;
    // The app didn't want to wait for it.
    if (!links.has(id)) await ask("disconnect", { id });
    throw new BluetoothError(CANCELLED);
  },

  async disconnect(id) {
    endLink(id, CANCELLED);
    const end = ask("disconnect", { id });
    lastEnd = end.catch(() => undefined);
    await end;
  },

  async write(id, { uuid }, value) {
    const link = links.get(id);
    if (!link) throw new BluetoothError(DISCONNECTED);
    const write = link.lastWrite.then(() => ask("write", { id, uuid, value }));
    link.lastWrite = write.catch(() => undefined);
    await write;
  },

  monitor(id, { uuid }, listener, transactionId) {
    const { monitors } = linkOf(id);
    monitors.set(transactionId, { uuid, listener });
    return () => void monitors.delete(transactionId);
  },
};
