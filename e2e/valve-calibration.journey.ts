import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openDial, openPhones, signIn } from "./phone";

const phone = openPhones();

const POWER = "on_off_device_v1.mode";
const MINUTE = 60_000;

const heading = (name: string) => phone.page.getByRole("heading", { name }).filter({ visible: true });

/** Presses buttons of the page that shows now. What has just appeared takes a press after a moment. */
async function press(...names: string[]) {
  for (const name of names) {
    const button = phone.page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
    await button.click({ trial: true });
    await button.click();
  }
}

const calibrationOf = async (name: string) =>
  (await home.node(name, "TRV")).attributes["trv_calibration_v1.status"];

it("calibrates the valves of a group, and tells once how that has ended, also after the app was closed", async () => {
  const { page } = phone;
  await home.report("upstairs-heating", { [POWER]: "ON" });
  await signIn(page);
  const dial = await openDial(page, "Bedroom");
  const start = async () => {
    await press("Calibrate", "Calibrate now");
    await heading("Calibrating").waitFor();
    await expect.poll(() => calibrationOf("Bedroom door"), { timeout: 5000 }).toBe("CALIBRATING");
  };
  await start();
  expect(await findFaults(page)).toEqual([]);
  await press("Stop calibration", "Stop");
  await dial.waitFor();
  await expect.poll(() => calibrationOf("Bedroom door"), { timeout: 5000 }).toBe("NOT_CALIBRATED");

  await start();
  await home.report("upstairs-heating", { [POWER]: "OFF" });
  await home.setClock({ now: Date.now() + 3 * MINUTE });
  await heading("Calibration Unsuccessful").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press("Done");
  await dial.waitFor();

  await home.report("upstairs-heating", { [POWER]: "ON" });
  await start();
  await page.reload();
  await home.setClock({ now: Date.now() + 9 * MINUTE });
  await page.getByText("Bedroom").first().click();
  await heading("Calibration Complete").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press("Ok");
  await dial.waitFor();
  await page.reload();
  await openDial(page, "Bedroom");
  expect(await page.getByRole("button", { name: "Calibrate", exact: true }).count()).toBe(0);
});

it("asks for new batteries before a valve is calibrated", async () => {
  const { page } = phone;
  await home.report("kitchen-valve", { "battery_device_v1.batteryLevel": 10 });
  await signIn(page);
  const dial = await openDial(page, "Kitchen");
  await press("Calibrate", "Calibrate now");
  await heading("Calibration Incomplete").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press("Ok");
  await dial.waitFor();
  expect(await calibrationOf("Kitchen")).toBe("NOT_CALIBRATED");
});
