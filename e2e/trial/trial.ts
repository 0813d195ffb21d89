import { setTimeout as wait } from "node:timers/promises";
import { DateTime } from "luxon";
import type { Browser, BrowserContext, Page } from "playwright-core";
import type { Plugin } from "vite";
import type { SimulatedHome } from "../../simulator/simulated-home";
import { buildApp } from "../build-app";
import { launchChromium, QUICK_START } from "../chromium";
import { APP, addPhone, home as controls, serveApp, signIn, simulateHome, stopServer } from "../phone";
import { type Change, nameOf, turnSwitch, wholeOf } from "./changes";
import { type History, keepHistory } from "./history";
import { describe, type Entry, type Events, findFaults, findOvertaken, type Period } from "./judge";
import {
  type Chance,
  chanceOf,
  FAULTS,
  HARMLESS,
  isShown,
  pick,
  planChange,
  SERIES,
  SLOWNESS,
  type Slowness,
  shuffle,
} from "./plan";
import { isOpen } from "./services";

interface Phone {
  context: BrowserContext;
  page: Page;
}

/** The app as it is released, and beside it what lets a trial make changes. */
const withDriver: Plugin = {
  name: "with-driver",
  transformIndexHtml: {
    order: "pre",
    handler: (page) =>
      page.replace("</body>", '<script type="module" src="/e2e/trial/phone.ts"></script></body>'),
  },
};

/** What fails to read the home, does so again with the next minute. */
const LONGEST_START = 120_000;
/** An answer may take half a minute, a gap in the network another one, and so may the looks at what has become of a change. */
const LONGEST_CHANGE = 120_000;
/** As long as the two phones may show something else than the home holds. */
const LONGEST_DIFFERENCE = 30_000;
/** Pages that are open read again what they couldn't read. */
const READ_PAUSE = 5000;
/**
 * Two people don't save the same week in the same second; the home has no way to tell them apart. Nor do two phones send
 * what they couldn't send before.
 */
const WHOLE_VALUE_PAUSE = 1500;

export interface TrialOptions {
  seed: number;
  count: number;
  log?: (line: string) => void;
  /** Ends it early, as a test does that has run out of time. */
  signal?: AbortSignal;
}

/**
 * Makes changes by chance on two phones of one home, while faults come and go, pages are loaded anew and phones are
 * pocketed. In the end both must show what the home holds, and each change must have been told as it was. Answers what
 * was wrong.
 */
export async function runTrial(options: TrialOptions): Promise<string[]> {
  const { seed, count, log = () => undefined, signal } = options;
  const chance = chanceOf(seed);
  const early = new Promise<never>((_, reject) => {
    signal?.addEventListener("abort", () => reject(signal.reason));
  });
  // At that moment, nothing may be waiting for it.
  early.catch(() => undefined);
  await Promise.race([early, buildApp("trial", "1", [withDriver])]);
  const server = await serveApp("trial");
  const { home } = await simulateHome();
  home.reset();
  // At noon, no schedule changes anything by itself.
  await controls.setClock({ now: DateTime.now().setZone("Europe/London").set({ hour: 12 }).toMillis() });
  const browser = await launchChromium(...QUICK_START);
  const history = keepHistory(home);
  try {
    const events: Events = {
      ...{ entries: [], news: [], readings: [], faults: [], gaps: [], creations: [], deadLinks: [] },
    };
    const play: Play = { ...events, home, chance, count, history, phones: [], log };
    const opened = Promise.all([0, 1].map((number) => openPhone(browser, number, play)));
    const differences = await Promise.race([early, opened.then(() => act(play))]);
    return [...differences, ...findFaults(play, history)];
  } finally {
    await history.stop();
    await browser.close();
    await stopServer(server);
  }
}

/** Asks the app's page. When a part of the app couldn't be loaded, that may just be loading itself anew. */
async function ask<Result>(page: Page, work: () => Promise<Result>): Promise<Result> {
  return work().catch(async () => {
    await start(page);
    return work();
  });
}

/** Puts the phone into a pocket, or takes it out. */
const pocket = (page: Page, isIn: boolean) =>
  ask(page, () => page.evaluate((wanted) => window.phone.pocket(wanted), isIn));

const CREATION = /\/(actions|add-external-user)\b[^/]*$/;

interface Play extends Events {
  home: SimulatedHome;
  chance: Chance;
  count: number;
  history: History;
  phones: Phone[];
  log: (line: string) => void;
}

