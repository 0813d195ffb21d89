import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-operations";
import { asAction, onOffEncoders } from "@/nodes/encoders";
import { nodeClassType } from "@/nodes/features";
import { CONTROL_SCHEDULER_BINARY } from "@/nodes/scheduler";
import { reported, testHome } from "@/nodes/test-home";
import { encodeWeekly, type PlatformWeek, weekOf } from "@/nodes/weekly";
import { getAlertItems } from "@/state/alerts/selectors";
import { changeHeatingMode, setHeatingTarget } from "@/state/heating-control/heating-changes";
import { getHeatingTarget, getMode } from "@/state/heating-control/readers";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { generic } from "@/texts/feedback";
import { getStoredSchedule } from "./config";
import { saveSchedule } from "./save";

vi.mock("@/channel/node-operations", () => ({ sendNodeUpdate: vi.fn() }));

const ZONE = "zone1-heating";
const allDay = (target: number) => [{ start: 0, value: { target } }];
const everyDay = (target: number) =>
  Object.fromEntries(
    ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"].map((day) => [
      day,
      allDay(target),
    ]),
  );
let store: TestStore;

beforeEach(async () => {
  vi.mocked(sendNodeUpdate).mockReset().mockResolvedValue();
  store = await openTestHome();
  store.setChannel(true);
});

const zone = () => [getMode(store.getState(), ZONE), getHeatingTarget(store.getState(), ZONE)];
const stored = () => getStoredSchedule(store.getState(), { id: ZONE });
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);
/** What the last write has set. */
const written = () => vi.mocked(sendNodeUpdate).mock.lastCall?.[1].map(({ attribute }) => attribute);

it("has a zone that follows its week do at once what the new one wants", async () => {
  await store.dispatch(changeHeatingMode(ZONE, "SCHEDULE"));
  expect(await store.dispatch(saveSchedule(ZONE, { schedule: everyDay(24) }))).toBe(true);
  expect(zone()).toEqual(["SCHEDULE", 24]);
  expect(written()).toEqual(["targetHeatTemperature", "heatSchedule"]);
});

it.each([
  ["in another mode", () => changeHeatingMode(ZONE, "MANUAL"), ["MANUAL", 20]],
  ["with a target set by hand", () => setHeatingTarget(ZONE, 23), ["SCHEDULE", 23]],
])("changes nothing but the week of a zone %s", async (_, change, expected) => {
  await store.dispatch(changeHeatingMode(ZONE, "SCHEDULE"));
  await store.dispatch(change());
  await store.dispatch(saveSchedule(ZONE, { schedule: everyDay(24) }));
  expect(written()).toEqual(["heatSchedule"]);
  expect(zone()).toEqual(expected);
  expect(stored()?.sunday).toEqual(allDay(24));
});

it.each([
  ["that is as its week wants it is switched with the week", "ON", ["plug", "scheduler"]],
  ["that was switched by hand stays as it is", "OFF", ["scheduler"]],
])("a plug %s", async (_, status, expected) => {
  const switchTo = (value: string) => [asAction(onOffEncoders.mode(value))];
  const scheduler = {
    "enable_actions_v1.enabled": true,
    "schedule_v1.schedule": encodeWeekly(
      weekOf(() => [{ start: 0, value: "ON" }]),
      6,
      switchTo,
    ),
    "links_v1.links": [{ bindingGroupId: "CONSUMER", boundNode: "plug" }],
  };
  const plug = { "device_management_v1.productType": "ACTIVE_PLUG", "on_off_device_v1.mode": status };
  store = await openTestHome([
    ...testHome(),
    {
      id: "plug",
      nodeType: nodeClassType("smartplug"),
      parentNodeId: "hub",
      featureAttributes: reported(plug),
    },
    {
      id: "scheduler",
      nodeType: CONTROL_SCHEDULER_BINARY,
      parentNodeId: "hub",
      featureAttributes: reported(scheduler),
    },
  ]);
  const schedule = weekOf(() => [{ start: 0, value: { status: "OFF" } }]);
  await store.dispatch(saveSchedule("plug", { schedule }));
  expect(store.platform.writeNode.mock.calls.map(([id]) => id)).toEqual(expected);
});

it("builds each save on what the one before has left", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
  const saves = [{ monday: allDay(21) }, { tuesday: allDay(22) }, { wednesday: allDay(23) }].map((schedule) =>
    store.dispatch(saveSchedule(ZONE, { schedule })),
  );
  expect(await Promise.all(saves)).toEqual([false, true, true]);
  const week = vi.mocked(sendNodeUpdate).mock.lastCall?.[1][0]?.value as PlatformWeek;
  expect(week.setpoints.slice(0, 4).map(({ actions }) => actions[0]?.value)).toEqual([18, 22, 23, 18]);
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});

it("fails with one message for a product that is gone, and for one without a week", async () => {
  expect(await store.dispatch(saveSchedule("gone", { schedule: everyDay(21) }))).toBe(false);
  expect(await store.dispatch(saveSchedule("hub", { schedule: everyDay(21) }))).toBe(false);
  expect(alerts()).toEqual([generic.SAVE_FAILED]);
});
