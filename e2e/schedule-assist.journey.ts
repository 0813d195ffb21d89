import { expect, it } from "vitest";
import type { PlatformWeek } from "@/nodes/weekly";
import { home, openDial, openPhones, press, see, seeHeading, signIn, until } from "./phone";

const phone = openPhones();

const calculating = () => phone.page.getByRole("heading", { name: "Calculating schedule cost..." });
const tip = (name: string) => phone.page.getByRole("switch", { name });

/** Starts to cost a zone's week, from the settings of the zone. */
async function startCalculation() {
  await openDial(phone.page);
  await press(phone.page, "Settings", "Schedule Assist", "Continue");
}

const SCHEDULE = "heating_thermostat_v1.heatSchedule";

async function heldWeek() {
  const { id, attributes } = await home.node("Downstairs", "HEATING");
  return { id, week: attributes[SCHEDULE] as PlatformWeek };
}

/** The zone's Monday, as the home holds it. */
const heldMonday = async () =>
  (await heldWeek()).week.setpoints
    .filter(({ dayIndex }) => dayIndex === 1)
    .map(({ time, actions }) => `${time} ${actions[0]?.value}°`);

it("shows what tips save and puts the chosen ones into force, also after a failure", async () => {
  const { page } = phone;
  await signIn(page);
  await startCalculation();
  await calculating().waitFor();
  await see(page, "Your schedule costs about");
  await tip("Turn it down a degree").click();
  await see(page, "You save £1.26");
  await tip("Rest through the night").click();
  await see(page, "You save £6.61");

  await home.setFaults({ on: "http", match: "schedule-costs/reference", status: 500, times: 1 });
  const before = await heldMonday();
  await press(page, "Apply new schedule");
  await see(page, "There was an error applying your schedule.");
  expect(await page.getByRole("alert").count()).toBe(1);
  expect(await heldMonday()).toEqual(before);

  await press(page, "Apply new schedule");
  // It lies on the title of the page, beside the buttons.
  const toast = await page.getByText("New schedule created").boundingBox();
  expect((toast?.y ?? 844) + (toast?.height ?? 0)).toBeLessThan(56);
  const chosen = ["06:30 19°", "22:00 7°"];
  await until(async () => expect(await heldMonday()).toEqual(chosen));

  await page.goBack();
  await openDial(page);
  await press(page, "Schedule tab", "Day 1. Monday.");
  await page
    .getByRole("button", { name: /Monday, 06:30 to 22:00/ })
    .getByText("19°")
    .waitFor();
});

it("has one calculation at a time, and leads to its results from a notification that starts the app", async () => {
  const { page } = phone;
  const address = `${page.url()}?phone=ios`;
  await page.goto(address);
  await signIn(page);
  await press(page, "Allow");
  // The service goes on calculating for as long.
  await home.setClock({ speed: 0 });
  await startCalculation();
  await calculating().waitFor();
  await page.goBack();
  await startCalculation();
  await page.getByRole("alertdialog", { name: "Calculation in progress" }).waitFor();

  await page.goto("about:blank");
  await home.setClock({ now: Date.now() + 60_000, speed: 1 });
  await page.goto(address);
  await press(page, /Your heating costs have been calculated/);
  await tip("Turn it down a degree").click();
  await see(page, "You save £1.26");

  // Somebody else changes the zone's week, which these tips would undo.
  const { id, week } = await heldWeek();
  const setpoints = week.setpoints.map((event) => ({ ...event, time: event.time.replace("06:30", "08:00") }));
  await home.report(id, { [SCHEDULE]: { ...week, setpoints } });
  await see(page, "These tips are out of date");
  await press(page, "Calculate again");
  await see(page, "Your schedule costs about");
  await press(page, "Back");
  await see(page, "Downstairs");
});

it("says when a week can't be costed, and leaves by one button", async () => {
  const { page } = phone;
  const { id, week } = await heldWeek();
  const setpoints = week.setpoints.filter(({ dayIndex }) => dayIndex !== 3);
  await home.report(id, { [SCHEDULE]: { ...week, setpoints } });
  await signIn(page);
  await startCalculation();
  await seeHeading(page, "Something went wrong...");
  await press(page, "Close");
  await see(page, "Downstairs");
});
