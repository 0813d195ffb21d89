import { expect, it, vi } from "vitest";
import { nodeClassType } from "@/nodes/features";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { logOut } from "@/state/application/actions";
import {
  getDeviceFirmwareVersion,
  getShowDeviceFirmwareUpgradeOption,
} from "@/state/devices/field-selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import firmwareSagas from "./home-watcher";
import { firmwareUpdateMessages } from "./messages";
import { getFirmwareUpdatesInProgress } from "./running-updates";
import { getFirmwareUpdateState } from "./selectors";
import {
  checkFirmwareUpdatesInProgress,
  checkNewFirmwareAllCamerasSaga,
  checkNewFirmwareOneCameraSaga,
  FIRMWARE_UPDATE_TIMEOUT,
  firmwareUpdateSagas,
  judgeUpdate,
  startFirmwareUpdateSaga,
} from "./workflows";

const id = "camera";
const TARGET = "3.5.0_svn5120";

async function openHome(version: string) {
  const values = {
    "device_management_v1.deviceName": "Garden",
    "device_management_v1.productType": "CORVEL_CAMERA",
    "physical_device_v1.presence": "PRESENT",
    "physical_device_v1.model": "KTX001",
    "physical_device_v1.softwareVersion": version,
    "physical_device_v1.hardwareIdentifier": "serial",
  };
  const store = await openTestHome([
    { id, nodeType: nodeClassType("camera"), featureAttributes: reported(values) },
  ]);
  store.dispatch(actions.setFirmwareUpdateIsAvailable({ id, isAvailable: true, targetVersion: TARGET }));
  const read = () => getFirmwareUpdateState(store.getState(), { id });
  const alerts = () => getAlertItems(store.getState()).map(({ text }) => text?.id.split(".").at(-1));
  return { ...store, read, alerts };
}

it.each([
  ["has the new version", "3.5.0", 0, {}, ["success-message"]],
  ["has still time", "3.4.1", FIRMWARE_UPDATE_TIMEOUT, { isInProgress: true }, []],
  [
    "took too long",
    "3.4.1",
    FIRMWARE_UPDATE_TIMEOUT + 1,
    { isInProgress: false, isAvailable: true },
    ["generic-error-message"],
  ],
])("judges an update whose camera %s", async (_, version, age, entry, expected) => {
  const home = await openHome(version);
  const clock = vi.spyOn(Date, "now").mockReturnValue(1e12);
  home.dispatch(actions.startFirmwareUpdate({ id }));
  clock.mockReturnValue(1e12 + age);
  const [update] = getFirmwareUpdatesInProgress(home.getState());
  if (!update) throw new Error("No update is running");
  await home.runWorkflow(judgeUpdate, update);
  expect(home.read()).toMatchObject(entry);
  expect(home.alerts()).toEqual(expected);
  const [alert] = getAlertItems(home.getState());
  if (alert?.cta) expect(alert.cta[0]?.navigation?.options).toEqual({ id });
});

it("leaves the updates of another home alone, and forgets all of them at a sign-out", async () => {
  const home = await openHome("3.4.1");
  home.dispatch(actions.startFirmwareUpdate({ id: "elsewhere" }));
  await home.runWorkflow(checkFirmwareUpdatesInProgress);
  expect(getFirmwareUpdatesInProgress(home.getState())).toMatchObject([{ id: "elsewhere" }]);
  home.dispatch(logOut());
  expect(getFirmwareUpdatesInProgress(home.getState())).toEqual([]);
});

