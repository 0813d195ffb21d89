import type { Locator } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openDial, openPhones, press, see, seeHeading, signIn, toggle } from "./phone";

const phone = openPhones();

const VALVE = "kitchen-valve";
const LEVEL = "battery_device_v1.batteryLevel";

it("finds new batteries in a valve, but none where the old ones were put back", async () => {
  const { page } = phone;
  await page.clock.install();
  await home.report(VALVE, { [LEVEL]: 0 });
  await signIn(page);
  await page.getByText("Kitchen").first().click();
  await seeHeading(page, "Flat Battery");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Refresh");
  await seeHeading(page, "Replacing the batteries");
  expect(await findFaults(page)).toEqual([]);

  const check = async () => {
    await press(page, "Refresh");
    await seeHeading(page, "Checking batteries…");
    await page.clock.runFor(61_000);
  };
  await check();
  await seeHeading(page, "New batteries not found");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Try again");
  await home.cure(VALVE, "batteries");
  await check();
  await seeHeading(page, "Batteries replaced");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Ok");
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
});

const noChannel = { on: "channel", match: "connect", refuse: true };

it.each([
  ["over the channel", []],
  ["without it", [noChannel]],
])("follows what happens at a valve, %s", async (_, faults) => {
  const { page } = phone;
  await page.clock.install();
  await home.setFaults(...faults);
  await signIn(page);
  const dial = await openDial(page, "Kitchen");
  expect(await findFaults(page)).toEqual([]);
  const heading = (name: string) => page.getByRole("heading", { name });
  /** Without the channel, the app reads the home about every minute. */
  const hear = async (sign: Locator) => {
    const isThere = async () => {
      if (faults.length > 0) await page.clock.runFor(30_000);
      return sign.isVisible();
    };
    await expect.poll(isThere).toBe(true);
  };

  await home.report(VALVE, { "mounting_mode_v1.mountingModeActive": true });
  await hear(heading("Install mode"));
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Exit install mode");
  await see(page, /up to five minutes/);
  await dial.waitFor();

  await home.takeAway(VALVE, "restart");
  await hear(heading("Radiator valve Offline"));
  expect(await findFaults(page)).toEqual([]);
  await home.cure(VALVE, "restart");
  await hear(dial);
  await dial.press("ArrowUp");
  const target = async () =>
    (await home.node("Kitchen", "TRV_GROUP")).attributes["heating_thermostat_v1.targetHeatTemperature"];
  await expect.poll(target).toBe(18.5);
});

it("locks a valve, tells it how it hangs, and adds it to a group", async () => {
  const { page } = phone;
  await signIn(page);
  await openDial(page, "Study");
  await press(page, "Settings", "Child lock");
  await toggle(page, "Child lock");
  const valve = async () => (await home.node("Study", "TRV")).attributes;
  await expect.poll(async () => (await valve())["child_lock_v1.childLockActive"]).toBe(true);
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Back", "Position", "Vertical");
  await expect.poll(async () => (await valve())["mounting_mode_v1.mountingDirection"]).toBe("VERTICAL");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Back", "Back", "Back");

  await openDial(page, "Bedroom");
  await press(page, "Settings", "Edit group", /^Study/, "Save");
  const controls = async () =>
    (await home.nodes()).filter(({ type }) => type === "TRV_GROUP").map(({ name }) => name);
  await expect.poll(controls).not.toContain("Study");
  await seeHeading(page, "Settings");
});
