import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAppSetting } from "@/state/app-settings/selectors";
import { triggerQuickAction } from "@/state/automations/actions";
import { quickActionMessages } from "@/state/automations/quick-action-messages";
import { quickActionStatus } from "@/state/automations/selectors";
import { getDeviceErrorStatus } from "@/state/devices/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { getIsProductSaving } from "@/state/products/selectors";
import { nodesChanged, pollNodeExists } from "./actions";
import { deleteNodes, updateNode } from "./node-operations";
import { openTestHome, type TestStore } from "./test-store";

const ZONE = "zone1-heating";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome();
  store.setChannel(true);
});

it.each([true, false])("ends the saving of a product; taken: %s", async (isTaken) => {
  if (!isTaken) vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  const isSaving = () => getIsProductSaving(store.getState(), { id: ZONE });
  const change = store.runWorkflow(updateNode, ZONE, { target: 21 });
  expect(isSaving()).toBe(true);
  await change;
  expect(isSaving()).toBe(false);
});

it("tells whether the last deletion has failed", async () => {
  store.setChannel(false);
  store.platform.answer.mockResolvedValueOnce(Response.json({}, { status: 403 }));
  expect(await store.dispatch(deleteNodes([ZONE]))).toBe(false);
  expect(getDeviceErrorStatus(store.getState())).toBe(true);
  expect(await store.dispatch(deleteNodes([ZONE]))).toBe(true);
  expect(getDeviceErrorStatus(store.getState())).toBe(false);
});

const heatMore = {
  id: ZONE,
  group: "then" as const,
  type: "heating",
  settings: { mode: "MANUAL", target: 25 },
};

it("turns the success of a quick action into an error when the home refuses a part of it", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  const actions = [{ id: "warm", name: "Warm", enabled: true, events: [heatMore] }];
  store.dispatch(receiveNodesSuccess({ homeId: "home", actions }));
  store.dispatch(triggerQuickAction({ actionId: "warm", isWidgetRequest: false }));
  const state = () => quickActionStatus(store.getState(), { actionId: "warm" }).displayState;
  expect(state()).toBe("SUCCESS");
  await vi.waitFor(() => expect(state()).toBe("ERROR"));
});

it("counts a quick action as failed that heats another home than the app shows", async () => {
  const events = [{ ...heatMore, id: "zone-of-other" }];
  const actions = [{ id: "warm", name: "Warm", enabled: true, events }];
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  store.dispatch(receiveNodesSuccess({ homeId: "other", actions }));
  store.dispatch(triggerQuickAction({ actionId: "warm", isWidgetRequest: true }));
  const state = () => quickActionStatus(store.getState(), { actionId: "warm" }).displayState;
  await vi.waitFor(() => expect(state()).toBe("ERROR"));
});

it("ends a boost by one that a quick action begins, and does what any other says", async () => {
  const { dispatch, getState } = store;
  const boost = { ...heatMore, settings: { mode: "BOOST", target: 25, duration: 3600 } };
  dispatch(
    receiveNodesSuccess({
      homeId: "home",
      actions: [
        { id: "warm", name: "Warm", enabled: true, events: [boost] },
        { id: "hot", name: "Hot", enabled: true, events: [heatMore] },
      ],
    }),
  );
  const trigger = (actionId = "warm") => dispatch(triggerQuickAction({ actionId, isWidgetRequest: false }));
  const hasSent = (value: number) =>
    expect(vi.mocked(sendNodeUpdate).mock.lastCall?.[1]).toContainEqual(
      expect.objectContaining({ attribute: "targetHeatTemperature", value }),
    );
  const before = () =>
    ["mode", "target"].map((name) => getAppSetting(getState(), `boost-previous-${name}-${ZONE}`));

  trigger();
  await vi.waitFor(() => expect(before()).toEqual(["MANUAL", 20]));
  dispatch(setAppSettings({ [`boost-previous-target-${ZONE}`]: 18 }));
  const boosting = reported({ "heating_thermostat_v1.temporaryOperatingModeOverride": "TRANSIENT" }, 2000);
  dispatch(changeNodes("home", [ZONE], (node) => withAttributes(node, boosting)));
  dispatch(nodesChanged());
  vi.mocked(sendNodeUpdate).mockClear();
  trigger();
  // What has become of it is told in place of the tick.
  expect(quickActionStatus(getState(), { actionId: "warm" }).displayState).toBe("IDLE");
  await vi.waitFor(() => hasSent(18));
  await vi.waitFor(() => expect(before()).toEqual(["MANUAL", 18]));
  expect(getAlertItems(getState())).toMatchObject([{ text: quickActionMessages.boostEnded }]);
});

it("sends nothing to a zone that rests during a holiday, and says why", async () => {
  const { dispatch, getState } = store;
  const resting = reported({ "standby_v1.isEnabled": true, "standby_v1.isActive": true }, 2000);
  dispatch(changeNodes("home", ["zone1"], (node) => withAttributes(node, resting)));
  const actions = [{ id: "warm", name: "Warm", enabled: true, events: [heatMore] }];
  dispatch(receiveNodesSuccess({ homeId: "home", actions }));
  dispatch(triggerQuickAction({ actionId: "warm", isWidgetRequest: false }));
  expect(quickActionStatus(getState(), { actionId: "warm" }).displayState).toBe("ERROR");
  expect(getAlertItems(getState())).toMatchObject([{ text: quickActionMessages.onHoliday }]);
  expect(sendNodeUpdate).not.toHaveBeenCalled();
});

it("waits for each creation by itself, and tells of one that fails", async () => {
  vi.useFakeTimers();
  const { dispatch, platform } = store;
  const outcomes: Record<string, unknown> = {};
  const wait = (id: string, name = id) =>
    dispatch(
      pollNodeExists({
        id,
        nextAction: (outcome) => {
          outcomes[name] = outcome;
          return { type: "told" };
        },
      }),
    );
  let isThere = false;
  platform.answer.mockImplementation(async (request) => {
    if (request.includes("slow")) return Response.json({ nodes: [isThere ? { id: "node" } : {}] });
    const status = request.includes("refused") ? "FAILED" : "PENDING";
    return Response.json({ nodes: [{ creationRequest: { status } }] });
  });
  wait("slow", "replaced");
  for (const id of ["slow", "refused", "never"]) wait(id);
  await vi.advanceTimersByTimeAsync(5000);
  expect(outcomes).toEqual({ refused: new Error("Creation of node refused failed") });
  isThere = true;
  await vi.advanceTimersByTimeAsync(1000);
  expect(outcomes.slow).toEqual({ nodeId: "node" });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(outcomes.never).toEqual(new Error("Node creation timed out"));
  expect(outcomes).not.toHaveProperty("replaced");
  vi.useRealTimers();
});
