import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { fakeOccupancy } from "@/nodes/hub/synthetic-nodes";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { channelStatusChanged } from "@/state/channel/actions";
import { loadConfig } from "@/state/config/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { startMimicMode, stopMimicMode } from "./actions";
import { messages } from "./messages";
import { initialState } from "./reducer";
import * as selectors from "./selectors";
import { mimicModeSagas } from "./workflows";

const MIMIC_NODE = "elm-road-hub-mimic-mode";
const ITEMS = [
  { id: "kitchen-light", include: true },
  { id: "desk-light", include: false },
  { id: "upstairs-lights", include: true },
];
const SETTINGS = { enabled: true, start: "9:30", end: "22:30" };
const SAVED = { ...SETTINGS, start: "09:30", consumers: ["kitchen-light", "upstairs-lights"] };

let store: TestStore;

async function open(change: (nodes: Node[]) => Node[] = (nodes) => nodes, isEnabled = false) {
  const { graph } = new SimulatedHome();
  graph.report(MIMIC_NODE, toReport({ "enable_actions_v1.enabled": isEnabled }));
  store = await openTestHome(change(graph.all("elm-road")));
  store.platform.answer.mockImplementation(async (_, body) => Response.json(body ?? {}));
  void store.runWorkflow(startWatcherLists, [mimicModeSagas]);
}
beforeEach(() => open());

const start = () => store.dispatch(startMimicMode({ ...SETTINGS, items: ITEMS }));
const settings = () => selectors.getMimicSettings(store.getState());
const record = () => store.getState().mimicMode;
const alerts = () => getAlertItems(store.getState());
const requests = () => store.platform.answer.mock.calls.filter(([request]) => request.includes("mimic-mode"));

it("saves the settings by the platform's own address without the channel, and shows them at once", async () => {
  start();
  expect(record()).toMatchObject({ starting: true, updating: true });
  await vi.waitFor(() => expect(settings()).toEqual(SAVED));
  await vi.waitFor(() => expect(record()).toMatchObject({ ...SAVED, starting: false, dataObtained: true }));
  expect(requests()).toEqual([["POST /mimic-mode?homeId=home", SAVED]]);
});

it("has the hub save them while it is connected", async () => {
  store.setChannel(true);
  store.dispatch(
    channelStatusChanged({ isConnected: true, isDisabled: false, isOffline: false, hubId: "elm-road-hub" }),
  );
  start();
  await vi.waitFor(() => expect(record()).toMatchObject({ ...SAVED, updating: false }));
  expect(settings()).toEqual(SAVED);
  expect(sendNodeUpdate).toHaveBeenCalledOnce();
  expect(requests()).toEqual([]);
});

it.each([
  ["a start", start, generic.NOT_ALLOWED],
  ["a stop", () => store.dispatch(stopMimicMode()), messages.stopFailed],
])("takes back %s that the home refuses, and says so", async (_, act, told) => {
  await open(undefined, true);
  const before = settings();
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 403 }));
  act();
  await vi.waitFor(() => expect(settings()).not.toEqual(before));
  await vi.waitFor(() => expect(record()).toEqual(initialState));
  expect(settings()).toEqual(before);
  expect(alerts().map(({ text }) => text)).toEqual([told]);
});

it("has the home create once what holds the settings, and shows these meanwhile", async () => {
  const { graph } = new SimulatedHome();
  graph.report(MIMIC_NODE, toReport({ "enable_actions_v1.enabled": true }));
  await open((nodes) => nodes.filter((node) => !fakeOccupancy.isProfile(node)));
  let isThere = false;
  store.platform.answer.mockImplementation(async (request, body) => {
    if (request.includes("poll")) return Response.json({ nodes: [isThere ? { id: MIMIC_NODE } : {}] });
    return Response.json({ ...(body as object), poll: isThere ? undefined : "request" });
  });
  start();
  await vi.waitFor(() => expect(requests()).toHaveLength(1));
  const shown = new Set<number>();
  store.subscribe(() => void shown.add(settings().consumers.length));
  store.dispatch(stopMimicMode());
  expect(settings()).toEqual({ ...SAVED, enabled: false });
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(requests()).toHaveLength(1);

  isThere = true;
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: graph.all("elm-road") }));
  await vi.waitFor(() => expect(requests().at(-1)?.[1]).toEqual({ enabled: false }));
  await vi.waitFor(() => expect(record()).toMatchObject({ stopping: false, pollForNodeCreation: "" }));
  expect(settings().enabled).toBe(false);
  expect(shown).not.toContain(0);
});

it("controls the lights that it names, those in a group that it names, and no others", async () => {
  const isControlled = (id: string) => selectors.getIsProductInMimicMode(store.getState(), { id });
  const controlled = () =>
    ["kitchen-light", "upstairs-lights", "bedroom-light", "living-room-light"].filter(isControlled);
  expect(controlled()).toEqual([]);
  start();
  await vi.waitFor(() => expect(controlled()).toEqual(["kitchen-light", "upstairs-lights", "bedroom-light"]));
  store.dispatch(loadConfig({ config: { features: { mimicMode: false } } }));
  expect(controlled()).toEqual([]);
});

it("offers groups, and lights that are in none", () => {
  const ids = selectors.getMimicCandidates(store.getState()).map(({ id }) => id);
  expect(ids).toContain("upstairs-lights");
  expect(ids).toContain("kitchen-light");
  expect(ids).not.toContain("bedroom-light");
  expect(ids).not.toContain("lamp-plug");
});

it("still names a light that has joined a group since it was chosen", async () => {
  const links = [{ bindingGroupId: "consumers", boundNode: "living-room-light" }];
  const join = (node: Node) => withReports(node, reported({ "links_v1.links": links }));
  await open((nodes) => nodes.map((node) => (node.id === "upstairs-lights" ? join(node) : node)));
  expect(selectors.getMimicCandidates(store.getState()).map(({ id }) => id)).toContain("living-room-light");
});
