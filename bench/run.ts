import { join } from "node:path";
import { gzipSync } from "node:zlib";
import type { Browser } from "playwright-core";
import { build, preview } from "vite";
import { launchChromium } from "../e2e/chromium.ts";

const ROUNDS = 9;
const APP = "http://localhost:4174";
const PAGES = "http://localhost:4175";
const root = join(import.meta.dirname, "..");

interface Figure {
  name: string;
  value: number;
  /** What the value is measured against, in the same run. */
  baseline: number;
  unit: string;
  limit: { ratio: number } | { value: number };
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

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
  const scripts: Promise<number>[] = [];
  page.on("response", (response) => {
    if (response.url().endsWith(".js")) scripts.push(response.body().then((body) => gzipSync(body).length));
  });
  await page.addInitScript({ content: noteWhenShown(selector) });
  await page.goto(address);
  const shown = await page.waitForFunction("window.shownAfter");
  const result = {
    time: Number(await shown.jsonValue()),
    bytes: (await Promise.all(scripts)).reduce((a, b) => a + b, 0),
  };
  await context.close();
  return result;
}

async function measureStart(browser: Browser): Promise<Figure[]> {
  const app: Opening[] = [];
  const empty: Opening[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    empty.push(await open(browser, `${PAGES}/bench/empty.html`, "[data-testid=ready]"));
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
}

async function measureChange(browser: Browser): Promise<Figure> {
  const page = await browser.newPage();
  await page.goto(`${PAGES}/bench/attribute-change.html`);
  const result = await page.waitForFunction("window.costs");
  const costs = (await result.jsonValue()) as { small: number; large: number };
  await page.close();
  return {
    name: "One attribute change in a home of 2,000 nodes, against one of 100",
    value: costs.large,
    baseline: costs.small,
    unit: "ms",
    limit: { ratio: 3 },
  };
}

function print({ name, value, baseline, unit, limit }: Figure): boolean {
  const ratio = value / baseline;
  const isKept = "ratio" in limit ? ratio <= limit.ratio : value <= limit.value;
  const allowed = "ratio" in limit ? `${limit.ratio} times` : `${limit.value} ${unit}`;
  const shown = (number: number) => Number(number.toPrecision(3));
  console.log(
    `${isKept ? "ok  " : "over"} ${name}: ${shown(ratio)} times (${shown(value)} ${unit} to ${shown(baseline)} ${unit}; at most ${allowed})`,
  );
  return isKept;
}

/** Builds pages as they are released and serves them. */
async function serve(address: string, ...pages: string[]) {
  const { port } = new URL(address);
  const outDir = join(root, ".cache/bench", port);
  const config = { root, configFile: join(root, "vite.config.ts"), logLevel: "warn" } as const;
  const input = pages.map((page) => join(root, page));
  await build({ ...config, build: { outDir, emptyOutDir: true, rolldownOptions: { input } } });
  return preview({ ...config, build: { outDir }, preview: { port: Number(port), strictPort: true } });
}

process.env.CORVEL_ENVIRONMENT = "local";
const servers = [
  await serve(APP, "index.html"),
  await serve(PAGES, "bench/empty.html", "bench/attribute-change.html"),
];
const browser = await launchChromium();
const figures = [...(await measureStart(browser)), await measureChange(browser)];
const areKept = figures.map(print);
await browser.close();
await Promise.all(servers.map((server) => server.close()));
process.exitCode = areKept.every(Boolean) ? 0 : 1;
