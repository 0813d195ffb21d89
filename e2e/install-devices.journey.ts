/*
 * Follows the search for new devices through the hub, from the start page of the set-up to the
 * dashboard. openSetUp signs in and then calls addDevice, which tests also use alone to come back
 * for another search while signed in. What the page shows is compared with what the hub does, read
 * by isHubSearching, because a search that is left must not keep the hub open. The remaining
 * checks concern names: given, skipped, refused, or cut off by a restart.
 */
import { expect, it } from "vitest";
import { home, openAddDevice, openPhones, press, see, seeHeading, showList, signIn, until } from "./phone";

const phone = openPhones();

async function addDevice() {
  await openAddDevice(phone.page);
  await press(phone.page, /^Install Corvel Devices/, "Other devices");
}

async function openSetUp() {
  await signIn(phone.page);
  await showList(phone.page);
  await addDevice();
  await seeHeading(phone.page, "Add lights, plugs and sensors");
}

/**
 * Any state other than "DISCOVERING" gives false, so a false tells only that the hub isn't
 * searching. The node is read anew at each call.
 */
const isHubSearching = async () => {
  const { attributes } = await home.node("Hub", "HUB");
  return attributes["corvel_hub_v1.devicesState"] === "DISCOVERING";
};

it("finds a sensor through the hub, and shows it on the dashboard under its new name", async () => {
  const { page } = phone;
  await openSetUp();
  await press(page, "Start search");
  // The hub's state follows the press with some delay, so the expectation is repeated until it
  // holds.
  await until(async () => expect(await isHubSearching()).toBe(true));
  await see(page, "Window or door sensor");
  // The second tap isn't meant for the next page, which would go on without a name.
  await page.getByRole("button", { name: "Continue" }).dblclick();
  await until(async () => expect(await isHubSearching()).toBe(false));
  // The way back leads nowhere until the device has its name.
  await page.goBack();
  // The keyboard alone is enough.
  await page.getByRole("textbox").press("ControlOrMeta+a");
  await page.keyboard.type("Cellar door");
  await page.keyboard.press("Enter");
  await see(page, "Cellar door");
  await until(() => home.node("Cellar door", "CONTACT_SENSOR"));

  // All that was waiting has joined.
  await page.clock.install();
  await addDevice();
  await press(page, "Start search");
  // The page has to be there before the clock jumps, or the search might begin only after the jump
  // and still have its whole time ahead.
  await seeHeading(page, "Looking for devices");
  // 600,000 milliseconds are ten minutes, passed in one jump instead of a real wait.
  await page.clock.fastForward(600_000);
  await see(page, "We haven't found any new devices.");
  await press(page, "Help me find it");
  await seeHeading(page, "Troubleshooting");
  await press(page, "Try again");
  await seeHeading(page, "Looking for devices");
});

it("closes the hub again when the user goes back in the middle of a search", async () => {
  const { page } = phone;
  await openSetUp();
  await press(page, "Start search");
  await until(async () => expect(await isHubSearching()).toBe(true));
  await page.goBack();
  await seeHeading(page, "Add lights, plugs and sensors");
  await until(async () => expect(await isHubSearching()).toBe(false));
  // The second search is left with the app's own Back button, the first one with the browser's.
  await press(page, "Start search");
  await until(async () => expect(await isHubSearching()).toBe(true));
  // The titles run from the innermost page outwards. Each is awaited before its Back, so that no
  // press lands on a page that is about to go.
  const titles = ["Looking for devices", "Add lights, plugs and sensors", "What do you want to set up?"];
  for (const title of titles) {
    await seeHeading(page, title);
    await press(page, "Back");
  }
  await seeHeading(page, "Choose from an option below");
  await press(page, "Back");
  await seeHeading(page, "Devices");
  await until(async () => expect(await isHubSearching()).toBe(false));
});

it("puts on the dashboard what was found, also when the user leaves it without a name", async () => {
  const { page } = phone;
  await openSetUp();
  // The ids from before the search tell the new sensor from contact sensors that the home may have
  // had already.
  const known = (await home.nodes()).map(({ id }) => id);
  await press(page, "Start search");
  await see(page, "Window or door sensor");
  const sensor = (await home.nodes()).find(
    ({ id, type }) => !known.includes(id) && type.includes("CONTACT_SENSOR"),
  );
  // Two steps back, with "Continue" never pressed, so the sensor is left without a name.
  for (const title of ["Looking for devices", "Add lights, plugs and sensors"]) {
    await seeHeading(page, title);
    await press(page, "Back");
  }
  await until(async () => {
    // All saved versions of the dashboard are searched, not just the latest.
    const saved = (await home.log()).filter(({ name }) => name.endsWith("dashboard-config"));
    // With no sensor found, toContain still gets a text to look for instead of undefined.
    expect(JSON.stringify(saved)).toContain(sensor?.id ?? "a sensor");
  });
});

it("puts a new device on an arranged dashboard under its name, though the app restarts before the last one has its own", async () => {
  const { page } = phone;
  // Two devices are needed: the first gets its name, and the second is still without one when the
  // page reloads.
  await home.putOut({ kind: "plug" }, { kind: "contactSensor" });
  await signIn(page);
  // Taking the hub away makes this an arranged dashboard, and its absence at the end shows that
  // the arrangement outlived the new devices.
  await press(page, "Edit", "Hub. Remove from your dashboard", "Done");
  await page.getByRole("button", { name: "Edit", exact: true }).waitFor();
  await addDevice();
  await press(page, "Start search");
  await see(page, "Plug", "Window or door sensor");
  await press(page, "Continue");
  await page.getByRole("textbox").fill("Attic");
  // The phone keeps what it knows a moment later.
  await page.waitForTimeout(1500);
  await press(page, "Save");
  await page.reload();
  await see(page, "Attic");
  // Without exact, "Hub" would also match longer texts that contain it, in any case of letters.
  expect(await page.getByText("Hub", { exact: true }).count()).toBe(0);
});

it("keeps what was typed when the home refuses a name, and says so when the hub doesn't search", async () => {
  const { page } = phone;
  await openSetUp();
  await press(page, "Start search");
  await see(page, "Window or door sensor");
  await press(page, "Continue");
  await page.getByRole("textbox").fill("Cellar door");
  // This comes after the search, since the same refusal would have kept the hub from starting one.
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await press(page, "Save");
  await see(page, "Sorry, but your device name could not be changed.", "This name isn't saved yet");
  expect(await page.getByRole("textbox").inputValue()).toBe("Cellar door");
  await press(page, "Continue anyway");
  await addDevice();
  // The refusal from above is still on and now meets the start of the search.
  await press(page, "Start search");
  await see(page, "There was a problem starting your Hub's discovery mode", "Your hub isn't searching");
  await home.setFaults();
  // Being offline leads to another page than a hub that refuses, so the two are tried in turn from
  // the same "Try again".
  await page.context().setOffline(true);
  await press(page, "Try again");
  await seeHeading(page, "We can't reach your home");
  await page.context().setOffline(false);
  await press(page, "Try again");
  await seeHeading(page, "Looking for devices");
});
