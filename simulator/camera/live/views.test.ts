/*
 * Plays a phone against a whole simulated home: HTTP requests for commands and state, a WebSocket
 * for the agreement, and a werift peer connection for the picture. openHome comes first and gives
 * a test its own server; connect then takes a socket from call, leads the agreement to its end and
 * returns when the line stands. From there the tests watch units, which fills in the background as
 * packets arrive.
 */
import { once } from "node:events";
import { expect, it, onTestFinished, vi } from "vitest";
import { RTCPeerConnection, RTCRtpCodecParameters } from "werift";
import { WebSocket } from "ws";
import { startSimulatedHome } from "../../server";
import { createToken } from "../../tokens";

const SERIAL = "hallway-camera-serial";
/**
 * The last part has to be the deviceId that connect sends, since the routes find a view by it.
 */
const STREAM = `/camera/live/v1/streams/cameras/${SERIAL}/users/user-owner/devices/phone`;
/** The first byte of the unit that begins a picture which a phone can begin with. */
const SEQUENCE = 0x67;

async function openHome() {
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  const token = createToken("id", { sub: "user-owner" });
  const send = async (method: string, path: string, body?: object) => {
    const headers = { "X-JWT-TOKEN": token };
    const address = `http://localhost:${server.port}${path}`;
    const response = await fetch(address, { method, headers, body: JSON.stringify(body) });
    // A refusal comes back as its status number, not as an error.
    return response.ok ? response.json() : response.status;
  };
  const hallway = async () => {
    const cameras: { id: string; watchedBy: string[] }[] = await send("GET", "/control/cameras");
    return cameras.find(({ id }) => id === "hallway-camera");
  };
  const call = (as = token) =>
    new WebSocket(`ws://localhost:${server.port}/camera/live/webrtc?cameraId=${SERIAL}&token=${as}`);
  return { send, hallway, call };
}

/** A phone that has its line to the camera, and what comes over it. */
async function connect(socket: WebSocket) {
  // Without servers, both ends meet over the loopback address, so no network is needed.
  const phone = new RTCPeerConnection({
    iceServers: [],
    iceAdditionalHostAddresses: ["127.0.0.1"],
    codecs: { video: [new RTCRtpCodecParameters({ mimeType: "video/H264", clockRate: 90_000 })] },
  });
  onTestFinished(() => phone.close());
  // The first byte of each packet. A unit that fits into one shows its own, such as 0x67; a
  // picture's unit 0x65 sent in pieces shows (0x65 & 0xe0) | 28 = 0x7c.
  const units: number[] = [];
  phone.onTrack.subscribe((track) => {
    track.onReceiveRtp.subscribe(({ payload }) => void units.push(payload[0] ?? 0));
  });
  // Has to stand before the offer is made, or the offer would ask for no video.
  phone.addTransceiver("video", { direction: "recvonly" });
  const say = (messageType: string, payload?: unknown) =>
    socket.send(JSON.stringify({ messageType, deviceId: "phone", payload }));
  // Listening begins before the first word is sent, so no answer is missed.
  socket.on("message", async (data) => {
    const { messageType, payload } = JSON.parse(String(data));
    if (messageType === "turnConfigResponse") {
      await phone.setLocalDescription(await phone.createOffer());
      say("processSdpOffer", phone.localDescription?.sdp);
    }
    if (messageType === "processSdpAnswer") {
      await phone.setRemoteDescription({ type: "answer", sdp: payload });
      say("gatherIceCandidates");
    }
    if (messageType === "onIceCandidate") await phone.addIceCandidate(payload);
  });
  await once(socket, "open");
  say("turnConfigRequest");
  await vi.waitUntil(() => phone.connectionState === "connected");
  return { phone, units };
}

it("shows a phone what the camera sees, from its wish to its end", async () => {
  const { send, hallway, call } = await openHome();
  const { units } = await connect(call());
  expect(await hallway()).toMatchObject({ watchedBy: ["owner@example.com"] });
  // The line stands, but nothing flows until the PUT.
  expect(units).toEqual([]);

  await send("PUT", STREAM, { state: "play" });
  await vi.waitUntil(() => units.length > 0);
  expect(units[0]).toBe(SEQUENCE);
  await send("DELETE", STREAM, { state: "stop" });
  expect(await hallway()).toMatchObject({ watchedBy: [] });
});

it("shows nothing in private, nor to strangers", async () => {
  const { send, hallway, call } = await openHome();
  const stranger = call(createToken("id", { sub: "user-new" }));
  const [refusal] = await once(stranger, "error");
  expect(String(refusal)).toContain("403");

  await send("PUT", `/camera/settings/v2/settings/mode/${SERIAL}`, { mode: "PRIVACY" });
  const { phone, units } = await connect(call());
  await send("PUT", STREAM, { state: "play" });
  // That nothing comes can only be seen by waiting.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(units).toEqual([]);
  await phone.close();
  // Works even if closing the phone has already ended the view: then there is none left to end.
  await send("DELETE", STREAM, { state: "stop" });
  expect(await hallway()).toMatchObject({ watchedBy: [] });
});
