/*
 * Plays the hub's end of its setup talk: JSON messages, each closed by MESSAGE_END, come in as
 * chunks of bytes and go out the same way. Received bytes gather until a message is whole; its
 * messageType then picks the reader that builds the answer. The host hears of a known message, and
 * may hand over a fault, before the reader runs. An answer that fails, as with broken JSON, drops
 * the link.
 */
import {
  credentialResults,
  MESSAGE_CHUNK_SIZE,
  MESSAGE_END,
  messageTypes,
  pskTypes,
} from "@/protocol/audio-hub-setup";
import type { Credentials, WifiNetworks } from "../outside/networks";
import type { Fault } from "../types";
import type { PhoneEnd, Session } from "./radio";
import { meetFault, wait } from "./wait";

/** What the hub needs of the world around it. */
export interface AudioHubHost {
  /** Stands on the hub. */
  code: string;
  networks: WifiNetworks;
  /** The network that it has joined, and its id once it belongs to a home. */
  status(): { ssid?: string; hubId?: string };
  record(name: string): void;
  takeFault(name: string): Fault | undefined;
  join(credentials: Credentials): void;
}

interface Message {
  messageType?: string;
  ssid?: unknown;
  password?: unknown;
}

const JOINING_TIME = 1500;

/** An audio hub as a phone meets it. */
export function openAudioHub(host: AudioHubHost, phone: PhoneEnd): Session {
  let isOpen = true;
  let received = "";

  const reply = (message: object) => {
    const bytes = Buffer.from(JSON.stringify(message) + MESSAGE_END);
    // The answer to credentials may be ready only after the link was closed, and then no chunk
    // goes out.
    for (let start = 0; isOpen && start < bytes.length; start += MESSAGE_CHUNK_SIZE) {
      phone.send(bytes.subarray(start, start + MESSAGE_CHUNK_SIZE));
    }
  };

  async function tryToJoin({ ssid, password }: Message) {
    await wait(JOINING_TIME);
    const credentials = { ssid: String(ssid), password: String(password ?? "") };
    const outcome = host.networks.tryToJoin(credentials);
    // Comes before the result is sent, so that a phone that asks for the status next finds the
    // ssid there.
    if (outcome === "joined") host.join(credentials);
    const { CONNECTED, INCORRECT_PASSWORD, NETWORK_NOT_FOUND } = credentialResults;
    return { joined: CONNECTED, wrongPassword: INCORRECT_PASSWORD, missing: NETWORK_NOT_FOUND }[outcome];
  }

  const answers: Record<string, (message: Message) => object | Promise<object>> = {
    [messageTypes.WIFI_INTERFACE_STATUS_REQUEST]() {
      const { ssid, hubId } = host.status();
      // JSON leaves out what is undefined, so a new hub answers with state and code alone.
      return { state: ssid ? "CONNECTED" : "DISCONNECTED", ssid, hubId, code: host.code };
    },
    [messageTypes.WIFI_INTERFACES_AVAILABLE_REQUEST]: () => ({
      availableSSIDs: host.networks.list().map(({ ssid, password, level }) => ({
        ssid,
        signalLevel: level,
        pskType: password ? pskTypes.WPA2 : pskTypes.NONE,
      })),
    }),
    [messageTypes.WIFI_CREDENTIALS]: async (message) => ({ result: await tryToJoin(message) }),
  };

  async function answer(text: string) {
    const message = JSON.parse(text) as Message;
    const { messageType = "" } = message;
    const reader = answers[messageType];
    if (!reader) return phone.drop();
    host.record(messageType);
    const fault = host.takeFault(messageType);
    if (!(await meetFault(fault, phone))) return undefined;
    // A refusal takes the reader's place: refused credentials are not tried, and the hub joins
    // nothing.
    const content = fault?.refuse ? { result: fault.refuse } : await reader(message);
    return reply({ messageType, ...content });
  }

  return {
    receive(bytes) {
      // A character may lie in two chunks, so that the text is read once it is whole.
      received += bytes.toString("latin1");
      // The last piece is the unfinished message. With "\n" as the end, "one\ntw" gives "one" to
      // answer and keeps "tw".
      const texts = received.split(MESSAGE_END);
      received = texts.pop() ?? "";
      // Answers don't wait for each other: a status request that follows credentials is answered
      // during the joining time.
      for (const text of texts) answer(Buffer.from(text, "latin1").toString()).catch(() => phone.drop());
    },
    close() {
      isOpen = false;
    },
  };
}
