import { expect, it } from "vitest";
import { choosePin, home, openOutside, openPhones, press, see, signIn, signOut } from "./phone";

const phone = openPhones();

it("shows the home in widgets and takes their presses while the app is closed, until the sign-out", async () => {
  const { page, context } = phone;
  const address = page.url();
  await signIn(page);
  await see(page, "Annexe");
  await page.close();

  const outside = await openOutside(phone);
  await home.report("lamp-plug", { "on_off_device_v1.mode": "OFF" });
  await press(outside, "Quick actions", "Kettle on");
  await see(outside, "Done");
  const lamp = async () => (await home.node("Lamp", "PLUG")).attributes["on_off_device_v1.mode"];
  await expect.poll(lamp).toBe("ON");

  await press(outside, "Heating", "Downstairs");
  await see(outside, "19.5°");
  await home.report("downstairs-heating", { "temperature_sensor_v1.temperature": 17 });
  await press(outside, "Refresh");
  await see(outside, "17.0°");

  await home.report("elm-road-hub-alarm", { "security_lite_configuration_v1.mode": "SOS" });
  await press(outside, "Alarm", "Stop the alarm");
  await outside.getByRole("button", { name: "Home", pressed: true }).waitFor();

  const next = await context.newPage();
  await next.goto(address);
  await signOut(next);
  await expect.poll(() => outside.getByText("Sign in to the Corvel app").count()).toBe(3);
});

it("opens the app at the prompt for the PIN when a widget is to calm the alarm, and does that only after the right one", async () => {
  const { page, context } = phone;
  await signIn(page);
  await press(page, "Menu", "App settings", "PIN lock");
  await choosePin(page, "2580");
  await page.close();

  await home.report("elm-road-hub-alarm", { "security_lite_configuration_v1.mode": "SOS" });
  const outside = await openOutside(phone);
  const isAlarming = async () =>
    (await home.node("Alarm", "SECURITY")).attributes["security_lite_configuration_v1.mode"] === "SOS";

  await press(outside, "Alarm");
  const opened = context.waitForEvent("page");
  await press(outside, "Stop the alarm");
  const app = await opened;
  app.setDefaultTimeout(20_000);
  await see(app, "Unlocking also stops the alarm.");
  const enter = (pin: string) => app.getByLabel("Enter PIN", { exact: true }).fill(pin);
  await enter("1470");
  await see(app, "Incorrect PIN code. Please try again.");
  expect(await isAlarming()).toBe(true);
  await enter("2580");
  await expect.poll(isAlarming).toBe(false);
}, 120_000);
