import { beforeEach, expect, it, vi } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { requestAlert } from "@/state/alerts/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists, watchEvery } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import { trvCalibrationFlagsSagas, trvCalibrationSagas } from "./calibration-workflows";
import { TRV_CALIBRATION_COMPLETE_SEEN, TRV_CALIBRATION_INCOMPLETE_SEEN } from "./constants";
import { buildSeenKey, getTrvCalibrationStatus } from "./selectors";

const VALVE = "kitchen-valve";
const [WINDOW, DOOR] = ["bedroom-window-valve", "bedroom-door-valve"] as const;

let store: TestStore;
/** The valves that refuse whatever they are told. */
let stubborn: string[];
/** What valves were told, in order. */
let told: string[];
/** Until when they take to answer. */
let answers: Promise<void>;
/** Told of each alert that the user gets. */
const alert = vi.fn(function* () {});
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
  [stubborn, told, answers] = [[], [], Promise.resolve()];
  alert.mockClear();
  store.platform.answer.mockImplementation(async (request, body) => {
    const [, id] = /POST .*nodes\/trv\/([\w-]+)/.exec(request) ?? [];
    if (!id) return Response.json({});
    told.push(`${id} ${(body as { calibrationStatus: string }).calibrationStatus}`);
    await answers;
    return Response.json({}, { status: stubborn.includes(id) ? 400 : 200 });
  });
  await store.runWorkflow(startWatcherLists, [
    trvCalibrationSagas,
    trvCalibrationFlagsSagas,
    [watchEvery(requestAlert, alert)],
  ]);
});

const statusOf = (id: string) => getTrvCalibrationStatus(store.getState(), { id });
/** What this phone has told of a valve: of a success, and of a failure. */
const seen = (id: string) =>
  [TRV_CALIBRATION_COMPLETE_SEEN, TRV_CALIBRATION_INCOMPLETE_SEEN].map((setting) =>
    store.getState().appSettings.settings.getIn([setting, buildSeenKey(id)]),
  );
const run = (request: typeof actions.startTrvCalibration | typeof actions.stopTrvCalibration, id: string) =>
  new Promise<void>((resolve) => void store.dispatch(request({ deviceId: id, onComplete: resolve })));
const report = (id: string, status: string, more: Record<string, unknown> = {}) =>
  store.dispatch(
    changeNodes("home", [id], (node) =>
      withAttributes(node, reported({ "trv_calibration_v1.status": status, ...more }, Date.now())),
    ),
  );

it("starts the valves of a group that need it, and tells of a refusal once", async () => {
  stubborn = [WINDOW];
  await run(actions.startTrvCalibration, DOOR);
  expect(told).toEqual([`${WINDOW} CALIBRATING`, `${DOOR} CALIBRATING`]);
  expect([WINDOW, DOOR].map(statusOf)).toEqual(["NOT_CALIBRATED", "CALIBRATING"]);
  expect([WINDOW, DOOR].map(seen)).toEqual([
    [undefined, undefined],
    [false, false],
  ]);
  expect(alert).toHaveBeenCalledOnce();
  stubborn = [WINDOW, DOOR];
  report(DOOR, "NOT_CALIBRATED");
  await run(actions.startTrvCalibration, DOOR);
  expect(alert).toHaveBeenCalledTimes(2);
});

it("tells all valves of a group to start, and of how that ends, though the page goes before they answer", async () => {
  let answer: () => void = () => undefined;
  answers = new Promise((resolve) => (answer = resolve));
  const order = run(actions.startTrvCalibration, DOOR);
  await vi.waitFor(() => expect(told).toHaveLength(2));
  window.dispatchEvent(new Event("pagehide"));
  await vi.waitFor(() => expect([WINDOW, DOOR].map(seen)).toEqual(Array(2).fill([false, false])));
  window.dispatchEvent(new Event("pageshow"));
  // The user has come back, and hears of a refusal.
  stubborn = [DOOR];
  answer();
  await order;
  expect(alert).toHaveBeenCalledOnce();
});

it("starts nothing in a group whose valves are all calibrated", async () => {
  for (const id of [WINDOW, DOOR]) report(id, "CALIBRATED");
  await run(actions.startTrvCalibration, DOOR);
  expect(told).toEqual([]);
});

it("stops all valves of a group, or the one without a group, and has nothing to tell of them", async () => {
  report(WINDOW, "CALIBRATED");
  await run(actions.stopTrvCalibration, DOOR);
  await run(actions.stopTrvCalibration, VALVE);
  expect(told).toEqual([WINDOW, DOOR, VALVE].map((id) => `${id} CANCEL_CALIBRATION`));
  expect([WINDOW, DOOR, VALVE].map(seen)).toEqual(Array(3).fill([true, true]));
});

it("leaves a valve as it is that doesn't stop", async () => {
  report(VALVE, "CALIBRATING");
  store.dispatch(actions.beginCalibration({ deviceId: VALVE }));
  stubborn = [VALVE];
  await run(actions.stopTrvCalibration, VALVE);
  expect([statusOf(VALVE), seen(VALVE)]).toEqual(["CALIBRATING", [false, false]]);
});

it("doesn't tell of an old failure again when a valve gets new batteries, but of the next one", async () => {
  report(VALVE, "NOT_CALIBRATED", { "trv_calibration_v1.failureReason": "FAILED" });
  store.dispatch(actions.beginCalibration({ deviceId: VALVE }));
  expect(seen(VALVE)).toEqual([false, true]);
  await run(actions.startTrvCalibration, VALVE);
  expect(seen(VALVE)).toEqual([false, false]);
});
