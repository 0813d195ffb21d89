import { expect, it } from "vitest";
import type { PlatformWeek } from "@/nodes/weekly";
import { home, openPhones, press, showList, signIn, signInOn, until } from "./phone";

const phone = openPhones();
const zone = () => home.node("Downstairs", "HEATING");

/** The values of a node that has no name. */
async function valuesOf(id: string): Promise<Record<string, unknown>> {
  const nodes = await (await fetch(`${home.address}/control/nodes`)).json();
  return nodes.find((node: { id: string }) => node.id === id).attributes;
}

const [THURSDAY, FRIDAY] = [4, 5];
const eventsOf = (week: unknown, day = THURSDAY) =>
  (week as PlatformWeek).setpoints
    .filter(({ dayIndex }) => dayIndex === day)
    .map(({ time, actions }) => `${time} ${actions[0]?.value}`);

/** The events of the zone's Thursday, as the home holds them. */
const thursday = async () => eventsOf((await zone()).attributes["heating_thermostat_v1.heatSchedule"]);

/** The page behind the tab holds the same alert. */
async function seeOneAlert() {
  const alerts = phone.page.locator("[role=alert]:not([inert] *)");
  await alerts.getByText("Sorry, something is not right.").waitFor();
  expect(await alerts.count()).toBe(1);
}

/** Opens the zone from a notification, once the channel is up. */
async function openZone() {
  const { page } = phone;
  await signInOn(page, "android");
  await until(async () =>
    expect((await home.log()).map(({ name }) => name)).toContain("allEndpointSubscription"),
  );
  const { id: triggeringNodeId } = await zone();
  await until(() => home.push({ homeId: "elm-road", triggeringNodeId, userInteraction: true }));
}

/** Turns the wheels of the open time picker. */
async function typeTime(time: string) {
  const [hours = "", minutes = ""] = time.split(":");
  await phone.page.getByRole("listbox", { name: "Hours" }).pressSequentially(hours);
  await phone.page.getByRole("listbox", { name: "Minutes" }).pressSequentially(minutes);
}

/** Lets the first event of the day end at nine and makes it warmer by a degree. */
async function changeFirstEvent() {
  const { page } = phone;
  const done = page.getByRole("button", { name: "Done" });
  await press(page, /Thursday, 06:30/, "End time");
  await typeTime("09:00");
  await done.last().click();
  await page.getByRole("dialog", { name: "End time" }).waitFor({ state: "detached" });
  await press(page, /^Temperature/);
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
  await press(page, "Day 4. Thursday");
  const before = await thursday();

  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await changeFirstEvent();
  await seeOneAlert();
  await page.getByRole("button", { name: "Thursday, 06:30 to 22:00" }).waitFor();
  expect(await thursday()).toEqual(before);

  await home.setFaults();
  await changeFirstEvent();
  await page.getByRole("button", { name: "Thursday, 06:30 to 09:00" }).waitFor();
  await until(async () => expect(await thursday()).toEqual(["06:30 21", "09:00 20"]));
});

it("resets, fills, copies and empties the days of a plug, which follows its new week", async () => {
  const { page } = phone;
  await signInOn(page, "ios");
  await showList(page);
  await page.getByText("Lamp").last().click();
  await press(page, "Schedule tab", "Day 4. Thursday");
  const week = async () => {
    const { "schedule_v1.schedule": held } = await valuesOf("lamp-plug-scheduler");
    return [THURSDAY, FRIDAY].map((day) => eventsOf(held, day));
  };
  const choose = async (option: string | RegExp) => {
    await press(page, "Schedule options", option);
  };
  const standard = ["06:30 ON", "08:30 OFF", "16:00 ON", "21:30 OFF"];

  await choose("Reset this day");
  await press(page, "Reset");
  await expect.poll(week).toEqual([standard, ["06:30 ON"]]);

  await choose("Add a time slot");
  await press(page, "Done");
  await page.getByRole("button", { name: "Thursday, 12:00 to 16:00" }).waitFor();

  await choose(/^Copy Thursday/);
  await press(page, /Friday/);
  // Until the channel is up, the dialog waits for the home.
  await press(page, /^(Apply|Save)$/);
  const filled = standard.toSpliced(2, 0, "12:00 ON");
  await expect.poll(week).toEqual([filled, filled]);

  await press(page, /Thursday, 12:00/, "trash", "Delete");
  await expect.poll(week).toEqual([standard, filled]);

  const powerAt = async (time: string) => {
    await home.setClock({ now: Date.parse(`2030-01-03T${time}Z`) });
    return (await home.node("Lamp", "PLUG")).attributes["on_off_device_v1.mode"];
  };
  expect([await powerAt("12:30"), await powerAt("16:30"), await powerAt("22:00")]).toEqual([
    "OFF",
    "ON",
    "OFF",
  ]);
});

it("waits for the home without the channel, and shows the old week when it refuses", async () => {
  const { page } = phone;
  await home.setFaults({ on: "channel", match: "connect", refuse: true });
  await signIn(page);
  await page.getByText("Downstairs").first().click();
  await page.getByText("Schedule", { exact: true }).first().click();
  await press(page, "Day 4. Thursday");
  const before = await thursday();
  const saveNewStart = async () => {
    await press(page, /Thursday, 06:30/, "Start time");
    await typeTime("07:10");
    await press(page, "Done");
    await page.getByRole("dialog", { name: "Start time" }).waitFor({ state: "detached" });
    await press(page, "Save changes");
  };

  await home.setFaults(
    { on: "channel", match: "connect", refuse: true },
    { on: "http", match: "PUT", status: 500, delayMs: 1000 },
  );
  await saveNewStart();
  await page.getByRole("dialog", { name: "Thursday" }).waitFor({ state: "detached" });
  await seeOneAlert();
  await page.getByRole("button", { name: "Thursday, 06:30 to 22:00" }).waitFor();
  expect(await thursday()).toEqual(before);

  await home.setFaults({ on: "channel", match: "connect", refuse: true });
  await saveNewStart();
  await page.getByRole("button", { name: "Thursday, 07:10 to 22:00" }).waitFor();
  await expect.poll(thursday).toEqual(["07:10 20", "22:00 20"]);
});
