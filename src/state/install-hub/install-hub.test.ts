import { beforeEach, expect, test, vi } from "vitest";
import { withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { dashboardSagas } from "@/state/dashboard/workflows";
import { getDeviceItems } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { getHasHub } from "@/state/hub/selectors";
import { readHomeAgain } from "@/state/nodes/delivery";
import { openTestHome } from "@/state/nodes/test-store";
import { productReadSagas } from "@/state/products/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { messages } from "./messages";
import * as security from "./security-actions";
import {
  getInstallStage,
  getIsClaimingHub,
  getTavik2Failure,
  getTavik2InstallationStatus,
} from "./selectors";
import { installHub2Sagas, installHubSagas } from "./workflows";

beforeEach(() => void vi.useFakeTimers().setTimerTickMode("nextTimerAsync"));

/** A home without anything, and the platform's answer to the claim. */
async function openHome(answer: Response | TypeError, brings = testHome()) {
  const store = await openTestHome([]);
  void store.runWorkflow(startWatcherLists, [
    installHubSagas,
    installHub2Sagas,
    productReadSagas,
    dashboardSagas,
  ]);
  const claims: unknown[] = [];
  store.platform.answer.mockImplementation(async (request, body) => {
    if (!request.includes("/hub?")) return Response.json(request.includes("/attributes/") ? {} : []);
    claims.push(body);
    store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: brings }));
    if (answer instanceof TypeError) throw answer;
    return answer;
  });
  store.dispatch(actions.progressInstallStage(actions.INSTALL_HUB_STAGES_INSTALL));
  return { ...store, claims };
}

const hubAlone = testHome().filter(({ id }) => id === "hub");

test.each([
  [actions.INSTALL_HUB_STAGES_COMPLETE_WITH_DEVICES, testHome()],
  [actions.INSTALL_HUB_STAGES_COMPLETE, hubAlone],
])(
  "claims the hub and reads what has come with it: %s",
  async (stage, brings) => {
    const { dispatch, getState, claims } = await openHome(Response.json({ id: "hub" }), brings);
    dispatch(actions.attemptClaimHub("HUB123"));
    expect(getIsClaimingHub(getState())).toBe(true);
    await vi.waitUntil(() => getInstallStage(getState()) === stage);
    expect(claims).toEqual([{ code: "HUB-123" }]);
    expect([getIsClaimingHub(getState()), getHasHub(getState())]).toEqual([false, true]);
  },
  30_000,
);

test.each([
  ["the home's other phone was faster", Response.json({}, { status: 409 })],
  ["the answer gets lost", new TypeError("The connection was lost")],
])("the home has its hub also when %s", async (_, answer) => {
  const { dispatch, getState } = await openHome(answer, hubAlone);
  dispatch(actions.attemptClaimHub("HUB123"));
  dispatch(security.attemptClaimHub("HUB-123"));
  await vi.waitUntil(() => !getIsClaimingHub(getState()));
  await vi.waitUntil(() => getTavik2InstallationStatus(getState()) !== "IN_PROGRESS");
  expect(getInstallStage(getState())).toBe(actions.INSTALL_HUB_STAGES_COMPLETE);
  expect(getTavik2InstallationStatus(getState())).toBe("FINISHED");
});

const hubTelling = (code: string) =>
  hubAlone.map((hub) => withReports(hub, reported({ "physical_device_v1.hardwareIdentifier": code }, 1)));

