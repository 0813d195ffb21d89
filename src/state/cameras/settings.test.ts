import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { stackHost } from "@/navigation/stack-host";
import { nameThingsBy } from "@/state/alerts/attempts";
import { getAlertItems } from "@/state/alerts/selectors";
import { getThingName } from "@/state/alerts/thing-names";
import { commit } from "@/state/nodes/commit";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getStateForProduct } from "@/state/products/selectors";
import { generic } from "@/texts/feedback";
import { cameraNode, openTestCamera, testWeek } from "./test-camera";
import { changeCamera } from "./use-update-camera";

let camera: Awaited<ReturnType<typeof openTestCamera>>["getState"];
let service: Awaited<ReturnType<typeof openTestCamera>>["service"];
let store: TestStore;
beforeEach(async () => {
  ({ store, service, getState: camera } = await openTestCamera());
});

const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);
const update = (updates: Record<string, unknown>) =>
  store.dispatch(commit([{ type: "CAMERA_UPDATE", payload: { id: "serial", updates } }]));

it("shows what the camera service tells, and the last known when it is away", async () => {
  expect(camera()).toMatchObject({ mode: "ARMED", timeZone: "Europe/Rome", activityZonesEnabled: false });
  service.refusal = { on: /settings/, status: 500 };
  store.platform.answer.mockClear();
  store.dispatch(refreshNodes66());
  await vi.waitFor(() => expect(store.platform.answer).toHaveBeenCalledTimes(2));
  expect(camera()?.mode).toBe("ARMED");
});

it("shows a home whose camera service never answers, with its cameras in an unknown mode", async () => {
  const other = await openTestHome([cameraNode]);
  other.platform.answer.mockReturnValue(new Promise(() => undefined));
  const found = getStateForProduct(other.getState(), { id: "porch" });
  expect(found).toMatchObject({ name: "Porch" });
  expect(found?.mode).toBeUndefined();
});

it.each([
  [{ mode: "PRIVACY" }, [["mode/serial", { mode: "PRIVACY" }]]],
  [{ scheduleEnabled: false }, [["monitoring-schedule/serial", { enabled: false, schedule: testWeek }]]],
  [{ timeZone: "Europe/London" }, [["serial", { timeZone: "Europe/London" }]]],
  [{ ledRing: true }, [["serial", { timeZone: "Europe/Rome", ledRing: true }]]],
  [{ activityZonesEnabled: true }, [["activity-zones/cameras/serial", { enabled: true }]]],
  [{}, []],
])("writes %o as the service takes it", async (updates, expected) => {
  expect(await update(updates)).toEqual([{}]);
  expect(service.writes).toEqual(expected);
});

it("keeps two changes that follow one another at once", async () => {
  const changes = [changeCamera("porch", { ledRing: true }), changeCamera("porch", { ledDot: false })];
  const ends = changes.map((change) => store.dispatch(change));
  expect(camera()).toMatchObject({ ledRing: true, ledDot: false });
  expect(await Promise.all(ends)).toEqual([true, true]);
  expect(service.settings).toMatchObject({ ledRing: true, ledDot: false });
});

it("keeps the day and the zone that another phone has changed since", async () => {
  const day = (dayIndex: number, time: string) => ({ dayIndex, time, state: "ENABLE" });
  const zone = (x: number) => ({ x, y: 0, width: 2, height: 2 });
  const before = [day(1, "07:00"), day(2, "07:00")];
  await update({ notificationSchedule: before, activityZones: [zone(0)] });
  service.settings.notificationSchedule = [day(1, "07:00"), day(2, "09:00")];
  service.zones.activityZones = [zone(0), zone(4)];
  await update({
    notificationSchedule: [day(1, "06:00"), day(2, "07:00")],
    activityZones: [zone(0), zone(8)],
  });
  expect(service.settings.notificationSchedule).toEqual([day(1, "06:00"), day(2, "09:00")]);
  expect(service.zones.activityZones).toEqual([0, 4, 8].map(zone));
  expect(camera()).toMatchObject({
    activityZones: service.zones.activityZones,
    notificationSchedule: { tuesday: [{ start: 9 * 60 }] },
  });
});

it("sends what was changed also when the page ends before the service has told anything", async () => {
  service.delay = 100;
  store.platform.answer.mockClear();
  void update({ ledRing: true });
  void update({ ledDot: false });
  window.dispatchEvent(new Event("pagehide"));
  // At once: nothing else runs any more.
  expect(store.platform.answer.mock.lastCall?.[0]).toMatch(/^PUT /);
  await vi.waitFor(() => expect(service.settings).toMatchObject({ ledRing: true, ledDot: false }));
  expect(service.writes[0]).toEqual(["serial", { timeZone: "Europe/Rome", ledRing: true, ledDot: false }]);
});

it("takes a change whose read is under way when the last one is forgotten", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  service.delay = 1000;
  const first = update({ ledRing: true });
  await vi.advanceTimersByTimeAsync(7500);
  const second = update({ ledDot: false });
  await vi.advanceTimersByTimeAsync(5000);
  expect([await first, await second]).toEqual([[{}], [{}]]);
  expect(service.settings).toMatchObject({ ledRing: true, ledDot: false });
});

it("shows the old value again when the service refuses a change, tells it once, and keeps the others", async () => {
  service.refusal = { on: /PUT .*mode/, status: 400 };
  const ended = store.dispatch(changeCamera("porch", { mode: "PRIVACY", ledRing: true }));
  expect(camera()).toMatchObject({ mode: "PRIVACY", ledRing: true });
  expect(await ended).toBe(false);
  expect(camera()).toMatchObject({ mode: "ARMED", ledRing: true });
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});

it("names a camera whose change was sent only as its page was left, and refused", async () => {
  nameThingsBy(getThingName);
  service.refusal = { on: /PUT .*mode/, status: 400 };
  onTestFinished(stackHost.subscribe(() => stackHost.reportDrawn()));
  await stackHost.commands.setRoot({ id: "camera" });
  await stackHost.commands.setRoot({ id: "home" });
  await store.dispatch(changeCamera("porch", { mode: "PRIVACY" }));
  expect(getAlertItems(store.getState())[0]?.title?.values).toEqual({ name: "Porch" });
});

it("writes nothing onto settings that it can't read", async () => {
  service.refusal = { on: /GET/, status: 403 };
  expect(await update({ ledRing: true })).toEqual([{ error: expect.any(Error) }]);
  expect(service.writes).toEqual([]);
});

it("lets the support staff change nothing, and says so once", async () => {
  const alertCustomersOnly = vi.fn();
  connectSession({ ...session(), isSupport: () => true, alertCustomersOnly });
  expect(await update({ mode: "PRIVACY" })).toEqual([{ error: expect.any(Error) }]);
  expect([service.writes, alerts(), camera()?.mode]).toEqual([[], [], "ARMED"]);
  expect(alertCustomersOnly).toHaveBeenCalledOnce();
});
