/*
 * Checks which stage getCameraLiveStage picks for one camera. The first table replays live view
 * actions on a fresh store and reads the stage they lead to. The second varies the camera's
 * presence and mode, which the selector looks at before any live state.
 */
import { expect, it, vi } from "vitest";
import { reported } from "@/nodes/test-home";
import { unloadCameraPage } from "@/state/cameras/actions";
import { cameraNode } from "@/state/cameras/test-camera";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import * as actions from "./actions";
import { getCameraLiveStage } from "./selectors";

const id = "porch";
const start = { id, hasTwoWayAudioOption: true };
const stop = { id, onStopLiveStream: () => undefined };
const { goLive, goLiveError, setVideoURL, stopLive } = actions;
/**
 * Spread after start or stop, it replaces their id, so the same action then concerns the other
 * camera.
 */
const other = { id: "garden" };

// Order within a row matters. In the first LOADING row the URL is there, but the first frame is
// still awaited, and that is checked before the URL.
it.each([
  ["READY_TO_GO_LIVE", []],
  ["LOADING", [goLive(start), actions.startWaitingForFirstFrame(), setVideoURL("url")]],
  ["LIVE", [goLive(start), setVideoURL("url")]],
  ["ERROR", [goLive(start), goLiveError(new Error("No relay"))]],
  ["UNREACHABLE", [goLive(start), goLiveError("unreachable")]],
  ["LOST_CONNECTION", [goLive(start), goLiveError("No connection")]],
  ["READY_TO_GO_LIVE", [goLive(start), goLiveError("failed"), unloadCameraPage({ id })]],
  ["LOADING", [goLive(start), goLiveError("failed"), actions.retryGoLive({ ...start, ...stop })]],
  ["READY_TO_GO_LIVE", [goLive(start), setVideoURL("url"), stopLive(stop)]],
  // What another camera does or did is its own matter.
  ["READY_TO_GO_LIVE", [goLive({ ...start, ...other }), setVideoURL("url")]],
  ["READY_TO_GO_LIVE", [goLive({ ...start, ...other }), goLiveError("failed"), goLive(start)]],
  ["LIVE", [goLive(start), setVideoURL("url"), stopLive({ ...stop, ...other })]],
  ["LIVE", [goLive(start), setVideoURL("url"), actions.armedCamera(other)]],
])("shows a camera's view as %s (%#)", async (stage, steps) => {
  const { dispatch, getState } = await openTestHome([cameraNode]);
  for (const step of steps) dispatch(step);
  expect(getCameraLiveStage(getState(), { id })).toBe(stage);
  // The same state seen from a view that isn't in front: isActive is checked before error and
  // videoURL, so even LIVE and ERROR give way.
  expect(getCameraLiveStage(getState(), { id, isActive: false })).toBe("READY_TO_GO_LIVE");
});

it.each([
  ["UNARMED", "PRIVACY", "PRESENT"],
  ["LIVE", "ARMED", "PRESENT"],
  ["OFFLINE", "ARMED", "ABSENT"],
])("shows nothing live of a camera that doesn't watch or is away: %s", async (stage, mode, presence) => {
  const away = reported({ "physical_device_v1.presence": presence }, 2000);
  const node = { ...cameraNode, featureAttributes: [...away, ...cameraNode.featureAttributes] };
  const { dispatch, getState, platform } = await openTestHome([node]);
  platform.answer.mockImplementation(async () => Response.json({ mode }));
  dispatch(refreshNodes66());
  dispatch(goLive(start));
  dispatch(setVideoURL("url"));
  // The mode arrives asynchronously. Until it is known, streaming counts as allowed, so UNARMED
  // can't be expected right after the dispatches.
  await vi.waitFor(() => expect(getCameraLiveStage(getState(), { id })).toBe(stage));
});
