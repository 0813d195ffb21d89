/*
 * Calls the route handlers directly and reads the event streams that they return, so no network is
 * involved. Each read takes whatever has been written since the one before, and the expected lists
 * therefore hold just the news of the last steps, in order.
 */
import type { PassThrough } from "node:stream";
import { expect, test } from "vitest";
import { HomeClock } from "./home-clock";
import { PhoneLines } from "./phone-lines";
import type { Answer, HomeRequest, Routes } from "./router";

function follow(routes: Routes, name: string, id: string, query = "") {
  const request = { params: { id }, query: new URLSearchParams(query) } as unknown as HomeRequest;
  const answer = routes[name]?.(request) as Answer;
  const line = answer.body as PassThrough;
  // An empty stream reads as null and gives an empty list. The greeting of a connection is no data
  // line and is skipped.
  const read = () =>
    [...String(line.read() ?? "").matchAll(/^data: (.*)$/gm)].map(([, data = ""]) => JSON.parse(data));
  return Object.assign(read, { close: () => line.destroy() });
}
const open = (phones: PhoneLines, id: string, query?: string) => {
  const read = follow(phones.routes, "GET /phone/:id", id, query);
  const readNames = () => read().map(({ service, content }) => content?.task ?? service);
  return Object.assign(readNames, { close: read.close });
};

test("tells each phone what is for it, and what it has missed", () => {
  const phones = new PhoneLines(new HomeClock());
  phones.deliver("push", {}, "hall");
  phones.followClock();
  const readKitchen = open(phones, "kitchen");
  expect(readKitchen()).toEqual(["clock"]);
  const readHall = open(phones, "hall");
  expect(readHall()).toEqual(["clock", "push"]);

  // Without an id this goes to the hall, the phone that came last.
  phones.deliver("link", {});
  phones.deliver("push", {}, "kitchen");
  expect(readHall()).toEqual(["link"]);
  expect(readKitchen()).toEqual(["push"]);
});

test("calls the app from outside, and has the phone's page start a closed one", async () => {
  const phones = new PhoneLines(new HomeClock());
  expect(phones.callApp("hall", { task: "lost" })).toBe(false);
  const readPage = follow(phones.pages.routes, "GET /control/phones/:id/news", "hall");
  expect(readPage()).toEqual([{ phone: { isAppBusy: false, services: {} } }]);

  phones.deliver("link", {}, "hall");
  phones.callApp("hall", { task: "refresh" });
  phones.callApp("hall", { task: "show", isShown: true });
  // The page also learns whether the app is busy, but from a timer that can't fire before the test
  // first awaits something.
  expect(readPage()).toEqual([
    { app: { isRunning: false, isShown: false } },
    { app: { isRunning: false, isShown: true } },
  ]);
  // A window without a screen gets only the refresh. The link and the shown call go on waiting for
  // one that the user sees.
  const readHidden = open(phones, "hall", "hidden");
  expect(readHidden()).toEqual(["refresh"]);
  const readShown = open(phones, "hall");
  expect(readShown()).toEqual(["link", "show"]);

  phones.callApp("hall", { task: "press" });
  expect([readHidden(), readShown()]).toEqual([[], ["press"]]);
  expect(readPage()).toEqual([{ app: { isRunning: true, isShown: false } }]);
  // Closed before it has begun.
  readShown.close();
  // A destroyed stream reports its closing later, and only then is the unbegun call passed on to
  // the hidden window. The call to show goes back to waiting instead.
  await new Promise(setImmediate);
  expect(readHidden()).toEqual(["press"]);
});