it("asks twice for the newest version, and keeps a running update's target when nobody answers", async () => {
  const home = await openHome("3.4.1");
  const failure = async () => Response.json({}, { status: 503 });
  const latest = async () => Response.json({ latestVersion: "3.6.0", upgradeRequired: true });
  home.platform.answer.mockImplementationOnce(failure).mockImplementationOnce(latest);
  await home.runWorkflow(checkNewFirmwareAllCamerasSaga);
  expect(home.read()).toEqual({ isAvailable: true, targetVersion: "3.6.0" });

  home.dispatch(actions.startFirmwareUpdate({ id }));
  home.platform.answer.mockClear().mockImplementation(failure);
  await home.runWorkflow(checkNewFirmwareAllCamerasSaga);
  expect(home.platform.answer).not.toHaveBeenCalled();
  await home.runWorkflow(checkNewFirmwareOneCameraSaga, id);
  expect(home.platform.answer).toHaveBeenCalledTimes(2);
  expect(home.read()).toMatchObject({ isInProgress: true, targetVersion: "3.6.0" });
});

async function start(home: Awaited<ReturnType<typeof openHome>>) {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const action = actions.startFirmwareUpdate({ id });
  home.dispatch(action);
  const end = home.runWorkflow(startFirmwareUpdateSaga, action);
  await vi.advanceTimersByTimeAsync(5000);
  await end;
  vi.useRealTimers();
}

it.each([
  [[500, 202], 2, []],
  [[200], 1, ["generic-error-message"]],
  [[500, 500], 2, ["generic-error-message"]],
])("takes the answers %j to an upgrade for a start or a failure", async (statuses, requests, expected) => {
  const home = await openHome("3.4.1");
  home.platform.answer.mockClear();
  for (const status of statuses) {
    home.platform.answer.mockImplementationOnce(async () => Response.json({}, { status }));
  }
  await start(home);
  const orders = home.platform.answer.mock.calls.filter(([request]) => request.startsWith("POST"));
  expect(orders).toHaveLength(requests);
  expect(home.alerts()).toEqual(expected);
  expect(home.read()).toMatchObject({ isAvailable: true, isInProgress: expected.length === 0 });
});

it.each([
  { presence: "ABSENT", isInProgress: true, told: [] },
  { presence: "PRESENT", isInProgress: false, told: [generic.NO_ANSWER_FROM_SERVICE.id] },
])(
  "tells what has become of an upgrade without an answer by whether the camera is $presence",
  async (row) => {
    const { presence, ...expected } = row;
    const home = await openHome("3.4.1");
    home.platform.answer.mockRejectedValue(new TypeError("The connection was lost"));
    const featureAttributes = reported({
      "device_management_v1.productType": "CORVEL_CAMERA",
      "physical_device_v1.presence": presence,
    });
    home.platform.readNodes.mockImplementation(async () =>
      Response.json({ nodes: [{ id, nodeType: nodeClassType("camera"), featureAttributes }] }),
    );
    await start(home);
    const told = getAlertItems(home.getState()).map(({ text }) => text?.id);
    expect({ told, isInProgress: home.read().isInProgress }).toEqual(expected);
  },
);

it("tells of a plug that can't install what it was to, and shows what it has", async () => {
  const plug = "lamp-plug";
  const nodes = new SimulatedHome().graph
    .all("elm-road")
    .filter((node) => ["elm-road-hub", plug].includes(node.id));
  const { dispatch, getState, runWorkflow } = await openTestHome(nodes);
  void runWorkflow(startWatcherLists, [firmwareSagas, firmwareUpdateSagas]);
  const version = () => getDeviceFirmwareVersion(getState(), { id: plug });
  const report = (status: string) =>
    dispatch(
      changeNodes("home", [plug], (node) =>
        withAttributes(node, reported({ "physical_device_v1.upgradeStatus": status }, Date.now())),
      ),
    );
  const old = version();
  dispatch(actions.upgradeActivePlugFirmware({ id: plug }));
  report("IN_PROGRESS");
  report("FAILED");
  await vi.waitUntil(() => getAlertItems(getState()).length > 0);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual([firmwareUpdateMessages.failure.id]);
  expect([version(), getShowDeviceFirmwareUpgradeOption(getState(), { id: plug })]).toEqual([old, true]);
});
