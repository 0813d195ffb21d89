import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { trackAction } from "@/state/analytics/actions";
import * as actions from "./actions";
import { getAnalyticsScreenName, guidedValves } from "./guided-journey";

type Word = string | [event: string, payload: object];

const dispatch = vi.fn();
const told = () => dispatch.mock.calls.map(([{ type }]) => type.split("/").at(-1));
const count = (type: string) => told().filter((name) => name === type).length;
const wait = (time = 10) => vi.advanceTimersByTimeAsync(time);

let run: ReturnType<typeof guidedValves.create>;
const state = () => run.getState().name;
async function say(...words: Word[]) {
  for (const word of words) {
    guidedValves.send(...([word].flat() as [string, object?]));
    await wait();
  }
}
async function open(context: object = {}) {
  await corvelNavigate.push(screenIds.installTrv);
  run = guidedValves.create({ dispatch, ...context });
  await say("CHECK_SUPPORT");
}

const own = Object.entries(screenIds).flatMap(([name, id]) => (/^(install)(Trv|$)/.test(name) ? [id] : []));
beforeEach(async () => {
  vi.useFakeTimers();
  for (const id of own) screens.set(id, async () => () => null);
  await corvelNavigate.setRoot(screenIds.postAuth);
  await corvelNavigate.push(screenIds.install);
});
afterEach(async () => {
  await corvelNavigate.setRoot(screenIds.login);
  for (const id of own) screens.delete(id);
  vi.useRealTimers();
  vi.clearAllMocks();
});

const SHAPE = ["NEXT", "NEXT", "NEXT", "NEXT", "NEXT"];
const shape = (valveShape: string): Word => ["NEXT", { valveShape }];
const position = (valvePosition: string): Word => ["NEXT", { valvePosition }];
const fits = (valveFit: string): Word => ["NEXT", { valveFit }];
const onThread = [shape("M30"), "NEXT"];
const overThread = [...onThread, position("OVER_SCREW_THREAD")];

it.each<[actions.Adaptor, Word[], string[]]>([
  ["M30", [...onThread, position("ON_TOP_OF_SCREW_THREAD")], ["M30_OVERVIEW", "FIT_M30"]],
  ["M30", [...overThread, fits("TIGHT")], ["ANGLED_M30_OVERVIEW", "FIT_ANGLED_M30"]],
  ["M28", [...overThread, fits("LOOSE")], ["M28_NOT_INCLUDED", "M28_OVERVIEW", "FIT_M28"]],
  ["RA", [shape("RA")], ["RA_OVERVIEW", "FIT_RA"]],
  ["GIACOMINI", [shape("GIACOMINI")], ["GIACOMINI_NOT_INCLUDED", "GIACOMINI_OVERVIEW", "FIT_GIACOMINI"]],
  ["CALEFFI", [shape("CALEFFI")], ["CALEFFI_NOT_INCLUDED", "CALEFFI_OVERVIEW", "FIT_CALEFFI"]],
])(
  "leads to the %s adaptor and from there to the batteries, and back the same way",
  async (adaptor, answers, pages) => {
    await open();
    await say(...SHAPE, ...answers);
    expect(dispatch).toHaveBeenCalledWith(actions.setAdaptor({ adaptor }));
    const way = [state()];
    const stack = [corvelNavigate.screenIdStack.length];
    for (const _ of pages) {
      await say("NEXT");
      way.push(state());
      stack.push(corvelNavigate.screenIdStack.length);
    }
    expect(way).toEqual([...pages, "INSERT_BATTERIES"]);
    for (const page of pages.toReversed()) {
      await say("BACK");
      stack.pop();
      expect([state(), corvelNavigate.screenIdStack.length]).toEqual([page, stack.at(-1)]);
    }
    await say(...answers.map(() => "BACK"));
    expect(state()).toBe("VALVE_SHAPE");
  },
);

it("leads back from the help to the page that has asked for it, and lets a radiator without adaptor go", async () => {
  await open();
  await say(...SHAPE, "HELP", "BACK");
  expect(state()).toBe("VALVE_SHAPE");
  await say(...overThread, fits("LOOSE"), "NEXT", "NEXT", "HELP", "BACK");
  expect(state()).toBe("FIT_M28");
  await say("BACK", "BACK", "BACK", "BACK", "BACK", ["IS_STUCK", { valveFit: "LOOSE" }], "BACK");
  expect(state()).toBe("ADAPTOR_GUIDE_SCREW_THREAD");
  await say("IS_STUCK", ["EXIT", { trackingEvent: "tapExit" }]);
  expect(corvelNavigate.currentScreenId).toBe(screenIds.install);
});

