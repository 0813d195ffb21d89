import { fireEvent, render } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { PlaybackPlayer } from "./playback-player";

vi.mock("@/phone/stream-player", () => ({ playStream: () => () => {} }));

it("keeps a paused recording paused, whoever wants to start it by the phone's own keys", () => {
  const pause = vi.spyOn(HTMLMediaElement.prototype, "pause");
  const doNothing = () => {};
  const { container } = render(
    <PlaybackPlayer
      {...{ corvelCameraPlatformURL: "cameras", cameraId: "serial", eventId: "event", retryAttempt: 0 }}
      {...{ onLoadStart: doNothing, onLoad: doNothing, onBuffer: doNothing, onProgress: doNothing }}
      {...{ onEnd: doNothing, onError: doNothing, onBlocked: doNothing }}
      isPaused
    />,
  );
  pause.mockClear();
  fireEvent.play(container.querySelector("video") as HTMLVideoElement);
  expect(pause).toHaveBeenCalledOnce();
});
