import { isIos } from "./profile";

interface Announcement {
  text: string;
  /** False when something else cut it off. */
  isSpokenToEnd: boolean;
}

const SPEAKING_MS_A_WORD = 300;
/** It may still be saying something else. */
const MOMENT = 2000;
const endListeners = new Set<(announcement: Announcement) => void>();

let region: HTMLElement | undefined;
let emptying: ReturnType<typeof setTimeout> | undefined;
let speaking: { text: string; timer: ReturnType<typeof setTimeout> } | undefined;

/** A place that browsers read aloud whenever its text changes. */
function findRegion(): HTMLElement {
  if (region?.isConnected) return region;
  region = document.createElement("div");
  region.setAttribute("aria-live", "polite");
  region.style.cssText = "position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)";
  document.body.append(region);
  return region;
}

function end(isSpokenToEnd: boolean): void {
  if (!speaking) return;
  const { text, timer } = speaking;
  clearTimeout(timer);
  speaking = undefined;
  for (const listener of [...endListeners]) listener({ text, isSpokenToEnd });
}

/**
 * Lets the screen reader say something without moving its focus. A newer text cuts the one before off. No browser tells
 * whether a screen reader runs, and without one nobody notices.
 */
export function announce(text: string): void {
  const place = findRegion();
  // The same text again is news only after the region was empty.
  place.textContent = "";
  requestAnimationFrame(() => {
    place.textContent = text;
  });
  end(false);
  const duration = text.split(/\s+/).length * SPEAKING_MS_A_WORD;
  clearTimeout(emptying);
  // Whoever reads on to the end of a later page would find it there.
  emptying = setTimeout(() => place.replaceChildren(), duration + MOMENT);
  if (!isIos()) return;
  speaking = { text, timer: setTimeout(end, duration, true) };
}

/** Only iOS tells how an announcement has ended. */
export function onAnnouncementEnd(listener: (announcement: Announcement) => void): () => void {
  endListeners.add(listener);
  return () => endListeners.delete(listener);
}
