import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { choose, home, openOutside, openPhones, signIn, signOut } from "./phone";

const phone = openPhones();

const ELM_ROAD = { latitude: 51.5, longitude: -0.1 };
/** Three kilometres to the north. */
const AWAY = { ...ELM_ROAD, latitude: 51.527 };

const press = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await page.getByRole("button", { name }).last().click();
};
const openReminders = (page: Page) => press(page, /^Menu/, "Manage devices", /^Downstairs\./, "Geolocation");
const reminders = (page: Page, checked: boolean) =>
  page.getByRole("switch", { name: "Heating reminders", checked });

/** How far each way the phone watches now. */
async function fences() {
  const [own] = await home.phones();
  return own?.isWatching ? own.fences.map(({ radius }) => radius) : [];
}

/** Crosses a fence with the app closed, and follows the reminder into the app. */
async function returnTo(position: typeof ELM_ROAD, system: "android" | "ios", title: RegExp) {
  await phone.page.close();
  await expect.poll(async () => (await home.phones())[0]?.isAppOpen).toBe(false);
  const outside = await openOutside(phone, system);
  await outside.getByText("There are none.").first().waitFor();
  await home.goTo(position);
  const opening = phone.context.waitForEvent("page");
  await press(outside, title);
  const page = await opening;
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
  return page;
}

it("reminds whoever leaves or comes back of the heating, until the reminders are off", async () => {
  const { page } = phone;
  await signIn(page);
  await openReminders(page);
  await press(page, "Turn on reminders", "Allow", "Don't allow");
  // The phone would tell only while the app is open.
  await press(page, "Open settings", "Location at all times: not allowed", "Done");
  await reminders(page, false).click();
  await reminders(page, true).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await expect.poll(fences).toEqual([1609, 213]);
  await press(page, /^Distance from home. 700 feet/);
  await choose(page, "1 mile");
  await press(page, "Done");
  await expect.poll(fences).toEqual([1609, 1609]);

  await home.goTo(AWAY);
  await press(page, /^Heading out\?/);
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
  const next = await returnTo(ELM_ROAD, "android", /^On your way home\?/);

  await next.goBack();
  await openReminders(next);
  await home.setConnection("none");
  await reminders(next, true).click();
  await expect.poll(fences).toEqual([]);
  await next.reload();
  await home.setConnection("wifi");
  await openReminders(next);
  await reminders(next, false).click();
  await expect.poll(fences).toEqual([1609, 1609]);
  for (let step = 0; step < 3; step += 1) await next.goBack();
  await signOut(next);
  await expect.poll(fences).toEqual([]);
});

it("tells on an iPhone why there can't be reminders, each time with a way on", async () => {
  const { page } = phone;
  await page.goto(`${page.url()}?phone=ios`);
  await signIn(page);
  await press(page, "Allow");
  await openReminders(page);
  await press(page, "Turn on reminders", "Don't allow");
  await page.getByText("Your phone doesn’t let Corvel know where you are").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Open settings", "Location at all times: not allowed", "Done");

  await home.setLocationServices(false);
  await reminders(page, false).click();
  await page.getByText("Your phone’s location services are off.").waitFor();
  await home.setLocationServices(true);
  await home.goTo(null);
  await reminders(page, false).click();
  await page.getByText("The phone can't tell where it is.").waitFor();
  await home.goTo(ELM_ROAD);
  await reminders(page, false).click();
  await reminders(page, true).waitFor();
  await expect.poll(fences).toEqual([1609, 213]);

  await returnTo(AWAY, "ios", /^Heading out\?/);
});
