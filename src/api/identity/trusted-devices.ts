import { answerOf, removeHeld } from "@/api/held";
import type { RequestResult } from "@/api/request";
import { forgetOwnTrust, openUser, toRequestError } from "./identity-client";

/** A phone from which the identity service asks for no code any more, in the service's own terms. */
export interface TrustedDevice {
  DeviceKey: string;
  DeviceAttributes?: { Name: string; Value?: string }[];
  /** Of the last sign-in, in seconds. */
  DeviceLastAuthenticatedDate: number;
}

/** As many as the service gives at once. */
const LIMIT = 50;

interface Callbacks {
  onSuccess: (answer: unknown) => void;
  onFailure: (error: Error) => void;
}

/** Turns the callbacks of the identity library into a promise. */
const ask = (run: (callbacks: Callbacks) => void) =>
  new Promise((onSuccess, reject) =>
    run({ onSuccess, onFailure: (reason) => reject(toRequestError(reason)) }),
  );

/** This phone; nothing when it isn't trusted or nobody is signed in. */
export async function fetchThisDevice(): Promise<TrustedDevice | undefined> {
  const { user, deviceKey } = await openUser();
  if (!user || !deviceKey) return undefined;
  const answer = await ask((callbacks) => user.getDevice(callbacks));
  return (answer as { Device?: TrustedDevice } | undefined)?.Device;
}

/** All trusted phones of the account. */
export async function fetchDevices(): Promise<TrustedDevice[]> {
  const { user } = await openUser();
  if (!user) return [];
  const answer = await ask((callbacks) => user.listDevices(LIMIT, null, callbacks));
  return (answer as { Devices?: TrustedDevice[] } | undefined)?.Devices ?? [];
}

/** Has a phone asked for a code again. */
export async function forgetDevice(key: string): Promise<RequestResult<true>> {
  const result = await removeHeld(() =>
    answerOf(async () => {
      const { user } = await openUser();
      if (!user) throw new Error("Nobody is signed in");
      return ask((callbacks) => user.forgetSpecificDevice(key, callbacks));
    }),
  );
  if (!result[1]) forgetOwnTrust(key);
  return result;
}
