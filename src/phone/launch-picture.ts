import { appInfo } from "./app-info";
import { keepPresses } from "./launch-press";
import { isAppRestarting } from "./restart";
import { smallValues } from "./small-values";

/** What the user saw last, so that a launch begins with it. */
interface Picture {
  html: string;
  css: string;
  /** Another release or another window draws differently. */
  place: string;
}

const KEY = "corvel-launch-picture";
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

/** One that can't be read must not keep the app from starting. */
function read(): Partial<Picture> {
  try {
    return JSON.parse(smallValues.get(KEY) ?? "{}") ?? {};
  } catch {
    return {};
  }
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
    if (!smallValues.set(KEY, JSON.stringify(picture))) launchPicture.drop();
  },
  drop: () => smallValues.remove(KEY),
  /** Fills the splash screen, which stands until the app has drawn its first screen. */
  show(): void {
    const splash = document.getElementById("splash");
    const { html, css, place } = read();
    if (!splash || !html || place !== getPlace()) return;
    splash.className = "picture";
    splash.innerHTML = `<style>${css}</style><div aria-hidden="true" inert>${html}</div>`;
    keepPresses(splash.lastElementChild as HTMLElement);
  },
};
