/*
 * Drives the valve journey by its events over the real navigation stack, with a mocked dispatch
 * and fake timers. Each test opens the journey on its intro screen, sends it a list of words and
 * then checks the state, the screens on the stack and the actions dispatched. Screens that the
 * table lacks are filled in before each test and taken out after it, so that pushing them works.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { stackHost } from "@/navigation/stack-host";
import * as actions from "./actions";
import { getAnalyticsScreenName, valves } from "./journey";

type Word = string | [event: string, payload: object];

const own = Object.values(screenIds).filter((id) => id.startsWith("Corvel-install-trv-"));
/**
 * Taken before any test adds a screen, so the clean-up deletes only what the set-up has added.
 */
const built = new Set(screens.keys());
const dispatch = vi.fn();
/**
 * Keeps the part of an action type after its last slash, so that "some/STOP_DISCOVERY" counts as
 * "STOP_DISCOVERY".
 */
const told = () => dispatch.mock.calls.map(([{ type }]) => type.split("/").at(-1));
const count = (type: string) => told().filter((name) => name === type).length;
/**
 * Navigation is asynchronous: the timers have to advance and the promises to settle before the
 * next word is sent.
 */
const wait = () => vi.advanceTimersByTimeAsync(10);

let run: ReturnType<typeof valves.create>;
async function say(words: readonly Word[]) {
  for (const word of words) {
    // Brings both kinds of word to one argument list: "NEXT" becomes ["NEXT"], and a pair in an
    // array is flattened by one level to the event and its payload.
    valves.send(...([word].flat() as [string, object?]));
    await wait();
  }
}
async function open(context: object) {
  await corvelNavigate.push(screenIds.installTRVIntro);
  run = valves.create({ dispatch, ...context });
}

beforeEach(async () => {
  vi.useFakeTimers();
  for (const id of [screenIds.install, ...own]) if (!built.has(id)) screens.set(id, async () => () => null);
  await corvelNavigate.setRoot(screenIds.postAuth);
  await corvelNavigate.push(screenIds.install);
});
afterEach(async () => {
  // Leaves the install screens before their entries go from the table.
  await corvelNavigate.setRoot(screenIds.login);
  for (const id of [screenIds.install, ...own]) if (!built.has(id)) screens.delete(id);
  vi.useRealTimers();
  vi.clearAllMocks();
});

/**
 * From INTRO by WIZARD, FITTING and ENTER_MOUNTING_MODE to PAIRING_WITH_HUB. `NAME` then finds a
 * valve and goes on to SET_VALVE_NAME.
 */
const PAIR = ["NEXT", "NEXT", "NEXT", "NEXT"];
const FOUND: Word = ["DISCOVERY_COMPLETE", { deviceIds: ["attic"] }];
const NAME = [...PAIR, FOUND, "NEXT"];

it.each<[object, Word[], string[]]>([
  [{ numberOfZones: 0 }, ["NEXT", "NEXT"], ["SET_VALVE_POSITION", "CONNECTED_TO_CORVEL"]],
  [
    { numberOfZones: 1 },
    ["NEXT", "CONTINUE", "NEXT"],
    ["SET_HEAT_ON_DEMAND", "SET_VALVE_POSITION", "CONNECTED_TO_CORVEL"],
  ],
  [
    { numberOfZones: 2, hasGroups: true },
    ["NEXT", "NEXT", "NEXT", "NEXT", "CONTINUE"],
    ["SET_ZONE", "SET_HEAT_ON_DEMAND", "SET_VALVE_POSITION", "SET_GROUP", "CONNECTED_TO_CORVEL"],
  ],
])("asks in a home with %j only for what it has, forwards and back", async (context, words, states) => {
  await open(context);
  await say(NAME);
  const seen: string[] = [];
  for (const word of words) {
    await say([word]);
    seen.push(run.getState().name);
  }
  expect(seen).toEqual(states);
  expect(dispatch).toHaveBeenCalledWith(actions.endMounting({ deviceIds: ["attic"] }));
  run.leave();

  await corvelNavigate.popTo(screenIds.install);
  await open(context);
  // Stops one page short of CONNECTED_TO_CORVEL, which has no way back.
  await say([...NAME, ...words.slice(0, -1)]);
  // The last state was not reached and the one before it is where the user stands, so both are cut
  // off. With one zone that leaves SET_VALVE_NAME and SET_HEAT_ON_DEMAND, met in reverse order.
  for (const state of ["SET_VALVE_NAME", ...states].slice(0, -2).reverse()) {
    await say(["BACK"]);
    expect(run.getState().name).toBe(state);
  }
});

