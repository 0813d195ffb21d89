import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { choose, home, openOutside, openPhones, press, see, signInOn, signOut } from "./phone";

const phone = openPhones();

const ELM_ROAD = { latitude: 51.5, longitude: -0.1 };
/** Three kilometres to the north. */
const AWAY = { ...ELM_ROAD, latitude: 51.527 };

const openReminders = (page: Page) => press(page, "Menu", "Manage devices", "Downstairs", "Geolocation");
const reminders = (page: Page, checked: boolean) =>
  page.getByRole("switch", { name: "Heating reminders", checked });

/** How far each way the phone watches now. */
async function fences() {
  const [own] = await home.phones();
  return own?.isWatching ? own.fences.map(({ radius }) => radius) : [];
}

/** An app that its user turns away from keeps what it has to, before it may end. */
const turnAway = (page: Page) =>
  page.evaluate("new Promise((done) => { dispatchEvent(new Event('pagehide')); setTimeout(done, 100); })");

/** Crosses a fence with the app closed. Answers the page on which the phone then shows the reminder. */
async function crossWithoutApp(position: typeof ELM_ROAD, system: "android" | "ios") {
  const { page } = phone;
  await turnAway(page);
  await page.close();
  const outside = await openOutside(phone, system);
  await see(outside, "There are none.");
  await expect.poll(async () => (await home.phones())[0]?.isAppOpen).toBe(false);
  await home.goTo(position);
  return outside;
}

it("reminds whoever leaves or comes back of the heating, until the sign-out", async () => {
  const { page } = phone;
  await signInOn(page, "android");
  await openReminders(page);
  await press(page, "Turn on reminders", "Allow", "Don't allow");
  // The phone would tell only while the app is open.
  await press(page, "Open settings", "Location at all times: not allowed", "Done");
  await reminders(page, false).click();
  await reminders(page, true).waitFor();
  await see(page, "0 feet");
  expect(await findFaults(page)).toEqual([]);
  await expect.poll(fences).toEqual([1609, 213]);
  await press(page, /^Distance from home. 700 feet/);
  await choose(page, "1 mile");
  await press(page, "Done");
  await expect.poll(fences).toEqual([1609, 1609]);

  await home.goTo(AWAY);
  await press(page, /^Heading out\?/);
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
  const outside = await crossWithoutApp(ELM_ROAD, "android");
  const opening = phone.context.waitForEvent("page", { timeout: 30_000 });
  await press(outside, /^On your way home\?/);
  const next = await opening;
  await next.getByRole("slider", { name: "Target temperature" }).waitFor();
  await press(next, "Back");
  await signOut(next);
  await expect.poll(fences).toEqual([]);
});

it("tells on an iPhone why there are no reminders, with a way on, and keeps them off after a restart", async () => {
  const { page } = phone;
  await signInOn(page, "ios");
  await openReminders(page);
  await press(page, "Turn on reminders", "Don't allow");
  await see(page, "Your phone doesn’t let Corvel know where you are");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Open settings", "Location at all times: not allowed", "Done");

  await home.goTo(null);
  await page.clock.install();
  await reminders(page, false).click();
  await see(page, "The phone can't tell where it is.");
  // The message goes by itself.
  await page.clock.fastForward(10_000);
  await home.goTo(ELM_ROAD);
  await reminders(page, false).click();
  await reminders(page, true).waitFor();
  await expect.poll(fences).toEqual([1609, 213]);

  // What is off stays off, also where nobody else has heard of it.
  await home.setConnection("none");
  await reminders(page, true).click();
  await expect.poll(fences).toEqual([]);
  await turnAway(page);
  await page.reload();
  await home.setConnection("wifi");
  await openReminders(page);
  await reminders(page, false).click();
  await expect.poll(fences).toEqual([1609, 213]);

  const outside = await crossWithoutApp(AWAY, "ios");
  await outside.getByRole("button", { name: /^Heading out\?/ }).waitFor();
});
