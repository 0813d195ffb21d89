/*
 * Takes households through the set-up of a home alarm: a new one, one with an old hub, and one
 * whose hub is ready for it. The helpers build on each other, with openDevices going through
 * openKeepward to the list of devices, and addSiren and enterHubId each covering one device.
 * Between the steps the tests change what the simulated home offers or refuses, and read its nodes
 * to see whether the alarm, the zones and the hub's state follow what the page says. Several steps
 * depend on the hub not searching any longer once the user has left.
 */
import { expect, it } from "vitest";
import { home, openAddDevice, openPhones, press, see, seeHeading, signIn, toggle, until } from "./phone";

const phone = openPhones();

const KEEPWARD = /^Install Corvel Keepward/;

/**
 * Stops at the question without answering it, so that a test can first look at the address shown.
 */
async function openKeepward() {
  const { page } = phone;
  await openAddDevice(page);
  await press(page, KEEPWARD);
  await seeHeading(page, "Is this your address?");
}

/**
 * The caller must already be where "Corvel Hub" can be chosen. It ends by pressing "Install
 * another device", so the next device can follow at once.
 */
async function enterHubId(code: string) {
  const { page } = phone;
  await press(page, "Corvel Hub", "Get started", "Next", "Next");
  await page.getByRole("textbox", { name: "Hub ID" }).fill(code);
  await press(page, "Next");
  await seeHeading(page, "Corvel Tavik 2 Hub setup complete");
  await press(page, "Install another device");
}

/** Through the siren's introduction to the end of its set-up. */
async function addSiren(place: string) {
  const { page } = phone;
  await press(page, /^Siren/, "Get started", "Next", "Skip");
  await seeHeading(page, "Siren successfully paired");
  await press(page, "Next", place);
  await seeHeading(page, "Your Siren is ready");
}

/** To the list of devices, in a home whose hub can run an alarm. */
async function openDevices() {
  const { page } = phone;
  await openKeepward();
  await press(page, "Yes", "Continue", "Continue", "No, I'm installing it myself", "Get started");
  await seeHeading(page, "What do you want to set up?");
}

/**
 * Reads the nodes anew at each call, so counts before and after a step can be compared.
 */
const alarms = async () => (await home.nodes()).filter(({ type }) => type === "SECURITY_SERVICE");

it("gives a new household its hub and its alarm, once the account is secure", async () => {
  const { page } = phone;
  await home.putOut({ kind: "siren" });
  await signIn(page, "new@example.com");
  await press(page, KEEPWARD);
  await see(page, "40 Mill Lane?");
  await press(page, "Yes", "Verify now");

  // Whoever turns back finds the question as it was.
  await seeHeading(page, "Verify your mobile number");
  // The page comes back with "Verify now" still to be pressed, which the next line relies on.
  await page.goBack();
  await press(page, "Verify now", "Save");
  await page.getByRole("textbox").last().fill("123456");
  await seeHeading(page, "Your account is secure");
  await press(page, "Continue", "No, I'm installing it myself", "Get started");

  await enterHubId("HUB123");
  await seeHeading(page, "What do you want to set up?");
  expect((await alarms()).length).toBe(1);
  await addSiren("Garage");
  // The siren brings a second node of this type, so the count goes from 1 to 2.
  expect((await alarms()).length).toBe(2);
  await see(page, "It stays silent until you choose in which modes it sounds.");
  await press(page, "Choose its modes", "Away");
  await see(page, "No device responds yet");
  // One step back for each of the two presses above, "Choose its modes" and "Away".
  await page.goBack();
  await page.goBack();
  await press(page, "Exit Keepward setup", "Menu");
  await toggle(page, "Keepward");
  // Nobody praises to them what they have just set up. That would come before this question.
  await seeHeading(page, "Using voice control?");
}, 120_000);

it("puts a hub that can run an alarm in the place of an old one, and sets up all that joins it", async () => {
  const { page } = phone;
  await home.putOut(
    { kind: "hub", code: "NEW-222", migration: { minutes: 0 } },
    ...["contactSensor", "keypad", "siren"].map((kind) => ({ kind })),
  );
  await signIn(page);
  // The menu switches from one home to the other, and the heading below confirms it before
  // anything is set up there.
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await openKeepward();
  // It isn't the user's first home, so the account's address would be the wrong one.
  await see(page, "3 Harbour View, Falmouth?");
  await press(page, "Yes", "Continue", "Continue", "No, I'm installing it myself", "Get started");
  // From here each wait on this page may take up to a minute, as a new hub takes over from the old
  // one. The limit of the whole test is 120 seconds.
  page.setDefaultTimeout(60_000);
  await enterHubId("NEW222");
  await seeHeading(page, "What do you want to set up?");

  // addSiren doesn't fit here: with several devices waiting, the siren has to be picked between
  // "Next" and its place.
  await press(page, /^Siren/, "Get started", "Next", "Skip");
  await seeHeading(page, "Siren successfully paired");
  await press(page, "Next", /^Siren/, "Garage");
  await seeHeading(page, "Your Siren is ready");
  await press(page, "Install another device", /^Keypad/, "Hallway", "Skip", "Create PIN");
  // The PIN is typed twice, 2580 with "Next" and the same again with "Done".
  for (const name of ["Next", "Done"]) {
    await page.getByRole("textbox").last().fill("2580");
    await press(page, name);
  }
  await seeHeading(page, "Your Keypad is ready");
  await press(page, "Install another device", /^Window or door sensor/, "Kitchen", "Door");
  await press(page, "Back door", "The light flashes", "Skip");
  await seeHeading(page, "Your window or door sensor is ready");
  await press(page, "Exit Keepward setup");
  // The name finds the device and the labels tell its zone. For the sensor the two differ: it is
  // called "Back door" and belongs to "Kitchen".
  const zoneOf = async (name: string, type: string) =>
    (await home.node(name, type)).attributes["descriptor_v1.labels"];
  expect(await zoneOf("Garage", "SIREN")).toEqual(["Garage"]);
  expect(await zoneOf("Hallway", "KEYPAD")).toEqual(["Hallway"]);
  expect(await zoneOf("Back door", "CONTACT_SENSOR")).toEqual(["Kitchen"]);
  const atKeypad = () => home.atKeypad({ homeId: "harbour-view", mode: "home", pin: "2580" });
  // The keypad may not know the new PIN at once, so the attempt is repeated until the home accepts
  // it.
  expect(await until(atKeypad)).toMatchObject({ name: "Olivia" });
}, 120_000);

