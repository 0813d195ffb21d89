import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, showList, signIn, takesPresses, until } from "./phone";

const phone = openPhones();

const MODE = "on_off_device_v1.mode";
const isPlug = async (name: string, mode: string) =>
  until(async () => expect((await home.node(name, "PLUG")).attributes[MODE]).toBe(mode));

async function openList(page: Page, username?: string) {
  await signIn(page, username);
  await showList(page);
}

it("switches a plug, and takes the switch back with one alert when the home refuses", async () => {
  const { page } = phone;
  await openList(page);
  const lamp = page.getByRole("switch", { name: "Lamp" });
  await lamp.click();
  await isPlug("Lamp", "OFF");

  await home.setFaults(
    { on: "channel", match: "featureSetAttributes", refuse: true },
    { on: "http", match: "PUT", status: 500 },
  );
  await lamp.click();
  await page.getByText("Sorry, something is not right.").waitFor();
  expect(await page.getByRole("alert").count()).toBe(1);
  expect(await lamp.isChecked()).toBe(false);
  await isPlug("Lamp", "OFF");
});

it("shows as a grid and as a list what devices report", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "19.0°");
  const { id } = await home.node("Annexe", "HVAC");
  await home.report(id, { "temperature_sensor_v1.temperature": 21.5 });
  await see(page, "21.5°");
  await showList(page);
  await see(page, "Now: 21.5° Schedule: Reached");
  await home.report(id, { "physical_device_v1.presence": "ABSENT" });
  await page.getByRole("button").filter({ hasText: "Annexe" }).getByText("Offline").waitFor();
  await press(page, "Show as dashboard");
  await page.getByRole("link", { name: "Annexe" }).getByText("Offline").waitFor();
});

it("takes a press on a device that reports while the finger is down", async () => {
  const { page } = phone;
  await openList(page);
  const lamp = (state: string) => page.getByRole("button", { name: `Lamp. ${state}` });
  await takesPresses(lamp("On"));
  await lamp("On").hover();
  await page.mouse.down();
  await home.report((await home.node("Lamp", "PLUG")).id, { [MODE]: "OFF" });
  await lamp("Off").waitFor();
  await page.mouse.up();
  await seeHeading(page, "Lamp");
});

it("runs a quick action from its tile, shows what it did, and says when it fails", async () => {
  const { page } = phone;
  const { id } = await home.node("Lamp", "PLUG");
  await home.report(id, { [MODE]: "OFF" });
  await openList(page);
  const tile = page.getByRole("button", { name: "Kettle on" });
  await tile.click();
  await isPlug("Lamp", "ON");
  await page.getByRole("switch", { name: "Lamp", checked: true }).waitFor();

  await home.setFaults({ on: "http", match: "quick-action", status: 403 });
  await tile.click();
  await see(page, "Request not complete");

  await press(page, "Show as dashboard");
  await page.getByRole("tab").last().click();
  const cell = page.getByRole("link", { name: "Lights out" });
  await cell.click();
  await see(cell, "Request not complete");
});

const topOf = async (page: Page, name: string) =>
  (await page.getByText(name, { exact: true }).boundingBox())?.y ?? Number.NaN;
const isAbove = async (page: Page, upper: string, lower: string) =>
  (await topOf(page, upper)) < (await topOf(page, lower));

it("keeps the user's own order after a reload, and offers it again when it couldn't be saved", async () => {
  const { page } = phone;
  await openList(page);
  expect(await isAbove(page, "Lamp", "Downstairs")).toBe(false);

  await press(page, "Edit list");
  const dialog = page.getByRole("dialog", { name: "Edit list" });
  await dialog.getByText("My order").first().click();
  const lamp = dialog.getByText("Lamp", { exact: true });
  await lamp.locator("..").getByTestId("grip").hover();
  await page.mouse.down();
  // Held beyond the last row that can be seen, it stays in sight while the page scrolls to the end.
  const done = await dialog.getByRole("button", { name: "Done" }).boundingBox();
  await page.mouse.move(200, (done?.y ?? 0) + 20, { steps: 10 });
  await until(async () => {
    const last = await dialog.getByTestId("grip").last().boundingBox();
    expect((await lamp.boundingBox())?.y).toBeCloseTo((last?.y ?? 0) + 14, -1);
  });
  expect((await lamp.boundingBox())?.y).toBeLessThan(done?.y ?? 0);
  await page.mouse.move(200, 0, { steps: 10 });
  await until(async () => {
    const first = await dialog.getByTestId("grip").first().boundingBox();
    expect((await lamp.boundingBox())?.y).toBeCloseTo((first?.y ?? 0) + 14, -1);
  });
  await page.mouse.up();
  await home.setFaults({ on: "http", match: "dashboard-config", status: 400 });
  await press(dialog, "Done");
  await see(dialog, "Sorry, your changes were not saved.");
  await home.setFaults();
  await press(dialog, "Done");
  await until(async () => expect(await isAbove(page, "Lamp", "Downstairs")).toBe(true));

  await until(async () =>
    expect((await home.log()).some(({ name }) => /^POST .*dashboard-config/.test(name))).toBe(true),
  );
  await page.reload();
  await showList(page);
  expect(await isAbove(page, "Lamp", "Downstairs")).toBe(true);
});

it("closes the list's order and the add button to a guest", async () => {
  const { page } = phone;
  await openList(page, "guest@example.com");
  for (const name of ["Edit list", "Add a device"]) {
    await press(page, name);
    await see(page, "Only those who manage this home can do this.");
    await press(page, "OK");
  }
});
