import { setTimeout as wait } from "node:timers/promises";
import type { Browser, Page } from "playwright-core";
import { ports } from "../scripts/ports.ts";
import { attributesOf, toReport } from "../simulator/attributes.ts";
import type { HomeGraph } from "../simulator/home-graph.ts";
import { startSimulatedHome } from "../simulator/server.ts";
import { type Measure, resultOf, signIn } from "./figure.ts";
import { median } from "./median.ts";

const HOME = `http://localhost:${ports.home}`;
const HOME_ID = "elm-road";
const HUB_ID = "elm-road-hub";
const CHANGES_A_SECOND = 1000;
const SECONDS = 10;
/** In milliseconds. */
const RHYTHM = 5;
/** As long as the fixed piece of work is done before and after the changes. */
const FIXED_SECONDS = 3;
const ROUNDS = 20;
const TEMPERATURE = "temperature_sensor_v1.temperature";
const UPTIME = "corvel_hub_v1.uptime";

// These run in the page. As texts they stay free of what the runner adds to functions.

/** Notes the changes that the hub reports before the app handles them. Each names the topic of its node once. */
const NOTE_ARRIVALS = `
  const decoder = new TextDecoder("latin1");
  window.WebSocket = class extends WebSocket {
    constructor(...address) {
      super(...address);
      this.addEventListener("message", ({ data }) => {
        window.arrivedAt = performance.now();
        window.arrivals = (window.arrivals ?? 0) + decoder.decode(data).split("/out").length - 1;
      });
    }
  };`;

/** Gives the time from the arrival until a text shows. */
const waitForText = (text: string) => `
  new Promise((resolve) => {
    requestAnimationFrame(function look() {
      if (document.body.textContent.includes("${text}")) resolve(performance.now() - window.arrivedAt);
      else requestAnimationFrame(look);
    });
  })`;

/**
 * Copies 60 small objects sixty times, again and again in the rhythm in which the changes come. Gives how often. Of a smaller
 * piece, most of the time would go into what the browser does whenever it wakes up.
 */
const DO_FIXED_WORK = `
  new Promise((resolve) => {
    const objects = Array.from({ length: 60 }, (_, id) => ({ id, name: "Sensor " + id, isOn: true }));
    const end = performance.now() + ${FIXED_SECONDS * 1000};
    let pieces = 0;
    const timer = setInterval(() => {
      for (let copy = 0; copy < 60; copy += 1) JSON.parse(JSON.stringify(objects));
      pieces += 1;
      if (performance.now() < end) return;
      clearInterval(timer);
      resolve(pieces);
    }, ${RHYTHM});
  })`;

async function openApp(browser: Browser): Promise<Page> {
  const page = await browser.newPage();
  await page.addInitScript({ content: NOTE_ARRIVALS });
  await signIn(page);
  // What follows the start isn't part of the figures.
  await wait(5000);
  return page;
}

/**
 * The share of the time, in percent, for which the page's event thread has work. What is done is counted: on a busy machine
 * it may have taken longer than it should.
 */
async function measureWork(page: Page, count: () => Promise<number>, aSecond: number): Promise<number> {
  const session = await page.context().newCDPSession(page);
  // Time in which others have the processor doesn't count.
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  const read = async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0;
  };
  const before = await read();
  const done = await count();
  const time = (await read()) - before;
  await session.detach();
  return (100 * time * aSecond) / done;
}

/** Lets the sensors report in turn, each time another value. Gives how many changes the app has had. */
async function reportOften(page: Page, graph: HomeGraph): Promise<number> {
  // What has no hub reports elsewhere.
  const sensors = graph.all(HOME_ID).filter((node) => node.parentNodeId && TEMPERATURE in attributesOf(node));
  const countArrivals = () => page.evaluate<number>("window.arrivals");
  const before = await countArrivals();
  const start = performance.now();
  const passed = () => (performance.now() - start) / 1000;
  const all = CHANGES_A_SECOND * SECONDS;
  for (let count = 0; count < all; ) {
    for (; count < passed() * CHANGES_A_SECOND; count += 1) {
      const value = 15 + (Math.floor(count / sensors.length) % 10);
      graph.report(sensors[count % sensors.length]?.id ?? "", toReport({ [TEMPERATURE]: value }));
    }
    await wait(RHYTHM);
  }
  // A busy machine brings the last ones later.
  for (let left = 100; left > 0 && (await countArrivals()) < before + all; left -= 1) await wait(100);
  const arrived = (await countArrivals()) - before;
  if (arrived < all) throw new Error(`Only ${arrived} of ${all} changes have reached the app`);
  return arrived;
}

/** The time from the arrival of a change to the screen that shows it. */
async function measureDelay(page: Page, graph: HomeGraph): Promise<number> {
  await page.goto(`${page.url()}#link=${HOME}/channel-status`);
  for (const name of ["Node Status", "HUB (1)", "View Features", "corvel_hub"]) {
    await page.getByText(name).first().click();
  }
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const uptime = 1_234_000 + round;
    const shown = page.evaluate<number>(waitForText(String(uptime)));
    graph.report(HUB_ID, toReport({ [UPTIME]: uptime }));
    times.push(await shown);
  }
  return median(times);
}

export const measureChannel: Measure = async (browser) => {
  const home = await startSimulatedHome({ port: ports.home });
  const page = await openApp(browser);
  // The same code takes another share of each processor's time, and of the same one when it is warm.
  const measureFixedWork = () => measureWork(page, () => page.evaluate<number>(DO_FIXED_WORK), 1000 / RHYTHM);
  const before = await measureFixedWork();
  const busy = await measureWork(page, () => reportOften(page, home.graph), CHANGES_A_SECOND);
  const fixed = (before + (await measureFixedWork())) / 2;
  const delay = await measureDelay(page, home.graph);
  const plainDelay = await resultOf<number>(browser, "plain-redraw");
  await page.close();
  await home.close();
  return [
    {
      name: `Work of the event thread with ${CHANGES_A_SECOND} changes a second, against a fixed piece of work`,
      value: busy,
      baseline: fixed,
      unit: "%",
      limit: { ratio: 4 },
    },
    {
      name: "Time from the arrival of a change to the screen, against a plain action of a store",
      value: delay,
      baseline: plainDelay,
      unit: "ms",
      limit: { value: 50 },
    },
  ];
};
