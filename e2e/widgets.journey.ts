import { expect, it } from "vitest";
import { home, openOutside, openPhones, signIn, signOut } from "./phone";

const phone = openPhones();

it("shows the home in widgets and takes their presses while the app is closed, until the sign-out", async () => {
  const { page, context } = phone;
  const address = page.url();
  await signIn(page);
  await page.getByText("Annexe").waitFor();
  await page.close();

  const outside = await openOutside(phone);
  const press = (name: string) => outside.getByRole("button", { name, exact: true }).click();
  await home.report("lamp-plug", { "on_off_device_v1.mode": "OFF" });
  await press("Quick actions");
  await press("Kettle on");
  await outside.getByText("Done").waitFor();
  const lamp = async () => (await home.node("Lamp", "PLUG")).attributes["on_off_device_v1.mode"];
  await expect.poll(lamp).toBe("ON");

  await press("Heating");
  await press("Downstairs");
  await outside.getByText("19.5°").waitFor();
  await home.report("downstairs-heating", { "temperature_sensor_v1.temperature": 17 });
  await press("Refresh");
  await outside.getByText("17.0°").waitFor();

  await home.report("elm-road-hub-alarm", { "security_lite_configuration_v1.mode": "SOS" });
  await press("Alarm");
  await press("Stop the alarm");
  await outside.getByRole("button", { name: "Home", pressed: true }).waitFor();

  const next = await context.newPage();
  await next.goto(address);
  await signOut(next);
  await expect.poll(() => outside.getByText("Sign in to the Corvel app").count()).toBe(3);
});
