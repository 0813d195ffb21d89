import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { nodeClassType } from "@/nodes/features";
import { stateToActions } from "@/nodes/lights/light-encoder";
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

const [on, off, dimmed] = [{ status: "ON" }, { status: "OFF" }, { status: "ON", brightness: 80 }];

it.each([
  ["plug that is as its week wants it is switched with the week", "smartplug", "ON", on, off, ["it", "week"]],
  ["plug that was switched by hand stays as it is", "smartplug", "OFF", on, off, ["week"]],
  [
    "light that was dimmed by hand stays so if nothing new is wanted",
    "light",
    "ON",
    dimmed,
    dimmed,
    ["week"],
  ],
])("a %s", async (_, nodeClass, mode, held, wanted, written) => {
  const allWeek = <Value>(value: Value) => weekOf(() => [{ start: 0, value }]);
  const scheduler = {
    "enable_actions_v1.enabled": true,
    "schedule_v1.schedule": encodeWeekly(allWeek(held), 6, stateToActions),
    "links_v1.links": [{ bindingGroupId: "CONSUMER", boundNode: "it" }],
  };
  const inHub = (id: string, nodeType: string, values: object) => ({
    id,
    nodeType,
    parentNodeId: "hub",
    featureAttributes: reported({ ...values }),
  });
  store = await openTestHome([
    ...testHome(),
    inHub("it", nodeClassType(nodeClass), {
      "on_off_device_v1.mode": mode,
      "dimmable_light_v1.brightness": 30,
    }),
    inHub("week", CONTROL_SCHEDULER_BINARY, scheduler),
  ]);
  await store.dispatch(saveSchedule("it", { schedule: allWeek(wanted) }));
  expect(store.platform.writeNode.mock.calls.map(([id]) => id)).toEqual(written);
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

it("loses none of several changes to a week when the page goes before they are answered", async () => {
  const { dispatch, platform } = store;
  let answer: () => void = () => undefined;
  const open = new Promise<void>((resolve) => {
    answer = resolve;
  });
  vi.mocked(sendNodeUpdate).mockReturnValue(open);
  const changes = (["friday", "thursday", "monday"] as const).map((day, place) =>
    dispatch(saveSchedule(ZONE, { schedule: { [day]: allDay(26 + place) } })),
  );
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalled());
  window.dispatchEvent(new Event("pagehide"));
  await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledOnce());
  const [, body] = platform.writeNode.mock.lastCall ?? [];
  const { nodes } = body as {
    nodes: { features: Record<string, Record<string, { targetValue: PlatformWeek }>> }[];
  };
  const { setpoints } = nodes[0]?.features.heating_thermostat_v1?.heatSchedule?.targetValue ?? {};
  expect(setpoints?.map(({ actions }) => actions[0]?.value)).toEqual([28, 18, 18, 27, 26, 18, 18]);
  window.dispatchEvent(new Event("pageshow"));
  answer();
  expect(await Promise.all(changes)).toEqual([true, true, true]);
});