it("says once what the home refuses, and leads on from there", async () => {
  const { page } = phone;
  await home.putOut({ kind: "siren", name: "New siren" });
  await signIn(page);
  await openDevices();
  // Without an argument every featureSetAttributes is refused. With "/elm-road-hub-alarm" the
  // match becomes "featureSetAttributes/elm-road-hub-alarm", which leaves other nodes alone.
  const refuse = (match = "") =>
    home.setFaults({ on: "channel", match: `featureSetAttributes${match}`, refuse: true });
  await refuse();
  await page.clock.install();
  await press(page, /^Siren/, "Get started", "Next", "Skip");
  await seeHeading(page, "Pairing Siren to Hub");
  await until(async () => {
    // Each round gives the app 5 seconds on its own clock and then one real second to show the
    // text. If it doesn't, waitFor throws and the next round begins.
    await page.clock.fastForward(5000);
    await page.getByText("Your hub isn't searching").waitFor({ timeout: 1000 });
  });
  await home.setFaults();
  await press(page, "Try again");
  await seeHeading(page, "Siren successfully paired");
  await press(page, "Next");

  // The siren's id can be read only now that it has joined, and the second refusal below needs it.
  const { id } = await home.node("New siren", "SIREN");
  const apology = page.getByText(/^(Sorry, something is not right|This device can't be added)/);
  // Placing the siren writes to the alarm and to the siren itself. Each is refused in turn, and
  // both times the question has to stay open without a page that claims success.
  for (const node of ["/elm-road-hub-alarm", `/${id}`]) {
    await refuse(node);
    await press(page, "Garage");
    await apology.waitFor();
    await seeHeading(page, "What location have you chosen for your Siren?");
    expect(await page.getByText("Your Siren is ready").count()).toBe(0);
  }
  await home.setFaults();
  await press(page, "Garage");
  await seeHeading(page, "Your Siren is ready");
  expect(await apology.count()).toBe(0);
}, 120_000);

it("leaves no hub open and no device behind, however the user leaves", async () => {
  const { page } = phone;
  // Nothing is waiting to join, so the search stays open until the user leaves it.
  await home.putOut();
  await signIn(page);
  await openDevices();
  // Returns the promise of the poll, so each call must be awaited or its failure goes unnoticed.
  const expectHub = (state: string) =>
    expect
      .poll(async () => (await home.node("Hub", "HUB")).attributes["corvel_hub_v1.devicesState"])
      .toBe(state);
  await press(page, /^Siren/, "Get started", "Next", "Skip");
  await expectHub("DISCOVERING");
  await press(page, "Back");
  await expectHub("UP");
  // The siren appears only now, so that this second search finds it at once.
  await home.putOut({ kind: "siren", name: "New siren" });
  await press(page, "Skip");
  await seeHeading(page, "Siren successfully paired");
  await page.goBack();

  // The siren had joined when the user went back, so it is now among the devices of the home, and
  // its set-up can be finished from there.
  await press(page, /^Devices you already have/, /^New siren/, "Garage");
  await seeHeading(page, "Your Siren is ready");
  await press(page, "Set up another device");
  await page.goBack();
  await press(page, /^Siren/, "Get started", "Next", "Skip");
  await expectHub("DISCOVERING");
  // The notification pulls the user into another home in the middle of a search, without any of
  // the set-up's own ways out.
  await home.push({ homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true });
  await seeHeading(page, "My details");
  await expectHub("UP");
  await page.goBack();
  await seeHeading(page, "Harbour View");
}, 120_000);

it("takes what the home has already into the alarm", async () => {
  const { page } = phone;
  await signIn(page);
  await openDevices();
  await press(page, /^Devices you already have/, /^Hallway\. Camera/);
  await seeHeading(page, "Your device is part of Keepward");
  await press(page, "Set up another device");
  await seeHeading(page, "Which device do you want to add to your Keepward?");
  // The camera may stay in the list for a moment after it was added, so its absence is awaited.
  await until(async () => {
    expect(await page.getByRole("button", { name: /^Hallway\. Camera/ }).count()).toBe(0);
  });
  await page.goBack();
  await press(page, "Exit");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
}, 60_000);

it("goes on after two-factor authentication couldn't be switched on", async () => {
  const { page } = phone;
  await signIn(page);
  await openKeepward();
  // The fault comes after the sign-in and the address page, and hits only the request that changes
  // the account.
  await home.setFaults({ on: "http", match: "PUT /account/ostrel/users", status: 500 });
  await press(page, "Yes", "Continue");
  await seeHeading(page, "Something went wrong");
  // The fault is still on, so the second attempt fails too and has to say so in other words.
  await press(page, "Try again");
  await see(page, "That didn't work. Please try again later.");
  await home.setFaults();
  await press(page, "Try again");
  await seeHeading(page, "Your account is secure");
});
