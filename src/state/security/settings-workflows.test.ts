import type { UnknownAction } from "@reduxjs/toolkit";
import { take } from "typed-redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { nodeClassType } from "@/nodes/features";
import { withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { appState } from "@/phone/app-state";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { circlesFetched, fetchCircles } from "@/state/homes/actions";
import { homesSagas } from "@/state/homes/workflows";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { getSecurityState } from "./selectors";
import * as actions from "./settings-actions";
import { getModeChangeNotificationChannels } from "./settings-selectors";
import { settingsSagas } from "./settings-workflows";
import { securitySagas } from "./workflows";

const AWAY = "away_mode_configuration_v1";
const device = (id: string, productType: string, kind: string) => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId: "hub",
  brokers: { REMOTE: { inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
  featureAttributes: reported({
    "device_management_v1.deviceName": id,
    "device_management_v1.productType": productType,
    "physical_device_v1.hardwareIdentifier": id,
  }),
});
const MEMBERS = ["siren", "garden", "porch", "door"];

let store: TestStore;
beforeEach(async () => {
  const devices = [
    device("siren", "SIREN", "siren"),
    device("garden", "CORVEL_CAMERA", "camera"),
    device("porch", "CORVEL_CAMERA", "camera"),
    device("door", "CONTACT_SENSOR", "contact.sensor"),
  ];
  const alarm = testAlarm(MEMBERS, {
    [`${AWAY}.alarmingDevices`]: ["siren"],
    "security_lite_configuration_v1.enableAlarmingGraceLightFlashing": true,
  });
  store = await openTestHome([...testHome(), ...devices, alarm]);
  store.setChannel(true);
  const hub = reported({ "corvel_hub_v1.capabilities": ["cameraSiren"] }, 3000);
  store.dispatch(changeNodes("home", ["hub"], (node) => withReports(node, hub)));
  void store.runWorkflow(startWatcherLists, [securitySagas, settingsSagas, homesSagas]);
});

const refuseWrites = () => vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
const alerts = () => getAlertItems(store.getState()).length;
const toasts = () => store.getState().alerts.toasts.length;
const asked = (pattern: RegExp) =>
  store.platform.answer.mock.calls.filter(([request]) => pattern.test(request)).map(([, body]) => body);

/** Dispatches a request, and resolves with the action that ends it. */
async function ask(request: UnknownAction, end: { type: string }) {
  const ending = store.runWorkflow(function* () {
    return yield* take(end.type);
  });
  store.dispatch(request);
  return ending;
}

it("has all of a mode saved at once, and gives a voice to each new camera", async () => {
  const actionDeviceIds = ["siren", "garden", "door", "porch"];
  const devices = { actionDeviceIds, triggerDeviceIds: ["door"] };
  const request = actions.batchUpdateSecurity({ mode: "away", ...devices, people: { ann: true } });
  await ask(request, actions.securityBatchUpdated);
  const alarm = getSecurityState(store.getState());
  expect([alarm?.actions.away, alarm?.triggers.away]).toEqual([actionDeviceIds, ["door"]]);
  expect(sendNodeUpdate).toHaveBeenCalledOnce();
  expect(asked(/^PUT .*settings\/(garden|porch)$/)).toMatchObject([
    { soundAlert: true },
    { soundAlert: true },
  ]);
  expect(asked(/^PUT .*circles/)).toMatchObject([{ homeMode: "AWAY", circles: [{ users: ["ann"] }] }]);
  expect([toasts(), alerts()]).toEqual([1, 0]);
});

it.each([
  ["ends", () => void window.dispatchEvent(new Event("pagehide"))],
  ["is out of sight", () => appState.set("background")],
])("has the rest of a mode saved as well when the page %s before the home has answered", async (_, leave) => {
  let refuse = (_: Error) => {};
  vi.mocked(sendNodeUpdate).mockReturnValue(
    new Promise((_, reject) => {
      refuse = reject;
    }),
  );
  // What has no answer yet also goes out over HTTP.
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  await ask(fetchCircles(), circlesFetched);
  const batch = { mode: SECURITY_MODES.away, actionDeviceIds: ["garden"], people: { ann: true } };
  const end = ask(actions.batchUpdateSecurity(batch), actions.securityBatchUpdated);
  await vi.waitUntil(() => vi.mocked(sendNodeUpdate).mock.lastCall);
  leave();
  await vi.waitFor(() => {
    expect(asked(/^PUT .*settings\/garden$/)[0]).toMatchObject({ soundAlert: true });
    expect(asked(/^PUT .*circles/)[0]).toMatchObject({ circles: [{ users: ["ann"] }] });
  });
  // The user may come back, and the home refuse it then.
  window.dispatchEvent(new Event("pageshow"));
  expect(toasts()).toBe(0);
  refuse(new Error("INVALID"));
  await end;
  expect([toasts(), alerts()]).toEqual([0, 1]);
});

it.each([
  { what: "the home", refuse: refuseWrites, circles: 0 },
  {
    what: "the service of the people",
    refuse: () =>
      store.platform.answer.mockImplementation(async (request) =>
        request.startsWith("PUT") ? Response.json({}, { status: 500 }) : Response.json({}),
      ),
    circles: 1,
  },
])("tells once, and of no success, when $what refuses a batch", async ({ refuse, circles }) => {
  refuse();
  const batch = { mode: SECURITY_MODES.away, actionDeviceIds: ["siren", "door"], people: { ann: true } };
  await ask(actions.batchUpdateSecurity(batch), actions.securityBatchUpdated);
  expect(asked(/^PUT .*circles/)).toHaveLength(circles);
  expect([toasts(), alerts()]).toEqual([0, 1]);
  expect(store.getState().security.isBatchUpdating).toBe(false);
});

it("shows what the home holds after each refusal", async () => {
  const before = getSecurityState(store.getState());
  refuseWrites();
  await ask(actions.addSecurityAction({ id: "siren", mode: "away" }), actions.addSecurityActionFinished);
  await ask(
    actions.removeSecurityAction({ id: "siren", mode: "away" }),
    actions.removeSecurityActionFinished,
  );
  await ask(
    actions.setNumberOfTriggersToAlarm({ isEnabled: true, mode: "away" }),
    actions.undoNumberOfTriggersToAlarmSet,
  );
  await ask(actions.setArmingGracePeriod({ gracePeriod: 90 }), actions.undoSetArmingGracePeriod);
  await ask(actions.setAlarmingChirp({ value: { away: "ON_GRACE_START" } }), actions.alarmingChirpSet);
  expect(getSecurityState(store.getState())).toEqual(before);
});

it.each(["door", "garden"])("takes back that %s raises the alarm when the home refuses", async (id) => {
  const before = getSecurityState(store.getState());
  refuseWrites();
  store.dispatch(actions.addSecurityTrigger({ id, mode: "away" }));
  expect(getSecurityState(store.getState())).not.toEqual(before);
  await vi.waitFor(() => expect([alerts(), getSecurityState(store.getState())]).toEqual([1, before]));
});

it("stops taking a device out of the modes when the home refuses", async () => {
  refuseWrites();
  store.dispatch(actions.removeSecurityActionFromModes({ id: "siren", modes: ["away", "asleep", "sos"] }));
  await vi.waitFor(() => expect(alerts()).toBe(1));
  expect(sendNodeUpdate).toHaveBeenCalledOnce();
});

it("has a camera that raises the alarm record as well, with one write", async () => {
  store.dispatch(actions.addSecurityTrigger({ id: "garden", mode: "away" }));
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
  const { triggers, monitoringCameras } = getSecurityState(store.getState()) ?? {};
  expect([triggers?.away, monitoringCameras?.away]).toEqual([["garden"], ["garden"]]);
});

it("has lights flash again, without a word, when the home refuses to stop that", async () => {
  const isFlashing = () => getSecurityState(store.getState())?.enableAlarmingGraceLightFlashing;
  const seen = new Set([isFlashing()]);
  store.subscribe(() => seen.add(isFlashing()));
  refuseWrites();
  store.dispatch(actions.toggleFlashLights({ flashLights: false }));
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect([[...seen], isFlashing(), alerts()]).toEqual([[true, false], true, 0]));
});

