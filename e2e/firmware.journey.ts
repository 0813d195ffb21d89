import { setTimeout as wait } from "node:timers/promises";
import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, signIn } from "./phone";

const phone = openPhones();
const MINUTE = 60_000;

async function openSettings(name: string) {
  await press(phone.page, name);
  await seeHeading(phone.page, "Settings");
}
async function manageDevices() {
  await signIn(phone.page);
  await press(phone.page, "Menu", "Manage devices");
}

it("follows a camera's update over a restart of the app", async () => {
  const { page } = phone;
  await manageDevices();
  await openSettings("Garden");
  await press(page, "Device information", "Update", "Update");
  const read = async (name: string) =>
    (await home.node("Garden", "CAMERA")).attributes[`physical_device_v1.${name}`];
  await expect.poll(() => read("presence")).toBe("ABSENT");
  await home.setClock({ now: Date.now() + 6 * MINUTE });
  // The phone writes down what it knows a second after each change.
  await wait(1500);
  await page.reload();
  await see(page, "Corvel Optic firmware updated");
  expect(await read("softwareVersion")).toBe("3.5.0");
});

it("gives up on a camera that stays away, and leads to its settings for another try", async () => {
  const { page } = phone;
  const update = page.getByRole("button", { name: "Update", exact: true });
  await manageDevices();
  await openSettings("Garden");
  await press(page, "Device information");
  await update.waitFor();
  await home.report("garden-camera", { "physical_device_v1.presence": "ABSENT" });
  await press(page, "Update", "Update");
  await update.waitFor({ state: "detached" });
  await wait(1500);
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await page.reload();
  await press(page, "Update now");
  await page.getByRole("button", { name: "Device information. An update is available" }).waitFor();
  expect(await page.getByText("Update unsuccessful").count()).toBe(0);
});

it("upgrades one plug at a time", async () => {
  const { page } = phone;
  await manageDevices();
  await openSettings("Lamp");
  await press(page, "Upgrade firmware", "Update");
  await expect
    .poll(async () => (await home.node("Lamp", "PLUG")).attributes)
    .toMatchObject({
      "physical_device_v1.upgradeStatus": "PENDING",
    });
  await page.goBack();
  await openSettings("Garage plug");
  await press(page, "Upgrade firmware");
  await see(page, "Another device is upgrading");
  await press(page, "OK");
  expect(await page.getByRole("button", { name: "Upgrade firmware" }).isEnabled()).toBe(true);
});
