/*
 * Plays the camera's end of pairing, over frames that travel in chunks of at most 20 bytes.
 * Incoming chunks are acknowledged at once and joined until length and sum agree; the command is
 * then looked up by its code, recorded, exposed to faults and carried out. Replies go into one
 * queue, from which the next chunk leaves only when the phone has acknowledged the last. A phone
 * has to introduce itself with getDeviceInfo before another command is carried out. After setWiFi
 * the camera goes on by itself, reporting the Wi-Fi and three servers before it registers.
 */
import {
  CameraCommand,
  CameraIPCStatus,
  CameraPlatformStatusCode,
  CameraWiFiStatusCode,
  CommandToCamera,
  SPACER,
} from "@/protocol/camera-setup/constants";
import type { Credentials, WifiNetworks } from "../outside/networks";
import type { Fault } from "../types";
import type { PhoneEnd, Session } from "./radio";
import { meetFault, wait } from "./wait";

// Frames are read and written here once more. A mistake in code that both sides share would never show.

const CHUNK = 20;
/**
 * Keeps the lowest byte of the sum: 0xf0 and 0x20 make 0x110, which gives 0x10.
 */
const sumOf = (bytes: Uint8Array) => bytes.reduce((sum, byte) => (sum + byte) & 0xff, 0);

/**
 * The header is 0xff, 0, the sum and the length, both of the body, which is the code and its
 * payload. Code 0x11 without payload becomes ff 00 11 01 11. The length has one byte, so a body
 * must not exceed 255.
 */
const toFrame = (code: number, payload: Uint8Array) => {
  const body = Buffer.concat([Buffer.of(code), payload]);
  return Buffer.concat([Buffer.of(0xff, 0, sumOf(body), body.length), body]);
};

const isAck = (bytes: Buffer) => bytes.length === 3 && bytes.readUInt16BE() === 0xaa55;

/** By which the camera knows the app. They open nothing else. */
const APP = ["simulated-app", "simulated-pairing"];

type Status = keyof typeof CameraIPCStatus;

/** What the camera needs of the world around it. */
export interface CameraHost {
  uuid: string;
  serialNumber: string;
  version: string;
  networks: WifiNetworks;
  record(name: string): void;
  takeFault(name: string): Fault | undefined;
  /** It has joined the network. */
  join(credentials: Credentials): void;
  /** It has reached the platform, which gives it to its home. */
  register(): void;
  endPairing(): void;
}

const nameOf = (table: Record<string, number>, code?: number) =>
  Object.keys(table).find((name) => table[name] === code);

const NETWORK_TIME = 120;
const JOINING_TIME = 1200;
const STATUS_TIME = 500;
/** The platform needs it to give the camera to its home. */
const REGISTRATION_TIME = 2000;

