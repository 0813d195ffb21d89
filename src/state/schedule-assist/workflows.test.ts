import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { APIError } from "@/api/request";
import * as service from "@/api/schedule-costs";
import { sendNodeUpdate } from "@/channel/node-writes";
import { weekOf } from "@/nodes/weekly";
import * as dialogs from "@/phone/dialogs";
import { dismissAlert } from "@/state/alerts/actions";
import { getAlertItems, getToasts } from "@/state/alerts/selectors";
import { getHeatingScheduleById } from "@/state/heating-control/zone-readers";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { selectHasReadFailed } from "@/state/nodes/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import chosenTipsHomeSagas from "./home-watcher";
import { keptTips } from "./kept-tips";
import { alertMessages, applyingMessages } from "./messages";
import { getHeatingCostState, getHeatingScheduleCostStatus, getIsOutdated } from "./selectors";
import { scheduleAssistSagas } from "./workflows";

const zone = { id: "zone1-heating" };
const weekAt = (target: number) => weekOf(() => [{ start: 0, value: { target } }]);
const chosen = weekAt(16);
const completed = {
  status: "COMPLETED",
  progress: 1,
  referenceSize: 1,
  costs: { "0": { gbpp: 900 }, "1": { gbpp: 500 } },
  tips: [{ reference: 1, order: 1, iconRef: "clock", title: "", description: "" }],
} as const;
const response = new Response();
const answer = <T>(data: T): [T, null, Response] => [data, null, response];

let store: TestStore;
const state = () => getHeatingCostState(store.getState());
const heldWeek = () => getHeatingScheduleById(store.getState(), zone);
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);

async function startSession(prepare = (_: TestStore) => {}) {
  store = await openTestHome();
  prepare(store);
  store.setChannel(true);
  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "owner" } } }));
  void store.runWorkflow(startWatcherLists, [scheduleAssistSagas, chosenTipsHomeSagas]);
}

beforeEach(async () => {
  vi.spyOn(dialogs, "showDialog").mockResolvedValue(0);
  await startSession();
});

/** What the service answers to the requests for a status, one after another. The last one stays. */
function tellStatus(...statuses: string[]) {
  const read = vi.spyOn(service, "fetchHomeScheduleCosts");
  for (const status of statuses) {
    const costs = answer({ ...completed, status, tips: [...completed.tips] } as never);
    read.mockResolvedValue(costs);
    if (status !== statuses.at(-1)) read.mockResolvedValueOnce(costs);
  }
}

const missing = [null, new APIError({ code: 404 }, "Error")] as [null, Error];

/** Has the service tell of a calculation for the given week. Its tip makes the chosen one of it. */
async function readCosts(calculated: unknown = heldWeek()) {
  tellStatus("COMPLETED");
  vi.spyOn(service, "fetchHomeScheduleVariation").mockImplementation(async ({ reference }) => {
    if (reference === "1") return answer(chosen);
    return calculated ? answer(calculated) : missing;
  });
  store.dispatch(actions.getHeatingCostScheduleCostStatus());
  await vi.waitUntil(() => state().scheduleAssistSummary);
  store.dispatch(actions.toggleHeatingScheduleAssistTipEnabledState({ reference: 1, on: true }));
}

async function start() {
  store.dispatch(actions.startHeatingCostScheduleCostCalculation(zone));
  await vi.waitFor(() => expect(state().loadingScheduleCostsIntro).toBe(false));
}

async function apply() {
  store.dispatch(actions.getHeatingScheduleCostVariationAndApply(zone));
  await vi.waitFor(() => expect(state().isApplying).toBe(false));
}