async function openPhone(browser: Browser, number: number, play: Play) {
  const { home, phones, entries, news, readings, creations, deadLinks, log } = play;
  const context = await addPhone(browser);
  const page = await context.newPage();
  page.setDefaultTimeout(LONGEST_START);
  const endReadings = (at: number) => {
    for (const reading of readings) if (reading.phone === number) reading.to = Math.min(reading.to, at);
  };
  await page.exposeFunction("tell", (told: Parameters<Window["tell"]>[0]) => {
    const at = Date.now();
    if ("alert" in told) {
      news.push({ phone: number, text: told.alert, at });
      log(`  phone ${number} tells: ${told.alert}`);
      return;
    }
    if ("pressed" in told) {
      const pressed = entries[told.pressed];
      if (pressed) pressed.pressedAt = at;
      return;
    }
    if ("link" in told) {
      if (!isOpen(home, told.link)) deadLinks.push(told.link);
      return;
    }
    if ("isReading" in told) {
      if (told.isReading) readings.push({ phone: number, from: at, to: Number.POSITIVE_INFINITY });
      else endReadings(at);
      return;
    }
    const entry = entries[told.change];
    if (!entry) return;
    Object.assign(entry, { isTaken: told.isTaken, endedAt: at });
    log(`  ${told.change} ${told.isTaken ? "taken" : "failed"}`);
  });
  let run = 0;
  // What the browser sends again by itself doesn't come by here.
  page.on("request", (request) => {
    const isCreation = request.method() === "POST" && CREATION.test(request.url());
    if (isCreation) creations.push(`${request.url()} ${request.postData()} in run ${run} of phone ${number}`);
  });
  // The app does it by itself, too, when a part of it couldn't be loaded.
  page.on("domcontentloaded", () => {
    run += 1;
    endReadings(Date.now());
    for (const entry of entries) {
      if (entry.phone === number && entry.isTaken === undefined) entry.endedAt ??= Date.now();
    }
  });
  phones[number] = { context, page };
  await page.goto(APP);
  await signIn(page);
  await start(page);
}

/** Goes on once the home is known, and the pages have been opened. */
async function start(page: Page): Promise<void> {
  await page.waitForFunction(() => window.phone?.isReady());
  await page.evaluate(() => window.phone.openPages());
}

const CHANGES_IN_FAULTS = 35;

/** Faults that come and go take turns with what takes long. After each, all has to be as it was told. */
async function act(play: Play): Promise<string[]> {
  const { chance, count, entries } = play;
  const complaints = new Set<string>();
  const slow = shuffle(chance, Object.entries(SLOWNESS));
  for (let round = 0; entries.length < count; round += 1) {
    const next = slow[Math.floor(round / 2) % slow.length];
    if (round % 2 === 1 && next) await meetSlowness(play, ...next);
    else await meetFaults(play, Math.min(entries.length + CHANGES_IN_FAULTS, count));
    for (const complaint of await compare(play)) complaints.add(complaint);
  }
  return [...complaints];
}

/** Makes changes up to that number, one after the other, while faults come and go. */
async function meetFaults(play: Play, end: number): Promise<void> {
  const { phones, entries, faults, gaps, log } = play;
  let isFaulty = false;
  const undoings: (() => Promise<boolean>)[] = [];
  const forAWhile = (chance: Chance, undo: () => Promise<unknown>) => {
    let isUndone = false;
    const once = async () => {
      if (isUndone) return false;
      isUndone = true;
      await undo();
      return true;
    };
    undoings.push(once);
    setTimeout(() => void once().catch(() => undefined), 1000 + chance() * 7000);
  };

  while (entries.length < end) {
    // However long a step takes, and whatever it leaves out, the next one is the same.
    const chance = chanceOf(play.chance() * 2 ** 32);
    const number = chance() < 0.5 ? 0 : 1;
    const phone = phones[number] as Phone;
    const roll = chance();
    if (roll < 0.06) {
      if (isFaulty) continue;
      const name = pick(chance, Object.keys(FAULTS));
      log(name);
      const close = HARMLESS.includes(name) ? () => {} : open(faults, {});
      await controls.setFaults(...(FAULTS[name] ?? []));
      isFaulty = true;
      forAWhile(chance, async () => {
        isFaulty = false;
        await controls.setFaults();
        close();
      });
    } else if (roll < 0.09) {
      log(`phone ${number} goes into a pocket`);
      await pocket(phone.page, true);
      forAWhile(chance, () => pocket(phone.page, false));
    } else if (roll < 0.12) {
      log(`phone ${number} loses its network`);
      const close = open(gaps, { phone: number });
      await phone.context.setOffline(true);
      forAWhile(chance, async () => {
        await phone.context.setOffline(false);
        close();
      });
    } else if (roll < 0.14) {
      if (isFaulty) continue;
      for (const undo of undoings) await undo();
      log(`phone ${number} is started anew`);
      await phone.page.reload();
      await start(phone.page);
    } else {
      await phone.page.waitForFunction(() => window.phone?.isReady());
      // Nobody changes anything on a phone in a pocket.
      await pocket(phone.page, false);
      await begin(play, number, planChange(chance, number, entries.length));
    }
    await wait(chance() * 500);
  }
  for (const undo of undoings) if (await undo()) await wait(WHOLE_VALUE_PAUSE);
}

/** Begins a period, and gives the means to end it. */
function open(periods: Period[], about: Omit<Period, "from" | "to">): () => void {
  const period = { ...about, from: Date.now(), to: Number.POSITIVE_INFINITY };
  periods.push(period);
  return () => {
    period.to = Date.now();
  };
}

const TUNNEL = 12_000;
const POCKET = 60_000;