test.each([
  { typed: "its own", hub: hubTelling("HUB-123"), status: 409, isTaken: true },
  { typed: "another one", hub: hubTelling("HUB-456"), status: 409, isTaken: false },
  { typed: "any", hub: hubAlone, status: 409, isTaken: true },
  { typed: "one that nobody knows", hub: hubAlone, status: 404, isTaken: false },
])(
  "once the other phone has claimed a hub, $typed Hub ID leads on: $isTaken ($status)",
  async ({ hub, status, isTaken }) => {
    const { dispatch, getState, platform } = await openHome(Response.json({}, { status }), hub);
    platform.readNodes.mockImplementation(async () => Response.json({ nodes: hub }));
    await dispatch(readHomeAgain("home"));
    expect(getHasHub(getState())).toBe(true);
    dispatch(actions.attemptClaimHub("HUB123"));
    await vi.waitUntil(() => !getIsClaimingHub(getState()));
    const { INSTALL_HUB_STAGES_COMPLETE, INSTALL_HUB_STAGES_INSTALL } = actions;
    expect(getInstallStage(getState())).toBe(
      isTaken ? INSTALL_HUB_STAGES_COMPLETE : INSTALL_HUB_STAGES_INSTALL,
    );
  },
);

test("a journey that was closed meanwhile stays at its beginning", async () => {
  const { dispatch, getState } = await openHome(Response.json({ id: "hub" }), hubAlone);
  dispatch(actions.attemptClaimHub("HUB123"));
  dispatch(actions.progressInstallStage(actions.INSTALL_HUB_STAGES_INTRODUCTION));
  await vi.waitUntil(() => !getIsClaimingHub(getState()));
  expect(getInstallStage(getState())).toBe(actions.INSTALL_HUB_STAGES_INTRODUCTION);
});

test("a hub claimed for one home doesn't count in another", async () => {
  const { dispatch, getState, goTo } = await openHome(Response.json({ id: "hub" }), []);
  dispatch(actions.attemptClaimHub("HUB123"));
  goTo("other");
  dispatch(switchHome({ homeId: "other" }));
  expect([getIsClaimingHub(getState()), getAlertItems(getState())]).toEqual([false, []]);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getHasHub(getState())).not.toBe(true);
});

test.each([
  [404, messages.hubUnexpectedError.id, [messages.contact]],
  [409, messages.hubPairingIssue.id, [messages.help]],
  [500, "feedback.generic.try-again", undefined],
])(
  "a claim refused with %s is told once, and leaves the user at the Hub ID",
  async (status, text, labels) => {
    const { dispatch, getState } = await openHome(Response.json({}, { status }), []);
    dispatch(actions.attemptClaimHub("HUB123"));
    await vi.waitUntil(() => getAlertItems(getState()).length > 0);
    const [alert, ...others] = getAlertItems(getState());
    expect([alert?.text?.id, alert?.cta?.map(({ label }) => label), others]).toEqual([text, labels, []]);
    expect(getInstallStage(getState())).toBe(actions.INSTALL_HUB_STAGES_INSTALL);
    expect(getIsClaimingHub(getState())).toBe(false);
  },
);

test("on the way to an alarm, the hub counts as claimed before the home was read", async () => {
  const { dispatch, getState } = await openHome(Response.json({ id: "hub" }), hubAlone);
  dispatch(security.attemptClaimHub("HUB-123"));
  expect(getTavik2InstallationStatus(getState())).toBe("IN_PROGRESS");
  await vi.waitUntil(() => getTavik2InstallationStatus(getState()) === "FINISHED");
  expect(getHasHub(getState())).toBe(true);
  await vi.waitUntil(() => getDeviceItems(getState()).length === 1);
  expect(getTavik2InstallationStatus(getState())).toBe("FINISHED");
});

test.each([
  [404, undefined],
  [429, "SERVICE"],
  [500, "SERVICE"],
])("on the way to an alarm, the answer %i ends the claim by the fault of %s", async (status, failure) => {
  const { dispatch, getState } = await openHome(Response.json({}, { status }), []);
  dispatch(security.attemptClaimHub("HUB-123"));
  await vi.waitUntil(() => getTavik2InstallationStatus(getState()) === "FAILED");
  expect(getTavik2Failure(getState())).toBe(failure);
  expect(getAlertItems(getState())).toEqual([]);
});
