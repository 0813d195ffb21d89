import { carryPressesOut } from "./launch-press";
import { isWithoutScreen } from "./without-screen";

const find = () => document.getElementById("splash");

/** The splash screen is part of the page itself, so that it shows before any code has loaded. */
export function hideSplash(): void {
  const splash = find();
  if (splash) {
    splash.remove();
    carryPressesOut();
  }
  requestAnimationFrame(() => setTimeout(reportGone));
}

let reportGone = () => {};
const gone = new Promise<void>((resolve) => {
  reportGone = resolve;
  if (isWithoutScreen || !find()) resolve();
});
/** Resolves once the user sees the first screen in its place. */
export const splashGone = () => gone;

/** What the page says of its start, and offers while that takes too long, is English at first. */
export function translateSplash(text: string, restart: string): void {
  const splash = find();
  if (splash?.ariaLabel) splash.ariaLabel = text;
  const link = document.getElementById("restart");
  if (link) link.textContent = restart;
}

/** A reload asks the server for what is new. Where just that can't start, the phone may still have what worked. */
function startAgain(): void {
  const [opening] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[];
  if (opening?.type === "reload") location.assign("/");
  else location.reload();
}

/** Stands there for good when the app can't start. */
export function showStartFailure(text: string, buttonText: string): void {
  const splash = find();
  if (!splash) return;
  const button = document.createElement("button");
  button.textContent = buttonText;
  button.addEventListener("click", startAgain);
  splash.className = "failed";
  splash.removeAttribute("aria-label");
  splash.setAttribute("role", "alert");
  splash.replaceChildren(text, button);
}
