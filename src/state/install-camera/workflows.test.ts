import { buffers, eventChannel } from "redux-saga";
import { expect, it, onTestFinished, vi } from "vitest";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { testHome } from "@/nodes/test-home";
import { toBytes } from "@/protocol/camera-setup/bytes";
import { CameraCommand, CameraIPCStatus } from "@/protocol/camera-setup/constants";
import { cameraNode } from "@/state/cameras/test-camera";
import { getNetworksInRange } from "@/state/network/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { mapErrorCode } from "./errors";
import type { ReplyEvent } from "./protocol-handler";
import * as selectors from "./selectors";
import { processSetWifiResponse } from "./wifi-workflows";
import { cameraOnboardingSagas } from "./workflows";

async function openSetUp(hardwareId: string) {
  const store = await openTestHome([...testHome(), cameraNode]);
  void store.runWorkflow(startWatcherLists, [cameraOnboardingSagas]);
  store.dispatch(actions.setHardwareDetails({ hardwareId, firmwareVersion: "", serialNumber: "" }));
  return store;
}

it.each([
  ["starts new firmware", "serial", { upgradeRequired: true, latestVersion: "2" }, 202, true],
  ["needs none", "serial", { upgradeRequired: false, latestVersion: "2" }, 202, false],
  ["can't start it", "serial", { upgradeRequired: true, latestVersion: "2" }, 200, false],
  ["knows no such camera", "other", {}, 202, false],
])("always ends its check: when it %s", async (_, hardwareId, latest, status, isUpdating) => {
  const store = await openSetUp(hardwareId);
  store.platform.answer.mockImplementation(async (asked) =>
    asked.startsWith("GET") ? Response.json(latest) : Response.json({}, { status }),
  );
  // That of another camera.
  store.dispatch(actions.setUpdatingFirmware(true));
  store.dispatch(actions.setCheckingForFirmwareUpdate(true));
  await vi.waitUntil(() => !selectors.getIsCheckingForFirmwareUpdate(store.getState()));
  expect(selectors.getIsUpdatingFirmware(store.getState())).toBe(isUpdating);
});

it("belongs to the home alarm's set-up only as long as that is open", async () => {
  const store = await openSetUp("serial");
  const isOfAlarm = () => selectors.getIsKeepwardInstallation(store.getState());
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  store.dispatch(actions.setKeepwardInstallation());
  await stackHost.commands.showModal({ id: screenIds.installKeepward });
  await stackHost.commands.showModal({ id: screenIds.installCamera });
  await stackHost.commands.dismissModal(screenIds.installCamera);
  expect(isOfAlarm()).toBe(true);
  await stackHost.commands.dismissAllModals();
  expect(isOfAlarm()).toBe(false);
});

it("lists the networks also while the camera still tells of an earlier one", async () => {
  const store = await openSetUp("serial");
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  const { ipcStatusIsSent, wiFiNetworkIsSent } = CameraCommand;
  const replies: ReplyEvent[] = [
    { commandType: ipcStatusIsSent, payload: Uint8Array.of(CameraIPCStatus.tlsStatus, 0) },
    { commandType: wiFiNetworkIsSent, payload: Uint8Array.of(0, 0, 80, ...toBytes("Home")) },
    { commandType: wiFiNetworkIsSent, payload: new Uint8Array() },
  ];
  const send = () =>
    eventChannel<ReplyEvent>((emit) => {
      replies.forEach(emit);
      return () => undefined;
    }, buffers.expanding());
  store.dispatch(actions.storeConnection({ disconnectedOnPurpose: false, send, disconnect: vi.fn() }));
  store.dispatch(actions.requestWifiList());
  await vi.waitUntil(() => getNetworksInRange(store.getState()).length > 0);
  expect(getNetworksInRange(store.getState())).toMatchObject([{ SSID: "Home", level: 80 }]);
});

it("gives up a camera that tells only for five minutes why it doesn't reach the platform", async () => {
  const store = await openSetUp("serial");
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const connection = { disconnectedOnPurpose: false, send: vi.fn(), disconnect: vi.fn() };
  store.dispatch(actions.storeConnection(connection));
  const replies = eventChannel<ReplyEvent>((emit) => {
    const payload = Uint8Array.of(CameraIPCStatus.tlsStatus, 0);
    const timer = setInterval(() => emit({ commandType: CameraCommand.ipcStatusIsSent, payload }), 50_000);
    return () => clearInterval(timer);
  });
  const outcome = store
    .runWorkflow(processSetWifiResponse, { hardwareId: "serial", ssid: "Home" }, replies)
    .catch(mapErrorCode);
  await vi.advanceTimersByTimeAsync(290_000);
  expect(selectors.getCameraErrorDetails(store.getState())).toMatchObject({
    ssid: "Home",
    btMessage: "96,03,00",
  });
  await vi.advanceTimersByTimeAsync(11_000);
  expect(await outcome).toBe("CANT_CONNECT_CORVEL");
  replies.close();
});
