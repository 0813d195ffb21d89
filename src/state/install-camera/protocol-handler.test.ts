/*
 * Tests the camera link with a spied Bluetooth manager in place of a phone. The monitor spy keeps
 * the handler's listener, and the tests play the camera by passing bytes to it, while the write
 * mock records what the handler sends. Fake timers drive the time limits, so each test decides how
 * long the camera is silent.
 */
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { fromBase64, toBase64 } from "@/api/bytes";
import { BluetoothError, bluetoothManager, bluetoothReasons } from "@/phone/bluetooth";
import { toBytes } from "@/protocol/camera-setup/bytes";
import { build, buildACK } from "@/protocol/camera-setup/commands";
import { CameraCommand } from "@/protocol/camera-setup/constants";
import { BLECameraProtocolHandler, type ReplyEvent } from "./protocol-handler";

const ACK = Uint8Array.of(0xaa, 0x55, 0);
/**
 * Needed for its type alone: the third parameter of monitor is the listener.
 */
const { monitor } = bluetoothManager;
type Listener = Parameters<typeof monitor>[2];

let tell: Listener;
let write: ReturnType<typeof vi.fn<(value: Uint8Array) => Promise<void>>>;
let handler: BLECameraProtocolHandler;
const onDisconnect = vi.fn();

/**
 * The listener gets base64 text, as it does from the manager, and no error.
 */
const receive = (bytes: Uint8Array) => tell(undefined, toBase64(bytes));
const written = () => write.mock.calls.map(([bytes]) => [...bytes]);

/** Sends a command, and collects what comes of it. */
function send(frame: Uint8Array): ReplyEvent[] {
  const events: ReplyEvent[] = [];
  const replies = handler.send(frame);
  // A take hands over one event, so it has to register itself again to collect later ones.
  const take = () =>
    replies.take((event) => {
      events.push(event as ReplyEvent);
      take();
    });
  take();
  return events;
}

beforeEach(async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  onDisconnect.mockReset();
  write = vi.fn(async () => undefined);
  vi.spyOn(bluetoothManager, "connect").mockResolvedValue();
  vi.spyOn(bluetoothManager, "disconnect").mockResolvedValue();
  vi.spyOn(bluetoothManager, "write").mockImplementation(async (_, __, value) => write(fromBase64(value)));
  // Connecting hands over the listener here, so tell belongs to the handler of the current test.
  vi.spyOn(bluetoothManager, "monitor").mockImplementation((_, __, listener) => {
    tell = listener;
    return () => undefined;
  });
  handler = new BLECameraProtocolHandler("camera", onDisconnect);
  expect(await handler.connect()).toBe(true);
});

it("sends each chunk once, though the camera acknowledges it before the phone reports it", async () => {
  const frame = build(1, new Uint8Array(40).fill(7));
  // The acknowledgement comes inside the write, before its promise resolves. The handler must have
  // counted the chunk by then, or it would send the same bytes again. The limit of 4 keeps such a
  // mistake from looping for ever.
  write.mockImplementation(async () => {
    if (write.mock.calls.length < 4) receive(ACK);
  });
  send(frame);
  await vi.advanceTimersByTimeAsync(0);
  expect(written().flat()).toEqual([...frame]);
  // A payload of 40 bytes makes a frame of 45, which goes as 20, 20 and 5.
  expect(written().map(({ length }) => length)).toEqual([20, 20, 5]);
  // Much longer than the five-second timers, so a late repetition would show.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(written()).toHaveLength(3);
});

it("gathers a reply, and acknowledges each of its chunks", () => {
  const payload = toBytes("a reply that is much longer than a chunk of Bluetooth");
  const reply = build(CameraCommand.deviceInfoIsSent, payload);
  const events = send(build(1));
  // The text has 53 characters and the frame adds 5 bytes, so the 58 bytes come as 20, 20 and 18.
  const chunks = [reply.slice(0, 20), reply.slice(20, 40), reply.slice(40)];
  for (const chunk of chunks) receive(chunk);
  expect(events).toEqual([{ commandType: CameraCommand.deviceInfoIsSent, payload }]);
  // The first write is the command itself; the acknowledgements follow it.
  expect(written().slice(1)).toEqual(chunks.map((chunk) => [...buildACK(chunk)]));
});

it.each<[string, () => void, string]>([
  ["a chunk isn't acknowledged", () => undefined, "incompleteDataSent"],
  [
    "the rest of a reply is missing",
    () => receive(build(0x90, new Uint8Array(30)).slice(0, 20)),
    "incompleteDataReceived",
  ],
  [
    "a reply has another checksum",
    () => receive(Uint8Array.of(0xff, 0, 9, 1, 0x90)),
    "incompleteDataReceived",
  ],
  ["a reply is unknown", () => receive(build(0x42)), "incompleteDataReceived"],
])("fails when %s", async (_, happen, errorCode) => {
  const events = send(build(1));
  // Without this the command's own timer would fire too, and report incompleteDataSent.
  if (errorCode === "incompleteDataReceived") receive(ACK);
  happen();
  // Exactly the handler's time limit. The unknown reply is refused at once, and the rest of the
  // wait shows that no second error follows.
  await vi.advanceTimersByTimeAsync(5000);
  expect(events).toEqual([{ errorCode }]);
});

it("tells of a lost link, but not of one that the app has ended", async () => {
  tell(new BluetoothError(bluetoothReasons.CANCELLED));
  expect(onDisconnect).not.toHaveBeenCalled();
  tell(new BluetoothError(bluetoothReasons.DISCONNECTED));
  expect(onDisconnect).toHaveBeenCalledOnce();
  const events = send(build(1));
  // Ending the link also clears the timer of the command just sent, so its missing acknowledgement
  // is never reported.
  await handler.disconnect();
  tell(new BluetoothError(bluetoothReasons.DISCONNECTED));
  await vi.advanceTimersByTimeAsync(10_000);
  expect([onDisconnect.mock.calls.length, events]).toEqual([1, []]);
});

it("gives up a camera that doesn't answer within 15 seconds", async () => {
  // A promise that never settles leaves the time limit as the one way for connect to end.
  vi.mocked(bluetoothManager.connect).mockImplementation(() => new Promise(() => undefined));
  const connected = new BLECameraProtocolHandler("other", onDisconnect).connect();
  await vi.advanceTimersByTimeAsync(15_000);
  expect(await connected).toBe(false);
  expect(bluetoothManager.disconnect).toHaveBeenCalledWith("other");
});
