import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, signIn, until } from "./phone";

const phone = openPhones();
const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();
const pressAll = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name);
};
const see = (text: string | RegExp) => phone.page.getByText(text).last().waitFor();

/** Goes as far as the search for a new camera. */
async function openSearch(camera: RegExp, ...steps: string[]) {
  const { page } = phone;
  await home.setFlags({ DisableUIMFARestrictions: true });
  await signIn(page, "new@example.com");
  await pressAll(/^Install Corvel Devices/, camera, "Start", "Accept button", ...steps, "Find camera");
}

async function giveWifi(network: string, password: string) {
  await pressAll("Find Wi-Fi", network);
  await phone.page.getByLabel("Enter the password").fill(password);
  await press("Connect");
}

it("sets up a camera for outdoors, which nobody needs Bluetooth for once it has the Wi-Fi", async () => {
  const { page } = phone;
  await home.putOut({ kind: "outdoorCamera" });
  await openSearch(/^Corvel Vistel Outdoor/, "Next", "Next");
  await press("Allow");
  await see(/^Vistel Outdoor \w+$/);
  expect(await findFaults(page)).toEqual([]);
  await press(/^Vistel Outdoor/);
  await giveWifi("Marsh Home", "wrong");
  await see("Incorrect password");
  expect(await findFaults(page)).toEqual([]);
  await press("Re-enter password");
  await page.getByLabel("Enter the password").fill("simulated-wifi");
  await page.clock.install();
  await press("Connect");
  await until(() => home.node("Vistel Outdoor", "CAMERA"));
  // The app asks for it every few seconds.
  const title = page.getByText("Name your Vistel Outdoor");
  await expect.poll(() => page.clock.runFor(5000).then(() => title.count()), { interval: 1000 }).toBe(1);
  await home.setBluetooth(false);

  await page.getByRole("textbox", { name: "Name" }).fill("Gate");
  await pressAll("Next", "Continue", "See fitting guide", /^Test live stream/, "Go live");
  await page.locator("video").waitFor();
  await pressAll("Next", "Skip guide", "Next");
  await see("Your Vistel Outdoor is ready");
  await press("Finish");
  await see("Gate");
  expect(JSON.stringify(await home.log())).not.toContain("simulated-wifi");
});

it("tells why a camera can't be set up, and finds it again after a set-up that was closed half-way", async () => {
  const { page } = phone;
  await home.putOut({ kind: "camera" });
  await home.setBluetooth(false);
  await openSearch(/^Corvel Vistel\./, "Next", "Next");
  await see("Turn Bluetooth on");
  await home.setBluetooth(true);
  await home.setFaults({ on: "bluetooth", match: "setTimeZone", refuse: true });
  await pressAll("Back", "Find camera", "Allow", /^Vistel/);
  await see("Your camera isn't responding");
  await press("More info");
  await see("Firmware");
  expect(await findFaults(page)).toEqual([]);
  await pressAll("Close", "Try Again");

  await home.setFaults({ on: "bluetooth", match: "setCountryCode", silent: true });
  await press(/^Vistel/);
  await see("Connecting to Bluetooth");
  await page.goBack();
  await home.setFaults();
  await pressAll(/^Corvel Vistel\./, "Start", "Accept button", "Next", "Next", "Find camera", /^Vistel/);
  await see("Now we need to connect your camera to the internet.");
});

it("brings a camera back online after the router was changed", async () => {
  const { page } = phone;
  const isOnline = async () =>
    (await home.node("Garden", "CAMERA")).attributes["physical_device_v1.presence"] === "PRESENT";
  await home.setNetworks({ ssid: "New router", password: "new-wifi" });
  await home.cure("garden-camera", "pairing");
  await signIn(page);
  await pressAll(/^Menu/, "Manage devices");
  await page
    .getByRole("button", { name: /^Garden\./ })
    .first()
    .click();
  await pressAll("Change Wi-Fi", "Start", "OK", "Find camera", "Allow", /^Vistel Outdoor/);
  expect(await isOnline()).toBe(false);
  await giveWifi("New router", "new-wifi");
  await see("Your Wi-Fi network has been changed for your Corvel Vistel Outdoor.");
  expect(await isOnline()).toBe(true);
  await press("Finish");
  await page.getByRole("button", { name: "Fitting guide" }).waitFor();
});
