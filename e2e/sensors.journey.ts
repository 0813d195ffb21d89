/*
 * Follows single sensors from the device list into their event logs, once for a live change and
 * once for a week of history. Both tests enter through openSensor, which hands back the button
 * that heads today's events; the second presses it to reach the days.
 */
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

/** Opens the page of a sensor from the list of devices. */
async function openSensor(page: Page, name: RegExp) {
  await signIn(page);
  await showList(page);
  const row = page.getByRole("button", { name });
  // Wheel events go to whatever lies under the pointer, so it must be over the list before the
  // scrolling starts.
  await page.mouse.move(200, 400);
  await expect
    .poll(async () => {
      // Each round scrolls 300 pixels further and counts again, until exactly one row has the
      // name. Two matching rows would fail here too.
      await page.mouse.wheel(0, 300);
      return row.count();
    })
    .toBe(1);
  await row.click();
  const header = page.getByRole("button", { name: /^Today\. \d+ event|^Today\. No events/ });
  await header.waitFor();
  return header;
}

it("shows at once that a door opens, and when it was open", async () => {
  const { page } = phone;
  await openSensor(page, /^Front door/);
  await page.getByText("Closed", { exact: true }).waitFor();
  // Reported only once "Closed" is on screen, so that "Open" has to come from a live update and
  // not from the first read.
  await home.report("front-door-sensor", { "contact_sensor_v1.isOpen": true });
  await page.getByText("Open", { exact: true }).waitFor();
  // Pulled down, the page reads the log again. What has just appeared takes presses after a moment.
  await takesPresses(page.getByRole("button", { name: "Back" }));
  await pullDown(page);
  await see(page, "Still going on");
  expect(await findFaults(page)).toEqual([]);
});

it("goes back day by day through the last week of a busy sensor, also on a phone far away", async () => {
  const page = await openFarPhone(phone);
  const header = await openSensor(page, /^Hallway\. No motion/);
  await header.click();
  const days = page.getByRole("button", { name: /^(Mon|Tues|Wednes|Thurs|Fri|Satur|Sun)day \d/ });
  // Narrows the weekday buttons to those that can be pressed. The locator is evaluated anew at
  // each use, so nth(day) always refers to the buttons as they stand then.
  const open = days.and(page.locator(":enabled"));
  expect(await open.count()).toBe(7);
  expect(await findFaults(page)).toEqual([]);
  // Runs from 0 to 5, so six of the seven open days are visited, and none of them may be headed
  // "Today".
  for (let day = 0; day < 6; day += 1) {
    await open.nth(day).click();
    await page.getByRole("button", { name: /^(Yesterday|\d\d \w+ \d{4})\. 120 events/ }).waitFor();
    // The day's button carries the same label as the heading of its events, which ties the pressed
    // day to the title whose position is measured next.
    const title = page.getByRole("heading", { name: (await open.nth(day).getAttribute("aria-label")) ?? "" });
    // It comes to rest under the days.
    await expect.poll(async () => Math.round((await title.boundingBox())?.y ?? 0)).toBeLessThan(270);
  }
  await press(page, "Back to the latest events");
  await see(page, "Last detected");
  await expect.poll(() => page.getByText(/^Last detected/).isVisible()).toBe(true);
  await page.context().close();
});
