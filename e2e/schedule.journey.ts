import { expect, it, vi } from "vitest";
import type { PlatformWeek } from "@/nodes/weekly";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();
const zone = () => home.node("Downstairs", "HEATING");

/** The events of the zone's Thursday, as the home holds them. */
async function thursday() {
  const { setpoints } = (await zone()).attributes["heating_thermostat_v1.heatSchedule"] as PlatformWeek;
  return setpoints
    .filter(({ dayIndex }) => dayIndex === 4)
    .map(({ time, actions }) => `${time} ${actions[0]?.value}°`);
}

/** Opens the zone from a notification, once the channel is up. */
async function openZone() {
  const { page } = phone;
  await page.goto(`${page.url()}?phone=android&version=29`);
  await signIn(page);
  await page.getByRole("button", { name: "Allow", exact: true }).click();
  await vi.waitFor(
    async () => expect((await home.log()).map(({ name }) => name)).toContain("allEndpointSubscription"),
    10_000,
  );
  const { id: triggeringNodeId } = await zone();
  await vi.waitFor(() => home.push({ homeId: "elm-road", triggeringNodeId, userInteraction: true }), 5000);
}

/** Lets the first event of the day end at nine and makes it warmer by a degree. */
async function changeFirstEvent() {
  const { page } = phone;
  const done = page.getByRole("button", { name: "Done" });
  await page.getByRole("button", { name: /Thursday, 06:30/ }).click();
  await page.getByRole("button", { name: "End time" }).click();
  await page.getByRole("textbox", { name: "End time" }).fill("09:00");
  await done.last().click();
  await page.getByRole("dialog", { name: "End time" }).waitFor({ state: "detached" });
  await page.getByRole("button", { name: /^Temperature/ }).click();
  const temperatures = page.getByRole("listbox");
  await temperatures.press("ArrowDown");
  await temperatures.press("ArrowDown");
  await done.last().click();
  await temperatures.waitFor({ state: "detached" });
  await done.click();
}

it("changes an event of a zone's week, and shows the old one again when the home refuses", async () => {
  const { page } = phone;
  await openZone();
  await page.getByText("Schedule", { exact: true }).first().click();
  await page.getByRole("button", { name: "Thursday" }).click();
  const before = await thursday();

  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await changeFirstEvent();
  // The page behind the tab holds the same alert.
  const alerts = page.locator("[role=alert]:not([inert] *)");
  await alerts.getByText("Sorry, something is not right.").waitFor();
  expect(await alerts.count()).toBe(1);
  await page.getByRole("button", { name: "Thursday, 06:30 to 22:00" }).waitFor();
  expect(await thursday()).toEqual(before);

  await home.setFaults();
  await changeFirstEvent();
  await page.getByRole("button", { name: "Thursday, 06:30 to 09:00" }).waitFor();
  await vi.waitFor(async () => expect(await thursday()).toEqual(["06:30 21°", "09:00 20°"]), 5000);
});
