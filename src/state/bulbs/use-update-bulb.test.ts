import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { withAttributes, withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { NewNode, Node } from "@/nodes/types";
import { now } from "@/phone/clock";
import { getAlertItems } from "@/state/alerts/selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getProductItemById } from "@/state/products/selectors";
import { saveSchedule } from "@/state/schedules/save";
import { generic } from "@/texts/feedback";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { getIsBulbOrBulbsGroupItselfOn } from "./selectors";
import { changeBulb } from "./use-update-bulb";

const PLUG = "garage-plug";
const LIGHT = "bedroom-light";
const SILENT = "hallway-light";
const GROUP = "upstairs-lights";
/** At that time the default week wants whatever follows it to be on. */
const MORNING = Date.parse("2024-07-10T07:00:00+01:00");
let store: TestStore;
let nodes: Node[];

beforeEach(async () => {
  vi.setSystemTime(MORNING);
  nodes = new SimulatedHome().graph.all("elm-road");
  store = await openTestHome(nodes);
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
});

const createdNodes = () => nodes.filter(({ id }) => id.startsWith("new"));
const plug = () => getProductItemById(store.getState(), { id: PLUG })?.state;
const written = () => store.platform.writeNode.mock.calls.map(([id]) => id);
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);

/** Makes of what the app creates a node that shows once the app asks for it. */
function createNodes() {
  store.platform.answer.mockImplementation(async (request, body) => {
    if (request.startsWith("POST")) {
      const [{ nodeType, features = {} }] = (body as { nodes: [NewNode] }).nodes;
      const values = Object.entries(features).flatMap(([feature, attributes]) =>
        Object.entries(attributes).map(([name, { targetValue }]) => [`${feature}.${name}`, targetValue]),
      );
      const id = `new-${createdNodes().length}`;
      nodes = [...nodes, { id, nodeType, featureAttributes: reported(Object.fromEntries(values)) }];
    }
    return Response.json({ nodes: createdNodes() });
  });
}

it("gives a plug one scheduler, however often and however its week is asked for", async () => {
  createNodes();
  const monday = [{ start: 0, value: { status: "ON" } }];
  const results = await Promise.all([
    store.dispatch(changeBulb(PLUG, { mode: "SCHEDULE" })),
    store.dispatch(changeBulb(PLUG, { mode: "SCHEDULE" })),
    store.dispatch(saveSchedule(PLUG, { schedule: { monday } })),
    store.dispatch(changeBulb(PLUG, { mode: "MANUAL" })),
  ]);
  expect(results).toEqual([true, true, true, true]);
  expect(createdNodes()).toHaveLength(1);
  expect(plug()).toMatchObject({ mode: "MANUAL", schedule: { monday } });
});

it("puts what begins to follow its week into the state that this wants now, also without a scheduler", async () => {
  createNodes();
  expect(plug()).toMatchObject({ mode: "MANUAL", status: "OFF" });
  await store.dispatch(changeBulb(PLUG, { mode: "SCHEDULE" }));
  expect(plug()).toMatchObject({ mode: "SCHEDULE", status: "ON" });
  expect(written()).toEqual([PLUG]);
});

it("keeps a plug off that was turned off while its week was still being set up", async () => {
  createNodes();
  const choices = [{ mode: "SCHEDULE" }, { mode: "SCHEDULE" }, { status: "OFF" }] as const;
  await Promise.all(choices.map((choice) => store.dispatch(changeBulb(PLUG, choice))));
  expect(plug()).toMatchObject({ mode: "SCHEDULE", status: "OFF" });
});

it.each([{ isLeft: true }, { isLeft: false }])(
  "sends of several choices the last, also if the page goes before the first is answered: $isLeft",
  async ({ isLeft }) => {
    const { dispatch, platform } = store;
    let answer: () => void = () => undefined;
    const isOver = new Promise<void>((resolve) => (answer = resolve));
    platform.writeNode.mockImplementation(async () => {
      await isOver;
      return Response.json({});
    });
    const choose = (mode: "MANUAL" | "SCHEDULE") => dispatch(changeBulb("lamp-plug", { mode }));
    const changes = [choose("MANUAL")];
    await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledOnce());
    changes.push(choose("MANUAL"), choose("SCHEDULE"));
    if (isLeft) window.dispatchEvent(new Event("pagehide"));
    else answer();
    const ofScheduler = () => platform.writeNode.mock.calls.filter(([id]) => id === "lamp-plug-scheduler");
    await vi.waitFor(() => expect(ofScheduler()).toHaveLength(2));
    expect(JSON.stringify(ofScheduler())).toMatch(
      /"enabled":{"targetValue":false}.*"enabled":{"targetValue":true}/,
    );
    window.dispatchEvent(new Event("pageshow"));
    answer();
    expect(await Promise.all(changes)).toEqual([true, true, true]);
  },
);

it("sends nothing for a light without a scheduler that isn't to follow its week", async () => {
  expect(await store.dispatch(changeBulb("hallway-light", { mode: "MANUAL" }))).toBe(true);
  expect(written()).toEqual([]);
  const asked = store.platform.answer.mock.calls.filter(([request]) => request.includes("ostrel/nodes"));
  expect(asked).toEqual([]);
});

it("shows a refused change as it was, and tells of it once", async () => {
  store.platform.writeNode.mockResolvedValue(Response.json({}, { status: 400 }));
  const change = store.dispatch(changeBulb("living-room-light", { mode: "SCHEDULE", brightness: 20 }));
  expect(await change).toBe(false);
  const light = getProductItemById(store.getState(), { id: "living-room-light" });
  expect(light?.state).toMatchObject({ status: "ON", brightness: 80, mode: "SCHEDULE" });
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});

