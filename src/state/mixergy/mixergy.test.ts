import { beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getToasts } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { setTargetCharge } from "./actions";
import * as selectors from "./selectors";
import { mixergySagas } from "./workflows";

const id = "hot-water-tank";
const feature = "mixergy_hot_water_tank_v1";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road").filter((node) => node.id === id));
  connectSession({ ...session(), getConfig: (key) => `https://corvel.example/${key}` });
  void store.runWorkflow(startWatcherLists, [mixergySagas]);
});
const state = () => store.getState();

it.each<[source: string, target: number, charge: number | undefined, seen: unknown[]]>([
  ["BOOST", 80, 80, [80, 80, false, false, false]],
  ["BOOST", 81, 80, [80, 81, true, false, true]],
  ["BOOST", 80.4, 79.6, [80, 80, false, false, false]],
  ["BOOST", 49.5, 49.4, [49, 50, true, false, true]],
  ["SCHEDULE", 40, 70, [70, 40, false, true, true]],
  ["SCHEDULE", 40, undefined, [0, 40, false, true, true]],
])("reads a tank that heats by %s to %d with %d", (targetChargeSource, targetCharge, charge, seen) => {
  const values = { targetChargeSource, targetCharge, charge };
  const attributes = Object.entries(values).map(([name, value]) => [`${feature}.${name}`, value]);
  const report = reported(Object.fromEntries(attributes), Date.now() + 1000);
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, report)));
  const { getCharge, getTargetCharge, getIsBoostHeating, getIsScheduledHeating, getIsHeating } = selectors;
  const read = [getCharge, getTargetCharge, getIsBoostHeating, getIsScheduledHeating, getIsHeating];
  expect(read.map((select) => select(state(), { id }))).toEqual(seen);
});

/** Answers a request when the test says so. */
function holdAnswers() {
  const answers: ((response: Response) => void)[] = [];
  store.platform.answer.mockImplementation(async (request) =>
    request.startsWith("PUT") ? new Promise((resolve) => void answers.push(resolve)) : Response.json({}),
  );
  return answers;
}
const readCount = () => store.platform.readNodes.mock.calls.length;

it("asks the maker for a new target, and reads the home again once that is taken", async () => {
  const [answers, reads, resolve] = [holdAnswers(), readCount(), vi.fn()];
  store.dispatch(setTargetCharge({ id, targetCharge: 75 }, { resolve }));
  expect(selectors.getIsUpdating(state())).toBe(true);
  await vi.waitUntil(() => answers.length === 1);
  expect(store.platform.answer).toHaveBeenCalledWith(
    `PUT https://corvel.example/mixergy:registerDeviceURL/${id}/state`,
    { features: { mixergy_hotwater_tank_v1: { targetCharge: 75 } } },
  );
  // It has nothing to say.
  answers[0]?.(new Response(null, { status: 204 }));
  await vi.waitUntil(() => !selectors.getIsUpdating(state()));
  await vi.waitUntil(() => resolve.mock.calls.length > 0);
  expect([readCount() > reads, resolve.mock.calls]).toEqual([true, [[undefined]]]);
});

it.each([
  { what: "a cancelled boost", target: 0, held: { targetChargeSource: "SCHEDULE" }, toasts: 0 },
  { what: "a boost to less than there is", target: 40, held: { targetChargeSource: "SCHEDULE" }, toasts: 0 },
  { what: "a boost that goes on", target: 0, held: { targetChargeSource: "BOOST" }, toasts: 1 },
])(
  "sees by the tank what has become of $what when the answer gets lost",
  async ({ target, held, toasts }) => {
    vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
    store.platform.answer.mockImplementation(async (request) => {
      if (request.startsWith("PUT")) throw new TypeError("Failed to fetch");
      return Response.json({ id, type: "mixergy", state: { charge: 65, targetCharge: 80, ...held } });
    });
    const resolve = vi.fn();
    store.dispatch(setTargetCharge({ id, targetCharge: target }, { resolve }));
    await vi.waitFor(() => expect(resolve).toHaveBeenCalled());
    expect(getToasts(state())).toHaveLength(toasts);
    vi.useRealTimers();
  },
);

it("tells once of a refusal, and only of that of the last target", async () => {
  const [answers, reads, resolve] = [holdAnswers(), readCount(), vi.fn()];
  for (const targetCharge of [70, 75]) store.dispatch(setTargetCharge({ id, targetCharge }, { resolve }));
  await vi.waitUntil(() => answers.length === 2);
  for (const answer of answers) answer(Response.json({}, { status: 400 }));
  await vi.waitUntil(() => !selectors.getIsUpdating(state()));
  expect(getToasts(state()).map((toast) => toast.id)).toEqual(["MIXERGY_COULD_NOT_UPDATE"]);
  expect([resolve.mock.calls, readCount()]).toEqual([[[], [expect.any(Error)]], reads]);
});

it("ends the wait of a home that the user has left, and tells the next one nothing", async () => {
  const homes = ["home", "other"].map((homeId) => ({ id: homeId, name: homeId }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  const isWaiting = (homeId: string) => state().homes.state[homeId]?.mixergy.isUpdating;
  const answers = holdAnswers();
  store.dispatch(setTargetCharge({ id, targetCharge: 70 }));
  store.dispatch(switchHome({ homeId: "other" }));
  store.dispatch(setTargetCharge({ id: "other-tank", targetCharge: 70 }));
  expect([isWaiting("home"), isWaiting("other")]).toEqual([false, true]);
  await vi.waitUntil(() => answers.length === 2);
  store.dispatch(switchHome({ homeId: "home" }));
  answers[1]?.(Response.json({}, { status: 400 }));
  await vi.waitUntil(() => !isWaiting("other"));
  expect(getToasts(state())).toEqual([]);
  // Sign-outs in other test files would wait for it.
  answers[0]?.(new Response(null, { status: 204 }));
});
