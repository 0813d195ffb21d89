import { beforeEach, expect, it, vi } from "vitest";
import { nodeClassType } from "../../features";
import type { AlarmEvent } from "../alarm-event";
import { getCamerasEvents } from "./camera-client";
import { featureAttributeListToNode } from "./feature-attributes";
import { buildQueryString, PlatformClient } from "./platform-client";
import { addCameraEventsToReport } from "./report-events";
import { configureHeaders } from "./rest-client";
import { addDeviceConfigOnPlatform, addModeConfigOnPlatform, removeDevicesOnPlatform } from "./security-node";

const request = vi.fn(async (_url: string, _options: RequestInit) => Response.json({}));
const logged = vi.spyOn(console, "error");
beforeEach(() => {
  request.mockReset();
  logged.mockReset().mockReturnValue();
  vi.stubGlobal("fetch", request);
});
const client = new PlatformClient("https://platform", "Tool/1");
const refuse = (status: number, ...errors: object[]) =>
  request.mockResolvedValueOnce(Response.json({ errors }, { status }));

const claimsOf = (claims: object) => `head.${btoa(JSON.stringify(claims))}.signature`;
it.each([
  ["Bearer any", { Authorization: "Bearer any" }],
  [claimsOf({ loc: "GB" }), { Authorization: `Bearer ${claimsOf({ loc: "GB" })}` }],
  [claimsOf({}), { "X-Ostrel-Access-Token": claimsOf({}) }],
  ["opaque", { "X-Ostrel-Access-Token": "opaque" }],
  ["", {}],
])("sends the token %s as the platform takes it", (token, expected) => {
  expect(configureHeaders({}, token)).toEqual(expected);
});

it.each([
  [400, { code: "USERNAME_PASSWORD_ERROR" }, () => client.login("ann", "secret"), "NOT_AUTHORIZED"],
  [
    400,
    { code: "INVALID_PARAMETER", title: "Parameters are invalid: old_password" },
    () => client.setUser("token", "ann", {}),
    "INVALID_OLD_PASSWORD",
  ],
  [400, { code: "INVALID_PARAMETER" }, () => client.setUser("token", "ann", {}), "MALFORMED_REQUEST"],
  [404, {}, () => client.getNodes("token", "home"), "NOT_FOUND"],
])("tells of %i %o in its own words, and logs no token", async (status, error, send, code) => {
  refuse(status, { ...error, accessToken: "hidden" });
  await expect(send()).rejects.toBe(code);
  expect(JSON.stringify(logged.mock.calls)).not.toContain("hidden");
});

it("escapes what goes into a query", () => {
  expect(buildQueryString({ start: 1, operation: "AVG", end: null })).toBe("start=1&operation=AVG");
  expect(buildQueryString({ rate: "1&level=STAFF" })).toBe("rate=1%26level%3DSTAFF");
});

it("reads events page by page, and stops when a page brings nothing new", async () => {
  const events = [{ time: 5000 }, { time: 5000, place: 2 }];
  request.mockImplementation(async () => Response.json({ events }));
  expect(await client.getEventsByDateRange("hub", "MOTION", 1000, 9000, 2, "opaque")).toEqual(events);
  const asked = request.mock.calls.map(([url, { headers }]) => [
    new URL(url).searchParams.get("toTime"),
    new Headers(headers).get("X-Ostrel-Access-Token"),
  ]);
  expect(asked).toEqual([
    ["9000", "opaque"],
    ["5000", "opaque"],
  ]);
});

const platform = { mordellUrl: "https://platform" };
const caller = { token: "token", id: "door", homeId: "home", platform };
const alarm = {
  id: "alarm",
  nodeType: nodeClassType("synthetic.security.device"),
  features: { links_v1: { links: { targetValue: [] } } },
};
const door = { id: "door", nodeType: nodeClassType("contact.sensor"), features: {} };

it("changes the alarm of a home with a token alone", async () => {
  request.mockImplementation(async () => Response.json({ nodes: [alarm, door] }));
  expect(await addDeviceConfigOnPlatform({ ...caller, trigger: ["away"] })).toEqual({ added: true });
  const [url, options] = request.mock.calls[1] ?? [];
  expect([options?.method, url]).toEqual(["PUT", "https://platform/ostrel/nodes/alarm"]);
  expect(JSON.parse(String(options?.body)).nodes[0].features).toEqual({
    links_v1: { links: { targetValue: [{ bindingGroupId: "DEVICES", boundNode: "door" }] } },
    away_mode_configuration_v1: { triggeringDevices: { targetValue: ["door"] } },
  });
  await expect(removeDevicesOnPlatform({ ...caller, id: "gone" })).rejects.toMatchObject({ status: 404 });
  request.mockClear();
  const impossible = addModeConfigOnPlatform({ ...caller, type: "action", state: "home" });
  await expect(impossible).rejects.toMatchObject({ status: 400 });
  expect(request).not.toHaveBeenCalled();
});

it("asks for the events of several cameras at once", async () => {
  request.mockResolvedValueOnce(Response.json({ events: [], hasMore: false }));
  await getCamerasEvents("https://cameras", "token", ["a", "b"], 100, 200, 100, ["E"]);
  expect(request.mock.calls[0]?.[0]).toBe(
    "https://cameras/v1/events/cameras/?cameraId=a&cameraId=b&to=200&from=100&ascending=false&excludedEventIds=E&limit=100",
  );
});

const noticed = (productId: string, kind: string, timestamp: number): AlarmEvent => ({
  ...{ productId, name: productId, timestamp, eventType: "MOTION_STARTED" },
  nodeType: nodeClassType(kind),
  hardwareIdentifier: `${productId}-serial`,
});

it("puts all that cameras have recorded into a report, and keeps what it has when a page fails", async () => {
  const record = (eventId: string, startTimestamp: number) => ({
    ...{ eventId, startTimestamp, cameraId: "garden-serial" },
  });
  request
    .mockResolvedValueOnce(Response.json({ events: [record("2", 30), record("1", 20)], hasMore: true }))
    .mockResolvedValueOnce(Response.json({}, { status: 500 }));
  const events = [noticed("garden", "camera", 20_500), noticed("hall", "motion.sensor", 25_000)];
  const merged = await addCameraEventsToReport({
    event: { start: 20_900, end: 40_000, events },
    ...{ token: "token", corvelCameraEventsUrl: "https://cameras", nodes: [] },
  });
  expect(merged.map(({ productId, timestamp }) => [productId, timestamp])).toEqual([
    ["garden", 30_000],
    ["hall", 25_000],
    ["garden", 20_000],
  ]);
  const query = new URL(request.mock.calls[1]?.[0] ?? "").searchParams;
  expect([query.get("from"), query.get("to"), query.get("excludedEventIds")]).toEqual(["15", "20", "1"]);
});

it("describes a node by its changes", () => {
  const name = { featureName: "device_management_v1", attribute: "deviceName", value: "Hall" };
  expect(featureAttributeListToNode([name])).toMatchObject({ features: [{ name: "Hall" }] });
  expect(featureAttributeListToNode([])).toEqual({});
});
