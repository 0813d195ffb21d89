import { setTimeout as wait } from "node:timers/promises";
import { gzipSync } from "node:zlib";
import type { Browser, BrowserContext, Response } from "playwright-core";
import { ports } from "../scripts/ports.ts";
import { startSimulatedHome } from "../simulator/server.ts";
import { APP, EMPTY_PAGE, type Measure, signIn } from "./figure.ts";
import { median } from "./median.ts";

const ROUNDS = 15;
/** A phone's processor is that much slower than this one. */
const SLOWNESS = 4;

/** Notes in the page itself when the wanted element stands, so that no messages between processes are measured. */
const noteWhenShown = (selector: string) => `
  requestAnimationFrame(function look() {
    if (document.querySelector("${selector}")) window.shownAfter = performance.now();
    else requestAnimationFrame(look);
  });`;

interface Opening {
  time: number;
  /** Of compressed JavaScript. */
  bytes: number;
}

/** Opens the page as a phone does, whose processor is slower. */
async function open(context: BrowserContext, address: string, selector: string): Promise<Opening> {
  const page = await context.newPage();
  const scripts: Response[] = [];
  page.on("response", (response) => {
    const url = response.url();
    // Nobody waits for what runs beside the page.
    if (url.endsWith(".js") && !url.includes("worker")) scripts.push(response);
  });
  const phone = await context.newCDPSession(page);
  await phone.send("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
  await page.addInitScript({ content: noteWhenShown(selector) });
  await page.goto(address);
  const shown = await page.waitForFunction("window.shownAfter");
  const files = await Promise.all(scripts.map((script) => script.body()));
  const result = {
    time: Number(await shown.jsonValue()),
    bytes: files.reduce((sum, file) => sum + gzipSync(file).length, 0),
  };
  await page.close();
  return result;
}

/** The page's policy for scripts would also hold for the texts that look on. */
const newPhone = (browser: Browser) =>
  browser.newContext({ viewport: { width: 390, height: 844 }, bypassCSP: true });

/** Opens the app and an empty page in turn. */
async function compare(phoneFor: () => Promise<BrowserContext>, selector: string) {
  const app: Opening[] = [];
  const empty: Opening[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    empty.push(await open(await phoneFor(), EMPTY_PAGE, "[data-testid=ready]"));
    app.push(await open(await phoneFor(), APP, selector));
  }
  const of = (results: Opening[], key: keyof Opening) => median(results.map((result) => result[key]));
  return (key: keyof Opening) => ({ value: of(app, key), baseline: of(empty, key) });
}

/** On phones that have never seen the app. */
export const measureStart: Measure = async (browser) => {
  const figure = await compare(() => newPhone(browser), "input[type=password]");
  const bytes = figure("bytes");
  return [
    {
      name: "Time to the sign-in screen, against an empty page",
      ...figure("time"),
      unit: "ms",
      // The same code takes between 2.1 and 2.8 times as long. How much code there is, the next figure tells exactly.
      limit: { ratio: 3 },
    },
    {
      name: "Compressed JavaScript before the sign-in screen, against an empty page",
      value: bytes.value / 1000,
      baseline: bytes.baseline / 1000,
      unit: "kB",
      limit: { value: 260 },
    },
  ];
};

const SNAPSHOT_WRITTEN_MS = 3000;

/** A cell of the grid; the picture that a launch begins with has it too. */
const CELL = "[role=link]";

/** On a phone whose user has signed in before. */
export const measureLastHome: Measure = async (browser) => {
  const home = await startSimulatedHome({ port: ports.home });
  const phone = await newPhone(browser);
  const page = await phone.newPage();
  await signIn(page);
  await wait(SNAPSHOT_WRITTEN_MS);
  await page.close();
  const seen = await compare(async () => phone, CELL);
  const live = await compare(async () => phone, `#root ${CELL}`);
  await phone.close();
  await home.close();
  return [
    {
      name: "Time to the last known home at a launch, against an empty page",
      ...seen("time"),
      unit: "ms",
      limit: { ratio: 3 },
    },
    {
      name: "Time until the last known home can be used, against an empty page",
      ...live("time"),
      unit: "ms",
      limit: { ratio: 6 },
    },
  ];
};
