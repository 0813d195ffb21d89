/*
 * Calibrates radiator valves in the simulated home and checks each way it can end: stopped,
 * failed, completed, or refused for a low battery. The journeys steer the outcome from outside, by
 * switching the heating that feeds the valve and by moving the home's clock instead of waiting.
 * Calibration must have begun in the home before either is done, so they first wait for
 * CALIBRATING there. The state of a valve is read from the home, not from the page.
 */
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openDial, openPhones, press, seeHeading, signIn } from "./phone";

const phone = openPhones();

const POWER = "on_off_device_v1.mode";
const MINUTE = 60_000;

const calibrationOf = async (name: string) =>
  (await home.node(name, "TRV")).attributes["trv_calibration_v1.status"];

it("calibrates the valves of a group, and tells once how that has ended, also after the app was closed", async () => {
  const { page } = phone;
  await home.report("upstairs-heating", { [POWER]: "ON" });
  await signIn(page);
  const dial = await openDial(page, "Bedroom");
  // Needs the dial of the group on the page. It waits for the home as well as for the heading, so
  // that what follows meets a calibration that is under way.
  const start = async () => {
    await press(page, "Calibrate", "Calibrate now");
    await seeHeading(page, "Calibrating...");
    await expect.poll(() => calibrationOf("Bedroom door")).toBe("CALIBRATING");
  };
  await start();
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Stop calibration", "Stop");
  await dial.waitFor();
  await expect.poll(() => calibrationOf("Bedroom door")).toBe("NOT_CALIBRATED");

  await start();
  await home.report("upstairs-heating", { [POWER]: "OFF" });
  // With the heating off, the calibration can't succeed; the leap of three minutes brings the
  // failure without the wait.
  await home.setClock({ now: Date.now() + 3 * MINUTE });
  await seeHeading(page, "Calibration Unsuccessful");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Done");
  await dial.waitFor();

  // The failure before left the heating off, and the next calibration needs it on to complete.
  await home.report("upstairs-heating", { [POWER]: "ON" });
  await start();
  await page.reload();
  // Counted from the real time, not from the last leap: the home's clock goes from about 3 to
  // about 9 minutes ahead, so this calibration gets about six minutes.
  await home.setClock({ now: Date.now() + 9 * MINUTE });
  await page.getByText("Bedroom").first().click();
  await seeHeading(page, "Calibration Complete");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Ok");
  await dial.waitFor();
  await page.reload();
  await openDial(page, "Bedroom");
  // The count doesn't wait, so the dial has to be open before. Had the result been told again,
  // openDial would have met that instead.
  expect(await page.getByRole("button", { name: "Calibrate", exact: true }).count()).toBe(0);
});

it("asks for new batteries before a valve is calibrated", async () => {
  const { page } = phone;
  await home.report("kitchen-valve", { "battery_device_v1.batteryLevel": 10 });
  await signIn(page);
  const dial = await openDial(page, "Kitchen");
  await press(page, "Calibrate", "Calibrate now");
  await seeHeading(page, "Calibration Incomplete");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Ok");
  await dial.waitFor();
  expect(await calibrationOf("Kitchen")).toBe("NOT_CALIBRATED");
});

it("finds out with the user why a calibration has failed, and begins a new one or leads to the support", async () => {
  const { page } = phone;
  const tuesdayNoon = Date.parse("2024-07-02T12:00:00+01:00");
  await home.setClock({ now: tuesdayNoon });
  // The chat comes at once.
  await page.emulateMedia({ reducedMotion: "reduce" });
  await signIn(page);
  await openDial(page, "Kitchen");
  // Takes a point in time, not a duration. Each call needs a later one than the last, here 12:05
  // and then 12:10.
  const fail = async (now: number) => {
    await seeHeading(page, "Calibrating...");
    await expect.poll(() => calibrationOf("Kitchen")).toBe("CALIBRATING");
    await home.report("downstairs-heating", { [POWER]: "OFF" });
    await home.setClock({ now });
    await press(page, "Start Troubleshooting");
    expect(await findFaults(page)).toEqual([]);
    await press(page, "Start");
  };
  await press(page, "Calibrate", "Calibrate now");
  await fail(tuesdayNoon + 5 * MINUTE);
  await press(page, "No", "Calibrate again");

  await fail(tuesdayNoon + 10 * MINUTE);
  await press(page, "Yes", "Yes", "Vertical");
  const direction = async () =>
    (await home.node("Kitchen", "TRV")).attributes["mounting_mode_v1.mountingDirection"];
  await expect.poll(direction).toBe("VERTICAL");
  expect(await findFaults(page)).toEqual([]);
  // Changing the answer has to reach the valve too, not just the first choice.
  await press(page, "Horizontal");
  await expect.poll(direction).toBe("HORIZONTAL");
  await press(page, "Done", "No", "Yes", "Live chat", "Launch");
  // Before a chat exists the form is an empty object, so the poll below goes on instead of failing
  // on a missing one.
  const readForm = async () => (await home.desk()).chats[0]?.form ?? {};
  await expect
    .poll(async () => (await readForm()).additionalInformation)
    .toMatch(/Was your heating on.* Yes\n.*torn or out of place\? Yes\n/s);
});
