/*
 * Builds one HTML page with its style, markup and script inline, out of the sections that suit the
 * phone's system. A section's service name ties its parts together: it selects the element,
 * registers the followers and ends the path of the requests. In the browser, news from the event
 * stream either starts or shows the app, or goes to the followers of the services that have
 * changed. What a person does in a section goes back as a request.
 */
import { PAGE_SCRIPT } from "../page-script";
import { sections } from "./sections/index";
import type { Section } from "./sections/section";

/**
 * The frame that runs the closed app is never displayed. The failure box disappears by itself when
 * a successful request empties its text.
 */
const STYLE = `
* { box-sizing: border-box; }
body { margin: 0; min-height: 100vh; padding: 16px; font: 16px/1.4 system-ui, sans-serif; color: #26323d; background: linear-gradient(160deg, #33495b, #6f8da3) fixed; }
header, main { max-width: 960px; margin: 0 auto; }
header { color: #fff; padding: 4px 4px 12px; }
h1 { margin: 0; font-size: 22px; }
header p { margin: 4px 0 0; }
#failure:empty { display: none; }
#failure { background: #fff; color: #a3212f; border-radius: 12px; padding: 8px 12px; }
main { display: grid; gap: 16px; grid-template-columns: repeat(auto-fit, minmax(min(100%, 320px), 1fr)); align-items: start; }
section { background: #fffffff2; border-radius: 20px; padding: 16px; min-width: 0; }
h2 { margin: 0 0 12px; font-size: 17px; }
h3 { margin: 0 0 8px; font-size: 16px; }
section p { margin: 0 0 8px; }
button, input, select { font: inherit; }
button { border: 0; border-radius: 999px; padding: 10px 16px; color: #fff; background: #33495b; cursor: pointer; }
button:disabled { opacity: 0.5; cursor: default; }
input, select { border: 1px solid #9fb0bd; border-radius: 10px; padding: 8px 10px; max-width: 100%; background: #fff; color: inherit; }
:focus-visible { outline: 3px solid #f2a93b; outline-offset: 2px; }
iframe { display: none; }
`;

/** For so long the phone lets the app live on once it has nothing more to do. */
const LAST_SECONDS = 30_000;

/**
 * Has to come before the scripts of the sections, which call join as they run. When draw replaces
 * the focused control, it finds the new one by id, label or text and gives it the focus back. A
 * hidden call loads the app in a frame unless there is one already; a shown call opens a tab, and
 * the button appears if the browser blocks that. Each piece of phone news stops the closing timer,
 * and an idle phone starts it again, so the frame goes 30 seconds after the last such news.
 * Followers run only when the JSON of their service differs from the last.
 */
const SCRIPT = `${PAGE_SCRIPT}
const make = (name, fields = {}, ...children) => {
  const element = Object.assign(document.createElement(name), fields);
  element.append(...children);
  return element;
};
const draw = (element, ...children) => {
  const { activeElement } = document;
  const nameOf = (control) => control.id || control.ariaLabel || control.textContent;
  const name = element.contains(activeElement) && nameOf(activeElement);
  element.replaceChildren(...children);
  if (name) [...element.querySelectorAll("button, input, select")].find((control) => nameOf(control) === name)?.focus();
};

/** The app has told all pages of this machine which phone this browser is. */
const readPhone = () => {
  const found = document.cookie.split("; ").find((cookie) => cookie.startsWith("corvel-phone-" + location.port + "="));
  return found && JSON.parse(decodeURIComponent(found.split("=")[1]));
};
const phone = readPhone();
setInterval(() => readPhone()?.id !== phone?.id && location.reload(), 1000);
byId("state").textContent = phone ? "" : "Open the app once in this browser, so that this page knows the phone.";
if (!phone) document.querySelector("main").style.display = "none";

const app = phone && phone.app + "/" + location.search;
let frame;
let tab;
let end;
const closeFrame = () => {
  frame?.remove();
  frame = undefined;
};
const openTab = () => {
  tab = open(app);
  byId("open").hidden = tab !== null;
};
byId("open").onclick = openTab;
const showApp = ({ isRunning, isShown }) => {
  if (isShown && isRunning) tab?.focus();
  else if (isShown) openTab();
  else if (!isRunning && !frame) {
    frame = make("iframe", { src: app, title: "The closed app" });
    document.body.append(frame);
  }
};

const followers = {};
const known = {};
const showPhone = ({ isAppBusy, services }) => {
  clearTimeout(end);
  if (!isAppBusy) end = setTimeout(closeFrame, ${LAST_SECONDS});
  for (const [service, part] of Object.entries(services)) {
    const text = JSON.stringify(part);
    if (text === known[service]) continue;
    known[service] = text;
    for (const follower of followers[service] ?? []) follower(part);
  }
};
const join = (service, start) => start({
  root: document.querySelector('[data-service="' + service + '"]'),
  make,
  draw,
  act: (wish) => ask("phones/" + phone?.id + "/" + service, wish),
  follow: (follower) => (followers[service] ??= []).push(follower),
});
`;

/**
 * The browser reconnects by itself after a break, and the stream then begins with the whole state
 * again. Parts that are still the same are dropped by showPhone, so the sections aren't redrawn
 * for nothing.
 */
const START = `
if (phone) new EventSource("/control/phones/" + phone.id + "/news").onmessage = ({ data }) => {
  const news = JSON.parse(data);
  if (news.app) showApp(news.app);
  if (news.phone) showPhone(news.phone);
};
`;

const styleOf = ({ service, style = "" }: Section) => `[data-service="${service}"] {${style}}\n`;
/**
 * The data-service attribute is what join searches for. Without it, a section's script would get
 * null as its root.
 */
const markupOf = ({ service, title, markup = "" }: Section) =>
  `<section data-service="${service}" aria-label="${title}"><h2>${title}</h2>${markup}</section>`;
/**
 * A section's script becomes the body of a function, so two sections can declare the same names.
 * All of them share one script element, though, and a syntax error in one keeps the whole page
 * from running.
 */
const scriptOf = ({ service, script }: Section) =>
  `join("${service}", ({ root, make, draw, act, follow }) => {${script}});`;

/** The outside of this browser's phone: what it shows while the app is closed. It is the phone that the app's address names. */
export function phonePage(chosen: string | null, userAgent = ""): string {
  // A choice in the address beats the browser: "android" gives the Android page even on an iPhone,
  // as does any other text but "ios". Without a choice, a Mac counts as an iPhone, and an unknown
  // browser as Android.
  const isApple = chosen ? chosen === "ios" : /iPhone|iPad|iPod|Macintosh/.test(userAgent);
  // A section that names no system is on both pages. For an iPhone only those marked "android"
  // drop out.
  const own = sections.filter(({ system = "both" }) => system !== (isApple ? "android" : "ios"));
  return `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Phone</title>
<style>${STYLE}${own.map(styleOf).join("")}</style>
<header><h1>${isApple ? "iPhone" : "Android phone"}</h1><p id="state"></p>
<p id="failure" role="alert"></p><button id="open" hidden>Open the app</button></header>
<main>${own.map(markupOf).join("\n")}</main>
<script>${SCRIPT}${own.map(scriptOf).join("\n")}${START}</script></html>`;
}
