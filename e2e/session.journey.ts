/*
 * Covers a session from the sign-in to the sign-out, with reloads, lost networks, failing
 * services, full storage and several windows in between. The tests set faults or cut the network
 * at a chosen moment and then look at what the page shows. pressEarly and keepPicture work as a
 * pair: the second makes sure that the stored launch picture shows something, the first reloads
 * and taps it before the home's code runs. readPhone gives the stored data as text, both to find
 * that picture and to prove that a sign-out has cleared the home's data.
 */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, signIn, signOut, toggle, turnAway, until } from "./phone";

const phone = openPhones();

it("says what is wrong with a sign-in, and lets the user try again", async () => {
  const { page, context } = phone;
  // The phone hasn't loaded yet what a sign-in needs, but all that follows the first screen.
  await until(async () => {
    // The browser's resource timing lists what this page has fetched, so its names tell when the
    // files needed offline have arrived.
    const loaded = await page.evaluate(() =>
      performance.getEntriesByType("resource").map(({ name }) => name),
    );
    for (const name of ["home-at-rest", "home", "launch-picture"]) {
      expect(loaded).toContainEqual(expect.stringContaining(`/assets/${name}-`));
    }
  });
  await context.setOffline(true);
  await signIn(page);
  await see(page, "You have no internet connection");
  await context.setOffline(false);

  await signIn(page, "owner@example.com", "wrong");
  await see(page, "Your username or password is incorrect. Please try again.");

  await home.setFaults({ on: "identity", match: "*", drop: true });
  await signIn(page);
  await see(page, "We can't reach Corvel at the moment. Please try again in a few minutes.");

  // After three failures the app offers help.
  await press(page, "Cancel");
  // The network goes between two requests.
  await home.setFaults({ on: "identity", match: "*", delayMs: 2000 });
  const countSignIns = async () => (await home.log()).filter(({ name }) => name === "InitiateAuth").length;
  // The earlier attempts are in the log as well, so only a rise above this count shows that the
  // new request has gone out.
  const before = await countSignIns();
  await signIn(page);
  // The network may go only once the first request has arrived and is being held for two seconds.
  // Cut sooner, it would merely repeat the case of a phone that was offline from the start.
  await until(async () => expect(await countSignIns()).toBeGreaterThan(before));
  await context.setOffline(true);
  await see(page, "You have no internet connection");
  await context.setOffline(false);
  await home.setFaults();
  await signIn(page);
  await see(page, "Downstairs");
});

it("shows the last known home at once after a reload, also without the platform", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  await page.waitForTimeout(1500);
  // Set before the reload, so that what appears afterwards can't come from a fresh answer.
  await home.setFaults({ on: "http", match: "", silent: true });
  await page.reload();
  // The live one, not the picture that the launch begins with.
  await page.getByRole("link", { name: "Downstairs" }).waitFor();
});

/** Starts the app anew, and presses the middle of something on the picture that it begins with. */
async function pressEarly(page: Page, name: string, role: "link" | "button" | "tab") {
  // A Promise runs its executor at once, so goOn is already the real resolve function by the time
  // anything below uses it.
  let goOn = () => {};
  const pressed = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // Holds the script back until the tap is done, which keeps the picture on screen. It applies to
  // a single request, so later loads run freely.
  await page.route("**/assets/home-*.js", (route) => pressed.then(() => route.continue()), { times: 1 });
  // Returns as soon as the new document begins. Waiting for the load event could hang, as the held
  // script is released only further down.
  await page.reload({ waitUntil: "commit" });
  const picture = page
    .locator(`#splash [role=${role}]`, { hasText: name })
    .or(page.locator(`#splash [role=${role}][aria-label^="${name}"]`));
  // Without a box, the element is absent or not visible, and the test ends here with its name
  // instead of tapping at a meaningless place.
  const { x, y, width, height } = (await picture.boundingBox()) ?? expect.fail(`There is no ${name}`);
  expect(await page.locator("#splash").evaluate(({ scrollWidth }) => scrollWidth)).toBe(
    page.viewportSize()?.width,
  );
  // Taps a point, not an element: with x 20 and width 100 it lands at 70. The touch goes to
  // whatever lies there, as a finger's would.
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  goOn();
}

/** Turns to something else and back, as that keeps the picture for the next launch, until it shows this. */
async function keepPicture(page: Page, name: string) {
  // The picture is markup inside JSON text, so its quotes are escaped: aria-label="Lights" is
  // stored as aria-label=\"Lights\". The closing quote is left out of the search, so a longer
  // label that begins with the name also counts.
  await expect
    .poll(async () => {
      await turnAway(page);
      return page.evaluate<string>(readPhone);
    })
    .toContain(`aria-label=\\"${name}`);
}

it("opens what is pressed before the home stands there, but switches nothing", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  // The picture has to show the button before the reload in pressEarly, which otherwise would find
  // nothing to tap.
  await keepPicture(page, "Show as list");
  await pressEarly(page, "Show as list", "button");
  await seeHeading(page, "Devices");
  // Each launch begins with the first page of the grid, and so does its picture.
  await pressEarly(page, "2 of 5", "tab");
  await page.getByRole("tab", { name: "2 of 5", selected: true }).waitFor();
  await pressEarly(page, "Downstairs", "link");
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
  await pressEarly(page, "Add", "button");
  await seeHeading(page, "Add to dashboard");
});

