import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import {
  home,
  openAddDevice,
  openPhones,
  press,
  see,
  seeHeading,
  showList,
  signIn,
  signInOn,
  until,
} from "./phone";

const phone = openPhones();
const HOUR = 60 * 60_000;
const SENSOR = "leak-sensor";
const HIGH = "liquid_leak_detector_configuration_v1.minimumLeakDuration";

async function openSensor(page: Page) {
  await signIn(page);
  await showList(page);
  await page.getByText("Leak sensor").first().click();
  await see(page, "Current status:");
}

const readNode = async (id: string) => (await home.nodes()).find((node) => node.id === id)?.attributes ?? {};

it("shows a tap that was left running as status, bar and event, and the water of each period", async () => {
  const { page } = phone;
  await home.letWater(SENSOR, "HIGH");
  await home.setClock({ now: Date.now() + 1.1 * HOUR });
  await openSensor(page);
  await see(page, "Constant flow detected");
  await page
    .getByRole("button", { name: /^\d\d:00, Constant flow: / })
    .first()
    .waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, "See the previous period");
  await see(page, "Yesterday");
  await page.getByRole("button", { name: /^07:00, Normal water usage: \d+m$/ }).press("Enter");

  await press(page, "Week");
  await see(page, "Avg per day");
  await page.getByRole("img", { name: /(\w+ \d+: .+; ){6}/ }).waitFor();
  await press(page, "Year");
  await see(page, "Avg per month");
  await press(page, /^Event log/);
  await see(page, "Still going on");
  expect(await findFaults(page)).toEqual([]);
});

it("lets another period load after a failure, and shows no figures meanwhile", async () => {
  const { page } = phone;
  await openSensor(page);
  await see(page, "Longest flow");
  await home.setFaults({ on: "http", match: "corvelleak/insights", status: 500 });
  await press(page, "Week");
  await see(page, "We couldn't read your water usage.");
  expect(await page.getByText("Total").count()).toBe(0);
  await home.setFaults();
  await press(page, "Try again");
  await see(page, "Avg per day");
});

it("asks once about a refused duration, and shows what the sensor holds", async () => {
  const { page } = phone;
  await openSensor(page);
  await press(page, "Alerts");
  const choose = (name: string) => page.getByRole("radio", { name }).click();
  const isChosen = (name: string) => page.getByRole("radio", { name, checked: true }).waitFor();
  await isChosen("60 minutes");
  expect(await findFaults(page)).toEqual([]);
  await home.setFaults({ on: "http", match: "POST /1.0/nodes/leakdetector", status: 400 });
  await page.getByRole("radio", { name: "30 minutes" }).dblclick();
  await press(page, "Cancel");
  await isChosen("60 minutes");
  expect(await page.getByRole("alert").count()).toBe(0);

  await home.setFaults();
  await choose("90 minutes");
  await until(async () => expect((await readNode(SENSOR))[HIGH]).toBe(90));
});

async function giveWifi(page: Page, network: string, password: string) {
  await home.joinNetwork(network);
  await see(page, "Select network");
  await press(page, "Marsh Home");
  await page.getByLabel("Enter the password").fill(password);
  await press(page, "Connect");
}

it("sets up a sensor over its own network, also after a wrong password", async () => {
  const { page } = phone;
  await home.setFlags({ "products:leakdetector:pollDevicePlatformStatusTimeout": 9000 });
  await signInOn(page, "ios");
  await openAddDevice(page);
  await press(page, /^Install Corvel Leak/, "Get started", "Accept", "Amber light is flashing");
  await see(page, "Searching for your Leak Sensor");
  expect(await findFaults(page)).toEqual([]);
  await giveWifi(page, "QLK_ABC123", "wrong");
  await see(page, "Sync unsuccessful");
  await press(page, "Try again");
  await home.joinNetwork("QLK_ABC123");
  await see(page, "Incorrect password");
  await press(page, "Re-enter password");
  await page.getByLabel("Enter the password").fill("simulated-wifi");
  await press(page, "Connect");
  await see(page, "Sync successful");

  await press(page, "Next", "Inside my home", "Next", "I'll do this later", "My pipe is plastic", "Next");
  await press(page, "Set up alerts");
  await see(page, "60 minutes");
  await press(page, "Next", "48 hours", "Continue", "Next", "Go to my home");
  await showList(page);
  const added = await readNode("leak-sensor-ABC123");
  expect(added["liquid_leak_detector_configuration_v1.lowLeakSuppressionDuration"]).toBe(48);
  expect(JSON.stringify(await home.log())).not.toContain("simulated-wifi");
});

it("goes on in the network of a sensor that the phone has joined before, though its answers get lost", async () => {
  const { page, context } = phone;
  const losses = ["POST http://192.168.10.1/user", "GET http://192.168.10.1/networks"];
  const faults = [...losses, "POST http://192.168.10.1/network"].map((match) => ({ on: "http", match }));
  await home.setFaults(...faults.map((fault) => ({ ...fault, loseAnswer: true, times: 1 })));
  await signInOn(page, "ios");
  await openAddDevice(page);
  await press(page, /^Install Corvel Leak/);
  await page.getByRole("button", { name: "Get started" }).waitFor();
  await home.joinNetwork("QLK_ABC123");
  await context.route(/\/assets\//, (route) => route.abort());
  await press(page, "Get started", "Accept", "Amber light is flashing");
  await see(page, "Select network");
  await press(page, "Marsh Home");
  await page.getByLabel("Enter the password").fill("simulated-wifi");
  await press(page, "Connect");
  await see(page, "Sync successful");
});

it("gives a sensor another network, and has the internet back when that is left half-way", async () => {
  const { page } = phone;
  // It has left the home's network for one of its own.
  await home.cure(SENSOR, "pairing");
  await signInOn(page, "ios");
  await showList(page);
  await page.getByText("Leak sensor").first().click();
  await press(page, "Update Wi-Fi settings", "Get started");
  await see(page, "Searching for your Leak Sensor");
  await press(page, "Back", "Get started");
  await giveWifi(page, "QLK_LDS000417", "simulated-wifi");
  await seeHeading(page, "Leak Sensor connected");
  await press(page, "Done");
  await see(page, "Current status:");
});
