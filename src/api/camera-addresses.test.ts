import { beforeEach, expect, it } from "vitest";
import { Secret } from "@/log/secret";
import {
  cameraFirmwareURL,
  locateCameraService,
  masterPlaylistURL,
  signalingURL,
  signallingConfiguration,
} from "./camera-addresses";
import { connectSession, type SessionAccess } from "./session-access";

const DOMAIN = "cameras.example";
let gateway: string | undefined;
beforeEach(() => {
  connectSession({
    getPlatform: () => ({ vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: DOMAIN }),
    getConfig: (key) => (key === "cameraGateway" ? gateway : undefined),
  } as SessionAccess);
});

it("asks each service of the cameras at its own host", () => {
  gateway = undefined;
  const addresses = [
    cameraFirmwareURL(DOMAIN),
    masterPlaylistURL(DOMAIN, "serial/1", "e1"),
    signalingURL(DOMAIN, "serial", "a token"),
    signalingURL(DOMAIN, "serial"),
  ];
  expect(addresses.map(locateCameraService)).toEqual([
    "https://firmware.cameras.example:443",
    "https://events.cameras.example/v1/playlist/cameras/serial%2F1/events/e1.m3u8",
    "wss://live.cameras.example/webrtc?cameraId=serial&token=a%20token",
    "wss://live.cameras.example/webrtc?cameraId=serial",
  ]);
});

it("finds the services of the simulated home under one address, and leaves those of others alone", () => {
  gateway = "http://localhost:3001/camera";
  const addresses = [
    `${cameraFirmwareURL(DOMAIN)}/v1/cameras`,
    signalingURL(DOMAIN, "serial"),
    "https://cameras.example.other/v1",
  ];
  expect(addresses.map(locateCameraService)).toEqual([
    "http://localhost:3001/camera/firmware/v1/cameras",
    "ws://localhost:3001/camera/live/webrtc?cameraId=serial",
    "https://cameras.example.other/v1",
  ]);
});

it("tries the relay first, then both servers that tell a phone its address", () => {
  const password = new Secret("relay");
  const turn = { ipAddress: "10.0.0.1", port: 3478, username: "phone", password };
  expect(signallingConfiguration(DOMAIN, turn)).toEqual({
    iceTransportPolicy: "all",
    iceServers: [
      { url: "turn:10.0.0.1:3478", username: "phone", credential: password },
      { url: "stun:stun.cameras.example" },
      { url: "stun:stun-backup.cameras.example" },
    ],
  });
});