it("shows at once on the lights of a group what the group is asked for, until that is refused", async () => {
  const isOn = (id: string) => getIsBulbOrBulbsGroupItselfOn(store.getState(), id);
  const everyLight = () => ["upstairs-lights", "bedroom-light", "hallway-light"].map(isOn);
  const switching = store.dispatch(changeBulb("upstairs-lights", { status: "ON", name: "Upstairs" }));
  expect(everyLight()).toEqual([true, true, true]);
  expect(await switching).toBe(true);
  expect(written()).toEqual(["upstairs-lights"]);
  expect(getProductItemById(store.getState(), { id: "bedroom-light" })?.state.name).toBe("Bedroom light");

  store.platform.writeNode.mockResolvedValue(Response.json({}, { status: 400 }));
  await store.dispatch(changeBulb("upstairs-lights", { status: "OFF" }));
  await vi.waitFor(() => expect(everyLight()).toEqual([true, true, true]));
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});

it.each([
  { road: "the live connection", isConnected: true },
  { road: "HTTP", isConnected: false },
])(
  "shows a light as the home tells it once its report on a change of its group over $road is due",
  async ({ isConnected }) => {
    store.setChannel(isConnected);
    vi.useFakeTimers({ toFake: ["setTimeout"] });
    onTestFinished(() => void vi.useRealTimers());
    const isOn = (id: string) => getIsBulbOrBulbsGroupItselfOn(store.getState(), id);
    await store.dispatch(changeBulb("upstairs-lights", { status: "ON" }));
    expect(isOn(LIGHT)).toBe(true);
    // Its report hasn't come yet.
    const lit = reported({ "on_off_device_v1.mode": "ON" }, now());
    nodes = nodes.map((node) => (node.id === "hallway-light" ? withAttributes(node, lit) : node));
    await vi.advanceTimersByTimeAsync(5000);
    await vi.waitFor(() => expect(isOn(LIGHT)).toBe(false));
    expect(isOn("hallway-light")).toBe(true);
  },
);

it("sends what was pressed last for a light, however long its group takes", async () => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  store.platform.writeNode.mockImplementation(async () => {
    await wait(20_000);
    const off = reported({ "on_off_device_v1.mode": "OFF" }, now());
    store.dispatch(changeNodes("home", [LIGHT], (light) => withReports(light, off)));
    return Response.json({});
  });
  const turn = (id: string, status: "ON" | "OFF") => store.dispatch(changeBulb(id, { status }));
  const first = turn("upstairs-lights", "ON");
  await wait(1000);
  await Promise.all([first, turn("upstairs-lights", "OFF"), turn(LIGHT, "ON")]);
  expect(written()).toEqual(["upstairs-lights", "upstairs-lights", LIGHT]);
});

it("sets a group after its light, also if a busy service has turned the light's change away", async () => {
  store.platform.writeNode.mockResolvedValueOnce(Response.json({}, { status: 429 }));
  const presses = [
    [LIGHT, "ON"],
    ["upstairs-lights", "OFF"],
  ] as const;
  const switching = presses.map(([id, status]) => store.dispatch(changeBulb(id, { status })));
  expect(await Promise.all(switching)).toEqual([true, true]);
  expect(written()).toEqual([LIGHT, LIGHT, "upstairs-lights"]);
});

it("sets a group after its light also if both have waited for an earlier press of the group", async () => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  store.platform.writeNode.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 7000));
    return Response.json({});
  });
  const presses = ["upstairs-lights", LIGHT, "upstairs-lights"];
  const changes = [];
  for (const id of presses) {
    changes.push(store.dispatch(changeBulb(id, { status: "ON" })));
    await vi.advanceTimersByTimeAsync(1000);
  }
  await Promise.all(changes);
  expect(written()).toEqual(presses);
});

it.each([
  { presses: [GROUP, GROUP, GROUP], sent: [GROUP, GROUP], took: 2000 },
  { presses: [GROUP, GROUP, LIGHT, GROUP], sent: [GROUP, LIGHT, GROUP], took: 3000 },
  { presses: [SILENT, GROUP, GROUP, GROUP], sent: [SILENT, GROUP], took: 4100 },
])("sends the last press of a group as soon as it can: $presses", async ({ presses, sent, took }) => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  store.platform.writeNode.mockImplementation(async (id) => {
    await new Promise((resolve) => setTimeout(resolve, id === SILENT ? 30_000 : 1000));
    return Response.json({});
  });
  const start = Date.now();
  const changes = [];
  for (const id of presses) {
    changes.push(store.dispatch(changeBulb(id, { status: "ON" })));
    await vi.advanceTimersByTimeAsync(100);
  }
  await changes.at(-1);
  expect([written(), Date.now() - start]).toEqual([sent, took]);
  await Promise.all(changes);
});

it("sends what was pressed for a light though another one of its group is silent", async () => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  store.platform.writeNode.mockImplementation(async (id) => {
    if (id === LIGHT) await new Promise((resolve) => setTimeout(resolve, 30_000));
    return Response.json({});
  });
  const presses = [LIGHT, "upstairs-lights", "hallway-light"];
  const [silent, , other] = presses.map((id) => store.dispatch(changeBulb(id, { status: "ON" })));
  await Promise.race([silent, other]);
  expect(written()).toEqual(presses);
  await silent;
});

it("tells of a change to a light that is gone", async () => {
  expect(await store.dispatch(changeBulb("gone", { status: "ON" }))).toBe(false);
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});
