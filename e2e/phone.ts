import type { Server } from "node:http";
import escapeRegExp from "lodash/escapeRegExp";
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type Locator,
  type Page,
  selectors,
} from "playwright-core";
import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from "vitest";
import type { Action } from "@/api/actions-service";
import { cacheFolder, ports } from "../scripts/ports";
import { startStaticServer } from "../scripts/static-server";
import type { Run } from "../simulator/automations/record";
import { startSimulatedHome } from "../simulator/server";
import { launchChromium, QUICK_START } from "./chromium";

/** Several files run side by side. Each has a server and a simulated home of its own. */
const place = Number(process.env.VITEST_POOL_ID ?? 1) - 1;
export const APP = `http://localhost:${ports.preview + place}`;
const HOME = `http://localhost:${ports.home + place}`;

interface ControlNode {
  id: string;
  name: string;
  type: string;
  attributes: Record<string, unknown>;
}

interface ControlAction extends Action {
  homeId: string;
  runs: Run[];
}

interface ControlCamera {
  id: string;
  settings: Record<string, unknown>;
  zones: Record<string, unknown>;
  sound: string | null;
  /** The e-mail addresses of those who see it live. */
  watchedBy: string[];
  hearsPhone: boolean;
}

interface ControlPhone {
  isAppOpen: boolean;
  /** Whether it watches its fences. */
  isWatching: boolean;
  fences: { identifier: string; radius: number; latitude: number }[];
  /** What it keeps ready to show at them. */
  notifications?: { arriving?: { body: string }; leaving?: { body: string } };
}

/** A customer's talk with the support desk. */
interface Chat {
  id: string;
  form: Record<string, string>;
  contact: Record<string, string>;
  messages: { isOfAgent: boolean; text: string }[];
  isOpen: boolean;
}

interface LogEntry {
  on: "http" | "channel" | "identity";
  name: string;
  nodeId?: string;
}

