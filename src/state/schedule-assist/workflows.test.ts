import { beforeEach, expect, it, vi } from "vitest";
import { APIError } from "@/api/request";
import * as service from "@/api/schedule-costs";
import { sendNodeUpdate } from "@/channel/node-writes";
import { listDays } from "@/nodes/weekly";
import * as dialogs from "@/phone/dialogs";
import { getAlertItems, getToasts } from "@/state/alerts/selectors";
import { getHeatingScheduleById } from "@/state/heating-control/zone-readers";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { alertMessages, applyingMessages } from "./messages";
import { getHeatingCostState, getHeatingScheduleCostStatus } from "./selectors";
import { scheduleAssistSagas } from "./workflows";

const zone = { id: "zone1-heating" };
const week = Object.fromEntries(listDays.map((day) => [day, [{ start: 0, value: { target: 16 } }]]));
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
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);

beforeEach(async () => {
  vi.spyOn(dialogs, "showDialog").mockResolvedValue(0);
  store = await openTestHome();
  store.setChannel(true);
  void store.runWorkflow(startWatcherLists, [scheduleAssistSagas]);
});

async function readCosts() {
  vi.spyOn(service, "fetchHomeScheduleCosts").mockResolvedValue(
    answer({ ...completed, tips: [...completed.tips] }),
  );
  store.dispatch(actions.getHeatingCostScheduleCostStatus());
  await vi.waitUntil(() => state().scheduleAssistSummary);
}

it("drops an answer that a newer one or a new calculation has overtaken", async () => {
  const answers: ((status: string) => void)[] = [];
  vi.spyOn(service, "fetchHomeScheduleCosts").mockImplementation(
    () =>
      new Promise((resolve) => answers.push((status) => resolve(answer({ ...completed, status } as never)))),
  );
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
  await vi.waitFor(() => expect(state().scheduleCostIntro).not.toBeNull());
  expect(getHeatingScheduleCostStatus(store.getState())).toBe("NOT_STARTED");
  expect(service.startScheduleCostCalculations).toHaveBeenCalledWith({
    homeId: "home",
    schedule: getHeatingScheduleById(store.getState(), zone),
    frostProtection: 7,
  });
});

it.each([
  { code: 429, title: alertMessages.currentlyCalculatingTitle.defaultMessage, text: undefined },
  { code: 500, title: undefined, text: generic.FAILED_TO_PROCESS_ERROR },
])("tells why a calculation hasn't started after $code", async ({ code, title, text }) => {
  vi.spyOn(service, "startScheduleCostCalculations").mockResolvedValue([
    null,
    new APIError({ code }, "Error"),
  ]);
  store.dispatch(actions.startHeatingCostScheduleCostCalculation(zone));
  await vi.waitFor(() => expect(state().loadingScheduleCostsIntro).toBe(false));
  expect(vi.mocked(dialogs.showDialog).mock.calls.map(([dialog]) => dialog.title)).toEqual(
    title ? [title] : [],
  );
  expect(alerts()).toEqual(text ? [text] : []);
  expect(state().scheduleCostIntro).toBeNull();
});

it("makes the chosen variation the week of the zone", async () => {
  await readCosts();
  store.dispatch(actions.toggleHeatingScheduleAssistTipEnabledState({ reference: 1, on: true }));
  vi.spyOn(service, "fetchHomeScheduleVariation").mockResolvedValue(answer(week));
  store.dispatch(actions.getHeatingScheduleCostVariationAndApply(zone));
  await vi.waitFor(() => expect(getToasts(store.getState())).toHaveLength(1));
  expect(service.fetchHomeScheduleVariation).toHaveBeenCalledWith({ reference: "1" });
  expect(getHeatingScheduleById(store.getState(), zone)).toEqual(week);
  expect(state()).toMatchObject({ isApplying: false, appliedReference: "1" });
});

it.each([
  { what: "the variation can't be had", variation: [null, new Error("500")], text: applyingMessages.error },
  { what: "the variation is no week", variation: answer({ monday: [] }), text: applyingMessages.error },
  { what: "the home refuses it", variation: answer(week), text: generic.UNEXPECTED_ERROR },
])("leaves the zone's week and says so once when $what", async ({ variation, text }) => {
  await readCosts();
  const before = getHeatingScheduleById(store.getState(), zone);
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  vi.spyOn(service, "fetchHomeScheduleVariation").mockResolvedValue(variation as never);
  store.dispatch(actions.getHeatingScheduleCostVariationAndApply(zone));
  await vi.waitFor(() => expect(state().isApplying).toBe(false));
  expect(alerts()).toEqual([text]);
  expect(getHeatingScheduleById(store.getState(), zone)).toEqual(before);
  expect(state().scheduleAssistSummary?.tipCombinationReference).toBe("0");
  expect(getToasts(store.getState())).toEqual([]);
});
