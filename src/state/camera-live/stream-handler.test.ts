/*
 * Drives StreamHandler through whole sessions against a test phone that stands in for socket, peer
 * connection and microphone. A session opens its socket when constructed, so each test calls open
 * first and then lets the phone answer, connect or fail. The tests follow the order of the
 * signalling, the single report of a failure, the two time limits and the release of the
 * microphone.
 */
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { connectSession, type SessionAccess } from "@/api/session-access";
import { Secret } from "@/log/secret";
import { StreamHandler } from "./stream-handler";
import { openTestPhone, settle, type TestPhone } from "./test-live-view";

const onErrorCallback = vi.fn();
let phone: TestPhone;

// The session must not be a demo, or getWebSocketConnection throws before a socket exists. The
// callback is shared by the tests, so its calls are reset for the counts to hold.
beforeEach(() => {
  connectSession({
    getPlatform: () => ({ cameraEndpoint: "cameras.example" }),
    getConfig: () => undefined,
    isDemo: () => false,
  } as unknown as SessionAccess);
  onErrorCallback.mockReset();
  phone = openTestPhone();
});

const open = (twoWayAudio = false) =>
  new StreamHandler({
    corvelCameraPlatformURL: "cameras.example",
    userId: "user",
    cameraId: "serial",
    authToken: new Secret("token"),
    twoWayAudio,
    onErrorCallback,
  });

/**
 * Only timers created after this call are under the test's control, so its place relative to
 * phone.connect() matters. Real timers come back even if the test fails.
 */
function stopTime() {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
}

it("agrees with the camera on a live view, and goes on without the socket", async () => {
  const session = open();
  expect(phone.socket().address).toBe("wss://live.cameras.example/webrtc?cameraId=serial&token=token");
  await phone.pickUp();
  phone.events().onLocalCandidate({ candidate: "own", sdpMid: "0", sdpMLineIndex: 0 });
  phone.connect();
  const caller = { cameraId: "serial", userId: "user", token: "token" };
  expect(phone.socket().sent).toEqual([
    {
      messageType: "turnConfigRequest",
      ...caller,
      deviceId: expect.any(String),
      trackingId: expect.any(String),
    },
    { messageType: "processSdpOffer", ...caller, payload: "offer" },
    {
      messageType: "onIceCandidate",
      ...caller,
      payload: { candidate: "own", sdpMid: "0", sdpMLineIndex: 0 },
    },
    { messageType: "gatherIceCandidates", ...caller },
  ]);
  // The relay's password is kept as a Secret until createPeerConnection reveals it for the
  // browser.
  expect(phone.openPeerConnection.mock.lastCall?.[0].iceServers[0]).toEqual({
    url: "turn:192.0.2.1:3478",
    username: "phone",
    credential: "relay",
  });
  expect(await session.getVideoURL()).toBe("live:1");
  await session.getConnection();

  // This message closes the socket alone. closeWebSocket removes the handlers first, so the
  // closing isn't taken for a failure, and the peer connection goes on.
  phone.say("iceGatheringDone");
  await settle();
  expect([phone.socket().isClosed, phone.connection.close.mock.calls.length]).toEqual([true, 0]);
  expect(onErrorCallback).not.toHaveBeenCalled();
});

it("ends where the browser has no live pictures", async () => {
  open();
  // Early enough after open(), because the constructor only opens the socket; the peer connection
  // waits for the relay's details.
  phone.openPeerConnection.mockImplementationOnce(() => {
    throw new ReferenceError("RTCPeerConnection is not defined");
  });
  await phone.pickUp();
  expect(onErrorCallback).toHaveBeenCalledOnce();
});

it("tries the camera's ways only once its answer is there", async () => {
  open();
  await phone.pickUp();
  let apply: () => void = () => undefined;
  // Keeps the answer pending until apply() is called, which holds addRemoteCandidate at its wait
  // for the answer.
  phone.connection.applyAnswer.mockReturnValue(
    new Promise((resolve) => {
      apply = () => resolve(undefined);
    }),
  );
  phone.say("onIceCandidate", { candidate: "early", sdpMid: "0" });
  phone.say("processSdpAnswer", "answer");
  await settle();
  expect(phone.connection.addCandidate).not.toHaveBeenCalled();
  apply();
  await settle();
  // readCandidate fills the missing sdpMLineIndex with null.
  const early = { candidate: "early", sdpMid: "0", sdpMLineIndex: null };
  expect(phone.connection.addCandidate).toHaveBeenCalledExactlyOnceWith(early);
});

