import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { smallValues } from "./small-values";

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const TRUTH = Date.UTC(2026, 5, 1, 12);
const CLOCK_ERROR = "corvel-clock-error";

let clock: typeof import("./clock");
/** How far the phone's clock is ahead, and how long the page has been there while the phone was awake. */
let ahead: number;
let truth: number;
let awake: number;

const pass = (time: number) => {
  truth += time;
  awake += time;
};
const sleep = (time: number) => {
  truth += time;
};
const readSecond = () => Math.floor(truth / SECOND) * SECOND;
const tellTime = () => clock.notePlatformTime(readSecond());
/** In whole seconds, as the phone can't know it better. */
const inaccuracy = () => Math.round((clock.now() - truth) / SECOND);

async function begin(phoneAhead: number, knownError = 0, hasSession = true) {
  vi.resetModules();
  clock = await import("./clock");
  [ahead, truth, awake] = [phoneAhead, TRUTH, 5 * SECOND];
  smallValues.set(CLOCK_ERROR, String(knownError));
  onTestFinished(() => smallValues.remove(CLOCK_ERROR));
  clock.watchClock(hasSession);
}

beforeEach(() => {
  vi.spyOn(Date, "now").mockImplementation(() => truth + ahead);
  vi.spyOn(performance, "now").mockImplementation(() => awake);
  return () => void vi.restoreAllMocks();
});

it.each([0, 20 * SECOND, 300 * SECOND, -20 * SECOND, -3 * HOUR])(
  "knows the time at home with a phone that is %i ms ahead, once it was told",
  async (phoneAhead) => {
    await begin(phoneAhead);
    for (let answer = 0; answer < 5; answer += 1) {
      pass(1700);
      tellTime();
      expect(Math.abs(clock.now() - truth)).toBeLessThanOrEqual(SECOND);
    }
  },
);

it.each([0, 40 * SECOND])(
  "leaves a clock alone that agrees with what it is told, %i ms late",
  async (late) => {
    await begin(300);
    pass(400);
    const askedAt = clock.steadyNow();
    const second = readSecond();
    pass(late);
    clock.notePlatformTime(second, askedAt);
    expect(clock.now()).toBe(truth + ahead);
  },
);

it("lets time go on evenly while a clock is wrong for a moment", async () => {
  await begin(0);
  const pressedAt = clock.steadyNow();
  for (const phoneAhead of [-3 * HOUR, 0]) {
    pass(SECOND);
    ahead = phoneAhead;
    clock.steadyNow();
  }
  expect([clock.steadyNow() - pressedAt, inaccuracy()]).toEqual([2 * SECOND, 0]);
});

it.each([
  ["back", 300 * SECOND],
  ["back, though nobody knew that it was wrong", 300 * SECOND, 0],
  ["ahead", -300 * SECOND],
  ["back by hours", 3 * HOUR],
])(
  "lets time go on evenly while a phone's clock is set right: %s",
  async (_, phoneAhead, known = -phoneAhead) => {
    await begin(phoneAhead, known);
    const pressedAt = clock.steadyNow();
    pass(10 * SECOND);
    ahead = 0;
    expect([clock.steadyNow() - pressedAt, inaccuracy()]).toEqual([10 * SECOND, 0]);
  },
);

it.each([0, -300 * SECOND])(
  "counts the sleep of a phone that is %i ms ahead, and asks again only if its clock was wrong",
  async (phoneAhead) => {
    await begin(phoneAhead);
    tellTime();
    const pressedAt = clock.steadyNow();
    sleep(HOUR);
    expect([clock.steadyNow() - pressedAt, inaccuracy()]).toEqual([HOUR, 0]);
    expect(clock.isTimeUnsure()).toBe(phoneAhead !== 0);
    const askedAt = clock.steadyNow();
    const second = readSecond();
    pass(40 * SECOND);
    clock.notePlatformTime(second, askedAt);
    expect([inaccuracy(), clock.isTimeUnsure()]).toEqual([0, false]);
  },
);

it("asks whether a clock is still as wrong as in the last run, and goes by the phone where nobody could tell", async () => {
  await begin(0, HOUR);
  expect(clock.isTimeUnsure()).toBe(true);
  const askedAt = clock.steadyNow();
  pass(20 * SECOND);
  clock.notePlatformTime(readSecond(), askedAt);
  expect([inaccuracy(), clock.isTimeUnsure()]).toEqual([0, false]);
  await begin(0, HOUR, false);
  expect([inaccuracy(), clock.isTimeUnsure()]).toEqual([0, false]);
});

it("learns from the next answer that somebody has set the clock wrong", async () => {
  await begin(0);
  pass(SECOND);
  clock.now();
  ahead = HOUR;
  expect(clock.isPlatformTime(readSecond(), clock.steadyNow())).toBe(false);
  tellTime();
  expect(clock.isPlatformTime(readSecond(), clock.steadyNow())).toBe(true);
  expect(inaccuracy()).toBeLessThanOrEqual(1);
});
