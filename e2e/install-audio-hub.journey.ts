/*
 * Installs an audio hub over Bluetooth and Wi-Fi: into an empty home, with a new router, and as
 * the successor of an older hub. The small helpers follow the order of the pages: find the hub,
 * choose it, give it the Wi-Fi, wait for it to connect. They are split so that a test can leave
 * the path at a given page and come back in further on. The page's timers are replaced before each
 * test, and skipTo depends on that.
 */
import { beforeEach, expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openAddDevice, openPhones, press, see, seeHeading, signIn, until } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
/** The hub takes its time, which nobody has to wait for here. */
const skipTo = (name: string) =>
  until(async () => {
    // Each try moves the page on by ten seconds and looks briefly for the heading. The steps are
    // repeated together, because a page may need several rounds of timers.
    await phone.page.clock.fastForward(10_000);
    await phone.page.getByRole("heading", { name }).waitFor({ timeout: 1000 });
  });
const expectNoFaults = async () => expect(await findFaults(phone.page)).toEqual([]);

/**
 * The last four characters of the name differ from hub to hub, so any four without a space will
 * do.
 */
const HUB = /^Hub Orbit \S{4}$/;

/** The first time, the phone asks whether the app may know its place. */
async function connect(...answer: "Allow"[]) {
  await press(phone.page, "Find Hub", ...answer);
  await choose();
}
/**
 * Apart from connect, because after a lost connection the app returns to the list of hubs, where
 * Find Hub is not pressed again.
 */
async function choose() {
  await press(phone.page, HUB);
  await see(phone.page, "Connecting to Bluetooth");
  await skipTo("Connect to Wi-Fi");
}
/**
 * Ends with the tap on Connect and expects nothing further, which lets a test drop the connection
 * at this point. Use join where the connecting page must follow.
 */
async function giveWifi(network: string, password: string) {
  const { page } = phone;
  await press(page, "Find Wi-Fi", network);
  await page.getByRole("textbox").fill(password);
  await press(page, "Connect");
}
async function join(network: string, password: string) {
  await giveWifi(network, password);
  await see(phone.page, "Connecting to Corvel");
}

beforeEach(async () => {
  // Comes before signing in, so that the timers the app sets from its start are already under
  // control.
  await phone.page.clock.install();
});

it("takes an audio hub into an empty home, past all that a user does wrong", async () => {
  const { page } = phone;
  await home.putOut({ kind: "audioHub" });
  await signIn(page, "new@example.com");
  const openBluetooth = () => press(page, /^Corvel Hub Orbit/, "Start", "Accept", "Next", "Next");
  await press(page, /^Install Corvel Devices/);
  await openBluetooth();
  await press(page, "Find Hub", "Allow", HUB);
  // Whoever leaves while the phone connects finds the hub again.
  await see(page, "Connecting to Bluetooth");
  await page.goBack();
  await openBluetooth();
  // Turned off between two visits, so the app has to notice it at the search and not only at the
  // first opening.
  await home.setBluetooth(false);
  await press(page, "Find Hub");
  await seeHeading(page, "Turn Bluetooth on");
  await expectNoFaults();
  await home.setBluetooth(true);
  await press(page, "Back");
  // No answer is passed: the phone was allowed at the first Find Hub and doesn't ask again.
  await connect();
  await join("Marsh Home", "wrong");
  await seeHeading(page, /Incorrect password/);
  await expectNoFaults();
  await press(page, "Re-enter password");
  await page.getByRole("textbox").fill("simulated-wifi");
  await page.keyboard.press("Enter");
  await see(page, "Connecting to Corvel");
  await skipTo("Complete");
  await press(page, "Finish");
  await page.getByText("Hub", { exact: true }).waitFor();
  // The Wi-Fi password goes to the hub alone and must not turn up in anything that the home has
  // logged.
  expect(JSON.stringify(await home.log())).not.toContain("simulated-wifi");
});

it("gives the audio hub of a home the new router, though the phone loses it once", async () => {
  const { page } = phone;
  await home.setNetworks({ ssid: "New router", password: "router" });
  await signIn(page);
  // Returns the presence as text, PRESENT or ABSENT, and undefined when there is no such node.
  const isOnline = async () =>
    (await home.nodes()).find(({ id }) => id === "elm-road-hub")?.attributes["physical_device_v1.presence"];
  expect(await isOnline()).toBe("ABSENT");
  await press(page, "Menu", "Manage devices", "Hub", "Change Wi-Fi");
  await home.cure("elm-road-hub", "pairing");
  await press(page, "Start");
  await connect("Allow");
  // The connection drops once, just as the Wi-Fi details are sent. The app can't know whether they
  // arrived, so it asks the user to check the hub; the second attempt goes through.
  await home.setFaults({ on: "bluetooth", match: "WIFI_CREDENTIALS", drop: true, times: 1 });
  await giveWifi("New router", "router");
  await seeHeading(page, "Check Hub Orbit status");
  await press(page, "Try Again");
  await choose();
  await join("New router", "router");
  await seeHeading(page, "Congratulations!");
  await press(page, "Done");
  await page.getByRole("button", { name: "Change Wi-Fi" }).waitFor();
  expect(await isOnline()).toBe("PRESENT");
});

it("has an audio hub take over the devices of an older hub, and tells of the end", async () => {
  const { page } = phone;
  await home.putOut({ kind: "audioHub" });
  await signIn(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await openAddDevice(page);
  await press(page, /^Corvel Hub Orbit/);
  await seeHeading(page, "Hub replacement");
  await press(page, "Start", "Accept", "Next", "Next");
  await connect("Allow");
  await join("Marsh Home", "simulated-wifi");
  // In a home that already has a hub, the installation leads on to the replacement and not to the
  // page named Complete.
  await skipTo("Hub replacement");
  const transferring = () => see(page, /^We are transferring your Corvel devices/);
  await transferring();
  await expectNoFaults();
  await page.goBack();
  // Choosing the same product again returns to the running transfer instead of starting another.
  await press(page, /^Corvel Hub Orbit/);
  await transferring();
  // The user leaves the app.
  await page.reload();
  await seeHeading(page, "Harbour View");
  // The transfer goes on without the app. At 21 minutes it has ended, and the home's page has to
  // say so.
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await press(page, /Your new hub is ready/);
  await seeHeading(page, "Hub replacement complete");
  await press(page, "Finish");
  await seeHeading(page, "Harbour View");
});
