import { describe, expect, it, onTestFinished, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { rebootCamera, resetCamera, saveNotifications, sendCommand } from "./actions";
import { cameraCommandMessages as messages } from "./messages";
import { getCameraNotifications, getIsSoundPlaying } from "./selectors";
import { cameraNode } from "./test-camera";
import { cameraSagas } from "./workflows";

const getTold = (store: TestStore) => getAlertItems(store.getState()).map(({ text }) => text);
const HOST = "https://command.cameras.example";

it.each([
  { ask: rebootCamera, command: "reboot", status: 202, told: messages.rebooting },
  { ask: resetCamera, command: "reset", status: 202, told: messages.resetting },
  { ask: rebootCamera, command: "reboot", status: 400, told: messages.rebootFailed },
  // The request has come twice, and the camera had gone by the second time.
  { ask: rebootCamera, command: "reboot", status: 409, isGone: true, told: messages.rebooting },
  { ask: resetCamera, command: "reset", isGone: true, told: messages.resetting },
  { ask: rebootCamera, command: "reboot", told: generic.NO_ANSWER_FROM_SERVICE },
])("tells what has become of a restart (%#)", async ({ ask, command, status, isGone, told }) => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  const store = await openTestHome([cameraNode]);
  const platform = { vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: "cameras.example" };
  connectSession({ ...session(), getPlatform: () => platform });
  store.platform.answer.mockImplementation(async (request) => {
    if (!request.includes("commands")) return Response.json({});
    const away = reported({ "physical_device_v1.presence": "ABSENT" }, Date.now());
    const node = { ...cameraNode, featureAttributes: [...away, ...cameraNode.featureAttributes] };
    if (isGone) store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: [node] }));
    if (!status) throw new TypeError("Failed to fetch");
    return Response.json({}, { status });
  });
  void store.runWorkflow(startWatcherLists, [cameraSagas]);
  store.dispatch(ask({ cameraId: "serial" }));
  await vi.waitFor(() => expect(getTold(store)).toEqual([told]));
  const sent = store.platform.answer.mock.calls.filter(([request]) => request.includes("commands"));
  expect(sent).toEqual([[`POST ${HOST}/v1/cameras/serial/commands`, { command }]]);
});

describe("a sound", () => {
  const id = "porch";
  const openHome = async () => {
    const store = await openTestHome([cameraNode]);
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    void store.runWorkflow(startWatcherLists, [cameraSagas]);
    const answerWith = (status: number) =>
      store.platform.answer.mockImplementation(async () => Response.json({}, { status }));
    const send = async (command: string) => {
      const sent = () =>
        store.platform.answer.mock.calls.filter(([request]) => request.includes("commands")).length;
      const before = sent();
      store.dispatch(sendCommand({ cameraId: "serial", command, payload: { sound: "DOG_BARK" } }));
      await vi.waitUntil(() => sent() > before);
      await vi.advanceTimersByTimeAsync(10);
      return getIsSoundPlaying(store.getState(), { id });
    };
    return { store, answerWith, send };
  };

  it("counts as playing until it has ended or was stopped", async () => {
    const { store, answerWith, send } = await openHome();
    answerWith(202);
    expect(await send("playSound")).toBe(true);
    expect(await send("stopSound")).toBe(false);
    expect(await send("playSound")).toBe(true);
    await vi.advanceTimersByTimeAsync(20_000);
    // It begins anew, and so does its time.
    expect(await send("playSound")).toBe(true);
    await vi.advanceTimersByTimeAsync(20_000);
    expect(getIsSoundPlaying(store.getState(), { id })).toBe(true);
    await vi.advanceTimersByTimeAsync(10_000);
    expect(getIsSoundPlaying(store.getState(), { id })).toBe(false);
  });

  it("can be stopped again when that has failed, and the user is told", async () => {
    const { answerWith, send } = await openHome();
    answerWith(202);
    await send("playSound");
    answerWith(409);
    expect(await send("stopSound")).toBe(true);
    expect(document.querySelector("[role=alertdialog]")?.textContent).toContain("didn't do as asked");
  });
});

it("changes of a camera's alerts only what the user has switched, and tells of a refusal", async () => {
  const store = await openTestHome([cameraNode]);
  void store.runWorkflow(startWatcherLists, [cameraSagas]);
  const shown = () => {
    const { motion, sound } = getCameraNotifications(store.getState(), { id: "porch" }).settings;
    return [motion.push, sound.push];
  };
  // Another phone has switched the sounds off since.
  const service = { held: { motion: { push: true }, sound: { push: false } }, status: 200 };
  const writes: unknown[] = [];
  store.platform.answer.mockImplementation(async (request, body) => {
    if (!request.startsWith("POST")) return Response.json(service.held);
    writes.push(body);
    if (service.status === 200) Object.assign(service.held, body);
    return Response.json({}, { status: service.status });
  });
  store.dispatch(saveNotifications({ id: "porch", patch: { motion: { push: false } } }));
  expect(shown()).toEqual([false, true]);
  await vi.waitFor(() => expect(shown()).toEqual([false, false]));
  expect(writes).toEqual([{ motion: { push: false } }]);

  service.status = 400;
  store.dispatch(saveNotifications({ id: "porch", patch: { motion: { push: true } } }));
  expect(shown()).toEqual([true, false]);
  await vi.waitFor(() => expect(getTold(store)).toEqual([generic.SAVE_FAILED]));
  expect(shown()).toEqual([false, false]);
});
