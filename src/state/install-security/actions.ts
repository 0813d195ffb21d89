import type { Action, UnknownAction } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import type { Result } from "@/state/nodes/device-requests";

/** These actions carry their fields beside their type. */
function named<Fields extends object = object>(name: string) {
  type Named = UnknownAction & Action<string> & Fields;
  const type = `corvel/install-zigbee/${name}`;
  const create = (fields: Fields): Named => ({ type, ...fields });
  const match = (action: unknown): action is Named => (action as Action).type === type;
  return Object.assign(create, { type, match });
}

/** One attempt to find what has joined the hub since the given time. It answers the callback in any case. */
export const pair = named<{ callback: (result: Result<DeviceItem[]>) => void; startTime: number }>("pair");
const stop = named("stop-pairing");
export const stopPairing = Object.assign(() => stop({}), { type: stop.type, match: stop.match });

/** Told how it has ended. The user knows of a failure by then. */
interface Finished {
  finished?: (error?: Error) => void;
}

/** Where a device is. */
export interface DevicePlace {
  location: string;
  /** What the device is there; its name in place of the location. */
  locationType?: string;
  /** A door or a window, as the user's own word. */
  securityPlacement?: string;
}

/** Gives a device its name and its place, and takes it into the alarm. */
export const finishInstall = named<
  { device: Pick<DeviceItem, "id" | "type">; skipRefresh?: boolean } & DevicePlace & Finished
>("finish-install");
/** Takes a device into the alarm that is in the home already. */
export const addExistingDeviceToSecurity = named<{ deviceId: string } & Finished>(
  "ADD_EXISTING_DEVICE_TO_SECURITY",
);

interface OfSiren {
  id: string;
}
/** What a new siren is asked for: to make itself heard, and to show its light at home. */
export const reduxActions = {
  TEST: named<OfSiren>("test-siren"),
  ADD_LIGHT_TO_DASHBOARD: named<OfSiren>("add-light-to-dashboard"),
};
