import { all, call, race, take } from "typed-redux-saga";
import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import * as permissions from "@/phone/permissions";
import { getAlertItems } from "@/state/alerts/selectors";
import { logOut } from "@/state/application/actions";
import { getCameraIsLiveStreaming } from "@/state/cameras/selectors";
import { cameraNode } from "@/state/cameras/test-camera";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import * as actions from "./actions";
import { getCameraLiveStage, getIsTwoWayAudioEnabled } from "./selectors";
import { openTestPhone, settle, type TestPhone } from "./test-live-view";
import { cameraLiveSagas } from "./workflows";

const id = "porch";
const start = { id, hasTwoWayAudioOption: true };
const onStopLiveStream = vi.fn();
const stop = { id, onStopLiveStream };
const garden = { ...cameraNode, id: "garden" };

/** Lasts until the user signs out. */
function* runSession() {
  // Signing out wins the race and cancels the watchers, so a running view is left through the
  // finally block of runView, not through endView.
  yield* race([all(cameraLiveSagas.map((watcher) => call(watcher))), take(logOut.type)]);
}

let store: TestStore;
let phone: TestPhone;
/**
 * The service built below reads this anew at every check, so a test can change the user's leave
 * halfway.
 */
let permission: permissions.PermissionStatus;
const request = vi.fn<permissions.PermissionService["request"]>();

beforeEach(async () => {
  permission = "granted";
  request.mockReset();
  onStopLiveStream.mockReset();
  const openSettings = async () => undefined;
  const service = { check: async () => permission, request, openSettings };
  vi.spyOn(permissions, "permissionService").mockReturnValue(service);
  store = await openTestHome([cameraNode, garden]);
  phone = openTestPhone();
  // Not awaited, since the session lasts until logOut and the setup would never finish.
  void store.runWorkflow(runSession);
});

const stage = (camera = id) => getCameraLiveStage(store.getState(), { id: camera });
/** What the camera's service was told, in order. */
const told = () =>
  store.platform.answer.mock.calls.flatMap(([sent]) =>
    /\/v1\/streams\//.test(sent) ? sent.split(" ")[0] : [],
  );

async function goLive(action: Parameters<TestStore["dispatch"]>[0] = actions.goLive(start)) {
  store.dispatch(action);
  // Gives runView time to pass the permission check and open its socket. pickUp speaks to the
  // latest socket, which would otherwise still be that of an earlier view.
  await settle();
  await phone.pickUp();
}
async function show() {
  phone.connect();
  await settle();
  // No player draws the video here, so the test reports the first picture itself. Without this the
  // view stays in LOADING and expectPicture gives it up.
  store.dispatch(actions.stopWaitingForFirstFrame());
}

it("goes live and ends, and the camera sends only in between", async () => {
  await goLive();
  expect([stage(), told()]).toEqual(["LOADING", []]);
  await show();
  expect([stage(), told()]).toEqual(["LIVE", ["PUT"]]);
  expect(getCameraIsLiveStreaming(store.getState(), { id })).toBe(true);

  store.dispatch(actions.stopLive(stop));
  await settle();
  expect([stage(), told()]).toEqual(["READY_TO_GO_LIVE", ["PUT", "DELETE"]]);
  expect(getCameraIsLiveStreaming(store.getState(), { id })).toBe(false);
  expect(onStopLiveStream).toHaveBeenCalledOnce();
  // The session is closed twice, by endView and again as runView finishes, yet the connection must
  // be closed just once.
  expect(phone.connection.close).toHaveBeenCalledOnce();
});

describe.each([
  ["still connects", false],
  ["is live", true],
])("a view that %s", (_, isLive) => {
  it.each<[string, string, () => unknown]>([
    ["READY_TO_GO_LIVE", "stops it", () => store.dispatch(actions.stopLive(stop))],
    ["LOST_CONNECTION", "loses the network", () => store.dispatch(actions.noConnection({ id }))],
    ["ERROR", "loses the service", () => phone.socket().onclose?.()],
    ["ERROR", "loses the camera", () => phone.events().onIceConnectionState("failed")],
    [
      "READY_TO_GO_LIVE",
      "watches another camera",
      () => store.dispatch(actions.goLive({ ...start, id: "garden" })),
    ],
  ])("shows %s when the user %s, and starts afresh with the next press", async (expected, __, happen) => {
    await goLive();
    if (isLive) await show();
    // Kept before anything happens, because phone.socket() answers with the latest one, and a view
    // of the other camera may have opened its own by the time of the check.
    const [socket] = [phone.socket()];
    happen();
    await settle();
    expect(stage()).toBe(expected);
    expect(socket.isClosed).toBe(true);
    expect(phone.connection.close).toHaveBeenCalledOnce();
    // A view that still connects has sent no PUT, but its stream is known already, so the list is
    // DELETE alone; for a live one it is PUT, DELETE.
    expect(told().at(-1)).toBe("DELETE");

    // After an error the button sends retryGoLive, which finds no view to stop and goes on to
    // goLive.
    await goLive(expected.startsWith("READY") ? undefined : actions.retryGoLive({ ...start, ...stop }));
    expect(phone.socket()).not.toBe(socket);
    await show();
    expect(stage()).toBe("LIVE");
  });
});

