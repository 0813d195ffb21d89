/*
 * Plays through the adding of a heating zone, from the menu of devices to the end of the search,
 * and watches the hub beside the page. The helper search prepares the home, signs in, opens the
 * menu and then calls startSearch, which returns once the hub is searching. A test that is already
 * at the menu calls startSearch by itself. Several tests also check that the hub stops when the
 * search ends or is left.
 */
import { expect, it } from "vitest";
import {
  home,
  openAddDevice,
  openOtherPhone,
  openPhones,
  press,
  see,
  seeHeading,
  showList,
  signIn,
  until,
} from "./phone";

const phone = openPhones();

/**
 * Asks the home anew at every call. Callers wrap it in until with an expect, since the hub changes
 * some time after the press.
 */
const isHubSearching = async () => {
  const { attributes } = await home.node("Hub", "HUB");
  return attributes["corvel_hub_v1.devicesState"] === "DISCOVERING";
};

/**
 * The things must be out before the search starts. With none given, the search finds nothing and
 * stays open for as long as a test needs it.
 */
async function search(...things: object[]) {
  await home.putOut(...things);
  await signIn(phone.page);
  await openAddDevice(phone.page);
  await startSearch();
}

async function startSearch() {
  await press(phone.page, "Another heating zone", "Get started", "Start search");
  await until(async () => expect(await isHubSearching()).toBe(true));
}

it("adds a heating zone with hot water, and names it", async () => {
  const { page } = phone;
  await search({ kind: "zone", model: "ZDW2d" });
  await page.getByText("Receiver", { exact: true }).waitFor();
  // The hub has to be closed as soon as the receiver is found, even before Continue is pressed.
  await until(async () => expect(await isHubSearching()).toBe(false));
  await press(page, "Continue");
  await page.getByRole("textbox", { name: "Zone name" }).fill("Attic");
  await press(page, "Save", "Finish");
  await showList(page);
  await see(page, "Attic");
  // One zone shows up in the home as three nodes, and the new name must have reached all of them.
  for (const type of ["BOILER_MODULE", "THERMOSTAT_UI", "HEATING"]) {
    await until(() => home.node("Attic", type));
  }
});

it("helps when no thermostat shows up, and begins anew after it was left", async () => {
  const { page } = phone;
  // Comes before the search, so that the page's timers are set on this clock and can be moved.
  await page.clock.install();
  await search();
  // Jumps ten minutes ahead; a timer that has fallen due fires once at most.
  await page.clock.fastForward(600_000);
  await seeHeading(page, "We can't find your thermostat");
  await until(async () => expect(await isHubSearching()).toBe(false));
  await press(page, "Contact us");
  await page.getByRole("button", { name: "Email" }).waitFor();
  await press(page, "Cancel", "Try again");
  await seeHeading(page, "Looking for devices");
  await until(async () => expect(await isHubSearching()).toBe(true));
  // Steps back through the pages under the search. The hub must be closed after that, though no
  // button for leaving was pressed.
  for (const title of ["Get your thermostat ready", "Add a heating zone"]) {
    await page.goBack();
    await seeHeading(page, title);
  }
  await until(async () => expect(await isHubSearching()).toBe(false));
  await page.goBack();
  await press(page, "Another heating zone");
  await seeHeading(page, "Add a heating zone");
});

it("waits for the network with a page that isn't on the phone yet, and is still there when that is back", async () => {
  const page = await openOtherPhone(phone);
  const context = page.context();
  await signIn(page);
  await openAddDevice(page);
  // Cut off when the menu is already loaded, so that it is the next page that is lacking.
  await context.setOffline(true);
  await press(page, "Another heating zone");
  await see(page, "You're offline", /^This page isn't on your phone yet/);
  await context.setOffline(false);
  // Nothing is pressed to load the page again: it has to appear by itself once the network is
  // back.
  await press(page, "Get started");

  // The page that tells of a missing network comes before that is missing.
  const isLoaded = "performance.getEntriesByType('resource').some(({ name }) => name.includes('/problems-'))";
  // The expression is a string, so it runs in the browser and reads which resources have been
  // loaded there. Going offline sooner could leave the problem page itself unloaded.
  await until(async () => expect(await page.evaluate(isLoaded)).toBe(true));
  await context.setOffline(true);
  await press(page, "Start search");
  await seeHeading(page, "We can't reach your home");
  await context.setOffline(false);
  await press(page, "Try again");
  await until(async () => expect(await isHubSearching()).toBe(true));
});

it("says why a receiver can't be added, and leads back to the menu", async () => {
  const { page } = phone;
  await search({ kind: "zone", fails: true });
  await seeHeading(page, "Your receiver can't be added");
  await press(page, "Cancel");
  await seeHeading(page, "Choose from an option below");
});

it("leads to the support with a receiver that is too old, and with one that can't heat zones", async () => {
  const { page } = phone;
  // This version leads to the support, whereas the first test gives none and its receiver is
  // added.
  await search({ kind: "zone", version: "00016620" });
  await seeHeading(page, "Here to help");
  await press(page, "Back");
  await seeHeading(page, "Choose from an option below");
  // What the first search has met doesn't end the next one.
  await home.putOut({ kind: "zone", model: "ZDW2" }, { kind: "zone", model: "ZDW2" });
  // The phone is signed in and at the menu already, so the longer helper would not fit here. The
  // model put out lacks the final "d" of the one that the first test adds.
  await startSearch();
  await seeHeading(page, "Wrong device found");
});

it("closes the hub through which it searches when a notification leads to another home", async () => {
  const { page } = phone;
  // Nothing is put out, so the search is still going on when the notification arrives.
  await search();
  const notification = { homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true };
  await home.push(notification);
  await seeHeading(page, "My details");
  await until(async () => expect(await isHubSearching()).toBe(false));
  await page.goBack();
  await press(page, "Menu", "Harbour View", "Elm Road");
  // Waits until the first home is back before the link is opened in it.
  await see(page, "Alarm off");
  await home.openLink("install");
  await press(page, "Another heating zone");
  await seeHeading(page, "Add a heating zone");
});