async function passTunnel({ phones, log }: Play): Promise<void> {
  log("both phones are in a tunnel");
  for (const { context } of phones) await context.setOffline(true);
  await wait(TUNNEL);
  for (const { context } of phones) await context.setOffline(false);
}

/** One of the phones goes on out of sight. On the other one nothing runs any more, and what still waits may be too old then. */
async function restInPocket({ phones, faults, log }: Play): Promise<void> {
  log("both phones are in a pocket, and phone 1 sleeps");
  for (const { page } of phones) await pocket(page, true);
  const close = open(faults, { phone: 1 });
  const { context, page } = phones[1] as Phone;
  const sleep = await context.newCDPSession(page);
  await sleep.send("Debugger.enable");
  await sleep.send("Debugger.pause");
  await wait(POCKET);
  await sleep.detach();
  close();
  for (const { page } of phones) await pocket(page, false);
}

/** Presses things several times within seconds, and gives all of it the time that it takes. */
async function meetSlowness(play: Play, name: string, plan: (chance: Chance) => Slowness): Promise<void> {
  const { chance, faults, log } = play;
  const { causes, silent, away } = plan(chance);
  log(`${name}${silent ? `: ${silent}` : ""}`);
  await controls.setFaults(...causes);
  const close = silent ? open(faults, { device: silent }) : () => {};
  for (const series of shuffle(chance, SERIES)) {
    const phone = chance() < 0.5 ? 0 : 1;
    for (const change of series(chance)) {
      await begin(play, phone, change);
      await wait(chance() * 300);
    }
  }
  if (away === "tunnel") await passTunnel(play);
  if (away === "pocket") await restInPocket(play);
  await waitForEnds(play);
  await controls.setFaults();
  close();
}

async function begin({ history, phones, entries, log }: Play, phone: number, plan: Change): Promise<void> {
  const isOtherBusy = () =>
    entries.some(
      (other) =>
        other.phone !== phone &&
        wholeOf(plan) !== undefined &&
        wholeOf(other.change) === wholeOf(plan) &&
        Date.now() - (other.endedAt ?? Number.POSITIVE_INFINITY) < WHOLE_VALUE_PAUSE,
    );
  while (isOtherBusy()) await wait(100);
  const { page } = phones[phone] as Phone;
  const shown = await ask(page, () => page.evaluate((wanted) => window.phone.show(wanted), plan));
  // Their pages show at once what was pressed.
  const isUnderWay = (other: Entry) =>
    other.phone === phone && !other.endedAt && nameOf(other.change) === nameOf(plan);
  const change = turnSwitch(plan, entries.findLast(isUnderWay)?.change.value ?? shown);
  history.follow(change);
  const number = entries.push({ change, phone, begunAt: Date.now() }) - 1;
  log(`${number} phone ${phone}: ${nameOf(change)} to ${change.value}`);
  const press = [number, change] as const;
  await ask(page, () => page.evaluate(([given, wanted]) => window.phone.begin(given, wanted), press));
}

/** What a phone shows otherwise than the home holds it. */
async function findDifferences({ history, phones }: Play): Promise<string[]> {
  const differences: string[] = [];
  for (const { change } of history.all()) {
    for (const [number, { page }] of phones.entries()) {
      if (!isShown(change, number)) continue;
      const shown = await ask(page, () => page.evaluate((wanted) => window.phone.show(wanted), change));
      const held = history.read(change);
      if (shown !== held && held !== undefined) {
        differences.push(`Phone ${number} shows ${shown} for ${nameOf(change)}, the home holds ${held}`);
      }
    }
  }
  return differences;
}

/** Gives the changes that haven't ended after the longest time. */
async function waitForEnds({ entries }: Play): Promise<Entry[]> {
  const findOpen = () => entries.filter((entry) => entry.isTaken === undefined && !entry.endedAt);
  const latest = Date.now() + LONGEST_CHANGE;
  while (findOpen().length > 0 && Date.now() < latest) await wait(200);
  return findOpen();
}

/** Waits until all changes have ended and both phones show what the home holds. Answers where they don't. */
async function compare(play: Play): Promise<string[]> {
  const { phones, entries, history, log } = play;
  const begunAt = Date.now();
  const unfinished = (await waitForEnds(play)).map((entry) => describe(entry, entries, "never ended"));
  for (const { page } of phones) {
    await pocket(page, true);
    await pocket(page, false);
    await wait(WHOLE_VALUE_PAUSE);
  }
  const endedAt = Date.now();
  for (let readAt = 0; ; await wait(200)) {
    if (Date.now() - readAt > READ_PAUSE) {
      for (const { page } of phones) await ask(page, () => page.evaluate(() => window.phone.openPages()));
      readAt = Date.now();
    }
    const differences = await findDifferences(play);
    if (differences.length > 0 && Date.now() - endedAt < LONGEST_DIFFERENCE) continue;
    if (differences.length === 0) {
      log(`both phones show what the home holds, after ${Date.now() - begunAt} ms`);
    }
    return [...unfinished, ...differences, ...findOvertaken(play, history)];
  }
}
