import { setTimeout as wait } from "node:timers/promises";
import type { Browser, BrowserContext, Page } from "playwright-core";
import type { Plugin } from "vite";
import type { SimulatedHome } from "../../simulator/simulated-home";
import { buildApp } from "../build-app";
import { launchChromium, WITHOUT_UNSEEN_PAGES } from "../chromium";
import { APP, addPhone, home as controls, serveApp, signIn, simulateHome, stopServer } from "../phone";
import { type Change, nameOf, turnSwitch } from "./changes";
import { type History, HOME, keepHistory } from "./history";
import { AUTOMATIONS, CAMERAS, type Chance, chanceOf, FAULTS, pick, planChange } from "./plan";

/** What a change has come to. */
interface Entry {
  change: Change;
  phone: number;
  begunAt: number;
  endedAt?: number;
  /** Nothing when the page was loaded anew before the end. */
  isTaken?: boolean;
}

interface Phone {
  context: BrowserContext;
  page: Page;
  alerts: { text: string; at: number }[];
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

/** A device reports a moment after it has accepted a change. On a busy machine, that takes longer. */
const REPORT_TIME = 5000;
/** As long as the two phones may show something else than the home holds. */
const LONGEST_DIFFERENCE = 30_000;
/** Two people don't save the same week in the same second; the home has no way to tell them apart. */
const WHOLE_VALUE_PAUSE = 1500;
const isWhole = ({ kind }: Change) => ["day", "target", "trigger", "tile", "holiday"].includes(kind);

/** What is wrong with how a change was told, if anything. */
function judge(entry: Entry, entries: readonly Entry[], history: History): string | undefined {
  const { change, begunAt, endedAt = begunAt, isTaken } = entry;
  const times = history.timesOf(change);
  if (isTaken !== false) {
    // Settings wait on the phone until the account can take them.
    const latest = change.kind === "setting" ? Number.POSITIVE_INFINITY : endedAt + REPORT_TIME;
    const wasHeld = times.some(({ from, to }) => from <= latest && to >= begunAt);
    if (wasHeld) return undefined;
    const next = times.find(({ from }) => from > latest);
    if (next) return `not done until ${next.from - endedAt} ms after its end`;
    return isTaken ? "lost without a word" : "lost when the page was loaded anew";
  }
  const isOthers = entries.some(
    (other) =>
      other !== entry &&
      nameOf(other.change) === nameOf(change) &&
      other.change.value === change.value &&
      other.isTaken !== false &&
      (other.endedAt ?? other.begunAt) + REPORT_TIME >= begunAt,
  );
  // Of several receivers, one may have taken it.
  if (change.kind === "holiday") return undefined;
  const hasBegun = times.some(({ from }) => from >= begunAt);
  return hasBegun && !isOthers ? "taken, but told as failed" : undefined;
}

/** What else may set the value of each kind. */
const ALSO_BY: Partial<Record<Change["kind"], Change["kind"]>> = {
  power: "brightness",
  target: "day",
  camera: "alarm",
};

/** Things of which the home holds something else in the end than the last change that it has taken. */
function findOvertaken(entries: readonly Entry[], history: History): string[] {
  return history.all().flatMap(({ change }) => {
    const others = entries.filter(
      (other) =>
        nameOf(other.change) === nameOf(change) ||
        (other.change.kind === ALSO_BY[change.kind] &&
          (other.change.id === change.id || change.kind === "camera")),
    );
    const last = others.findLast(({ isTaken }) => isTaken);
    const isLast = ({ isTaken, endedAt = Number.POSITIVE_INFINITY }: Entry) =>
      endedAt + (isTaken ? 0 : REPORT_TIME) < (last?.begunAt ?? 0);
    if (!last || nameOf(last.change) !== nameOf(change)) return [];
    if (!others.every((other) => other === last || isLast(other))) return [];
    const held = history.read(change);
    return held === last.change.value
      ? []
      : [describe(last, entries, `taken last, but the home holds ${held}`)];
  });
}

/** Parts of whole values that went back to what they were, because something else was written. */
function findWiped(entries: readonly Entry[], history: History): string[] {
  return history.all().flatMap(({ change, values }) => {
    if (change.kind !== "day" && change.kind !== "trigger") return [];
    return values.slice(1).flatMap(({ value, at }) => {
      const isWanted = entries.some(
        (entry) =>
          nameOf(entry.change) === nameOf(change) &&
          entry.change.value === value &&
          entry.begunAt <= at &&
          (entry.endedAt ?? at) + REPORT_TIME >= at,
      );
      return isWanted ? [] : [`${nameOf(change)} went back to ${value}`];
    });
  });
}

export interface TrialOptions {
  seed: number;
  count: number;
  log?: (line: string) => void;
}

/**
 * Makes changes by chance on two phones of one home, while faults come and go, pages are loaded anew and phones are
 * pocketed. In the end both must show what the home holds, and each change must have been told as it was. Answers what
 * was wrong.
 */
export async function runTrial({ seed, count, log = () => undefined }: TrialOptions): Promise<string[]> {
  const chance = chanceOf(seed);
  await buildApp("trial", "1", [withDriver]);
  const server = await serveApp("trial");
  const { home } = await simulateHome();
  home.reset();
  const browser = await launchChromium(WITHOUT_UNSEEN_PAGES);
  const history = keepHistory(home);
  try {
    const entries: Entry[] = [];
    const phones = await Promise.all([0, 1].map((number) => openPhone(browser, number, entries, log)));
    const complaints = await act({ chance, count, home, history, phones, entries, log });
    for (const entry of entries) {
      const reason = judge(entry, entries, history);
      if (reason) complaints.push(describe(entry, entries, reason));
    }
    return [
      ...complaints,
      ...findOvertaken(entries, history),
      ...findWiped(entries, history),
      ...findNeedlessAlerts(phones, entries),
    ];
  } finally {
    await history.stop();
    await browser.close();
    await stopServer(server);
  }
}

const describe = (entry: Entry, entries: readonly Entry[], reason: string) =>
  `${entries.indexOf(entry)}: ${nameOf(entry.change)} to ${entry.change.value} on phone ${entry.phone} was ${reason}`;

async function openPhone(
  browser: Browser,
  number: number,
  entries: Entry[],
  log: (line: string) => void,
): Promise<Phone> {
  const context = await addPhone(browser);
  const page = await context.newPage();
  const phone: Phone = { context, page, alerts: [] };
  await page.exposeFunction("tell", (news: Parameters<Window["tell"]>[0]) => {
    if ("alert" in news) {
      phone.alerts.push({ text: news.alert, at: Date.now() });
      log(`  told: ${news.alert}`);
      return;
    }
    const entry = entries[news.change];
    if (!entry) return;
    Object.assign(entry, { isTaken: news.isTaken, endedAt: Date.now() });
    log(`  ${news.change} ${news.isTaken ? "taken" : "failed"}`);
  });
  // The app does it by itself, too, when a part of it couldn't be loaded.
  page.on("domcontentloaded", () => {
    for (const entry of entries) {
      if (entry.phone === number && entry.isTaken === undefined) entry.endedAt ??= Date.now();
    }
  });
  await page.goto(APP);
  await signIn(page);
  await page.waitForFunction(() => window.phone?.isReady());
  return phone;
}

/** As long as lies between the end of a change and what is told of it, on a busy machine. */
const TELLING_TIME = 2000;

/** What a user hears of a change that has failed. */
const FAILURES = /^Sorry, (something|we failed|your changes)/;

/** Failures that were told although nothing of the phone's own had failed. */
function findNeedlessAlerts(phones: readonly Phone[], entries: readonly Entry[]): string[] {
  return phones.flatMap(({ alerts }, number) =>
    alerts.flatMap(({ text, at }) => {
      const isOwn = entries.some(
        ({ phone, isTaken, endedAt = 0 }) =>
          phone === number && isTaken === false && Math.abs(endedAt - at) < TELLING_TIME,
      );
      return FAILURES.test(text) && !isOwn ? [`Phone ${number} told without a reason: ${text}`] : [];
    }),
  );
}

interface Play {
  chance: Chance;
  count: number;
  home: SimulatedHome;
  history: History;
  phones: Phone[];
  entries: Entry[];
  log: (line: string) => void;
}

const CHANGES_A_ROUND = 50;

async function act(play: Play): Promise<string[]> {
  const { chance, count, home, phones, entries, log } = play;
  const alarm = home.graph.all(HOME).find(({ id }) => id.endsWith("-alarm"))?.id ?? "";
  const complaints: string[] = [];
  let isFaulty = false;
  let restore: (() => Promise<unknown>)[] = [];
  const forAWhile = (undo: () => Promise<unknown> | unknown) => {
    let isUndone = false;
    const once = async () => {
      if (!isUndone) await undo();
      isUndone = true;
    };
    restore.push(once);
    setTimeout(() => void once().catch(() => undefined), 1000 + chance() * 7000);
  };
  const settle = async () => {
    for (const undo of restore) await undo();
    restore = [];
    complaints.push(...(await compare(play)));
  };

  while (entries.length < count) {
    const number = chance() < 0.5 ? 0 : 1;
    const phone = phones[number] as Phone;
    const roll = chance();
    if (roll < 0.06 && !isFaulty) {
      const name = pick(chance, Object.keys(FAULTS));
      log(name);
      await controls.setFaults(...(FAULTS[name] ?? []));
      isFaulty = true;
      forAWhile(async () => {
        isFaulty = false;
        await controls.setFaults();
      });
    } else if (roll < 0.09) {
      log(`phone ${number} goes into a pocket`);
      await phone.page.evaluate(() => window.phone.pocket(true));
      forAWhile(() => phone.page.evaluate(() => window.phone.pocket(false)));
    } else if (roll < 0.12) {
      log(`phone ${number} loses its network`);
      await phone.context.setOffline(true);
      forAWhile(() => phone.context.setOffline(false));
    } else if (roll < 0.14 && !isFaulty) {
      log(`phone ${number} is started anew`);
      await phone.context.setOffline(false);
      await phone.page.reload();
      await phone.page.waitForFunction(() => window.phone?.isReady());
    } else {
      await phone.page.waitForFunction(() => window.phone?.isReady());
      // Nobody changes anything on a phone in a pocket.
      await phone.page.evaluate(() => window.phone.pocket(false));
      const change = planChange(chance, number, entries.length, alarm);
      await begin(play, number, change);
    }
    await wait(chance() * 500);
    if (entries.length % CHANGES_A_ROUND === 0) await settle();
  }
  await settle();
  return complaints;
}

async function begin({ history, phones, entries, log }: Play, phone: number, plan: Change): Promise<void> {
  const isOtherBusy = () =>
    entries.some(
      (other) =>
        isWhole(plan) &&
        isWhole(other.change) &&
        other.phone !== phone &&
        (other.change.id === plan.id || plan.kind === "tile") &&
        Date.now() - (other.endedAt ?? Number.POSITIVE_INFINITY) < WHOLE_VALUE_PAUSE,
    );
  while (isOtherBusy()) await wait(100);
  const change = turnSwitch(plan, history.read(plan));
  history.follow(change);
  const number = entries.push({ change, phone, begunAt: Date.now() }) - 1;
  log(`${number} phone ${phone}: ${nameOf(change)} to ${change.value}`);
  const { page } = phones[phone] as Phone;
  const press = () =>
    page.evaluate(([given, wanted]) => window.phone.begin(given, wanted), [number, change] as const);
  // The app may just be loading itself anew.
  await press().catch(async () => {
    await page.waitForFunction(() => window.phone?.isReady());
    await press();
  });
}

/** A phone reads its settings when it starts, and a charger with its page. It hears late of what only the other changes. */
function isShown({ kind, id }: Change, phone: number): boolean {
  if (kind === "camera") return id === CAMERAS[phone];
  if (kind === "automation") return id === AUTOMATIONS[phone];
  return kind !== "setting" && kind !== "charger";
}

/** Waits until all changes have ended and both phones show what the home holds. Answers where they don't. */
async function compare({ history, phones, entries, log }: Play): Promise<string[]> {
  const begunAt = Date.now();
  for (const { page } of phones) {
    await page.evaluate(() => {
      window.phone.pocket(true);
      window.phone.pocket(false);
    });
  }
  while (true) {
    const differences: string[] = entries
      .filter(({ isTaken, endedAt }) => isTaken === undefined && endedAt === undefined)
      .map((entry) => describe(entry, entries, "never ended"));
    for (const { change } of history.all()) {
      for (const [number, { page }] of phones.entries()) {
        if (!isShown(change, number)) continue;
        const shown = await page.evaluate((wanted) => window.phone.show(wanted), change);
        const held = history.read(change);
        if (shown !== held && held !== undefined) {
          differences.push(`Phone ${number} shows ${shown} for ${nameOf(change)}, the home holds ${held}`);
        }
      }
    }
    const passed = Date.now() - begunAt;
    if (differences.length === 0) {
      log(`both phones show what the home holds, after ${passed} ms`);
      return [];
    }
    if (passed > LONGEST_DIFFERENCE) return differences;
    await wait(200);
  }
}
