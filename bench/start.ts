import { gzipSync } from "node:zlib";
import type { Browser, Response } from "playwright-core";
import { APP, type Measure, median, pageAddress } from "./figure.ts";

const ROUNDS = 9;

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

/** Opens the page in a phone that has never seen it. */
async function open(browser: Browser, address: string, selector: string): Promise<Opening> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const scripts: Response[] = [];
  page.on("response", (response) => {
    if (response.url().endsWith(".js")) scripts.push(response);
  });
  await page.addInitScript({ content: noteWhenShown(selector) });
  await page.goto(address);
  const shown = await page.waitForFunction("window.shownAfter");
  const files = await Promise.all(scripts.map((script) => script.body()));
  const result = {
    time: Number(await shown.jsonValue()),
    bytes: files.reduce((sum, file) => sum + gzipSync(file).length, 0),
  };
  await context.close();
  return result;
}

export const measureStart: Measure = async (browser) => {
  const app: Opening[] = [];
  const empty: Opening[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    empty.push(await open(browser, pageAddress("empty"), "[data-testid=ready]"));
    app.push(await open(browser, APP, "input[type=password]"));
  }
  const of = (results: Opening[], key: keyof Opening) => median(results.map((result) => result[key]));
  return [
    {
      name: "Time to the sign-in screen, against an empty page",
      value: of(app, "time"),
      baseline: of(empty, "time"),
      unit: "ms",
      limit: { ratio: 2.5 },
    },
    {
      name: "Compressed JavaScript before the sign-in screen, against an empty page",
      value: of(app, "bytes") / 1000,
      baseline: of(empty, "bytes") / 1000,
      unit: "kB",
      limit: { value: 260 },
    },
  ];
};