it("opens a card and a kind of cards that are pressed before the home stands there", async () => {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Beta labs");
  await toggle(page, "New dashboard");
  await page.goBack();
  const card = page.getByRole("group", { name: "Downstairs", exact: true });
  await card.waitFor();
  await page.reload();
  await card.waitFor();
  await keepPicture(page, "Lights");
  await pressEarly(page, "Downstairs", "button");
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
  await pressEarly(page, "Lights", "button");
  await page.getByRole("button", { name: "Lights", pressed: true }).waitFor();
});

it("ends with the sign-out, and leaves nothing of the home on the phone", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  // Leaves time for the home to be written to the phone, so that the sign-out has something to
  // remove. The wait after it does the same for any late write.
  await page.waitForTimeout(1500);
  await signOut(page);
  await page.waitForTimeout(1500);

  const stored = await page.evaluate(readPhone);
  expect(stored).not.toMatch(/Downstairs|owner@example.com|-camera/);
  // Through this, extensions of the browser get the store of an app that hands it out.
  await page.addInitScript("window.__REDUX_DEVTOOLS_EXTENSION_COMPOSE__ = () => { throw new Error() }");
  // An init script runs only in documents loaded after it was added, so the trap takes effect with
  // this reload. The sign-in form then shows that the app starts with it in place.
  await page.reload();
  await page.getByLabel("Username").waitFor();
});

it("lets the next user sign in at once, however slow the services are to end the last session", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  // The order matters: the first entry becomes the fault of the http service and the second that
  // of the identity service.
  const slow = ["DELETE /mordell", "RevokeToken"].map((match) => ({ match, silent: true }));
  await home.setFaults({ on: "http", ...slow[0] }, { on: "identity", ...slow[1] });
  await signOut(page);
  await signIn(page, "new@example.com");
  await see(page, "Choose from an option below");
  // The same screen after a reload shows that the new session was kept, and that the old one's
  // unfinished end didn't undo it.
  await page.reload();
  await see(page, "Choose from an option below");
});

it("tells a user whose session was ended elsewhere why they have to sign in again", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  await page.waitForTimeout(1500);
  // Both faults are needed: the 401 rejects the current session, and the refusal keeps a new one
  // from being had in its place.
  await home.setFaults(
    { on: "http", match: "GET /1.0/nodes/all", status: 401 },
    { on: "identity", match: "InitiateAuth", refuse: "NotAuthorizedException" },
  );
  await page.reload();
  await see(page, "Your session has ended. Please log in again.");
  // A sign-in goes through InitiateAuth too, so it would be refused as long as the fault stands.
  await home.setFaults();
  await signIn(page);
  await see(page, "Downstairs");
});

it("signs in and out on a phone whose storage is full", async () => {
  const { page } = phone;
  // Replacing setItem on the prototype covers localStorage and sessionStorage alike. Reading still
  // works; only writes throw.
  await page.addInitScript(`{
    const refuse = () => { throw new DOMException("The disk is full", "QuotaExceededError"); };
    Storage.prototype.setItem = refuse;
    IDBObjectStore.prototype.put = refuse;
  }`);
  await page.reload();
  await signIn(page);
  await see(page, "Downstairs");
  await signOut(page);
  await signIn(page, "new@example.com");
  await see(page, "Choose from an option below");
});

it("takes every window of the app along when the user signs in or out in one", async () => {
  const { page: first, context } = phone;
  const second = await context.newPage();
  await second.goto(first.url());
  // The second window must be standing at its sign-in form before the first signs in. Otherwise it
  // could pick up the session while loading, without being told of a change.
  await second.getByLabel("Username").waitFor();
  await signIn(first);
  await see(second, "Downstairs");
  await signOut(second);
  await first.getByLabel("Username").waitFor();
  await see(first, "Your session has ended.");
  await signIn(first, "new@example.com");
  await see(second, "Choose from an option below");
  await second.reload();
  await see(second, "Choose from an option below");
  expect(await second.getByText("Elm Road").count()).toBe(0);
});

it("tells of an outage before the sign-in, in the home and after the sign-out", async () => {
  const { page } = phone;
  await home.publishOutage("Lights are slow today.");
  await page.reload();
  const banner = page.getByText("Lights are slow today.");
  await banner.waitFor();
  await signIn(page);
  await see(page, "Downstairs");
  await banner.waitFor();
  await signOut(page);
  await banner.waitFor();
});

it("shows a home that was chosen without a network as soon as there is one", async () => {
  const { page, context } = phone;
  await signIn(page);
  await see(page, "Annexe");
  await context.setOffline(true);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await see(page, "You're offline");
  await context.setOffline(false);
  await see(page, "Heating");
});

it("keeps a late answer of one user's session out of the next one's", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  // Only the first such request is delayed, so the next user's own one is answered at normal
  // speed.
  await home.setFaults({ on: "http", match: "GET /1.0/nodes/all", delayMs: 3000, times: 1 });
  await page.reload();
  await signOut(page);
  await signIn(page, "new@example.com");
  await see(page, "Choose from an option below");
  // The late answer was asked for before this wait of equal length began, so it has had its chance
  // to arrive when the page is checked.
  await page.waitForTimeout(3000);
  expect(await page.getByText("Elm Road").count()).toBe(0);
});

/** All that the app has written to the phone, as text. */
const readPhone = `new Promise((resolve, reject) => {
  const opening = indexedDB.open("corvel");
  opening.onerror = () => reject(opening.error);
  opening.onsuccess = () => {
    const database = opening.result;
    const tables = [...database.objectStoreNames];
    const read = database.transaction(tables, "readonly");
    const requests = tables.map((table) => read.objectStore(table).getAll());
    read.oncomplete = () =>
      resolve(JSON.stringify([{ ...localStorage }, ...requests.map(({ result }) => result)]));
  };
})`;
