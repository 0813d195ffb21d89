import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ComponentProps } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { finishPlayback, openPlayback, pausePlayback, receiveCameraEvents } from "@/state/cameras/actions";
import { getCurrentPlaybackEventId, getCurrentPlaybackState } from "@/state/cameras/selectors";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { Playback } from "./playback";
import type { PlaybackPlayer } from "./playback-player";

const id = "porch";
let store: TestStore;
/** What the player was told last, and hears. */
let player: ComponentProps<typeof PlaybackPlayer>;
vi.mock("./playback-player", () => ({
  PlaybackPlayer(props: typeof player) {
    player = props;
    return null;
  },
}));

beforeEach(() => {
  store = createTestStore();
  const events = [3, 2, 1].map((startTimestamp) => ({ eventId: `event-${startTimestamp}`, startTimestamp }));
  store.dispatch(receiveCameraEvents({ id, data: { events }, mergeIn: false }));
  store.dispatch(openPlayback({ id, eventId: "event-2" }));
  vi.useFakeTimers();
  render(
    <Provider store={store}>
      <Playback
        id={id}
        cameraId="serial"
        onGoLive={() => {}}
        isLandscape={false}
        changeOrientation={() => {}}
        canGoLive
        onScaleChanged={() => {}}
      />
    </Provider>,
  );
  return () => void vi.useRealTimers();
});

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const load = () =>
  act(() => {
    player.onLoad(60);
    player.onBuffer(false);
  });
const state = () => getCurrentPlaybackState(store.getState(), { id });

it.each([
  ["can't be loaded", () => player.onError(new Error("404"))],
  ["doesn't go on", () => vi.advanceTimersByTime(20_000)],
])("says that a recording %s, and loads it anew when asked", (_, fail) => {
  act(fail);
  expect(screen.getByRole("alert").textContent).toBe("We can't play this recording.");
  expect([state(), player.isPaused, player.retryAttempt]).toEqual(["finished", true, 0]);
  press("Retry");
  expect([state(), player.isPaused, player.retryAttempt]).toEqual(["started", false, 1]);
  expect(screen.queryByRole("alert")).toBeNull();
  // So does a press on its row in the log.
  act(fail);
  act(() => void store.dispatch(openPlayback({ id, eventId: "event-2" })));
  expect([player.isPaused, player.retryAttempt]).toEqual([false, 2]);
});

it("offers to play a recording again at its end", () => {
  load();
  act(() => vi.advanceTimersByTime(5000));
  expect(screen.queryByRole("button", { name: "Pause" })).toBeNull();
  act(() => player.onEnd());
  expect([state(), player.isPaused]).toEqual(["finished", true]);
  press("Play");
  expect([state(), player.isPaused]).toEqual(["started", false]);
});

it("skips to the events beside it, and plays them also after a pause", () => {
  load();
  act(() => void store.dispatch(pausePlayback({ id })));
  press("Next event");
  expect([getCurrentPlaybackEventId(store.getState(), { id }), player.isPaused]).toEqual(["event-3", false]);
  load();
  expect(screen.getByRole("button", { name: "Next event" }).getAttribute("aria-disabled")).toBe("true");
  act(() => void store.dispatch(finishPlayback({ id })));
  press("Previous event");
  expect([player.eventId, player.isPaused]).toEqual(["event-2", false]);
});
