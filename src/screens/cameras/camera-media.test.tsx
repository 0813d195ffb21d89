import type { UnknownAction } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { reported } from "@/nodes/test-home";
import { CameraMedia } from "@/parts/cameras/camera-media";
import { appState } from "@/phone/app-state";
import * as live from "@/state/camera-live/actions";
import { ErrorStates, NO_NETWORK } from "@/state/camera-live/vocabulary";
import { receiveCapabilities, sendCommand, setIsSoundPlaying } from "@/state/cameras/actions";
import { cameraNode, openTestCamera } from "@/state/cameras/test-camera";
import { loadConfig } from "@/state/config/actions";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import type { TestStore } from "@/state/nodes/test-store";
import { goLiveWhenAvailable } from "@/state/siri-shortcuts/actions";
import { getCameraIdToGoLiveWhenAvailable } from "@/state/siri-shortcuts/selectors";
import { ArmButton } from "./arm-button";

vi.mock("@/parts/cameras/video", () => ({ Video: () => "picture" }));

const id = "porch";
let store: TestStore;
let service: Awaited<ReturnType<typeof openTestCamera>>["service"];
let actions: UnknownAction[];
beforeEach(async () => {
  ({ store, service } = await openTestCamera());
  actions = [];
  const dispatch = store.dispatch;
  store.dispatch = ((action: UnknownAction) => {
    if (typeof action !== "function") actions.push(action);
    return dispatch(action);
  }) as typeof dispatch;
});

const show = (own = {}) =>
  render(
    <Provider store={store}>
      <CameraMedia id={id} isLandscape={false} componentId="page" {...own} />
      <ArmButton id={id} onCameraDisarm={() => {}} />
    </Provider>,
  );
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const sent = ({ type }: { type: string }) => actions.filter((action) => action.type === type);
const report = (...news: UnknownAction[]) =>
  act(() => {
    for (const action of news) store.dispatch(action);
  });
const start = { id, hasTwoWayAudioOption: false };
const showPicture = () =>
  report(live.goLive(start), live.setVideoURL("live:1"), live.stopWaitingForFirstFrame());

it.each([
  [ErrorStates.UNREACHABLE, "We can't reach your camera."],
  [NO_NETWORK, "Your phone has no internet connection."],
  [ErrorStates.FAILED, "We can't show the live picture."],
  [ErrorStates.FAILED, "The live picture has stopped.", showPicture],
])("says after %s: %s, and tries again at a press", (error, text, begin?: () => void) => {
  show();
  press("Go live");
  expect(sent(live.goLive)).toMatchObject([{ payload: start }]);
  begin?.();
  report(live.goLiveError(error));
  expect(screen.getByRole("alert").textContent).toBe(text);
  press("Retry");
  expect(sent(live.retryGoLive)).toMatchObject([{ payload: start }]);
  expect(screen.getByRole("status", { name: "Loading" })).toBeTruthy();
  press("Stop live view");
  screen.getByRole("button", { name: "Go live" });
});

it("offers what the camera can do while its picture is live, and stops a sound with the picture", () => {
  const command = (payload: object) => ({ payload: { cameraId: "serial", ...payload } });
  store.dispatch(loadConfig({ config: { features: { stopSoundWhenStreamStops: true } } }));
  show();
  showPicture();
  expect(screen.queryByRole("button", { name: /sound|Talk/ })).toBeNull();
  report(receiveCapabilities({ id, result: ["TWO_WAY_AUDIO", "PLAY_SOUND"] }));
  press("Talk through the camera");
  expect(sent(live.startAudio)).toHaveLength(1);
  press("Play a sound");
  // The camera isn't one for indoors.
  expect(screen.queryByRole("button", { name: "Sound of a lullaby" })).toBeNull();
  press("Sound of a barking dog");
  const bark = { command: "playSound", payload: { sound: "DOG_BARK" } };
  expect(sent(sendCommand)).toMatchObject([command(bark)]);
  report(setIsSoundPlaying({ id, isSoundPlaying: true }));
  expect(document.activeElement).toBe(screen.getByRole("button", { name: "Stop the sound" }));
  press("Stop live view");
  const [stop] = sent(live.stopLive) as ReturnType<typeof live.stopLive>[];
  act(() => stop?.payload.onStopLiveStream());
  expect(sent(sendCommand).at(-1)).toMatchObject(command({ command: "stopSound" }));
});

it("shows the controls again with each new picture", () => {
  const isStopShown = () => screen.queryByRole("button", { name: "Stop live view" }) !== null;
  vi.useFakeTimers();
  show();
  showPicture();
  act(() => vi.advanceTimersByTime(5000));
  expect(isStopShown()).toBe(false);
  report(live.goLiveError(ErrorStates.FAILED));
  showPicture();
  expect(isStopShown()).toBe(true);
  vi.useRealTimers();
});

it("ends the live view when nobody can see it, or the camera may not look", async () => {
  const { unmount } = show();
  showPicture();
  act(() => appState.set("background"));
  act(() => appState.set("active"));
  expect(sent(live.stopLive)).toHaveLength(1);

  // The question for the microphone covers the app, too.
  report(live.askForMicrophone(true));
  act(() => appState.set("background"));
  act(() => appState.set("active"));
  expect(sent(live.stopLive)).toHaveLength(1);

  press("Camera monitoring");
  expect(await screen.findByText("Monitoring is off")).toBeTruthy();
  expect(sent(live.stopLive)).toHaveLength(2);
  await vi.waitFor(() => expect(service.writes).toEqual([["mode/serial", { mode: "PRIVACY" }]]));
  unmount();
  expect(sent(live.stopLive)).toHaveLength(3);
});

it("ends the live view of a camera that counts as offline, where nothing of it shows any more", async () => {
  show();
  showPicture();
  const away = reported({ "physical_device_v1.presence": "ABSENT" }, 2000);
  const node = { ...cameraNode, featureAttributes: [...away, ...cameraNode.featureAttributes] };
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: [node] }));
  store.dispatch(refreshNodes66());
  expect(await screen.findByText("Your camera is offline.")).toBeTruthy();
  expect(sent(live.stopLive)).toHaveLength(1);
});

it("goes live a moment after a camera that was asked for can, in place of the one that was there", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  store.dispatch(goLiveWhenAvailable({ id }));
  show({ id: "other" });
  await act(() => vi.advanceTimersByTimeAsync(900));
  expect(sent(live.goLive)).toEqual([]);
  await act(() => vi.advanceTimersByTimeAsync(200));
  expect(sent(live.goLive)).toMatchObject([{ payload: { id } }]);
  expect(getCameraIdToGoLiveWhenAvailable(store.getState())).toBeNull();
  vi.useRealTimers();
});
