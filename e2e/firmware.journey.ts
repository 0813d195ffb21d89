import { setTimeout as wait } from "node:timers/promises";
import { expect, it } from "vitest";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();
const MINUTE = 60_000;

async function openSettings(name: string | RegExp) {
  await phone.page.getByRole("button", { name }).first().click();
  await phone.page.getByRole("heading", { name: "Settings" }).waitFor();
}
async function manageDevices() {
  await signIn(phone.page);
  await phone.page.getByRole("button", { name: /^Menu/ }).click();
  await phone.page.getByRole("button", { name: "Manage devices" }).click();
}

it("follows a camera's update over a restart of the app", async () => {
  const { page } = phone;
  const update = page.getByRole("button", { name: "Update", exact: true });
  await manageDevices();
  await openSettings(/^Garden/);
  await page.getByRole("button", { name: "Device information" }).click();
  await update.click();
  await update.last().click();
  const read = async (name: string) =>
    (await home.node("Garden", "CAMERA")).attributes[`physical_device_v1.${name}`];
  await expect.poll(() => read("presence")).toBe("ABSENT");
  await home.setClock({ now: Date.now() + 6 * MINUTE });
  // The phone writes down what it knows a second after each change.
  await wait(1500);
  await page.reload();
  await page.getByText("Corvel Optic firmware updated").waitFor();
  expect(await read("softwareVersion")).toBe("3.5.0");
});

it("gives up on a camera that stays away, and leads to its settings for another try", async () => {
  const { page } = phone;
  const update = page.getByRole("button", { name: "Update", exact: true });
  await manageDevices();
  await openSettings(/^Garden/);
  await page.getByRole("button", { name: "Device information" }).click();
  await update.waitFor();
  await home.report("garden-camera", { "physical_device_v1.presence": "ABSENT" });
  await update.click();
  await update.last().click();
  await update.waitFor({ state: "detached" });
  await wait(1500);
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await page.reload();
  await page.getByRole("button", { name: "Update now" }).click();
  await page.getByRole("button", { name: "Device information. An update is available" }).waitFor();
  expect(await page.getByText("Update unsuccessful").count()).toBe(0);
});

it("upgrades one plug at a time", async () => {
  const { page } = phone;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).last().click();
  await manageDevices();
  await openSettings(/^Lamp/);
  await press("Upgrade firmware");
  await press("Update");
  await expect
    .poll(async () => (await home.node("Lamp", "PLUG")).attributes)
    .toMatchObject({
      "physical_device_v1.upgradeStatus": "PENDING",
    });
  await page.goBack();
  await openSettings(/^Garage plug/);
  await press("Upgrade firmware");
  await page.getByText("Another device is upgrading").waitFor();
  await press("OK");
  expect(await page.getByRole("button", { name: "Upgrade firmware" }).isEnabled()).toBe(true);
});
