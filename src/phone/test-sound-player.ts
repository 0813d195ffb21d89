import { vi } from "vitest";
import { soundPlayer } from "./sound-player";

/** Stands in for the phone's loudspeaker in a test, which says itself when a sound ends or fails. */
export function replaceLoudspeaker() {
  const { status } = soundPlayer;
  const loaded: string[] = [];
  vi.spyOn(soundPlayer, "load").mockImplementation((address) => {
    loaded.push(address);
    status.set("paused");
  });
  vi.spyOn(soundPlayer, "play").mockImplementation(() => status.set("playing"));
  vi.spyOn(soundPlayer, "pause").mockImplementation(() => status.set("paused"));
  vi.spyOn(soundPlayer, "release").mockImplementation(() => status.set("none"));
  return { loaded, status };
}
