import { expect, it } from "vitest";
import { home, openOutside, openPhones, press, see, signIn, signOut } from "./phone";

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