it("asks a busy service for the picture again, but not once the user has left", async () => {
  // The clock also runs on by itself, or settle, which waits for a timeout, would never return.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const turnAway = async () => Response.json({}, { status: 429 });
  const beBusyOnce = () =>
    store.platform.answer.mockImplementation((sent) => {
      if (!sent.startsWith("PUT")) return Promise.resolve(Response.json({}));
      // Replaces itself before it refuses, so the first PUT gets 429 and the next one succeeds.
      // Other requests don't use up the refusal.
      store.platform.answer.mockImplementation(async () => Response.json({}));
      return turnAway();
    });
  beBusyOnce();
  await goLive();
  await show();
  await vi.advanceTimersByTimeAsync(2000);
  expect([stage(), told()]).toEqual(["LIVE", ["PUT", "PUT"]]);

  store.dispatch(actions.stopLive(stop));
  await settle();
  store.platform.answer.mockClear();
  beBusyOnce();
  await goLive();
  await show();
  // Cancels the run while it waits to ask again. A second PUT within the next five seconds would
  // set the camera sending with nobody watching.
  store.dispatch(actions.stopLive(stop));
  await vi.advanceTimersByTimeAsync(5000);
  expect(told()).toEqual(["PUT", "DELETE"]);
});

it("tells the user that a camera can't be reached when its service refuses", async () => {
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 404 }));
  await goLive();
  await show();
  expect(stage()).toBe("UNREACHABLE");
});

it("gives up a view without a picture after 20 seconds", async () => {
  // This clock stands still unless moved, so goLive with its settle can't be used here, and nobody
  // takes the call.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  store.dispatch(actions.goLive(start));
  await vi.advanceTimersByTimeAsync(19_000);
  expect(stage()).toBe("LOADING");
  // 19 and 2 seconds make 21, just past the LONGEST_WAIT of 20.
  await vi.advanceTimersByTimeAsync(2000);
  expect([stage(), phone.socket().isClosed]).toEqual(["ERROR", true]);
});

it("ends a stream only once its slow start is through", async () => {
  let answer: () => void = () => undefined;
  store.platform.answer.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve(Response.json({}));
    }),
  );
  await goLive();
  await show();
  store.dispatch(actions.stopLive(stop));
  await settle();
  // The DELETE is held back while the PUT is unanswered; if it overtook the PUT, the camera could
  // go on sending.
  expect(told()).toEqual(["PUT"]);
  answer();
  await settle();
  expect(told()).toEqual(["PUT", "DELETE"]);
});

it("ends the stream of a camera whose home the user has left", async () => {
  await goLive();
  await show();
  // The view keeps its stream from the start, so the DELETE still finds the camera when the
  // current home is another.
  store.goTo("other");
  store.dispatch(actions.stopLive(stop));
  await settle();
  expect(store.platform.answer).toHaveBeenCalledWith(
    expect.stringMatching(/^DELETE .*\/cameras\/serial\//),
    expect.anything(),
  );
});

it("leaves a live view alone when another camera of the carousel reports that it is gone", async () => {
  await goLive();
  await show();
  store.dispatch(actions.stopLive({ ...stop, id: "garden" }));
  store.dispatch(actions.noConnection({ id: "garden" }));
  // goLiveError names no camera, so without the comparison of ids in handleErrorSaga this would
  // show as an error of the porch.
  store.dispatch(actions.handleError({ id: "garden", error: "failed" }));
  await settle();
  expect([stage(), told()]).toEqual(["LIVE", ["PUT"]]);
});

it("ends with the arming of its camera, and can be started again", async () => {
  await goLive();
  await show();
  store.dispatch(actions.armCamera({ id }));
  await settle();
  expect([stage(), told().at(-1)]).toEqual(["READY_TO_GO_LIVE", "DELETE"]);
  await goLive();
  await show();
  expect(stage()).toBe("LIVE");
});

it("ends with the session of its user", async () => {
  await goLive();
  await show();
  store.dispatch(logOut());
  // Checked without a settle: everything must be closed by the time the dispatch returns.
  expect([phone.connection.close.mock.calls.length, phone.socket().isClosed]).toEqual([1, true]);
});

describe("the microphone", () => {
  const isHeard = () => getIsTwoWayAudioEnabled(store.getState());

  it("is heard from one press to the next", async () => {
    await goLive();
    await show();
    // The microphone is opened with the view but stays mute until the user asks to be heard.
    expect(phone.track.enabled).toBe(false);
    store.dispatch(actions.startAudio());
    await settle();
    expect([isHeard(), phone.track.enabled]).toEqual([true, true]);
    store.dispatch(actions.stopAudio());
    await settle();
    expect([isHeard(), phone.track.enabled]).toEqual([false, false]);
  });

  it("isn't shown as heard without the user's leave, and has the view start anew once that is there", async () => {
    permission = "denied";
    request.mockResolvedValue("denied");
    await goLive();
    await show();
    store.dispatch(actions.startAudio());
    await settle();
    expect([isHeard(), stage()]).toEqual([false, "LIVE"]);
    expect(phone.openMicrophone).not.toHaveBeenCalled();

    permission = "granted";
    // The running session has no microphone, so startAudio leads to retryGoLive and a new socket,
    // which goLive then picks up.
    await goLive(actions.startAudio());
    // The wish to be heard outlasts the restart, but counts as fulfilled only when speak runs
    // after the PUT.
    expect([isHeard(), stage()]).toEqual([false, "LOADING"]);
    await show();
    expect([isHeard(), stage(), phone.track.enabled]).toEqual([true, "LIVE", true]);
  });

  it("says so when the phone can't hear its user", async () => {
    phone.openMicrophone.mockRejectedValue(new Error("In use"));
    await goLive();
    await show();
    await goLive(actions.startAudio());
    await show();
    expect([isHeard(), stage()]).toEqual([false, "LIVE"]);
    // The first view began without a wish to be heard and stays silent about the microphone; only
    // the restarted one raises an alert.
    expect(getAlertItems(store.getState())).toHaveLength(1);
  });
});
