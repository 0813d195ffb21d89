import type { Server } from "node:http";
import type { Browser, BrowserContext, Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from "vitest";
import type { Action } from "@/api/actions-service";
import { cacheFolder, ports } from "../scripts/ports";
import { startStaticServer } from "../scripts/static-server";
import type { Run } from "../simulator/automations/record";
import { startSimulatedHome } from "../simulator/server";
import { launchChromium } from "./chromium";

/** Several files run side by side. Each has a server and a simulated home of its own. */
const place = 2 * (Number(process.env.VITEST_POOL_ID ?? 1) - 1);
const APP = `http://localhost:${ports.preview + place}`;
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
  /** The Wi-Fi around the homes. */
  putUpNetworks: (...networks: { ssid: string; password?: string; level?: number }[]) =>
    control("POST", "networks", networks),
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

const HANDSET = { viewport: { width: 390, height: 844 }, hasTouch: true };

interface PhoneOptions {
  browserArgs?: string[];
  /** Keeps the app for starts without a network. That is much work for a phone that soon goes away. */
  isInstalled?: boolean;
}

interface Phone {
  page: Page;
  context: BrowserContext;
  /** Where the phone has the app from. */
  server: Server;
}

/** Gives each journey a home in its first state and a phone that has never seen the app. */
export function openPhones({ browserArgs = [], isInstalled = false }: PhoneOptions = {}): Phone {
  let browser: Browser;
  let simulated: Awaited<ReturnType<typeof startSimulatedHome>>;
  const phone = {} as Phone;
  /** What the page's own policy has kept from running. */
  const refused: string[] = [];
  beforeAll(async () => {
    simulated = await startSimulatedHome({ port: ports.home + place });
    browser = await launchChromium(...browserArgs);
  });
  beforeEach(async () => {
    await home.reset();
    phone.server = await startStaticServer(cacheFolder("e2e"), ports.preview + place, HOME);
    phone.context = await browser.newContext({
      ...HANDSET,
      serviceWorkers: isInstalled ? "allow" : "block",
    });
    phone.page = await phone.context.newPage();
    phone.page.setDefaultTimeout(20_000);
    phone.page.on("console", (message) => {
      if (message.text().includes("Content Security Policy")) refused.push(message.text());
    });
    await phone.page.goto(APP);
  });
  afterEach(async () => {
    await phone.context.close();
    await stopServer(phone.server);
    expect(refused.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    await browser.close();
    await simulated.close();
  });
  return phone;
}

/** Opens the app on one more phone, on which it is another day than at home for much of the time. */
export async function openFarPhone({ context, page }: Phone): Promise<Page> {
  const far = await context.browser()?.newContext({ ...HANDSET, timezoneId: "Asia/Tokyo" });
  if (!far) throw new Error("There is no browser");
  const farPage = await far.newPage();
  await farPage.goto(page.url());
  return farPage;
}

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

/** Waits until the check passes. On a busy machine, that can take a while. */
export const until = <T>(check: () => T | Promise<T>) => vi.waitFor(check, 15_000);

export async function signIn(page: Page, username = "owner@example.com", password = "simulated-home") {
  await page.getByLabel("Username").fill(username);
  await page.getByLabel("Password", { exact: true }).fill(password);
  await page.getByRole("button", { name: "Login" }).click();
}

export async function signOut(page: Page) {
  for (const name of [/^Menu/, "App settings", "Log out"]) await page.getByRole("button", { name }).click();
  await page.getByLabel("Username").waitFor();
}

/** Opens the control page of a zone from the dashboard, however that shows it. */
export async function openDial(page: Page, zone = "Downstairs") {
  await page.getByText(zone).first().click();
  const dial = page.getByRole("slider", { name: "Target temperature" });
  // What has just appeared takes presses after a moment.
  await dial.click({ trial: true });
  return dial;
}

/** Opens the menu of all that can be added. On the list of devices, the button moves while the list is drawn. */
export async function openAddDevice(page: Page) {
  for (const name of [/^Menu/, "Add a device"]) await page.getByRole("button", { name }).last().click();
}

/** The list tells more of each product than the grid does. */
export async function showList(page: Page) {
  await page.getByRole("button", { name: "Show as list" }).click();
  await page.getByRole("heading", { name: "Devices" }).waitFor();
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
  const next = page.getByRole("button", { name: "Next", exact: true });
  await next.click();
  const answers = ["Bungalow", "More", "Two people", "In 1977 or later"];
  for (const answer of [...answers, "Gas heating", "Gas hot water", "Both gas and electric cooker"]) {
    await page.getByText(answer, { exact: true }).click();
    await next.click();
  }
}
