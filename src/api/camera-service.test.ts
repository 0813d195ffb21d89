import { beforeEach, expect, it, vi } from "vitest";
import { Secret } from "@/log/secret";
import { phoneId } from "@/phone/phone-id";
import * as events from "./camera-events";
import { cameraPlatformHeaders, trackingId } from "./camera-request";
import { changeStreamState, fetchCapabilities, sendCommand } from "./camera-service";
import * as settings from "./camera-settings";
import { connectSession, type SessionAccess } from "./session-access";

/** Far from its end. */
const TOKEN = `h.${btoa(JSON.stringify({ exp: 4_000_000_000 }))}.s`;
const sent = vi.fn();
const alertCustomersOnly = vi.fn();
let isSupport: boolean;

beforeEach(() => {
  isSupport = false;
  sent.mockReset();
  alertCustomersOnly.mockReset();
  vi.stubGlobal("fetch", async (address: string, init: RequestInit) => {
    sent(`${init.method} ${address}`, init.body && JSON.parse(String(init.body)), init.headers);
    return Response.json({ events: [] });
  });
  connectSession({
    getTokens: () => ({ token: new Secret(TOKEN), refreshToken: new Secret("r") }),
    getPlatform: () => ({ vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: "c.example" }),
    getConfig: (key) => (key === "transcodePlatformUrl" ? "https://transcoder.example" : undefined),
    isOnline: () => true,
    isSupport: () => isSupport,
    isDemo: () => false,
    alertCustomersOnly: () => alertCustomersOnly(),
  } as Partial<SessionAccess> as SessionAccess);
});

const stream = { cameraId: "s/1", userId: "u" };
const streamPath = `https://live.c.example/v1/streams/cameras/s%2F1/users/u/devices/${phoneId}`;
const page = { id: "s", from: 1, to: 2, limit: 15, ascending: false };
const streamBody = (state: string) =>
  expect.objectContaining({ state, requestId: trackingId, deviceType: "mobile" });

it.each<[string, () => Promise<unknown>, unknown?]>([
  [`PUT ${streamPath}`, () => changeStreamState({ ...stream, state: "play" }), streamBody("play")],
  [`DELETE ${streamPath}`, () => changeStreamState({ ...stream, state: "stop" }), streamBody("stop")],
  ["GET https://command.c.example/v1/cameras/s/capabilities", () => fetchCapabilities("s")],
  [
    "POST https://command.c.example/v1/cameras/s/commands",
    () => sendCommand("s", "playSound", { sound: "DOG_BARK" }),
    { command: "playSound", payload: { sound: "DOG_BARK" } },
  ],
  [
    "GET https://events.c.example/v1/events/cameras/s?from=1&to=2&limit=15&ascending=false",
    () => events.fetchCameraEvents(page),
  ],
  [
    "GET https://events.c.example/v1/events/cameras/s/count?from=2024-07-01&to=2024-07-02",
    () => events.fetchCameraEventsCount({ id: "s", from: "2024-07-01", to: "2024-07-02" }),
  ],
  [
    "GET https://events.c.example/v1/events/cameras?from=1&to=2&cameraId=a&cameraId=b",
    () => events.getCameraEventsForReport(["a", "b"], 1, 2),
  ],
  [
    "GET https://events.c.example/v1/latest-events/cameras?cameraId=a&cameraId=b",
    () => events.fetchLatestActivity(["a", "b"]),
  ],
  ["DELETE https://events.c.example/v2/cameras/s/events/e", () => events.deleteCameraEvent("s", "e")],
  [
    "PUT https://events.c.example/v1/cameras/s/events/e",
    () => events.renameCameraEvent("s", "e", "Fox"),
    { name: "Fox" },
  ],
  ["GET https://transcoder.example/v1/cameras/s/events/e", () => events.pollTranscoder("s", "e")],
  ["GET https://settings.c.example/v2/settings/s", () => settings.getCameraSettings("s")],
  [
    "PUT https://settings.c.example/v2/settings/mode/s",
    () => settings.setCameraMode("s", "ARMED"),
    { mode: "ARMED" },
  ],
])("sends %s", async (request, send, body) => {
  await send();
  expect(sent).toHaveBeenCalledExactlyOnceWith(
    request,
    body,
    expect.objectContaining({ "X-JWT-TOKEN": TOKEN }),
  );
});

it("signs in with the bearer token, with the bare one, or with its own header alone", async () => {
  await settings.getCameraSettings("s");
  await events.pollTranscoder("s", "e");
  await settings.requestCameraSettings({ path: "s" });
  await settings.requestCameraSettings({ path: "s" });
  const headers = sent.mock.calls.map(([, , given]) => given);
  expect(headers.map(({ Authorization }) => Authorization)).toEqual([
    `Bearer ${TOKEN}`,
    TOKEN,
    undefined,
    undefined,
  ]);
  const ids = new Set(headers.map((given) => given["X-REQUEST-ID"]));
  expect([ids.size, ids.has(trackingId)]).toEqual([3, true]);
  expect(cameraPlatformHeaders({ isVendorAccept: true }).Accept).toMatch(/vnd/);
});

it("hands the token only to the cameras' own hosts", async () => {
  await events.fetchPlaylist("https://events.c.example/a.m3u8");
  await events.fetchPlaylist("https://elsewhere.example/a.m3u8");
  const tokens = sent.mock.calls.map(([, , headers]) => headers["X-JWT-TOKEN"]);
  expect(tokens).toEqual([TOKEN, undefined]);
});

it.each([() => settings.setCameraMode("s", "ARMED"), () => events.deleteCameraEvent("s", "e")])(
  "refuses the support staff what is for customers, and sends nothing (%#)",
  async (send) => {
    isSupport = true;
    const [, error] = await send();
    expect(error).toMatchObject({ alertRequested: true });
    expect(alertCustomersOnly).toHaveBeenCalledOnce();
    expect(sent).not.toHaveBeenCalled();
  },
);
