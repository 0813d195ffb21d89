import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import * as pictures from "@/phone/pictures";
import { loginSuccess } from "@/state/application/actions";
import * as actions from "@/state/cameras/actions";
import { makeCameraEvent } from "@/state/cameras/records";
import { getCurrentPlaybackEventId } from "@/state/cameras/selectors";
import { cameraNode } from "@/state/cameras/test-camera";
import { openTestHome } from "@/state/nodes/test-store";
import { CameraLog } from "./camera-log";

const id = "porch";
const START = Date.parse("2024-07-01T18:30:05+01:00") / 1000;
const event = { eventId: "event", cameraId: "serial", startTimestamp: START, eventType: "MOTION_ALL" };
const over = (seconds: number) => ({ endTimestamp: START + seconds, hasRecording: true });

async function show(details: object, props = {}, ...done: Parameters<typeof actions.openPlayback>[0][]) {
  const store = await openTestHome([cameraNode]);
  for (const payload of done) store.dispatch(actions.openPlayback(payload));
  const log = makeCameraEvent({ ...event, ...details });
  const optionsHandler = vi.fn();
  render(
    <Provider store={store}>
      <CameraLog log={log} timezone="Europe/London" optionsHandler={optionsHandler} {...props} />
    </Provider>,
  );
  const [row, options] = screen.getAllByRole("button");
  if (!row) throw new Error("There is no row");
  return { store, row, hasOptions: options !== undefined, optionsHandler };
}

it.each<[string, details: object, props: object, text: string, hasOptions: boolean]>([
  ["a motion", over(65), {}, "Motion1m 5s18:30", true],
  ["what the user has named", { ...over(7), name: "Postman" }, {}, "Postman7s18:30", true],
  ["one of several cameras", over(65), { multiCameraStyle: true }, "PorchMotion - 1m 5s18:30", true],
  ["an unknown kind", { ...over(7), eventType: "VEHICLE" }, {}, "Unknown event type: VEHICLE7s18:30", true],
  ["the start of a recording", { recordingState: "STARTING" }, {}, "MotionRecording...18:30", false],
  ["a recording that goes on", { recordingState: "IN_PROGRESS" }, {}, "MotionRecording...18:30", false],
  ["one without an end", {}, {}, "Motion18:30", true],
  ["an empty one", { endTimestamp: START }, {}, "Motion0s18:30", true],
  ["an empty one in a report", { endTimestamp: START }, { isReportCell: true }, "Motion0s18:30", false],
])("shows %s", async (_, details, props, text, hasOptions) => {
  const shown = await show(details, props);
  expect([shown.row.textContent, shown.hasOptions]).toEqual([text, hasOptions]);
});

it.each([
  ["COMPLETE", "event"],
  ["IN_PROGRESS", "event"],
  ["STARTING", undefined],
])("plays a recording that is %s when pressed: %s", async (recordingState, playing) => {
  const { store, row } = await show({ recordingState });
  fireEvent.click(row);
  expect(getCurrentPlaybackEventId(store.getState(), { id })).toBe(playing);
});

it("follows its playback and its download", async () => {
  const { store, row } = await show(over(65), {}, { id, eventId: "event" });
  expect(row.textContent).toContain("Playing");
  act(() => void store.dispatch(actions.pausePlayback({ id })));
  expect(row.textContent).toContain("Paused");
  act(() => void store.dispatch(actions.downloadEvent({ ...event, id, start: 0 })));
  expect(screen.getByRole("progressbar")).toBeTruthy();
  expect(screen.getAllByRole("button")).toHaveLength(1);
});

it.each([
  ["keeps the picture for the customer", false, 0],
  ["takes the picture away from the support staff", true, 1],
])("%s", async (_, flstLogin, releases) => {
  const release = vi.fn();
  const load = vi.spyOn(pictures, "showPicture");
  load.mockReturnValue({ address: new Promise(() => undefined), release });
  const thumbnailUrls = ["https://pictures.example/porch.jpg"];
  const { store } = await show({ ...over(7), thumbnailUrls }, { fullRender: true });
  act(() => void store.dispatch(loginSuccess({ isMFAEnabled: false, flstLogin })));
  expect([load.mock.calls.length, release.mock.calls.length]).toEqual([1, releases]);
});
