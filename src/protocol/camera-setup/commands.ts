import { type Bytes, join, toBytes } from "./bytes";
import { CommandToCamera, SPACER } from "./constants";

const LONGEST_BODY = 255;

/** The low byte of the sum. */
export const checksum = (bytes: Iterable<number>): number => {
  let sum = 0;
  for (const byte of bytes) sum = (sum + byte) % 256;
  return sum;
};

/** A command as the camera reads it. One byte tells its length, so what is too long for that can't be sent. */
export function build(code: number, payload: Iterable<number> = []): Bytes {
  const body = join([code], payload);
  if (body.length > LONGEST_BODY) throw new RangeError("The command is too long for a camera");
  return join([0xff, 0x00, checksum(body), body.length], body);
}

/** Tells the sender that its chunk has arrived. */
export const buildACK = (chunk: Iterable<number>): Bytes => Uint8Array.of(0xaa, 0x55, checksum(chunk));

const toFields = (...texts: string[]) => toBytes(texts.map((text) => text + SPACER).join(""));

/** By which a camera knows the app. */
export interface PairingCredentials {
  pairUser: string;
  pairPassword: string;
}

export const encodeGetDeviceInfo = ({ pairUser, pairPassword }: PairingCredentials) =>
  build(CommandToCamera.getDeviceInfo, toFields(pairUser, pairPassword));
export const encodeSetWiFi = (ssid: string, password: string) =>
  build(CommandToCamera.setWiFi, toFields(ssid, password));
export const encodeSetTimeZone = (timeZone: string) => build(CommandToCamera.setTimeZone, toBytes(timeZone));
export const encodeSetCountryCode = (countryCode: string) =>
  build(CommandToCamera.setCountryCode, toBytes(countryCode));
export const encodeGetListOfWiFiNetworks = () => build(CommandToCamera.getListOfWiFiNetworks);
export const encodeDisableBTPairing = () => build(CommandToCamera.disableBTPairing);
