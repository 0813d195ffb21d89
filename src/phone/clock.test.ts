import { beforeEach, expect, it, vi } from "vitest";

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const TRUTH = Date.UTC(2026, 5, 1, 12);

const askTime = vi.fn();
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
const tellTime = () => clock.notePlatformTime(Math.floor(truth / SECOND) * SECOND);
/** In whole seconds, as the phone can't know it better. */
const inaccuracy = () => Math.round((clock.now() - truth) / SECOND);

async function begin(phoneAhead: number, knownError = 0) {
  vi.resetModules();
  clock = await import("./clock");
  [ahead, truth, awake] = [phoneAhead, TRUTH, 5 * SECOND];
  clock.watchClock(knownError, askTime);
}

beforeEach(() => {
  vi.spyOn(Date, "now").mockImplementation(() => truth + ahead);
  vi.spyOn(performance, "now").mockImplementation(() => awake);
  askTime.mockClear();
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

it("leaves a clock alone that agrees with what it is told", async () => {
  await begin(300);
  pass(400);
  tellTime();
  expect(clock.now()).toBe(truth + ahead);
});

it.each([
  ["back", 300 * SECOND],
  ["ahead", -300 * SECOND],
  ["back by hours", 3 * HOUR],
])("lets time go on evenly while a phone's clock is set right: %s", async (_, phoneAhead) => {
  await begin(phoneAhead, -phoneAhead);
  const pressedAt = clock.realNow();
  pass(10 * SECOND);
  ahead = 0;
  expect([clock.realNow() - pressedAt, inaccuracy()]).toEqual([10 * SECOND, 0]);
  expect(askTime).toHaveBeenCalledOnce();
  expect(clock.getClockError()).toBe(0);
});

it("counts the time for which the phone has slept, also where its clock is wrong", async () => {
  await begin(-300 * SECOND, 300 * SECOND);
  const pressedAt = clock.realNow();
  sleep(HOUR);
  expect([clock.realNow() - pressedAt, inaccuracy()]).toEqual([HOUR, 0]);
});

it("learns from the next answer that somebody has set the clock wrong", async () => {
  await begin(0);
  pass(SECOND);
  clock.now();
  ahead = HOUR;
  clock.now();
  expect(askTime).toHaveBeenCalled();
  tellTime();
  expect(inaccuracy()).toBeLessThanOrEqual(1);
});