it("drops an answer that a newer one or a new calculation has overtaken", async () => {
  const answers: ((status: string) => void)[] = [];
  vi.spyOn(service, "fetchHomeScheduleCosts").mockImplementation(
    () =>
      new Promise((resolve) => answers.push((status) => resolve(answer({ ...completed, status } as never)))),
  );
  vi.spyOn(service, "fetchHomeScheduleVariation").mockResolvedValue(missing);
  vi.spyOn(service, "startScheduleCostCalculations").mockResolvedValue(answer({}));
  const ask = () => store.dispatch(actions.getHeatingCostScheduleCostStatus());
  ask();
  ask();
  answers[1]?.("IN_PROGRESS");
  await vi.waitFor(() => expect(getHeatingScheduleCostStatus(store.getState())).toBe("IN_PROGRESS"));
  answers[0]?.("NOT_STARTED");
  ask();
  store.dispatch(actions.startHeatingCostScheduleCostCalculation(zone));
  answers[2]?.("COMPLETED");
  answers[3]?.("NOT_STARTED");
  await vi.waitFor(() => expect(state().scheduleCostIntro).not.toBeNull());
  expect(getHeatingScheduleCostStatus(store.getState())).toBe("NOT_STARTED");
  expect(service.startScheduleCostCalculations).toHaveBeenCalledWith({
    homeId: "home",
    schedule: heldWeek(),
    frostProtection: 7,
  });
});

it.each([
  { code: 429, statuses: ["IN_PROGRESS"], title: alertMessages.currentlyCalculatingTitle.defaultMessage },
  { code: 400, statuses: ["NOT_STARTED"], text: generic.FAILED_TO_PROCESS_ERROR },
  // The browser has sent it once more by itself, or its answer got lost.
  { code: 429, statuses: ["NOT_STARTED", "IN_PROGRESS"], isStarted: true },
  { code: undefined, statuses: ["COMPLETED", "IN_PROGRESS"], isStarted: true },
])("a start that ends with $code while the service says $statuses", async (expected) => {
  const { code, statuses, title, text, isStarted = false } = expected;
  tellStatus(...statuses);
  const refusal = new APIError({ code }, "Error");
  vi.spyOn(service, "startScheduleCostCalculations").mockResolvedValue([null, refusal]);
  await start();
  expect(vi.mocked(dialogs.showDialog).mock.calls.map(([dialog]) => dialog.title)).toEqual(
    title ? [title] : [],
  );
  expect(alerts()).toEqual(text ? [text] : []);
  expect(state().scheduleCostIntro !== null).toBe(isStarted);
});

it("makes the chosen variation the week of the zone", async () => {
  await readCosts();
  await apply();
  expect(getToasts(store.getState())).toHaveLength(1);
  expect(heldWeek()).toEqual(chosen);
  expect(state().applied?.reference).toBe("1");
  // The tips are still those of this zone.
  expect(getIsOutdated(store.getState(), zone)).toBe(false);
});