it("shows the last choice of what raises the alarm while an earlier one ends", async () => {
  const isTrigger = () => getSecurityState(store.getState())?.triggers.away.includes("door");
  store.dispatch(actions.addSecurityTrigger({ id: "door", mode: "away" }));
  store.dispatch(actions.removeSecurityTrigger({ id: "door", mode: "away" }));
  const seen = new Set([isTrigger()]);
  store.subscribe(() => seen.add(isTrigger()));
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledTimes(2));
  expect([...seen]).toEqual([false]);
});

it("gives a slow hub the time that was chosen last, though it tells of an earlier choice meanwhile", async () => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  let alarm = testAlarm(MEMBERS);
  vi.mocked(sendNodeUpdate).mockImplementation(async ({ id }, updates) => {
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    const values = updates.map(({ featureName, attribute, value }) => [`${featureName}.${attribute}`, value]);
    const reports = reported(Object.fromEntries(values), Date.now());
    alarm = withReports(alarm, reports);
    store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: [...testHome(), alarm] }));
    store.dispatch(changeNodes("home", [id], (node) => withReports(node, reports)));
  });
  store.dispatch(actions.setArmingGracePeriod({ gracePeriod: 60 }));
  store.dispatch(actions.setAlarmingGracePeriod({ gracePeriod: 60 }));
  store.dispatch(actions.setArmingGracePeriod({ gracePeriod: 45 }));
  await vi.advanceTimersByTimeAsync(100_000);
  expect(vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value)).toEqual([60, 60, 45]);
  expect(getSecurityState(store.getState())?.armingGracePeriod).toBe(45);
});

