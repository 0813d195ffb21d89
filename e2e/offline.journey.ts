import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, seeHeading, signIn } from "./phone";

const phone = openPhones();

const HUB = "elm-road-hub";

/** Opens the journey from the dashboard. What can be answered comes all at once for those who want no motion. */
async function begin(page: Page) {
  await page.emulateMedia({ reducedMotion: "reduce" });
  await signIn(page);
  await page.getByText("Downstairs").first().click();
  await seeHeading(page, /let's get you back online/);
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Get started");
}

const isSearching = async () =>
  (await home.node("Hub", "HUB")).attributes["corvel_hub_v1.devicesState"] === "DISCOVERING";

it("brings a hub back that had lost its power", async () => {
  const { page } = phone;
  const model = { "physical_device_v1.model": "TAVIK2", "physical_device_v1.hardwareVersion": "TAVIK2" };
  await home.report(HUB, model);
  await home.takeAway(HUB, "power");
  await begin(page);
  await press(page, "No");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Done");
  await page.getByRole("progressbar").waitFor();
  await home.cure(HUB, "power");
  await page.getByRole("heading", { name: "You're back online!" }).waitFor({ timeout: 40_000 });
  await press(page, "Finish");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
});

it("closes the hub when the user quits while a receiver pairs again", async () => {
  const { page } = phone;
  await home.takeAway("downstairs-receiver", "pairing");
  await begin(page);
  await press(page, "Amber");
  await expect.poll(isSearching).toBe(true);
  await page.goBack();
  await press(page, "Quit");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
  await expect.poll(isSearching).toBe(false);
});
