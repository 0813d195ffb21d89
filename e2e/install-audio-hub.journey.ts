import { beforeEach, expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openAddDevice, openPhones, signIn, until } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
const press = (...names: (string | RegExp)[]) =>
  names.reduce(
    (last, name) => last.then(() => phone.page.getByRole("button", { name }).last().click()),
    Promise.resolve(),
  );
const heading = (name: string) => phone.page.getByRole("heading", { name }).waitFor();
/** The hub takes its time, which nobody has to wait for here. */
const skipTo = (name: string) =>
  until(async () => {
    await phone.page.clock.fastForward(10_000);
    await phone.page.getByRole("heading", { name }).waitFor({ timeout: 1000 });
  });
const expectNoFaults = async () => expect(await findFaults(phone.page)).toEqual([]);

const HUB = /^Hub Orbit \S{4}$/;

/** The first time, the phone asks whether the app may know its place. */
async function connect(...answer: "Allow"[]) {
  await press("Find Hub", ...answer);
  await choose();
}
async function choose() {
  await press(HUB);
  await phone.page.getByText("Connecting to Bluetooth").waitFor();
  await skipTo("Connect to Wi-Fi");
}
async function giveWifi(network: string, password: string) {
  await press("Find Wi-Fi", network);
  await phone.page.getByRole("textbox").fill(password);
  await press("Connect");
}
async function join(network: string, password: string) {
  await giveWifi(network, password);
  await phone.page.getByText("Connecting to Corvel").waitFor();
}

beforeEach(async () => {
  await phone.page.clock.install();
});

it("takes an audio hub into an empty home, past all that a user does wrong", async () => {
  const { page } = phone;
  await home.putOut({ kind: "audioHub" });
  await signIn(page, "new@example.com");
  const openBluetooth = () => press(/^Corvel Hub Orbit/, "Start", "Accept", "Next", "Next");
  await press(/^Install Corvel Devices/);
  await openBluetooth();
  await press("Find Hub", "Allow", HUB);
  // Whoever leaves while the phone connects finds the hub again.
  await page.getByText("Connecting to Bluetooth").waitFor();
  await page.goBack();
  await openBluetooth();
  await home.setBluetooth(false);
  await press("Find Hub");
  await heading("Turn Bluetooth on");
  await expectNoFaults();
  await home.setBluetooth(true);
  await press("Back");
  await connect();
  await join("Marsh Home", "wrong");
  await heading("Incorrect password");
  await expectNoFaults();
  await press("Re-enter password");
  await page.getByRole("textbox").fill("simulated-wifi");
  await page.keyboard.press("Enter");
  await page.getByText("Connecting to Corvel").waitFor();
  await skipTo("Complete");
  await press("Finish");
  await page.getByText("Hub", { exact: true }).waitFor();
  expect(JSON.stringify(await home.log())).not.toContain("simulated-wifi");
});

it("gives the audio hub of a home the new router, though the phone loses it once", async () => {
  const { page } = phone;
  await home.putUpNetworks({ ssid: "New router", password: "router" });
  await signIn(page);
  const isOnline = async () =>
    (await home.nodes()).find(({ id }) => id === "elm-road-hub")?.attributes["physical_device_v1.presence"];
  expect(await isOnline()).toBe("ABSENT");
  await press(/^Menu/, "Manage devices", /^Hub\./, "Change Wi-Fi");
  await home.cure("elm-road-hub", "pairing");
  await press("Start");
  await connect("Allow");
  await home.setFaults({ on: "bluetooth", match: "WIFI_CREDENTIALS", drop: true, times: 1 });
  await giveWifi("New router", "router");
  await heading("Check Hub Orbit status");
  await press("Try Again");
  await choose();
  await join("New router", "router");
  await heading("Congratulations!");
  await press("Done");
  await page.getByRole("button", { name: "Change Wi-Fi" }).waitFor();
  expect(await isOnline()).toBe("PRESENT");
});

it("has an audio hub take over the devices of an older hub, and tells of the end", async () => {
  const { page } = phone;
  await home.putOut({ kind: "audioHub" });
  await signIn(page);
  for (const name of [/^Menu/, "Elm Road", "Harbour View"]) await press(name);
  await heading("Harbour View");
  await openAddDevice(page);
  await press(/^Corvel Hub Orbit/);
  await heading("Hub replacement");
  await press("Start", "Accept", "Next", "Next");
  await connect("Allow");
  await join("Marsh Home", "simulated-wifi");
  await skipTo("Hub replacement");
  const transferring = () => page.getByText(/^We are transferring your Corvel devices/).waitFor();
  await transferring();
  await expectNoFaults();
  await page.goBack();
  await press(/^Corvel Hub Orbit/);
  await transferring();
  // The user leaves the app.
  await page.reload();
  await heading("Harbour View");
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await press(/Your new hub is ready/);
  await heading("Hub replacement complete");
  await press("Finish");
  await heading("Harbour View");
});
