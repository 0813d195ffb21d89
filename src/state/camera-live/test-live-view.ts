import { vi } from "vitest";
import * as phone from "@/phone/peer-connection";

type Message = { messageType: string } & Record<string, unknown>;

class TestSocket {
  static latest: TestSocket;
  onopen?: (() => void) | null;
  onmessage?: ((event: { data: unknown }) => void) | null;
  onclose?: (() => void) | null;
  onerror?: (() => void) | null;
  readonly sent: Message[] = [];
  isClosed = false;

  constructor(readonly address: string) {
    TestSocket.latest = this;
  }

  send(text: string): void {
    this.sent.push(JSON.parse(text));
  }

  /** Browsers tell of the end a moment later. */
  close(): void {
    this.isClosed = true;
    void Promise.resolve().then(() => this.onclose?.());
  }
}

const RELAY = { ipAddress: "192.0.2.1", port: 3478, username: "phone", password: "relay" };

/** Lets all happen that waits for nothing else. */
export const settle = () => new Promise((resolve) => setTimeout(resolve));

/** Stands in for the phone's sockets and lines, and for the camera at their other end. */
export function openTestPhone() {
  const track = { enabled: true, stop: vi.fn() };
  const microphone = { getTracks: () => [track], getAudioTracks: () => [track] } as unknown as MediaStream;
  const openMicrophone = vi.spyOn(phone, "openMicrophone").mockResolvedValue(microphone);
  const connection = {
    addStream: vi.fn(),
    createOffer: vi.fn(async () => "offer"),
    applyAnswer: vi.fn(async () => undefined),
    addCandidate: vi.fn(async () => undefined),
    readStatistics: vi.fn(async (): Promise<phone.StreamStatistics> => ({ framesDecoded: 0 })),
    close: vi.fn(),
  };
  let events: phone.PeerEvents | undefined;
  const openPeerConnection = vi.spyOn(phone, "openPeerConnection").mockImplementation((_, given) => {
    events = given;
    return connection;
  });
  vi.stubGlobal("WebSocket", TestSocket);

  const say = (messageType: string, payload?: unknown) =>
    TestSocket.latest.onmessage?.({ data: JSON.stringify({ messageType, payload }) });
  return {
    track,
    openMicrophone,
    connection,
    openPeerConnection,
    socket: () => TestSocket.latest,
    say,
    events: () => events as phone.PeerEvents,
    /** The service takes the call, and names its relay. */
    async pickUp() {
      TestSocket.latest.onopen?.();
      say("turnConfigResponse", JSON.stringify(RELAY));
      await settle();
    },
    /** The camera answers, and a way to it is found. */
    connect() {
      say("processSdpAnswer", "answer");
      events?.onStream("live:1");
      events?.onIceConnectionState("connected");
    },
  };
}
export type TestPhone = ReturnType<typeof openTestPhone>;