/** A camera as a phone meets it: it does nothing for somebody who doesn't know it or can't count. */
export function openCamera(host: CameraHost, phone: PhoneEnd): Session {
  let isOpen = true;
  let isKnown = false;
  /** The command so far, with its header. */
  let received = Buffer.alloc(0);
  /** Each waits until the phone has the one before. */
  let outgoing: Buffer[] = [];
  let unacknowledged: Buffer | undefined;

  // At most one chunk is on its way. An empty queue leaves unacknowledged undefined, so that the
  // next reply starts the sending again.
  const sendNext = () => {
    if (unacknowledged || !isOpen) return;
    unacknowledged = outgoing.shift();
    if (unacknowledged) phone.send(unacknowledged);
  };
  const reply = (code: number, payload: Uint8Array = Buffer.alloc(0)) => {
    const frame = toFrame(code, payload);
    // The device info has 87 bytes of fields; with its code and header that makes 92, sent as four
    // chunks of 20 and one of 12.
    for (let start = 0; start < frame.length; start += CHUNK) {
      outgoing.push(frame.subarray(start, start + CHUNK));
    }
    sendNext();
  };

  // The rest of the field stays zero, and text that is too long is cut off. A serial number of 16
  // characters fills its field with no zero after it.
  const padded = (text: string, length: number) => {
    const field = Buffer.alloc(length);
    field.write(text);
    return field;
  };

  async function listNetworks() {
    for (const [index, { ssid, password, level }] of host.networks.list().entries()) {
      await wait(NETWORK_TIME);
      const item = Buffer.of(index, password ? 2 : 0, level);
      reply(CameraCommand.wiFiNetworkIsSent, Buffer.concat([item, Buffer.from(ssid)]));
    }
    // An item without payload tells the phone that the list is over.
    reply(CameraCommand.wiFiNetworkIsSent);
  }

  /** Reports a status unless something keeps the camera from it. Answers whether all is well. */
  async function tell(name: Status, code: number): Promise<boolean> {
    host.record(name);
    const fault = host.takeFault(name);
    if (!(await meetFault(fault, phone))) return false;
    const other = typeof fault?.refuse === "string" ? fault.refuse : undefined;
    const wifi = other && CameraWiFiStatusCode[other as keyof typeof CameraWiFiStatusCode];
    const platform = other && CameraPlatformStatusCode[other as keyof typeof CameraPlatformStatusCode];
    // A refusal that names a Wi-Fi or platform status is sent as that status, whichever step it
    // meets. Any other turns a server's status into 0.
    if (wifi) reply(CameraCommand.wiFiStatusIsSent, Buffer.of(wifi));
    else if (platform)
      reply(CameraCommand.ipcStatusIsSent, Buffer.of(CameraIPCStatus.platformStatus, platform));
    else if (name === "wiFiStatus") reply(CameraCommand.wiFiStatusIsSent, Buffer.of(code));
    else reply(CameraCommand.ipcStatusIsSent, Buffer.of(CameraIPCStatus[name], fault?.refuse ? 0 : code));
    return !fault?.refuse;
  }

  /** Goes on also when the phone has gone. */
  async function joinNetwork(credentials: Credentials) {
    await wait(JOINING_TIME);
    const outcome = host.networks.tryToJoin(credentials);
    if (outcome !== "joined") {
      const { authenticationError, noSuchNetwork } = CameraWiFiStatusCode;
      await tell("wiFiStatus", outcome === "missing" ? noSuchNetwork : authenticationError);
      return;
    }
    // A fault here stops the camera before it joins, so that the host never gets the credentials.
    if (!(await tell("wiFiStatus", CameraWiFiStatusCode.connected))) return;
    host.join(credentials);
    for (const server of ["mqttServerStatus", "tlsStatus", "configServerStatus"] as const) {
      await wait(STATUS_TIME);
      if (!(await tell(server, 1))) return;
    }
    await wait(REGISTRATION_TIME);
    // A fault of whatever kind keeps the camera from its home, and the phone hears nothing of it.
    if (!host.takeFault("registration")) host.register();
  }

  const does: Record<keyof typeof CommandToCamera, (payload: Buffer) => unknown> = {
    getDeviceInfo(payload) {
      // Both names must match, each with SPACER after it. This is judged anew at each request, so
      // a wrong introduction also undoes an earlier right one.
      isKnown = payload.toString() === APP.map((text) => text + SPACER).join("");
      if (!isKnown) return phone.drop();
      const { uuid, serialNumber, version } = host;
      const fields = [padded(uuid, 40), padded(serialNumber, 16), padded(version, 31)];
      return reply(CameraCommand.deviceInfoIsSent, Buffer.concat(fields));
    },
    setTimeZone: (payload) =>
      reply(CameraCommand.timeZoneIsSet, Buffer.of(/^[\w+-]+(\/[\w+-]+)*$/.test(String(payload)) ? 0 : 1)),
    setCountryCode: (payload) =>
      reply(CameraCommand.countryCodeIsSet, Buffer.of(/^[A-Z]{2}$/.test(String(payload)) ? 0 : 1)),
    getListOfWiFiNetworks: listNetworks,
    setWiFi(payload) {
      // The password needs a SPACER after it as well. Without that, end is undefined and the link
      // is dropped.
      const [ssid = "", password, end] = payload.toString().split(SPACER);
      return end === "" ? joinNetwork({ ssid, password }) : phone.drop();
    },
    disableBTPairing() {
      reply(CameraCommand.btPairingIsDisabled);
      host.endPairing();
    },
  };

  async function obey(frame: Buffer) {
    // The code follows the four bytes of the header, and the payload begins at the sixth byte.
    const name = nameOf(CommandToCamera, frame[4]) as keyof typeof CommandToCamera | undefined;
    if (!name) return phone.drop();
    host.record(name);
    const fault = host.takeFault(name);
    if (!(await meetFault(fault, phone))) return undefined;
    // Whatever the command was, its refusal goes out as a Wi-Fi status, with noAddress for a name
    // that the table lacks.
    if (fault?.refuse) {
      const code = CameraWiFiStatusCode[fault.refuse as keyof typeof CameraWiFiStatusCode];
      return reply(CameraCommand.wiFiStatusIsSent, Buffer.of(code ?? CameraWiFiStatusCode.noAddress));
    }
    // It tells strangers nothing.
    return isKnown || name === "getDeviceInfo" ? does[name](frame.subarray(5)) : phone.drop();
  }

  return {
    receive(bytes) {
      if (isAck(bytes)) {
        // The acknowledgement must carry the sum of the very chunk that waits. One that comes when
        // nothing waits ends the link too.
        if (!unacknowledged || bytes[2] !== sumOf(unacknowledged)) return phone.drop();
        unacknowledged = undefined;
        return sendNext();
      }
      if (bytes.length > CHUNK) return phone.drop();
      const isStart = bytes[0] === 0xff && bytes[1] === 0;
      // A chunk that begins with a header replaces an unfinished command; others are added to it.
      received = isStart ? Buffer.from(bytes) : Buffer.concat([received, bytes]);
      // Goes out past the queue and before the command is obeyed, so the phone has its
      // acknowledgement ahead of the reply.
      phone.send(Buffer.of(0xaa, 0x55, sumOf(bytes)));
      const body = received.subarray(4);
      // Until both agree, the command just waits for more chunks.
      if (body.length === received[3] && sumOf(body) === received[2]) void obey(received);
      return undefined;
    },
    close() {
      isOpen = false;
      outgoing = [];
    },
  };
}