// The rows hold functions because phone is assigned only in beforeEach. Whatever text close gets
// for the diagnostics, the callback receives "failed". It comes once, since closing detaches the
// socket's handlers and fail does nothing on a closed session.
it.each<[string, () => unknown]>([
  ["the socket fails", () => phone.socket().onerror?.()],
  ["the socket ends", () => phone.socket().onclose?.()],
  ["the relay can't be read", () => phone.say("turnConfigResponse", { ipAddress: "192.0.2.1" })],
  [
    "there is no offer",
    async () => {
      phone.connection.createOffer.mockRejectedValue(new Error("None"));
      await phone.pickUp();
    },
  ],
  [
    "the answer is of no use",
    async () => {
      await phone.pickUp();
      phone.connection.applyAnswer.mockRejectedValue(new Error("What?"));
      phone.say("processSdpAnswer", "answer");
    },
  ],
  [
    "no way is found",
    async () => {
      await phone.pickUp();
      phone.events().onIceConnectionState("failed");
    },
  ],
])("fails once when %s", async (_, happen) => {
  open();
  await happen();
  await settle();
  expect(onErrorCallback.mock.calls).toEqual([["failed"]]);
  expect(phone.socket().isClosed).toBe(true);
});

// The second "disconnected", at 3 s, restarts the 5 s limit, which would then end at 8 s;
// "completed" at 6 s cancels it. Without the restart the first timer would fire at 5 s. The last
// interruption gets no such end and fails after its full 5 s.
it("bears an interruption of some seconds, however the phone calls the end of it", async () => {
  open();
  await phone.pickUp();
  phone.connect();
  stopTime();
  const { onIceConnectionState } = phone.events();
  onIceConnectionState("disconnected");
  await vi.advanceTimersByTimeAsync(3000);
  onIceConnectionState("disconnected");
  await vi.advanceTimersByTimeAsync(3000);
  onIceConnectionState("completed");
  await vi.advanceTimersByTimeAsync(9000);
  expect(onErrorCallback).not.toHaveBeenCalled();
  onIceConnectionState("disconnected");
  await vi.advanceTimersByTimeAsync(5000);
  expect(onErrorCallback).toHaveBeenCalledOnce();
});

it("ends when the picture stands still for ten seconds", async () => {
  open();
  await phone.pickUp();
  // Before connect() here, so that the monitor's interval, created once the connection stands,
  // runs on fake time.
  stopTime();
  phone.connect();
  await vi.advanceTimersByTimeAsync(15_000);
  phone.connection.readStatistics.mockResolvedValue({ framesDecoded: 5 });
  // The first look at 5 frames only notes the number, as it differs from the one before. The nine
  // looks after it bring the standstill to 9, one short of the limit.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(onErrorCallback).not.toHaveBeenCalled();
  // The eleventh look makes it 10 and closes the session, which also stops the monitor.
  await vi.advanceTimersByTimeAsync(1000);
  expect(onErrorCallback).toHaveBeenCalledOnce();
  expect(phone.connection.close).toHaveBeenCalledOnce();
});

it("lets the camera hear the phone only when asked to, and leaves the microphone at the end", async () => {
  const session = open(true);
  await phone.pickUp();
  expect(phone.connection.addStream).toHaveBeenCalledOnce();
  // The track joins the connection before the offer is made, but muted; setMicrophoneEnabled later
  // only switches it on.
  expect(phone.track.enabled).toBe(false);
  await session.setMicrophoneEnabled(true);
  expect(phone.track.enabled).toBe(true);
  // Without an error, close notes the reason for the diagnostics and returns before the callback.
  session.close(null, "Stopped by user");
  await settle();
  expect(phone.track.stop).toHaveBeenCalledOnce();
  expect(onErrorCallback).not.toHaveBeenCalled();
});

it("leaves a microphone that comes when the user has gone, and does without one that never comes", async () => {
  let allow: (stream: MediaStream) => void = () => undefined;
  phone.openMicrophone.mockReturnValueOnce(
    new Promise((resolve) => {
      allow = resolve;
    }),
  );
  // The offer waits for the microphone, so the session is closed while localStream is still
  // undefined and there is no track to stop yet.
  const session = open(true);
  await phone.pickUp();
  session.close(null, "Stopped by user");
  // addMicrophone now finds the session closed and calls close again, which stops the late tracks.
  // sendInitialSdpOffer then returns before making an offer.
  allow({ getTracks: () => [phone.track], getAudioTracks: () => [phone.track] } as unknown as MediaStream);
  await settle();
  expect(phone.track.stop).toHaveBeenCalled();
  expect(phone.connection.createOffer).not.toHaveBeenCalled();

  // A refused microphone is caught and left undefined, so the offer is still made and the camera
  // can be watched without talking.
  phone.openMicrophone.mockRejectedValue(new Error("There is none"));
  const other = open(true);
  await phone.pickUp();
  expect(other.hasMicrophone()).toBe(false);
  expect(phone.connection.createOffer).toHaveBeenCalledOnce();
});
