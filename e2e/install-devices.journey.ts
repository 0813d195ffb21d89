import { expect, it } from "vitest";
import { home, openAddDevice, openPhones, showList, signIn, until } from "./phone";

const phone = openPhones();
const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();
const heading = (name: string) => phone.page.getByRole("heading", { name }).last();

async function addDevice() {
  await openAddDevice(phone.page);
  for (const name of [/^Install Corvel Devices/, "Other devices"]) await press(name);
}

async function openSetUp() {
  await signIn(phone.page);
  await showList(phone.page);
  await addDevice();
  await heading("Add lights, plugs and sensors").waitFor();
}

const isHubSearching = async () => {
  const { attributes } = await home.node("Hub", "HUB");
  return attributes["corvel_hub_v1.devicesState"] === "DISCOVERING";
};

it("finds a sensor through the hub, and shows it on the dashboard under its new name", async () => {
  const { page } = phone;
  await openSetUp();
  await press("Start search");
  await until(async () => expect(await isHubSearching()).toBe(true));
  await page.getByText("Window or door sensor").waitFor();
  await press("Continue");
  await until(async () => expect(await isHubSearching()).toBe(false));
  // The way back leads nowhere until the device has its name.
  await page.goBack();
  // The keyboard alone is enough.
  await page.getByRole("textbox").press("ControlOrMeta+a");
  await page.keyboard.type("Cellar door");
  await page.keyboard.press("Enter");
  await page.getByText("Cellar door").last().waitFor();
  await until(() => home.node("Cellar door", "CONTACT_SENSOR"));

  // All that was waiting has joined.
  await page.clock.install();
  await addDevice();
  await press("Start search");
  await heading("Looking for devices").waitFor();
  await page.clock.fastForward(600_000);
  await page.getByText("We haven't found any new devices.").waitFor();
  await press("Help me find it");
  await heading("Troubleshooting").waitFor();
  await press("Try again");
  await heading("Looking for devices").waitFor();
});

it("closes the hub again when the user goes back in the middle of a search", async () => {
  const { page } = phone;
  await openSetUp();
  await press("Start search");
  await until(async () => expect(await isHubSearching()).toBe(true));
  await page.goBack();
  await heading("Add lights, plugs and sensors").waitFor();
  await until(async () => expect(await isHubSearching()).toBe(false));
  await press("Start search");
  await until(async () => expect(await isHubSearching()).toBe(true));
  const titles = ["Looking for devices", "Add lights, plugs and sensors", "What do you want to set up?"];
  for (const title of titles) {
    await heading(title).waitFor();
    await press("Back");
  }
  await heading("Choose from an option below").waitFor();
  await press("Back");
  await page.getByRole("heading", { name: "Devices" }).last().waitFor();
  await until(async () => expect(await isHubSearching()).toBe(false));
});

it("says so when the home refuses a name, or the hub doesn't search", async () => {
  const { page } = phone;
  await openSetUp();
  await press("Start search");
  await page.getByText("Window or door sensor").waitFor();
  await press("Continue");
  await page.getByRole("textbox").fill("Cellar door");
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await press("Save");
  await page.getByText("Sorry, something is not right. Please refresh and try again.").last().waitFor();
  await addDevice();
  await press("Start search");
  await page.getByText("There was a problem starting your Hub's discovery mode").last().waitFor();
});
