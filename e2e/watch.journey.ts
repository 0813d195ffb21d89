import { expect, it } from "vitest";
import { home, openOutside, openPhones, see, signIn, signOut } from "./phone";

const phone = openPhones();

it("follows the home on the watch and switches it from there, also while the app is closed", async () => {
  const { page, context } = phone;
  const address = `${page.url()}?phone=ios`;
  await page.goto(address);
  await signIn(page);
  await see(page, "Annexe");

  const outside = await openOutside(phone, "ios");
  const listed = (name: string) => outside.getByRole("button", { name });
  const mode = async () => (await home.node("Kitchen light", "LIGHT")).attributes["on_off_device_v1.mode"];
  await listed("Kitchen light Off").waitFor();
  await home.report("kitchen-light", { "on_off_device_v1.mode": "ON" });
  await listed("Kitchen light On").click();
  await expect.poll(mode).toBe("OFF");
  await listed("Kitchen light Off").waitFor();

  // The watch still shows it off when the press comes, which turns round what is so then.
  await page.close();
  await home.report("kitchen-light", { "on_off_device_v1.mode": "ON" });
  await listed("Kitchen light Off").click();
  await expect.poll(mode).toBe("OFF");
  await home.report("lamp-plug", { "on_off_device_v1.mode": "OFF" });
  await listed("Kettle on").click();
  await expect
    .poll(async () => (await home.node("Lamp", "PLUG")).attributes["on_off_device_v1.mode"])
    .toBe("ON");

  const next = await context.newPage();
  await next.goto(address);
  await signOut(next);
  await see(outside, "Log in on your phone.");
});