async function control<T>(method: "GET" | "POST", path: string, body?: unknown): Promise<T> {
  const response = await fetch(`${HOME}/control/${path}`, {
    method,
    headers: { "Content-Type": "application/json" },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`${path} answered ${response.status}: ${await response.text()}`);
  return (await response.json().catch(() => undefined)) as T;
}

/** The simulated home, as a tester steers it. */
export const home = {
  address: HOME,
  reset: () => control("POST", "reset"),
  setFaults: (...faults: object[]) => control("POST", "faults", faults),
  setClock: (clock: { now?: number; speed?: number }) => control("POST", "clock", clock),
  setFlags: (flags: Record<string, unknown>) => control("POST", "flags", flags),
  setConnection: (connection: string) => control("POST", "phone", { connection }),
  setBluetooth: (bluetooth: boolean) => control("POST", "phone", { bluetooth }),
  /** The Wi-Fi around the homes, in place of what was there. */
  setNetworks: (...networks: { ssid: string; password?: string; level?: number }[]) =>
    control("POST", "networks", networks),
  publishOutage: (message: string) => control("POST", "outage", { message }),
  desk: () => control<{ chats: Chat[]; cases: object[] }>("GET", "desk"),
  setAgents: (agents: number) => control("POST", "desk", { agents }),
  answerChat: (chatId: string, text: string) => control("POST", `desk/${chatId}`, { text }),
  push: (notification: object) => control("POST", "push", notification),
  openLink: (path: string) => control("POST", "link", { url: `${HOME}/${path}` }),
  log: () => control<LogEntry[]>("GET", "log"),
  /** These things, and no others, wait near the homes: hubs in their boxes, and what joins a hub that searches. */
  putOut: (...things: object[]) => control("POST", "things", things),
  /** The full boiler monitor finds a fault. */
  giveBoilerFault: (fault: { name: string; treatment: "possible" | "engineer" }) =>
    control("POST", "boiler-faults", fault),
  /** What the services know of a home's heating costs. */
  setCosts: (costs: { homeId: string } & Record<string, unknown>) => control("POST", "costs", costs),
  /** The device is offline until it gets its cure. */
  takeAway: (id: string, cure?: string) => control("POST", "offline", { id, cure }),
  cure: (id: string, cure: string) => control("POST", "cure", { id, cure }),
  /** Every phone joins that Wi-Fi network, as its user would in the settings. */
  joinNetwork: (network: string) => control("POST", "phone", { network }),
  /** Takes every phone there. With null none of them can tell where it is. */
  goTo: (position: { latitude: number; longitude: number } | null) => control("POST", "phone", { position }),
  /** What the phones keep outside of the app. */
  phones: () => control<ControlPhone[]>("GET", "phones"),
  /** What the water at a leak sensor does. */
  letWater: (id: string, flow: "HIGH" | "LOW" | "NONE") => control("POST", "water", { id, flow }),
  /** The automations of all homes, with what has become of each run. */
  actions: () => control<ControlAction[]>("GET", "actions"),
  report: (id: string, values: Record<string, unknown>) => control("POST", `nodes/${id}`, values),
  nodes: () => control<ControlNode[]>("GET", "nodes"),
  /** Somebody is at the keypad of the alarm. It fails for a PIN that doesn't disarm it then. */
  atKeypad: (wish: { homeId: string; mode: string; pin?: string }) =>
    control<{ name?: string }>("POST", "keypad", wish),
  /** The camera notices something, and records it for so many seconds. */
  haveNoticed: (cameraId: string, event: { eventType?: string; seconds?: number }) =>
    control("POST", `cameras/${cameraId}`, event),
  async camera(id: string): Promise<ControlCamera> {
    const camera = (await control<ControlCamera[]>("GET", "cameras")).find((other) => other.id === id);
    if (!camera) throw new Error(`No home has the camera ${id}`);
    return camera;
  },
  async node(name: string, type: string): Promise<ControlNode> {
    const nodes = await home.nodes();
    const node = nodes.find((other) => other.name === name && other.type.includes(type));
    if (!node) throw new Error(`The home has no ${type} named ${name}`);
    return node;
  },
};

interface PhoneOptions {
  browserArgs?: string[];
  /** Keeps the app for starts without a network. That is much work for a phone that soon goes away. */
  isInstalled?: boolean;
}

/** What stays with a context for good would meet the next journey, too. A page can be given its own scripts. */
type SharedContext = Omit<BrowserContext, "addInitScript" | "exposeBinding" | "exposeFunction">;

interface Phone {
  page: Page;
  context: SharedContext;
  /** Where the phone has the app from. */
  server: Server;
}

/** All files of a worker share its browsers and its simulated home, which end with it. */
const browsers = new Map<string, Browser>();
let simulated: ReturnType<typeof startSimulatedHome> | undefined;

export function simulateHome() {
  simulated ??= startSimulatedHome({ port: ports.home + place });
  return simulated;
}

/** Gives the phones a built app. */
export const serveApp = (folder: string) =>
  startStaticServer(cacheFolder(folder), ports.preview + place, HOME);

/** Lets a page go on in the process of another one that shows the same app. */
const ONE_PROCESS = "--process-per-site";

async function openBrowser(args: string[]): Promise<Browser> {
  const key = args.join();
  const open = browsers.get(key);
  // One that has crashed fails a single file.
  if (open?.isConnected()) return open;
  const browser = await launchChromium(...QUICK_START, ONE_PROCESS, ...args);
  browsers.set(key, browser);
  return browser;
}

/** The platform says how often a set-up asks for new devices. Here they join within seconds. */
const OFTEN = { "acquireDevices:pollInterval": 1000, "installZones:hubPollInterval": 1000 };

export function addPhone(browser: Browser, options?: BrowserContextOptions): Promise<BrowserContext> {
  return browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    serviceWorkers: "block",
    ...options,
  });
}

/** Makes the phone one that has never seen the app. A clock that a journey has set can't be taken back. */
async function empty({ context, page }: Phone): Promise<boolean> {
  const isRealClock = "Function.prototype.toString.call(Date).includes('[native code]')";
  if (page.isClosed() || !(await page.evaluate(isRealClock))) return false;
  for (const other of context.pages()) if (other !== page) await other.close();
  await context.unrouteAll();
  await context.setOffline(false);
  await page.goto("about:blank");
  await context.clearCookies();
  const browser = await context.newCDPSession(page);
  for (const origin of [APP, HOME]) {
    await browser.send("Storage.clearDataForOrigin", { origin, storageTypes: "all" });
  }
  return true;
}

