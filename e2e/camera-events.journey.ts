import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import {
  home,
  openFarPhone,
  openPhones,
  press,
  pullDown,
  see,
  showList,
  signIn,
  takesPresses,
} from "./phone";

const phone = openPhones();

/** A Wednesday, so that the days of the log are always the same. */
const NOW = Date.parse("2026-12-16T14:10:00Z");

async function openLog(page: Page) {
  await home.setClock({ now: NOW });
  await signIn(page);
  await showList(page);
  const row = page.getByRole("button", { name: /^Hallway\. Monitoring/ });
  await row.scrollIntoViewIfNeeded();
  await row.click();
  const header = page.getByRole("button", { name: /^Today\. 4 events/ });
  await header.waitFor();
  return header;
}

async function pick(page: Page, day: RegExp) {
  await page.locator("[data-testid='button.toggle-calendar'], [aria-expanded]").first().click();
  const button = page.getByRole("button", { name: day });
  if ((await button.count()) === 0) await press(page, "Previous month");
  await button.click();
}

/** How often a part of the log has been asked for. */
const countReads = async () =>
  (await home.log()).filter(({ name }) => /\/v1\/events\/cameras\/[^/]+$/.test(name)).length;

const rowOf = (page: Page, name: RegExp) => page.getByRole("button", { name });

it("leads to any day of the last month, also on a phone far away, and scrolls on from there", async () => {
  const page = await openFarPhone(phone);
  await openLog(page);
  expect(await findFaults(page)).toEqual([]);
  for (const [day, title] of [
    [/^Sunday 13 December/, "13 Dec 2026"],
    [/^Monday 16 November/, "16 Nov 2026"],
  ] as const) {
    await pick(page, day);
    const heading = page.getByRole("heading", { name: /events? on/ }).filter({ hasText: title });
    // It comes to the top, under the line that says which day that is.
    await expect.poll(async () => Math.round((await heading.boundingBox())?.y ?? 0)).toBeLessThan(450);
    await page.getByRole("button", { name: new RegExp(`^${title}`) }).waitFor();
  }
  // What has come after it loads above, and the day stays where it is until the user goes on.
  await page.mouse.move(195, 650);
  await expect
    .poll(
      async () => {
        await page.mouse.wheel(0, -2000);
        return page.getByRole("button", { name: /^Today\. 4 events/ }).count();
      },
      { timeout: 40_000 },
    )
    .toBe(1);
  await page.context().close();
});

it("goes on from a picked day to the next one, however fast a finger comes to what has to be read", async () => {
  const { page, context } = phone;
  await openLog(page);
  await pick(page, /^Monday 16 November/);
  const dayInView = (title: string) => page.getByRole("button", { name: new RegExp(`^${title}`) }).waitFor();
  await dayInView("16 Nov 2026");
  await home.setFaults({ on: "http", match: "/camera/events/v1/events", delayMs: 3000 });
  const readsBefore = await countReads();
  const finger = await context.newCDPSession(page);
  // Each movement takes 5 ms, however busy the machine is.
  let timestamp = Date.now() / 1000;
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...places: number[]) => {
    timestamp += 0.005;
    const touchPoints = places.map((y) => ({ x: 195, y }));
    return finger.send("Input.dispatchTouchEvent", { type, timestamp, touchPoints });
  };
  for (let flick = 0; flick < 2; flick += 1) {
    await touch("touchStart", 420);
    for (let y = 450; y <= 750; y += 30) await touch("touchMove", y);
    await touch("touchEnd");
    await expect.poll(countReads).toBeGreaterThan(readsBefore);
  }
  await page.getByRole("heading", { name: "6 events on 19 November" }).waitFor();
  await dayInView("17 Nov 2026");
  // The user goes on to the rest.
  await page.waitForTimeout(500);
  expect((await countReads()) - readsBefore).toBe(1);
});

it("has rows below the window ready, for keys and screen readers to go on to", async () => {
  const { page } = phone;
  await openLog(page);
  const last = page.getByRole("button", { name: "Options of this event" }).last();
  const bottom = page.viewportSize()?.height ?? 0;
  await expect.poll(async () => (await last.boundingBox())?.y).toBeGreaterThan(bottom + 200);
});

it("leads to a day by keys alone, and on to its events", async () => {
  const { page } = phone;
  const header = await openLog(page);
  await header.press("Enter");
  await page.getByRole("button", { name: "Previous month" }).waitFor();
  // Past the other month to today, a week up and a day back.
  for (const key of ["Tab", "Tab", "ArrowUp", "ArrowLeft", "Enter"]) await page.keyboard.press(key);
  const focused = () => page.locator(":focus").getAttribute("aria-label");
  await expect.poll(focused).toBe("4 events on 8 December");
  await rowOf(page, /^Sound\. 8th December, 18:40/).waitFor();
  await page.keyboard.press("Tab");
  expect(await focused()).toMatch(/^Sound\. 8th December, 18:40/);
});

it("plays, renames, keeps and deletes what was recorded", async () => {
  const { page } = phone;
  await openLog(page);
  await rowOf(page, /^Person\. 16th December, 13:31/).click();
  const time = () => page.evaluate(() => document.querySelector("video")?.currentTime ?? 0);
  await expect.poll(time, { timeout: 20_000 }).toBeGreaterThan(0.5);
  await see(page, "Playing");

  const openOptions = () => page.getByRole("button", { name: "Options of this event" }).first().click();
  await openOptions();
  const download = page.waitForEvent("download");
  await press(page, "Download");
  const file = await download;
  expect(file.suggestedFilename()).toBe("Hallway 2026-12-16 13-31-09.mp4");
  const film = (await readFile(await file.path())).toString("base64");
  const length = await page.evaluate(async (content) => {
    const video = document.createElement("video");
    video.src = `data:video/mp4;base64,${content}`;
    await new Promise((resolve, reject) => Object.assign(video, { oncanplay: resolve, onerror: reject }));
    return video.duration;
  }, film);
  expect(Math.round(length)).toBe(59);

  await openOptions();
  await press(page, "Rename event");
  await page.getByRole("textbox").fill("Postman");
  await press(page, "Rename event");
  await rowOf(page, /^Postman\./).waitFor();

  await openOptions();
  await press(page, "Delete", "Delete");
  await expect.poll(() => rowOf(page, /^Postman\./).count()).toBe(0);
  await page.getByRole("button", { name: /^Today\. 3 events/ }).waitFor();
  await page.getByRole("button", { name: "Go live" }).waitFor();
});

it("shows what is being recorded, and says once when the log can't be read", async () => {
  const { page } = phone;
  await takesPresses(await openLog(page));
  await home.haveNoticed("hallway-camera", { eventType: "AUDIO_ALL", seconds: 12 });
  const pull = () => pullDown(page, 600);
  await home.setFaults({ on: "http", match: "/camera/events/v1/events", status: 500 });
  const readsBefore = await countReads();
  await pull();
  await see(page, "Sorry, something is not right.", "Not loaded.");
  // It isn't asked again and again.
  expect((await countReads()) - readsBefore).toBe(1);
  // The log stays where it is, and is called so.
  await pick(page, /^Monday 16 November/);
  await page.getByRole("button", { name: /^Today\. 4 events/ }).waitFor();
  await home.setFaults();
  await pull();
  await rowOf(page, /^Sound\. 16th December, 14:10/).waitFor();
  await page.getByText("Recording...").waitFor({ state: "detached", timeout: 30_000 });
});
