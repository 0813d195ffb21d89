import { buffers, type EventChannel, eventChannel } from "redux-saga";
import { fromBase64, toBase64 } from "@/api/bytes";
import { devConsole, TAGS } from "@/log/dev-console";
import { type BluetoothError, bluetoothManager, bluetoothReasons } from "@/phone/bluetooth";
import { isIos } from "@/phone/profile";
import { join } from "@/protocol/camera-setup/bytes";
import { buildACK, checksum } from "@/protocol/camera-setup/commands";
import { bluetoothServices, CameraCommand, CHUNK_SIZE } from "@/protocol/camera-setup/constants";
import { dataHasHeader, dataIsACK, get, stripHeader } from "@/protocol/camera-setup/replies";

export const BLEProtocolError = {
  incompleteDataSent: "incompleteDataSent",
  incompleteDataReceived: "incompleteDataReceived",
} as const;
type TransportError = keyof typeof BLEProtocolError;

/** What a command leads to: replies of the camera, or an error. */
export type ReplyEvent =
  | { commandType: number; payload: Uint8Array; errorCode?: undefined }
  | { errorCode: TransportError; commandType?: undefined; payload?: undefined };

const { serviceUUID, readUUID, writeUUID } = bluetoothServices;
const reading = { serviceUUID, uuid: readUUID };
const writing = { serviceUUID, uuid: writeUUID };

const LONGEST_CONNECT = 15_000;
/** Nothing has happened to the link. */
const HARMLESS_ERRORS: string[] = [bluetoothReasons.CANCELLED];
const DISCONNECTIONS = [bluetoothReasons.DISCONNECTED, bluetoothReasons.POWERED_OFF];

const replyCodes: number[] = Object.values(CameraCommand);
const nothing = new Uint8Array();

/**
 * The link to one camera while it is set up. A command goes in chunks, each of which waits for the camera's
 * acknowledgement, and the reply comes in the same way. The chunks may hold the password of the user's Wi-Fi, so they belong
 * in no log.
 */
export class BLECameraProtocolHandler {
  private readonly manager = bluetoothManager;
  private readonly timeoutInMilliseconds = 5000;
  /** The app has ended the link itself. */
  disconnectedOnPurpose = false;

  private dataToBeSent: Uint8Array = nothing;
  private sentData: Uint8Array = nothing;
  /** The reply so far, without its header. */
  private receivedData: Uint8Array = nothing;
  private totalLengthOfReceivedData = 0;
  private checksumOfDataToBeReceived = 0;
  private receivedCommand = 0;

  private ackTimer?: ReturnType<typeof setTimeout>;
  private responseTimer?: ReturnType<typeof setTimeout>;
  /** Ends the notifications. */
  private subscription?: () => void;
  /** Reaches whoever has sent the last command. */
  private emit: (event: ReplyEvent) => void = () => undefined;
  private reject = (errorCode: TransportError) => this.emit({ errorCode });

  constructor(
    private readonly peripheralId: string,
    private readonly onDisconnect: () => void,
  ) {}