describe("when the app has ended before a zone followed the chosen tips", () => {
  beforeEach(async () => {
    await readCosts();
    const read = vi.mocked(service.fetchHomeScheduleVariation);
    const tellWeek = read.getMockImplementation();
    read.mockClear().mockReturnValue(new Promise(() => undefined));
    store.dispatch(actions.getHeatingScheduleCostVariationAndApply(zone));
    await vi.waitFor(() => expect(read).toHaveBeenCalled());
    if (tellWeek) read.mockImplementation(tellWeek);
  });

  it("has it follow them in the next session, and once", async () => {
    await startSession();
    expect(heldWeek()).not.toEqual(chosen);
    await vi.waitFor(() => expect(heldWeek()).toEqual(chosen));
    await vi.waitFor(() => expect(getToasts(store.getState())).toHaveLength(1));
    vi.mocked(service.fetchHomeScheduleCosts).mockClear();
    await startSession();
    expect(service.fetchHomeScheduleCosts).not.toHaveBeenCalled();
  });

  it("leaves that to another window that is at it", async () => {
    let letGo: () => void = () => undefined;
    const isOver = new Promise<void>((resolve) => (letGo = resolve));
    const request = vi.fn((_: string, hold: () => Promise<void>) => isOver.then(hold));
    Object.defineProperty(navigator, "locks", { configurable: true, value: { request } });
    onTestFinished(() => void Reflect.deleteProperty(navigator, "locks"));
    vi.mocked(service.fetchHomeScheduleCosts).mockClear();
    await startSession();
    await vi.waitFor(() => expect(request).toHaveBeenCalledOnce());
    keptTips.of("owner", zone.id).clear();
    letGo();
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(service.fetchHomeScheduleCosts).not.toHaveBeenCalled();
  });

  it("says nothing while the home can't be read, and leaves that to the next session", async () => {
    vi.setSystemTime(Date.now() + 180_000);
    onTestFinished(() => void vi.useRealTimers());
    const refuse = async () => Response.json({}, { status: 403 });
    await startSession(({ platform }) => void platform.readNodes.mockImplementation(refuse));
    await vi.waitUntil(() => selectHasReadFailed(store.getState()));
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(alerts()).not.toContainEqual(expect.objectContaining(applyingMessages.notApplied));
    expect(keptTips.of("owner", zone.id).get()).toBeDefined();
  });

  it.each([
    {
      when: "there are other tips by then",
      prepare: () =>
        vi.mocked(service.fetchHomeScheduleVariation).mockResolvedValue(answer(weekAt(25))) as unknown,
    },
    {
      when: "the user has given them up by then",
      prepare() {
        vi.setSystemTime(Date.now() + 180_000);
        onTestFinished(() => void vi.useRealTimers());
      },
    },
  ])("leaves it as it is if $when, and tells that", async ({ prepare }) => {
    prepare();
    await startSession();
    await vi.waitFor(() => expect(alerts()).toEqual([expect.objectContaining(applyingMessages.notApplied)]));
    expect(heldWeek()).toEqual(weekAt(18));
    for (const { id } of getAlertItems(store.getState())) store.dispatch(dismissAlert(id));
    await vi.waitFor(() => expect(keptTips.of("owner", zone.id).get()).toBeUndefined());
  });
});

it.each([
  ["another zone", () => readCosts(weekAt(25))],
  [
    "another zone since they were shown",
    async () => {
      await readCosts();
      vi.mocked(service.fetchHomeScheduleVariation).mockResolvedValue(answer(weekAt(25)));
    },
  ],
  [
    "another zone since the last ones were put into force",
    async () => {
      await readCosts();
      await apply();
      vi.mocked(service.fetchHomeScheduleVariation).mockResolvedValue(answer(weekAt(25)));
    },
  ],
  ["a week that nobody knows", () => readCosts(null)],
])("saves no tips that were made for %s", async (_, prepare) => {
  await prepare();
  const before = heldWeek();
  await apply();
  expect(heldWeek()).toEqual(before);
  expect(getIsOutdated(store.getState(), zone)).toBe(true);
  expect(alerts()).toEqual([]);
});

it("goes by the week that was sent where the service doesn't tell it", async () => {
  tellStatus("NOT_STARTED");
  vi.spyOn(service, "startScheduleCostCalculations").mockResolvedValue(answer({}));
  await start();
  await readCosts(null);
  await apply();
  expect(heldWeek()).toEqual(chosen);
});

it.each([
  { what: "the variation can't be had", variation: [null, new Error("500")], text: applyingMessages.error },
  { what: "the variation is no week", variation: answer({ monday: [] }), text: applyingMessages.error },
  { what: "the home refuses it", variation: undefined, text: generic.UNEXPECTED_ERROR },
])("leaves the zone's week and says so once when $what", async ({ variation, text }) => {
  await readCosts();
  const before = heldWeek();
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  if (variation) vi.mocked(service.fetchHomeScheduleVariation).mockResolvedValueOnce(variation as never);
  await apply();
  expect(alerts()).toEqual([text]);
  expect(heldWeek()).toEqual(before);
  expect(state().scheduleAssistSummary?.tipCombinationReference).toBe("1");
  expect(getToasts(store.getState())).toEqual([]);
});
