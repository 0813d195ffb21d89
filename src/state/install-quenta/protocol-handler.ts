import { buffers, type EventChannel, eventChannel } from "redux-saga";
import { fromBase64, toBase64 } from "@/api/bytes";
import { bluetoothManager, bluetoothReasons } from "@/phone/bluetooth";
import {
  audioHubServices,
  MESSAGE_CHUNK_SIZE,
  MESSAGE_END,
  type messageTypes,
} from "@/protocol/audio-hub-setup";
import { join, toBytes } from "@/protocol/camera-setup/bytes";

type MessageType = keyof typeof messageTypes;

const { serviceUUID, readUUID, writeUUID } = audioHubServices;
const reading = { serviceUUID, uuid: readUUID };
const writing = { serviceUUID, uuid: writeUUID };

const [END = 0] = toBytes(MESSAGE_END);

/** Nothing, for a reply that can't be read. Whoever waits for one has to hear of it. */
function readType(reply: string): unknown {
  try {
    return JSON.parse(reply).messageType;
  } catch {
    return undefined;
  }
}

/**
 * The link to one audio hub while it is set up. The messages may hold the password of the user's Wi-Fi, so they belong in no
 * log.
 */
export class BLEQuentaProtocolHandler {
  /** What has come of a reply so far. */
  private received = toBytes("");
  private stopHearing?: () => void;
  /** Those who wait for a reply, by the type that it will have. */
  private readonly waiting = new Map<MessageType, (reply: string) => void>();
  private isReleased = false;

  constructor(
    private readonly peripheralId: string,
    /** The link has ended, and not because the app wanted it. */
    private readonly onDisconnect: () => void = () => undefined,
  ) {}

  async connect(): Promise<void> {
    await bluetoothManager.connect(this.peripheralId);
    this.stopHearing = bluetoothManager.monitor(
      this.peripheralId,
      reading,
      (error, value) => {
        if (value) this.take(fromBase64(value));
        else if (error && error.reason !== bluetoothReasons.CANCELLED && !this.isReleased)
          this.onDisconnect();
      },
      "audioHubReplies",
    );
  }

  /** Ends the link, or the attempt to make one. From then on nobody hears of it. */
  async disconnect(): Promise<void> {
    if (this.isReleased) return;
    this.isReleased = true;
    this.stopHearing?.();
    // Nobody answers any more.
    for (const emit of this.waiting.values()) emit("");
    this.waiting.clear();
    await bluetoothManager.disconnect(this.peripheralId).catch(() => undefined);
  }

  /** Asks the hub for something. Its reply comes as text; closing the channel ends the wait for it. */
  async sendMessage(messageType: MessageType, content: object = {}): Promise<EventChannel<string>> {
    const replies = eventChannel<string>((emit) => {
      this.waiting.set(messageType, emit);
      return () => {
        if (this.waiting.get(messageType) === emit) this.waiting.delete(messageType);
      };
    }, buffers.expanding());
    try {
      const bytes = toBytes(JSON.stringify({ messageType, ...content }) + MESSAGE_END);
      for (let start = 0; start < bytes.length; start += MESSAGE_CHUNK_SIZE) {
        const chunk = toBase64(bytes.subarray(start, start + MESSAGE_CHUNK_SIZE));
        await bluetoothManager.write(this.peripheralId, writing, chunk);
      }
    } catch (error) {
      replies.close();
      throw error;
    }
    return replies;
  }

  /** A character may lie in two chunks, so that a reply is read once it is whole. */
  private take(chunk: Uint8Array): void {
    this.received = join(this.received, chunk);
    for (let end = this.received.indexOf(END); end >= 0; end = this.received.indexOf(END)) {
      const reply = new TextDecoder().decode(this.received.subarray(0, end));
      this.received = this.received.slice(end + 1);
      const type = readType(reply);
      for (const [wanted, emit] of [...this.waiting]) if (type === undefined || type === wanted) emit(reply);
    }
  }
}
