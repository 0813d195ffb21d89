import { appInfo } from "./app-info";
import { deleteValue, writeValue } from "./database";
import { keepPresses } from "./launch-press";
import { isAppRestarting } from "./restart";
import { smallValues } from "./small-values";

declare global {
  interface Window {
    /** The page itself reads it by `PLACE`, before any other code is there. */
    launchPicture?: Promise<unknown>;
  }
}

/** What the user saw last, so that a launch begins with it. */
interface Picture {
  html: string;
  css: string;
  /** Another release or another window draws differently. */
  place: string;
}

/**
 * It lies on the disk that also keeps the lock and the session. A browser that is killed brings small values back that had
 * been removed, and would show the home in front of the lock.
 */
const PLACE = ["phone", "launch-picture"] as const;
/** Where earlier releases kept it. */
const OLD_KEY = "corvel-launch-picture";

const getPlace = () => `${appInfo.version}/${appInfo.buildNumber} ${innerWidth}x${innerHeight}`;

/** The rules of the page that the element makes use of. */
function findRules(html: string): string {
  const used = new Set(html.match(/(?<=[ "])(?:css|r)-[\w-]+/g));
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules]);
  return rules
    .map(({ cssText }) => cssText)
    .filter((rule) => used.has(/^\.([\w-]+)/.exec(rule)?.[1] ?? ""))
    .join("");
}

export const launchPicture = {
  keep(page: Element): void {
    if (isAppRestarting()) return;
    const copy = page.cloneNode(true) as Element;
    // What is marked as passing would be wrong by the next launch. It keeps its line.
    for (const text of copy.querySelectorAll("[data-passing]")) text.textContent = "\u00a0";
    const html = copy.innerHTML;
    const picture: Picture = { html, css: findRules(html), place: getPlace() };
    // Where there is no room left, the next launch begins with the plain splash screen.
    writeValue(...PLACE, picture).catch(launchPicture.drop);
  },
  drop: () => void deleteValue(...PLACE).catch(() => undefined),
  /** Fills the splash screen, which stands until the app has drawn its first screen. */
  async show(): Promise<void> {
    smallValues.remove(OLD_KEY);
    const picture = (await window.launchPicture?.catch(() => undefined)) as Partial<Picture> | undefined;
    const { html, css, place } = picture ?? {};
    const splash = document.getElementById("splash");
    // By now the app may have told why it can't start.
    if (!splash || splash.className || !html || place !== getPlace()) return;
    splash.className = "picture";
    splash.innerHTML = `<style>${css}</style><div aria-hidden="true" inert>${html}</div>`;
    keepPresses(splash.lastElementChild as HTMLElement);
  },
};
