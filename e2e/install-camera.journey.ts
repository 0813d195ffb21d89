/*
 * Drives a browser page through four camera set-ups against a simulated home, and reads the
 * results from the screen and, in three of them, from the home's own records too. One phone object
 * serves all the tests, and its page is fetched inside each helper or test. The first two tests
 * come to the search through openSearch, while the others walk there on their own. Where a network
 * has to be chosen, giveWifi follows once the camera that was found has been pressed. What the
 * home offers, allows or refuses is arranged before the step that runs into it.
 */
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openAddDevice, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

/** Goes as far as the search for a new camera. */
async function openSearch(camera: RegExp, ...steps: string[]) {
  const { page } = phone;
  // The flag is in place before the sign-in, so the signed-in app starts with it.
  await home.setFlags({ DisableUIMFARestrictions: true });
  await signIn(page, "new@example.com");
  // The extra steps fall just before the search: with "Next", "Next" the order is camera, Start,
  // Accept button, Next, Next, Find camera.
  await press(page, /^Install Corvel Devices/, camera, "Start", "Accept button", ...steps, "Find camera");
}

/**
 * Returns as soon as Connect is pressed, without waiting for an outcome. The caller has to check
 * for it, be it "Incorrect password" or a success.
 */
async function giveWifi(network: string, password: string) {
  const { page } = phone;
  await press(page, "Find Wi-Fi", network);
  await page.getByLabel("Enter the password").fill(password);
  await press(page, "Connect");
}

it("sets up a camera for outdoors, which nobody needs Bluetooth for once it has the Wi-Fi", async () => {
  const { page } = phone;
  await home.putOut({ kind: "outdoorCamera" });
  await openSearch(/^Corvel Vistel Outdoor/, "Next", "Next");
  await press(page, "Allow");
  await see(page, /^Vistel Outdoor \w+$/);
  // Comparing with an empty list makes a failure print the faults themselves, not just their
  // number.
  expect(await findFaults(page)).toEqual([]);
  await press(page, /^Vistel Outdoor/);
  await giveWifi("Marsh Home", "wrong");
  await see(page, "Incorrect password");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Re-enter password");
  await page.getByLabel("Enter the password").fill("simulated-wifi");
  // From here the page's timers can be moved on by hand. It comes before Connect, so that the
  // timers which start with it are under that clock as well.
  await page.clock.install();
  await press(page, "Connect");
  await until(() => home.node("Vistel Outdoor", "CAMERA"));
  // The app asks for it every few seconds.
  const title = page.getByText("Name your Vistel Outdoor");
  // Each attempt moves the page on by 5 seconds and then counts the title, so three attempts make
  // 15 seconds for the app. Unlike fastForward, runFor fires every timer that falls due on the
  // way, also the repeated ones.
  await expect.poll(() => page.clock.runFor(5000).then(() => title.count()), { interval: 1000 }).toBe(1);
  // Everything below has to work without Bluetooth, which is what this test is about.
  await home.setBluetooth(false);

  await page.getByRole("textbox", { name: "Name" }).fill("Gate");
  await press(page, "Next", "Continue", "See fitting guide", /^Test live stream/, "Go live");
  await page.locator("video").waitFor();
  await press(page, "Next", "Skip guide", "Next");
  await see(page, "Your Vistel Outdoor is ready");
  await press(page, "Finish");
  await see(page, "Gate");
  // The whole log becomes one text, so the password would be found at any depth of any entry.
  expect(JSON.stringify(await home.log())).not.toContain("simulated-wifi");
});

it("tells why a camera can't be set up, and finds it again after a set-up that was closed half-way", async () => {
  const { page } = phone;
  await home.putOut({ kind: "camera" });
  await home.setBluetooth(false);
  // The escaped full stop matters: without it the pattern would also fit "Corvel Vistel Outdoor".
  await openSearch(/^Corvel Vistel\./, "Next", "Next");
  await see(page, "Turn Bluetooth on");
  await home.setBluetooth(true);
  // The fault waits until Bluetooth is back, so that the two reasons for failing show up one after
  // the other.
  await home.setFaults({ on: "bluetooth", match: "setTimeZone", refuse: true });
  await press(page, "Back", "Find camera", "Allow", /^Vistel/);
  await see(page, "Your camera isn't responding");
  await press(page, "More info");
  await see(page, "Firmware");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Close", "Try Again");

  // No answer comes this time instead of a refusal, which holds the app at "Connecting to
  // Bluetooth" long enough to leave it there.
  await home.setFaults({ on: "bluetooth", match: "setCountryCode", silent: true });
  await press(page, /^Vistel/);
  await see(page, "Connecting to Bluetooth");
  await page.goBack();
  await home.setFaults();
  // The way starts again at the choice of a camera, this time without "Allow".
  await press(page, /^Corvel Vistel\./, "Start", "Accept button", "Next", "Next", "Find camera", /^Vistel/);
  await see(page, "Now we need to connect your camera to the internet.");
});

it("brings a camera back online after the router was changed", async () => {
  const { page } = phone;
  const isOnline = async () =>
    (await home.node("Garden", "CAMERA")).attributes["physical_device_v1.presence"] === "PRESENT";
  await home.setNetworks({ ssid: "New router", password: "new-wifi" });
  await home.cure("garden-camera", "pairing");
  await signIn(page);
  await press(page, /^Menu/, "Manage devices");
  await page
    .getByRole("button", { name: /^Garden\./ })
    .first()
    .click();
  await press(page, "Change Wi-Fi", "Start", "OK", "Find camera", "Allow", /^Vistel Outdoor/);
  // Without this check the later true would prove nothing, as the camera might have been online
  // all along.
  expect(await isOnline()).toBe(false);
  await giveWifi("New router", "new-wifi");
  await see(page, "Your Wi-Fi network has been changed for your Corvel Vistel Outdoor.");
  expect(await isOnline()).toBe(true);
  await press(page, "Finish");
  await page.getByRole("button", { name: "Fitting guide" }).waitFor();
});

it("sets up a camera for the home alarm, and leads back to what else that can use", async () => {
  const { page } = phone;
  await home.putOut({ kind: "camera" });
  await home.setFlags({ DisableUIMFARestrictions: true });
  await signIn(page);
  await openAddDevice(page);
  await press(page, /^Install Corvel Keepward/, "Yes", "No, I'm installing it myself", "Get started");
  await press(page, /^Corvel Vistel\./, "Start", "Accept button", "Next", "Next", "Find camera");
  await press(page, "Allow", /^Vistel/);
  await giveWifi("Marsh Home", "simulated-wifi");
  await press(page, "Next", "Next", "Next");
  await see(page, "Corvel Vistel setup complete");
  // The state "hidden" is also met when the text isn't in the page at all.
  await page.getByText(/^It isn't part of your Keepward yet/).waitFor({ state: "hidden" });
  const { id } = await home.node("Vistel", "CAMERA");
  const { attributes } = await home.node("Alarm", "SECURITY_SERVICE");
  // The camera must be tied to the alarm in two places, by a link and by the list of monitoring
  // cameras. Other links may stand beside it.
  expect(attributes["links_v1.links"]).toContainEqual({ bindingGroupId: "DEVICES", boundNode: id });
  expect(attributes["away_mode_configuration_v1.monitoringCameras"]).toContain(id);
  await press(page, "Install another device");
  await see(page, "What do you want to set up?");
});
