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

async function openApp(browser: Browser): Promise<Page> {
  const page = await browser.newPage();
  await page.addInitScript({ content: NOTE_ARRIVALS });
  await signIn(page);
  // What follows the start isn't part of the figures.
  await wait(5000);
  return page;
}

/** The share of the time, in percent, in which the page's event thread has work. */
async function measureWork(page: Page, during: () => Promise<unknown>): Promise<number> {
  const session = await page.context().newCDPSession(page);
  // Time in which others have the processor doesn't count.
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  const read = async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0;
  };
  const before = await read();
  await during();
  const after = await read();
  await session.detach();
  const passed = (name: string) => after(name) - before(name);
  return (100 * passed("TaskDuration")) / passed("Timestamp");
}

/** Lets the sensors report in turn, each time another value, and makes sure that the app has had it all. */
async function reportOften(page: Page, graph: HomeGraph): Promise<void> {
  const sensors = graph.all(HOME_ID).filter((node) => TEMPERATURE in attributesOf(node));
  const countArrivals = () => page.evaluate<number>("window.arrivals");
  const before = await countArrivals();
  const start = performance.now();
  const passed = () => (performance.now() - start) / 1000;
  for (let count = 0; count < CHANGES_A_SECOND * SECONDS; ) {
    for (; count < passed() * CHANGES_A_SECOND; count += 1) {
      const value = 15 + (Math.floor(count / sensors.length) % 10);
      graph.report(sensors[count % sensors.length]?.id ?? "", toReport({ [TEMPERATURE]: value }));
    }
    await wait(5);
  }
  const rate = ((await countArrivals()) - before) / passed();
  if (rate < CHANGES_A_SECOND * 0.9) throw new Error(`Only ${rate} changes a second have reached the app`);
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
  const idle = await measureWork(page, () => wait(SECONDS * 1000));
  const busy = await measureWork(page, () => reportOften(page, home.graph));
  const delay = await measureDelay(page, home.graph);
  const plainDelay = await resultOf<number>(browser, "plain-redraw");
  await page.close();
  await home.close();
  return [
    {
      name: `Work of the event thread with ${CHANGES_A_SECOND} changes a second, against the idle app`,
      value: busy,
      baseline: idle,
      unit: "%",
      limit: { value: 33 },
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
