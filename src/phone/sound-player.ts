import { observedValue } from "./observed-value";

/** How the loaded sound stands. */
export type SoundStatus = "none" | "paused" | "playing" | "ended" | "failed";

let element: HTMLAudioElement | undefined;

function readStatus(audio: HTMLAudioElement): SoundStatus {
  if (!audio.hasAttribute("src")) return "none";
  if (audio.error) return "failed";
  if (audio.ended) return "ended";
  return audio.paused ? "paused" : "playing";
}

function getElement(): HTMLAudioElement {
  if (element) return element;
  const audio = new Audio();
  element = audio;
  const update = () => soundPlayer.status.set(readStatus(audio));
  for (const event of ["play", "pause", "ended", "error", "emptied"]) audio.addEventListener(event, update);
  return audio;
}

/** The phone's loudspeaker. It plays one sound at a time. */
export const soundPlayer = {
  status: observedValue<SoundStatus>("none"),

  load(address: string): void {
    getElement().src = address;
  },

  play(): void {
    // A sound that can't play says so itself. One that the browser won't play without another press stays paused.
    void getElement()
      .play()
      .catch(() => undefined);
  },

  pause(): void {
    getElement().pause();
  },

  /**
   * Stops and forgets the sound. Browsers let a sound play whose address is still to come only if the press that asks for
   * it has touched the player: call this then.
   */
  release(): void {
    const audio = getElement();
    audio.pause();
    audio.removeAttribute("src");
    audio.load();
    soundPlayer.status.set("none");
  },
};