/** Gives each journey a home in its first state and a phone that has never seen the app. */
export function openPhones({ browserArgs = [], isInstalled = false }: PhoneOptions = {}): Phone {
  let browser: Browser;
  const phone = {} as Phone;
  /** The emptied page of the last journey. While it is open, the browser has the app's code ready. */
  let last: Page | undefined;
  /** What the page's own policy has kept from running. */
  const refused: string[] = [];
  beforeAll(async () => {
    await simulateHome();
    browser = await openBrowser(browserArgs);
  });
  beforeEach(async () => {
    await home.reset();
    await home.setFlags(OFTEN);
    phone.server = await serveApp("e2e");
    phone.context =
      last?.context() ?? (await addPhone(browser, { serviceWorkers: isInstalled ? "allow" : "block" }));
    phone.page = await phone.context.newPage();
    phone.page.setDefaultTimeout(20_000);
    phone.page.on("console", (message) => {
      if (message.text().includes("Content Security Policy")) refused.push(message.text());
    });
    await phone.page.goto(APP);
    await last?.close();
  });
  afterEach(async ({ task }) => {
    const isEmpty = !isInstalled && task.result?.state !== "fail" && (await empty(phone).catch(() => false));
    last = isEmpty ? phone.page : undefined;
    // Those of other phones, too.
    for (const context of browser.contexts()) if (context !== last?.context()) await context.close();
    await stopServer(phone.server);
    expect(refused.splice(0)).toEqual([]);
  });
  afterAll(() => last?.context().close());
  return phone;
}

/** Opens the app on one more phone. */
export async function openOtherPhone(
  { context, page }: Phone,
  options?: BrowserContextOptions,
): Promise<Page> {
  const browser = context.browser();
  if (!browser) throw new Error("There is no browser");
  const other = await (await addPhone(browser, options)).newPage();
  await other.goto(page.url());
  return other;
}

/** On that phone it is another day than at home for much of the time. */
export const openFarPhone = (phone: Phone) => openOtherPhone(phone, { timezoneId: "Asia/Tokyo" });

/** Opens what the phone itself shows beside the app. It also starts the app when something calls it while it is closed. */
export async function openOutside({ context }: Phone, system: "android" | "ios" = "android"): Promise<Page> {
  const outside = await context.newPage();
  outside.setDefaultTimeout(20_000);
  await outside.goto(`${HOME}/phone?phone=${system}`);
  return outside;
}

export async function stopServer(server: Server) {
  server.closeAllConnections();
  await new Promise((resolve) => server.close(resolve));
}

/** A page, a part of it, or a page that it shows in a frame. */
type Place = Pick<Page, "getByRole" | "getByText" | "locator">;

type Role = "button" | "link" | "tab" | "radio" | "checkbox" | "switch" | "option";

/** Neither what lies behind a dialog or on a page beside the shown one, nor a button that is still at work. */
const IN_FRONT = ":not([inert], [inert] *, [aria-busy=true], body:has(> dialog) > :not(dialog) *)";

/** Playwright tries each element for such a selector, and keeps the app from its work meanwhile. The browser needn't. */
await selectors.register("native", {
  content: `({
    query: (root, selector) => root.querySelector(selector),
    queryAll: (root, selector) => [...root.querySelectorAll(selector)],
  })`,
});

/** What stands first on a control is its name. Its state may follow. */
const beginsWith = (name: string) => new RegExp(`^${escapeRegExp(name)}(\\.|$)`);

const PRESSED: readonly Role[] = ["button", "link", "tab", "radio", "checkbox"];

/** What takes a press on that name. */
export function findControl(place: Place, name: string | RegExp, roles = PRESSED): Locator {
  const wanted = typeof name === "string" ? beginsWith(name) : name;
  return roles
    .map((role) => place.getByRole(role, { name: wanted }))
    .reduce((some, others) => some.or(others))
    .and(place.locator(`native=${IN_FRONT}`))
    .filter({ visible: true });
}

async function pressControl(place: Place, name: string | RegExp, roles?: readonly Role[]) {
  const control = findControl(place, name, roles);
  await control.click().catch(async (cause) => {
    const wish = `Can't press ${name}, by which ${await control.count()} controls go.`;
    throw new Error(`${wish} The page shows:\n${await control.page().ariaSnapshot()}`, { cause });
  });
}

/** Presses one control after the other, each by its name and as soon as it takes presses. */
export async function press(place: Place, ...names: (string | RegExp)[]) {
  for (const name of names) await pressControl(place, name);
}

