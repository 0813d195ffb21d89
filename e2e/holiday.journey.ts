/*
 * Sets, changes and ends a holiday through the app, and compares the page with what the two
 * receivers of the home hold. Two things are kept apart throughout: whether a holiday is set, read
 * from the receiver, and whether it is running, read from the heating zone's override. Each test
 * goes through openHoliday, which sets the home's clock before signing in. Later jumps of the
 * clock make the holiday begin or end without real waiting.
 */
import { expect, it } from "vitest";
import { choose, home, openDial, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
const RECEIVERS = ["Downstairs", "Upstairs"];
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";

/** Opens the holiday page from the settings of a zone. */
async function openHoliday() {
  const { page } = phone;
  // A new holiday begins with the next minute. That one has only just begun, so that no test meets the next.
  await home.setClock({ now: Math.ceil(Date.now() / MINUTE) * MINUTE });
  await signIn(page);
  await openDial(page);
  await press(page, "Settings", "Holiday mode");
  const setButton = page.getByRole("button", { name: "Set Holiday mode" });
  await setButton.waitFor();
  return setButton;
}

/**
 * True as soon as a holiday is stored, also before it begins. For whether it has begun, see
 * overrideOf.
 */
const isSet = async (name: string) =>
  (await home.node(name, "BOILER_MODULE")).attributes["standby_v1.isEnabled"];
const overrideOf = async (name: string) => (await home.node(name, "HEATING")).attributes[OVERRIDE];

/**
 * The answers keep the order of RECEIVERS: [true, false] means that Downstairs has the holiday and
 * Upstairs does not.
 */
const areSet = (expected: boolean[]) =>
  until(async () => expect(await Promise.all(RECEIVERS.map(isSet))).toEqual(expected));

async function chooseTemperature(name: string) {
  const { page } = phone;
  await press(page, "Temperature while away");
  await choose(page, name);
  await press(page, "Done");
}

it("sets a holiday for all zones, which begins and ends by itself", async () => {
  const { page } = phone;
  const setButton = await openHoliday();
  await chooseTemperature("12°");
  await setButton.click();
  await page.getByRole("button", { name: "Cancel" }).waitFor();
  await areSet([true, true]);

  await page.goBack();
  await page.getByRole("button", { name: "Holiday mode" }).waitFor();
  await page.goBack();
  const dial = page.getByRole("slider", { name: "Target temperature" });
  await dial.waitFor();
  // Enough to pass the beginning. A holiday set at 10:00:20 begins at 10:02:00, and two minutes
  // from then is 10:02:20 at the earliest.
  await home.setClock({ now: Date.now() + 2 * MINUTE });
  await page.getByRole("button", { name: "Stop Holiday mode" }).waitFor();
  await until(async () => expect(await overrideOf("Upstairs")).toBe("STANDBY"));

  // The dates on the form were left as proposed, and 25 hours take the home past the end of that
  // holiday.
  await home.setClock({ now: Date.now() + 25 * 60 * MINUTE });
  await dial.waitFor();
  expect(await dial.getAttribute("aria-valuetext")).toBe("20°");
  expect(await overrideOf("Upstairs")).toBe("NONE");
});

it("keeps the form and says so once when the home refuses", async () => {
  const { page } = phone;
  const setButton = await openHoliday();
  // Both roads are closed. With the channel alone refused, a write might still land over HTTP and
  // the form would not stay.
  await home.setFaults(
    { on: "channel", match: "featureSetAttributes", refuse: true },
    { on: "http", match: "PUT", refuse: true, status: 400 },
  );
  await setButton.click();
  await see(page, "Sorry, something is not right.");
  expect(await page.getByRole("alert").count()).toBe(1);
  await setButton.waitFor();
  expect(await Promise.all(RECEIVERS.map(isSet))).toEqual([false, false]);
});

it("tells what each zone holds when one of them refuses, and stops what has begun", async () => {
  const { page } = phone;
  const setButton = await openHoliday();
  // The faults match this one receiver's id, so the write to Downstairs goes through and only half
  // of the holiday is set.
  const { id } = await home.node("Upstairs", "BOILER_MODULE");
  await home.setFaults(
    { on: "channel", match: `featureSetAttributes/${id}`, refuse: true },
    { on: "http", match: `nodes/${id}`, refuse: true, status: 400 },
  );
  await setButton.click();
  await see(page, "Sorry, something is not right.");
  expect(await page.getByRole("alert").count()).toBe(1);
  // One receiver with a holiday is enough for the page to treat it as set and to offer its
  // cancelling.
  await page.getByRole("button", { name: "Cancel" }).waitFor();
  await areSet([true, false]);

  await home.setClock({ now: Date.now() + 2 * MINUTE });
  // The faults on Upstairs are still in force, but it never took the holiday. Stopping Downstairs
  // is what brings both to false.
  await press(page, "Stop Holiday mode");
  await setButton.waitFor();
  await areSet([false, false]);
});

it("changes and cancels a holiday without the channel", async () => {
  const { page } = phone;
  // Comes before openHoliday, so that the app has no channel from its start and the writes have to
  // take the other road.
  await home.setFaults({ on: "channel", match: "connect", refuse: true });
  const setButton = await openHoliday();
  await setButton.click();
  await press(page, "Edit");
  await chooseTemperature("15°");
  await press(page, "Update Holiday mode");
  await see(page, "Holiday temperature");
  const { attributes } = await home.node("Upstairs", "BOILER_MODULE");
  // The temperature is held as text, hence "15" and not 15. The schedule's other fields are not
  // compared.
  expect(attributes["standby_v1.schedule"]).toMatchObject({ temperature: "15" });

  await press(page, "Cancel");
  await setButton.waitFor();
  await areSet([false, false]);
});