/** A service that keeps how people hear of alarms. Its last answers may get lost, or all after a change. */
function keepChannels() {
  const service = {
    alarms: ["PUSH", "VOICE_CALL"],
    modes: ["NONE"],
    isRefusing: false,
    refused: "",
    isLost: false,
  };
  store.platform.answer.mockImplementation(async (request, body) => {
    const isOfModes = request.includes("message-type");
    if (request.startsWith("PUT")) {
      if (service.isRefusing) return Response.json({}, { status: 400 });
      const { channels, notificationChannels } = body as Record<string, string[]>;
      if (notificationChannels?.includes(service.refused)) return Response.json({}, { status: 400 });
      if (isOfModes) service.modes = channels ?? [];
      else service.alarms = notificationChannels ?? [];
      if (service.isLost) throw new Error("The connection has ended");
      return Response.json({});
    }
    if (service.isLost && asked(/^PUT/).length > 0) return Response.json({}, { status: 500 });
    return Response.json(isOfModes ? { Channels: service.modes } : { notificationChannels: service.alarms });
  });
  return service;
}
const messageType = "SECURITY_SYSTEM_MODE_CHANGED";
const saveModes = (value: string[]) =>
  ask(actions.saveHomeNotifierSetting({ messageType, value }), actions.homeNotifierSettingSaved);
const shown = () => [
  store.getState().security.notifications,
  getModeChangeNotificationChannels(store.getState()).push,
];

it("keeps how people hear of alarms as the service holds it, and tells of a choice that isn't taken", async () => {
  const service = keepChannels();
  const read = await new Promise((finished) => store.dispatch(actions.fetchNotifications({ finished })));
  const held = { push: true, email: false, sms: false, phoneCall: true };
  expect([read, ...shown()]).toEqual([true, held, false]);

  // Another phone has changed it since.
  service.alarms = ["EMAIL"];
  const save = (sms: boolean) =>
    ask(actions.saveNotifications({ notifications: { sms } }), actions.saveNotificationsComplete);
  await save(true);
  await saveModes(["PUSH"]);
  expect(service).toMatchObject({ alarms: ["SMS", "EMAIL"], modes: ["PUSH"] });
  const changed = { push: false, email: true, sms: true, phoneCall: false };
  expect(shown()).toEqual([changed, true]);

  service.isRefusing = true;
  await save(false);
  expect([...shown(), alerts()]).toEqual([changed, true, 1]);
  store.dispatch(dismissAllAlerts());
  await saveModes(["NONE"]);
  expect([...shown(), alerts()]).toEqual([changed, true, 1]);
});

it("tells of a choice that isn't taken also if another one follows at once", async () => {
  const service = keepChannels();
  await new Promise((finished) => store.dispatch(actions.fetchNotifications({ finished })));
  service.refused = "SMS";
  store.dispatch(actions.saveNotifications({ notifications: { sms: true } }));
  store.dispatch(actions.saveNotifications({ notifications: { email: true } }));
  await vi.waitFor(() => expect(service.alarms).toContain("EMAIL"));
  await vi.waitFor(() => expect(shown()[0]).toMatchObject({ sms: false, email: true }));
  expect(alerts()).toBe(1);
});

it("says so when nobody knows whether people hear of changes of the mode", async () => {
  const service = keepChannels();
  service.isLost = true;
  await saveModes(["PUSH"]);
  expect([getAlertItems(store.getState())[0]?.text, shown()[1]]).toEqual([
    generic.NO_ANSWER_FROM_SERVICE,
    false,
  ]);
});