/** Presses switches, which often have the name of the row that they stand in. */
export async function toggle(place: Place, ...names: (string | RegExp)[]) {
  for (const name of names) await pressControl(place, name, ["switch"]);
}

/** Has the phone show something else for a moment. */
export const turnAway = (page: Page) =>
  page.evaluate(() => {
    for (const value of ["hidden", "visible"]) {
      Object.defineProperty(document, "visibilityState", { value, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
    }
  });

/** Waits until what has just appeared takes presses. Those of a mouse that moves on or of a finger don't wait. */
export const takesPresses = (control: Locator) => control.click({ trial: true });

/** Pulls the page or list at that height down, which reads again what it shows. It has to be at its top. */
export async function pullDown({ mouse }: Page, y = 200) {
  await mouse.move(200, y);
  await mouse.down();
  await mouse.move(200, y + 240, { steps: 5 });
  await mouse.up();
}

/** Waits until each of the texts shows. */
export async function see(place: Place, ...texts: (string | RegExp)[]) {
  for (const text of texts) await place.getByText(text).filter({ visible: true }).first().waitFor();
}

/** Waits until the page, or a part of it, has this title. */
export const seeHeading = (place: Place, name: string | RegExp) =>
  place.getByRole("heading", { name, exact: true }).filter({ visible: true }).first().waitFor();

/** Waits until the check passes. On a busy machine, that can take a while. */
export const until = <T>(check: () => T | Promise<T>) => vi.waitFor(check, 15_000);

export async function signIn(page: Page, username = "owner@example.com", password = "simulated-home") {
  await page.getByLabel("Username").fill(username);
  await page.getByLabel("Password", { exact: true }).fill(password);
  await press(page, "Login");
}

/** On the page of the PIN lock, which is on from then on. */
export async function choosePin(page: Page, pin: string) {
  for (const label of ["Choose a PIN", "Re-enter PIN"]) {
    await page.getByLabel(label, { exact: true }).fill(pin);
  }
  await press(page, "Save");
  await see(page, "Your PIN was successfully changed");
}

/** Signs in on a phone that asks whether it may show the app's notifications. */
export async function signInOn(page: Page, system: "android" | "ios", username?: string) {
  await page.goto(`${page.url()}?phone=${system}&version=29`);
  await signIn(page, username);
  await press(page, "Allow");
}

export async function signOut(page: Page) {
  await press(page, "Menu", "App settings", "Log out");
  await page.getByLabel("Username").waitFor();
}

/** Waits until a live picture moves. */
export async function seePictureMove(page: Page) {
  const time = () => page.locator("video").evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(time, { timeout: 20_000 }).toBeGreaterThan(0.5);
}

/** The controls leave a live picture while nobody uses them, and a tap on it brings them back. */
export const pressOnPicture = (page: Page, name: string) =>
  until(async () => {
    const control = findControl(page, name);
    if (!(await control.isVisible())) await press(page, "Live picture");
    await control.click({ timeout: 4000 });
  });

/** Opens the control page of a zone from the dashboard, however that shows it. */
export async function openDial(page: Page, zone = "Downstairs") {
  await page.getByText(zone).first().click();
  const dial = page.getByRole("slider", { name: "Target temperature" });
  await takesPresses(dial);
  return dial;
}

/** Opens the menu of all that can be added. */
export const openAddDevice = (page: Page) => press(page, "Menu", "Add a device");

/** The list tells more of each product than the grid does. */
export async function showList(page: Page) {
  await press(page, "Show as list");
  await seeHeading(page, "Devices");
}

/** Turns a wheel to the option. A press can miss it while the wheel comes to rest. */
export async function choose(page: Page, name: string) {
  const option = page.getByRole("option", { name, exact: true });
  await until(async () => {
    await option.click();
    expect(await option.getAttribute("aria-selected")).toBe("true");
  });
}

/** Goes through the questionnaire about a home that has told nothing yet. */
export async function tellOfHome(page: Page): Promise<void> {
  await press(page, "Next");
  const answers = ["Bungalow", "More", "Two people", "In 1977 or later"];
  for (const answer of [...answers, "Gas heating", "Gas hot water", "Both gas and electric cooker"]) {
    await page.getByText(answer, { exact: true }).click();
    await press(page, "Next");
  }
}
