/*
 * Links the hub to the phone's Home app and unlinks it again, using two pages of one browser
 * context: the app itself, and the phone outside it. Time runs on two clocks here, the home's and
 * the page's, and both have to be moved for the linking to get on. The hub's own attributes and
 * the state of a light prove that the two pages really act on the same home.
 */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, signInOn, until } from "./phone";

const phone = openPhones();

async function openHomeKit(page: Page) {
  await press(page, "Menu", "Works with", /^Apple HomeKit/);
}

const readHub = async () => {
  const { attributes } = await home.node("Hub", "HUB");
  const read = (name: string) => attributes[`homekit_integration_v1.${name}`];
  return { status: read("status"), isPaired: read("paired") };
};

it("links the hub to the phone's Home app, which switches a light, and unlinks it", async () => {
  const { page, context } = phone;
  await signInOn(page, "ios");
  // Playwright's clock replaces the page's timers, and fastForward works only after this.
  await page.clock.install();
  await openHomeKit(page);
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Link");
  await until(async () => expect((await readHub()).status).toBe("IN_PROGRESS"));
  // Moves the home, and not the page: the loop below sees to the page's timers.
  await home.setClock({ now: Date.now() + 11_000 });
  // Each try moves the page on by five seconds and then gives the click one second, so the page
  // can ask the hub as often as it needs to.
  await until(async () => {
    await page.clock.fastForward(5000);
    await page.getByRole("radio", { name: "Holiday flat" }).click({ timeout: 1000 });
  });
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Next", "Open the Home app");

  const outside = await context.newPage();
  await outside.goto(`${home.address}/phone?phone=ios`);
  await see(outside, "Add the hub to “Holiday flat”?");
  expect(await findFaults(outside)).toEqual([]);
  await press(outside, "Add to Home");
  await see(page, "Your hub is linked");
  await press(page, "Done");

  const readLight = async () =>
    (await home.node("Living room light", "LIGHT")).attributes["on_off_device_v1.mode"];
  // The light may be on or off at the start, so the test remembers its state and expects the
  // opposite.
  const before = await readLight();
  await press(outside.getByRole("region", { name: "Home" }), /^Living room light/);
  await until(async () => expect(await readLight()).toBe(before === "ON" ? "OFF" : "ON"));

  await openHomeKit(page);
  await press(page, "Unlink HomeKit");
  // Once in the question, and once in the sheet that follows.
  await press(page, "Unlink");
  await see(page, "Your hub leaves the Home app");
  await press(page, "Unlink");
  await page.getByRole("button", { name: /^Apple HomeKit.*Control your lights/ }).waitFor();
  // The Home app on the other page must lose the hub as well, without a reload.
  await outside.getByRole("button", { name: "Remove Hub" }).waitFor({ state: "detached" });
  expect((await readHub()).isPaired).toBe(false);
});
