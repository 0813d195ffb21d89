import { toText } from "./bytes";

const HEADER_LENGTH = 4;

const beginsWith = (bytes: Uint8Array | undefined, first: number, second: number) =>
  bytes?.[0] === first && bytes[1] === second;

export const dataIsACK = (bytes?: Uint8Array): boolean =>
  beginsWith(bytes, 0xaa, 0x55) && bytes?.length === 3;
export const dataHasHeader = (bytes?: Uint8Array): boolean => beginsWith(bytes, 0xff, 0x00);
export const stripHeader = (bytes: Uint8Array): Uint8Array =>
  dataHasHeader(bytes) ? bytes.slice(HEADER_LENGTH) : bytes;

interface ReplyHeader {
  checksum: number;
  /** Of the code and the payload. */
  totalLength: number;
  command: number;
}

/** What the first chunk of a reply says of the whole. */
export function get(bytes?: Uint8Array): ReplyHeader | undefined {
  if (!bytes || bytes.length <= HEADER_LENGTH) return undefined;
  const [, , checksum = 0, totalLength = 0, command = 0] = bytes;
  return { checksum, totalLength, command };
}

export interface WiFiNetwork {
  index: number;
  secure: boolean;
  /** From 0 to 100. */
  signalStrength: number;
  ssid: string;
}

const HIGHEST_INDEX = 30;
const HIGHEST_SECURITY = 2;
const FULL_STRENGTH = 100;

export function getWiFiNetwork(item?: Uint8Array): WiFiNetwork | undefined {
  if (!item || item.length < 4) return undefined;
  const [index = 0, security = 0, signalStrength = 0] = item;
  const ssid = toText(item.subarray(3));
  const isValid =
    index <= HIGHEST_INDEX &&
    security <= HIGHEST_SECURITY &&
    signalStrength <= FULL_STRENGTH &&
    ssid.trim() !== "";
  return isValid ? { index, secure: security !== 0, signalStrength, ssid } : undefined;
}

export interface DeviceInfo {
  /** The camera's hardware id. */
  uuid: string;
  serialNumber: string;
  firmwareVersion: string;
}

export function parseDeviceInfo(payload?: Uint8Array): DeviceInfo | undefined {
  if (!payload?.length) return undefined;
  const read = (start: number, end: number) => toText(payload.subarray(start, end));
  return { uuid: read(0, 40), serialNumber: read(40, 56), firmwareVersion: read(56, 87) };
}