  /** Answers whether the camera takes commands now. */
  async connect(): Promise<boolean> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const isTooLate = new Promise<false>((resolve) => {
      timer = setTimeout(() => resolve(false), LONGEST_CONNECT);
    });
    const isConnected = await Promise.race([this.openLink(), isTooLate]);
    clearTimeout(timer);
    if (!isConnected) await this.disconnect();
    return isConnected && !this.disconnectedOnPurpose;
  }

  private async openLink(): Promise<boolean> {
    try {
      await this.awaitPoweredOnState();
      if (this.disconnectedOnPurpose) return false;
      await this.manager.connect(this.peripheralId);
      if (!this.disconnectedOnPurpose) this.subscription = this.monitorIncomingData();
      return true;
    } catch (error) {
      devConsole.info(TAGS.SAGAS, "The camera can't be connected", error);
      return false;
    }
  }

  /** Ends the link. From then on nobody hears of it. */
  async disconnect(): Promise<void> {
    this.disconnectedOnPurpose = true;
    this.emit = () => undefined;
    this.reset();
    this.subscription?.();
    this.subscription = undefined;
    await this.manager.disconnect(this.peripheralId).catch(() => undefined);
  }

  /** An iPhone tells only later that its Bluetooth is on. */
  awaitPoweredOnState(): Promise<void> {
    if (!isIos()) return Promise.resolve();
    return new Promise((resolve) => {
      let stop: (() => void) | undefined;
      let isDone = false;
      stop = this.manager.onStateChange((isOn) => {
        if (!isOn || isDone) return;
        isDone = true;
        stop?.();
        resolve();
      });
      if (isDone) stop();
    });
  }

  monitorIncomingData(): () => void {
    const listener = (error: BluetoothError | undefined, value?: string) => {
      if (error) this.handleError(error);
      else if (value) this.handleReceived(fromBase64(value));
    };
    return this.manager.monitor(this.peripheralId, reading, listener, "monitorTransaction");
  }

  private handleError(error: BluetoothError): void {
    if (this.disconnectedOnPurpose || HARMLESS_ERRORS.includes(error.message)) return;
    if (DISCONNECTIONS.some((reason) => error.reason.startsWith(reason))) {
      this.reset();
      this.onDisconnect();
      return;
    }
    devConsole.warn(TAGS.SAGAS, "The camera can't be heard", error);
    this.reject("incompleteDataReceived");
  }

  /** Sends a command. What comes of it arrives in the channel; whoever has sent one before hears nothing more. */
  send(frame: Uint8Array, markEndedLocally = false): EventChannel<ReplyEvent> {
    if (markEndedLocally) this.disconnectedOnPurpose = true;
    this.reset();
    const replies = eventChannel<ReplyEvent>((emit) => {
      this.emit = emit;
      this.reject = (errorCode) => emit({ errorCode });
      return () => undefined;
    }, buffers.expanding());
    void this.asyncSend(frame);
    return replies;
  }

  async asyncSend(frame: Uint8Array): Promise<void> {
    this.dataToBeSent = frame;
    await this.sendData(frame.subarray(0, CHUNK_SIZE));
  }

  async sendData(chunk: Uint8Array): Promise<void> {
    const { reject } = this;
    // The camera may acknowledge it before the phone reports that it is written.
    this.sentData = join(this.sentData, chunk);
    this.ackTimer = this.startTimer("incompleteDataSent");
    try {
      await this.manager.write(this.peripheralId, writing, toBase64(chunk));
    } catch {
      if (reject === this.reject) clearTimeout(this.ackTimer);
      reject("incompleteDataSent");
    }
  }

  async sendNextPackage(): Promise<void> {
    const { length } = this.sentData;
    if (length < this.dataToBeSent.length) {
      await this.sendData(this.dataToBeSent.subarray(length, length + CHUNK_SIZE));
    } else {
      this.dataToBeSent = nothing;
      this.sentData = nothing;
    }
  }

  handleReceived(chunk: Uint8Array): void {
    if (dataIsACK(chunk)) {
      clearTimeout(this.ackTimer);
      void this.sendNextPackage();
    } else this.processReceived(chunk);
  }

  processReceived(chunk: Uint8Array): void {
    clearTimeout(this.responseTimer);
    if (dataHasHeader(chunk)) {
      const header = get(chunk);
      if (header) {
        this.checksumOfDataToBeReceived = header.checksum;
        this.totalLengthOfReceivedData = header.totalLength;
        this.receivedCommand = header.command;
      }
      this.receivedData = stripHeader(chunk);
    } else this.receivedData = join(this.receivedData, chunk);
    void this.sendReadAck(chunk);

    const { receivedData, receivedCommand } = this;
    const isComplete =
      receivedData.length === this.totalLengthOfReceivedData &&
      checksum(receivedData) === this.checksumOfDataToBeReceived;
    if (!isComplete) this.responseTimer = this.startTimer("incompleteDataReceived");
    else if (!replyCodes.includes(receivedCommand)) this.reject("incompleteDataReceived");
    else this.emit({ commandType: receivedCommand, payload: receivedData.slice(1) });
  }

  async sendReadAck(chunk: Uint8Array): Promise<void> {
    try {
      await this.manager.write(this.peripheralId, writing, toBase64(buildACK(chunk)));
    } catch (error) {
      devConsole.info(TAGS.SAGAS, "The camera doesn't hear that its data has arrived", error);
    }
  }

  private startTimer(errorCode: TransportError) {
    return setTimeout(() => this.timerDidFire(errorCode), this.timeoutInMilliseconds);
  }

  /** The camera has fallen silent in the middle of a command or a reply. */
  private timerDidFire(errorCode: TransportError): void {
    const { reject } = this;
    this.reset();
    reject(errorCode);
  }

  reset(): void {
    clearTimeout(this.ackTimer);
    clearTimeout(this.responseTimer);
    this.dataToBeSent = nothing;
    this.sentData = nothing;
    this.receivedData = nothing;
    this.totalLengthOfReceivedData = 0;
    this.checksumOfDataToBeReceived = 0;
  }
}

/** What the workflows do with a link. */
export type CameraConnection = Pick<
  BLECameraProtocolHandler,
  "send" | "disconnect" | "disconnectedOnPurpose"
>;
