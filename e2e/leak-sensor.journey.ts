import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openAddDevice, openPhones, showList, signIn, until } from "./phone";

const phone = openPhones();
const HOUR = 60 * 60_000;
const SENSOR = "leak-sensor";
const HIGH = "liquid_leak_detector_configuration_v1.minimumLeakDuration";

async function openSensor(page: Page) {
  await signIn(page);
  await showList(page);
  await page.getByText("Leak sensor").first().click();
  await page.getByText("Current status:").waitFor();
}

const readNode = async (id: string) => (await home.nodes()).find((node) => node.id === id)?.attributes ?? {};
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).last().click();

it("shows a tap that was left running as status, bar and event, and the water of each period", async () => {
  const { page } = phone;
  await home.letWater(SENSOR, "HIGH");
  await home.setClock({ now: Date.now() + 1.1 * HOUR });
  await openSensor(page);
  await page.getByText("Constant flow detected").last().waitFor();
  await page
    .getByRole("button", { name: /^\d\d:00, Constant flow: / })
    .first()
    .waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole("button", { name: "See the previous period" }).click();
  await page.getByText("Yesterday").waitFor();
  await page.getByRole("button", { name: /^07:00, Normal water usage: \d+m$/ }).press("Enter");

  await page.getByRole("radio", { name: "Week" }).click();
  await page.getByText("Avg per day").waitFor();
  await page.getByRole("img", { name: /(\w+ \d+: .+; ){6}/ }).waitFor();
  await page.getByRole("radio", { name: "Year" }).click();
  await page.getByText("Avg per month").waitFor();
  await page.getByRole("tab", { name: /^Event log/ }).click();
  await page.getByText("Still going on").waitFor();
  expect(await findFaults(page)).toEqual([]);
});

it("lets another period load after a failure, and shows no figures meanwhile", async () => {
  const { page } = phone;
  await openSensor(page);
  await page.getByText("Longest flow").waitFor();
  await home.setFaults({ on: "http", match: "corvelleak/insights", status: 500 });
  await page.getByRole("radio", { name: "Week" }).click();
  await page.getByText("We couldn't read your water usage.").waitFor();
  expect(await page.getByText("Total").count()).toBe(0);
  await home.setFaults();
  await press(page, "Try again");
  await page.getByText("Avg per day").waitFor();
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

/** A phone whose network the simulated home decides. */
async function openIphone(page: Page) {
  await page.goto(`${page.url()}?phone=ios`);
  await signIn(page);
  await press(page, "Allow");
}

async function giveWifi(page: Page, network: string, password: string) {
  await home.joinNetwork(network);
  await page.getByText("Select network").waitFor();
  await page.getByRole("button", { name: "Marsh Home" }).click();
  await page.getByLabel("Enter the password").fill(password);
  await press(page, "Connect");
}

it("sets up a sensor over its own network, also after a wrong password", async () => {
  const { page } = phone;
  await home.setFlags({ "products:leakdetector:pollDevicePlatformStatusTimeout": 9000 });
  await openIphone(page);
  await openAddDevice(page);
  await page.getByRole("button", { name: /^Install Corvel Leak/ }).click();
  for (const name of ["Get started", "Accept", "Amber light is flashing"]) await press(page, name);
  await page.getByText("Searching for your Leak Sensor").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await giveWifi(page, "QLK_ABC123", "wrong");
  await page.getByText("Sync unsuccessful").waitFor();
  await press(page, "Try again");
  await home.joinNetwork("QLK_ABC123");
  await page.getByText("Incorrect password").waitFor();
  await press(page, "Re-enter password");
  await page.getByLabel("Enter the password").fill("simulated-wifi");
  await press(page, "Connect");
  await page.getByText("Sync successful").waitFor();

  for (const name of ["Next", "Inside my home", "Next", "I'll do this later", "My pipe is plastic", "Next"])
    await press(page, name);
  await press(page, "Set up alerts");
  await page.getByText("60 minutes").waitFor();
  await press(page, "Next");
  await page.getByRole("radio", { name: "48 hours" }).click();
  for (const name of ["Continue", "Next", "Go to my home"]) await press(page, name);
  await showList(page);
  const added = await readNode("leak-sensor-ABC123");
  expect(added["liquid_leak_detector_configuration_v1.lowLeakSuppressionDuration"]).toBe(48);
  expect(JSON.stringify(await home.log())).not.toContain("simulated-wifi");
});

it("goes on in the network of a sensor that the phone has joined before it was asked to", async () => {
  const { page, context } = phone;
  await openIphone(page);
  await openAddDevice(page);
  await page.getByRole("button", { name: /^Install Corvel Leak/ }).click();
  await page.getByRole("button", { name: "Get started" }).waitFor();
  await home.joinNetwork("QLK_ABC123");
  await context.route(/\/assets\//, (route) => route.abort());
  for (const name of ["Get started", "Accept", "Amber light is flashing"]) await press(page, name);
  await page.getByText("Select network").waitFor();
  await page.getByRole("button", { name: "Marsh Home" }).click();
  await page.getByLabel("Enter the password").fill("simulated-wifi");
  await press(page, "Connect");
  await page.getByText("Sync successful").waitFor();
});

it("gives a sensor another network, and has the internet back when that is left half-way", async () => {
  const { page } = phone;
  // It has left the home's network for one of its own.
  await home.cure(SENSOR, "pairing");
  await openIphone(page);
  await showList(page);
  await page.getByText("Leak sensor").first().click();
  await press(page, "Update Wi-Fi settings");
  await press(page, "Get started");
  await page.getByText("Searching for your Leak Sensor").waitFor();
  await press(page, "Back");
  await press(page, "Get started");
  await giveWifi(page, "QLK_LDS000417", "simulated-wifi");
  await page.getByRole("heading", { name: "Leak Sensor connected" }).waitFor();
  await press(page, "Done");
  await page.getByText("Current status:").waitFor();
});