it("covers the check of the pin with its help, and counts a press for the page on which it was made", async () => {
  await open();
  await say("NEXT", "NEXT", "NEXT", "NEXT", ["IS_STUCK", { trackingEvent: "tapScreenHelp" }]);
  expect(corvelNavigate.openModals).toEqual(["InstallTrvValvePinCheckStuckModal"]);
  expect(dispatch).toHaveBeenCalledWith(trackAction("trv.install.valve-pin-check", "tapScreenHelp"));
  await say("CLOSE");
  expect([corvelNavigate.openModals, state()]).toEqual([[], "VALVE_PIN_CHECK"]);
});

it("refuses a hub of the first generation", async () => {
  await open({ isHubTavik1: true });
  expect(state()).toBe("NOT_SUPPORTED");
  await say("NEXT", "BACK");
  expect(corvelNavigate.currentScreenId).toBe(screenIds.install);
});

const SEARCH = [...SHAPE, shape("RA"), "NEXT", "NEXT", "NEXT", "NEXT", "NEXT"];
const found = (...types: string[]): Word => [
  "FOUND_DEVICES",
  { discoveredDevices: types.map((type, place) => ({ id: `new-${place}`, type })) },
];

it.each<[string, object, Word[], string]>([
  ["a valve", { hasMultipleZones: true, canEnableHeatOnDemand: true }, [found("trv")], "SELECT_ZONE"],
  ["a valve", { canEnableHeatOnDemand: true }, [found("trv", "activeplug")], "ENABLE_HEAT_ON_DEMAND"],
  ["a valve", {}, [found("trv")], "COMPLETE"],
  ["a plug", { hasMultipleZones: true }, [found("activeplug")], "COMPLETE_OTHER_DEVICES"],
  ["nothing", { hasMultipleZones: true }, [], "NO_DEVICE_FOUND"],
])("goes on with %s in a home with %j", async (_, context, words, page) => {
  await open(context);
  await say(...SEARCH, ...words, "DISCOVERY_COMPLETE");
  expect(state()).toBe(page);
  expect(count("STOP_DISCOVERY")).toBe(1);
});

it("helps when nothing is found in ten minutes or the search fails, and searches again", async () => {
  await open();
  await say(...SEARCH);
  await wait(600_000);
  expect(state()).toBe("NO_DEVICE_FOUND");
  // The page about the valve's screen is in the stack already.
  await say("HELP", "HELP", "BACK", "NEXT");
  expect(corvelNavigate.currentScreenId).toBe(screenIds.installTrvNoDeviceFound);
  await say("NEXT");
  expect([state(), count("START_DISCOVERY")]).toEqual(["DISCOVERY", 2]);
  const [search] = dispatch.mock.calls.findLast(([action]) => actions.startDiscovery.match(action)) ?? [];
  search.payload.reject("The hub refuses");
  await wait();
  expect(state()).toBe("NO_DEVICE_FOUND");
  await say("BACK");
  expect(corvelNavigate.currentScreenId).toBe(screenIds.installTrvFitOntoRadiator);
});

it("keeps a valve that was found, though the search ends or its control stays away", async () => {
  await open();
  await say(...SEARCH, found("trv"));
  await wait(600_000);
  expect([state(), count("STOP_DISCOVERY")]).toEqual(["DISCOVERY", 1]);
  await say("CONTINUE");
  await wait(180_000);
  expect([count("STOP_SEARCH_TRV_CONTROL"), count("REQUEST_ALERT")]).toEqual([1, 1]);
  await say("CONTINUE", "BACK", "NEXT");
  expect([state(), count("START_SEARCH_TRV_CONTROL"), count("START_DISCOVERY")]).toEqual([
    "FINDING_CONTROLS",
    3,
    1,
  ]);
  await say("DISCOVERY_COMPLETE");
  expect(dispatch).toHaveBeenCalledWith(actions.endMounting({ deviceIds: ["new-0"] }));
});

it("begins the next valve with nothing known, and ends at the dashboard", async () => {
  await open();
  await say(...SEARCH, found("trv"), "DISCOVERY_COMPLETE");
  const resets = count("END_INSTALLATION");
  await say("INSTALL_ANOTHER");
  expect(corvelNavigate.currentScreenId).toBe(screenIds.installTrvBeforeYouStart);
  expect(run.getState().context).toMatchObject({ adaptor: undefined, numberOfTRVs: 0 });
  expect(count("END_INSTALLATION")).toBe(resets + 1);
  await say(
    "NEXT",
    "NEXT",
    "NEXT",
    ...SEARCH.slice(SHAPE.length),
    found("trv"),
    "DISCOVERY_COMPLETE",
    "EXIT",
  );
  expect(corvelNavigate.screenIdStack).toEqual([screenIds.postAuth]);
});

it("names its pages for analytics, also those without a name of their own", () => {
  expect(getAnalyticsScreenName("FIT_GIACOMINI")).toBe("trv.install.adaptor-giacomini-m30-fit");
  expect(getAnalyticsScreenName("SELECT_ZONE")).toBe("trv.install.select-zone");
});