it("goes on searching under the help pages, and counts a valve that is found there", async () => {
  await open({});
  const [resolve, reject] = [vi.fn(), vi.fn()];
  await say([...PAIR, ["START_DISCOVERY", { resolve, reject }], "HELP", "HELP"]);
  expect(dispatch).toHaveBeenCalledWith(actions.startDiscovery(resolve, reject));
  expect(run.getState().name).toBe("RESET_RADIATOR_VALVE_HELP");
  // Both steps so far led from one pairing page to another, which must not stop the search.
  expect(count("STOP_DISCOVERY")).toBe(0);
  await say(["CONTINUE", FOUND, "BACK"]);
  expect(run.getState().name).toBe("HUB_PAIRING_HELP");
  expect([count("START_SEARCH_TRV_CONTROL"), run.getState().context.newValveIds]).toEqual([1, ["attic"]]);
  await say(["BACK", "BACK"]);
  // Only the last BACK leaves the pairing pages, so the search is stopped once, not once for each
  // page.
  expect(count("STOP_DISCOVERY")).toBe(1);
  expect(corvelNavigate.currentScreenId).toBe(screenIds.install);
});

it("ends the search when its pages are left by another way", async () => {
  await open({});
  await say([...PAIR, "HELP"]);
  await corvelNavigate.popToRoot();
  await wait();
  expect([count("STOP_DISCOVERY"), count("STOP_SEARCH_TRV_CONTROL")]).toEqual([1, 1]);
});

it("sets up the next valve with nothing chosen, and remembers the first for the calibration", async () => {
  await open({});
  const choose: Word = [
    "UPDATE_CONTEXT",
    { payload: { selectedZoneId: "upstairs", selectedAutoboost: true } },
  ];
  await say([...NAME, choose, "NEXT", "NEXT"]);
  const propsOf = (id: string) => stackHost.getScreens().find((screen) => screen.id === id)?.props;
  expect(propsOf(screenIds.installTRVConnectedToCorvel)).toMatchObject({ selectedZoneId: "upstairs" });
  // POP_BACK runs `beginInstallation`, which should reset the installation exactly once although
  // the journey doesn't end.
  const resets = count("END_INSTALLATION");
  await say(["POP_BACK"]);
  expect(corvelNavigate.currentScreenId).toBe(screenIds.installTRVFitting);
  expect(count("END_INSTALLATION")).toBe(resets + 1);

  // The home has no zones here, so SET_VALVE_NAME leads straight to SET_VALVE_POSITION, and the
  // last word opens CONNECTED_TO_CORVEL for the second valve.
  await say(["NEXT", "NEXT", ["DISCOVERY_COMPLETE", { deviceIds: ["cellar"] }], "NEXT", "NEXT", "NEXT"]);
  expect(propsOf(screenIds.installTRVConnectedToCorvel)).toMatchObject({
    selectedZoneId: undefined,
    valveIds: ["attic", "cellar"],
  });
  expect(dispatch).toHaveBeenCalledWith(actions.endMounting({ deviceIds: ["cellar"] }));
  await say(["NEXT", "NEXT", "NEXT", "NEXT"]);
  expect(corvelNavigate.screenIdStack).toEqual([screenIds.postAuth]);
});

it("names its pages for analytics after their states", async () => {
  expect(getAnalyticsScreenName("CONNECTED_TO_CORVEL")).toBe("trv.install.connected-to-corvel");
  await open({ numberOfZones: 1 });
  // With one zone the last NEXT opens SET_HEAT_ON_DEMAND, so the press has to be reported under
  // that page.
  await say([...NAME, "NEXT", ["TRACK", { trackingEvent: "tapHodLater" }]]);
  expect(JSON.stringify(dispatch.mock.lastCall)).toContain("tapHodLater");
  expect(JSON.stringify(dispatch.mock.lastCall)).toContain("trv.install.set-heat-on-demand");
});
