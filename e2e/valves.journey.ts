import type { Locator } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openDial, openPhones, signIn } from "./phone";

const phone = openPhones();

const VALVE = "kitchen-valve";
const LEVEL = "battery_device_v1.batteryLevel";

const heading = (name: string) => phone.page.getByRole("heading", { name }).filter({ visible: true });

/** Presses buttons of the page that shows now. What has just appeared takes a press after a moment. */
async function press(...names: string[]) {
  for (const name of names) {
    const button = phone.page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
    await button.click({ trial: true });
    await button.click();
  }
}

it("finds new batteries in a valve, but none where the old ones were put back", async () => {
  const { page } = phone;
  await page.clock.install();
  await home.report(VALVE, { [LEVEL]: 0 });
  await signIn(page);
  await page.getByText("Kitchen").first().click();
  await heading("Flat Battery").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press("Refresh");
  await heading("Replacing the batteries").waitFor();
  expect(await findFaults(page)).toEqual([]);

  const check = async () => {
    await press("Refresh");
    await heading("Checking batteries").waitFor();
    await page.clock.runFor(61_000);
  };
  await check();
  await heading("New batteries not found").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press("Try again");
  await home.cure(VALVE, "batteries");
  await check();
  await heading("Batteries replaced").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press("Ok");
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
  await press("Exit install mode");
  await page.getByText(/up to five minutes/).waitFor();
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
  await press("Settings", "Child lock");
  await page.getByRole("switch", { name: "Child lock" }).click();
  const valve = async () => (await home.node("Study", "TRV")).attributes;
  await expect.poll(async () => (await valve())["child_lock_v1.childLockActive"]).toBe(true);
  expect(await findFaults(page)).toEqual([]);
  await press("Back", "Position", "Vertical");
  await expect.poll(async () => (await valve())["mounting_mode_v1.mountingDirection"]).toBe("VERTICAL");
  expect(await findFaults(page)).toEqual([]);
  await press("Back", "Back", "Back");

  await openDial(page, "Bedroom");
  await press("Settings", "Edit group");
  await page.getByRole("checkbox", { name: /^Study/ }).click();
  await press("Save");
  const controls = async () =>
    (await home.nodes()).filter(({ type }) => type === "TRV_GROUP").map(({ name }) => name);
  await expect.poll(controls).not.toContain("Study");
  await heading("Settings").waitFor();
});
