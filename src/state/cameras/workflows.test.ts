import { describe, expect, it, onTestFinished, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { getAlertItems } from "@/state/alerts/selectors";
import { createTestStore, openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { rebootCamera, resetCamera, saveNotifications, sendCommand } from "./actions";
import { cameraCommandMessages as messages } from "./messages";
import { getCameraNotifications, getIsSoundPlaying } from "./selectors";
import { cameraNode } from "./test-camera";
import { cameraSagas } from "./workflows";

const HOST = "https://command.cameras.example";

it.each([
  [rebootCamera, "reboot", 202, messages.rebooting],
  [rebootCamera, "reboot", 409, messages.rebootFailed],
  [resetCamera, "reset", 202, messages.resetting],
  [resetCamera, "reset", 409, messages.resetFailed],
])("tells once how a command has begun (%#)", async (action, command, status, expected) => {
  const store = createTestStore();
  const platform = { vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: "cameras.example" };
  connectSession({ ...session(), getPlatform: () => platform });
  store.platform.answer.mockImplementation(async () => Response.json({}, { status }));
  void store.runWorkflow(startWatcherLists, [cameraSagas]);
  store.dispatch(action({ cameraId: "serial/1" }));
  await vi.waitFor(() => expect(getAlertItems(store.getState()).map(({ text }) => text)).toEqual([expected]));
  expect(store.platform.answer.mock.calls).toEqual([
    [`POST ${HOST}/v1/cameras/serial%2F1/commands`, { command }],
  ]);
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
    answerWith(500);
    expect(await send("stopSound")).toBe(true);
    expect(document.querySelector("[role=alertdialog]")?.textContent).toContain("didn't do as asked");
  });
});

it("saves how the user hears of a camera, and takes back what is refused", async () => {
  const store = await openTestHome([cameraNode]);
  void store.runWorkflow(startWatcherLists, [cameraSagas]);
  const motion = () => getCameraNotifications(store.getState(), { id: "porch" }).settings.motion.push;
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  store.dispatch(saveNotifications({ id: "porch", patch: { motion: { push: false } } }));
  expect(motion()).toBe(false);
  await vi.waitUntil(motion);
  expect(store.platform.answer).toHaveBeenCalledWith(
    expect.stringMatching(/^POST .*products\/corvelcamera\/porch\/notifications\?homeId=home$/),
    { motion: { push: false } },
  );
});
