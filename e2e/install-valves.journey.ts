/*
 * Plays through the setting up of radiator valves on a phone's page, and checks the outcome both
 * there and in the simulated home. A journey puts a valve out, opens the set-up, presses its way
 * to pairing, and then compares headings and alerts with the attributes that the home reports. The
 * home is changed through faults and its clock, the page through its own clock, so refusals and
 * long waits can be brought about at a chosen step. What the home reports can lag behind the page,
 * which is why its state is mostly polled.
 */
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openAddDevice, openPhones, press, see, seeHeading, signIn, takesPresses } from "./phone";

/**
 * The page is read from this inside tests and helpers; nothing here touches it while the module
 * loads.
 */
const phone = openPhones();

const MINUTE = 60_000;
/** For journeys that meet many pages. */
const LONG = { timeout: 120_000 };
/** A valve is looked for no longer. */
const PAIRING_TIME = 181_000;
/**
 * Handed to setFaults before the step that shall fail. It stays in force until setFaults is called
 * with no argument, so a journey that wants to go on must lift it first.
 */
const REFUSAL = { on: "channel", match: "featureSetAttributes", refuse: true };

/**
 * Counts what is visible, so an alert or checkbox that is in the document but hidden doesn't
 * change the number.
 */
const shown = (role: "alert" | "checkbox") => phone.page.getByRole(role).filter({ visible: true });

/** Looks on the way for what keeps people from using a page. */
async function walk(...names: string[]) {
  // Every name is looked for as a button or a radio, and the last visible match is awaited. The
  // faults are searched before the press, while the page with that control is still open. The page
  // that the last press leads to is therefore not examined.
  const { page } = phone;
  for (const name of names) {
    const radio = page.getByRole("radio", { name, exact: true });
    const control = page.getByRole("button", { name, exact: true }).or(radio);
    await takesPresses(control.filter({ visible: true }).last());
    expect(await findFaults(page)).toEqual([]);
    await press(page, name);
  }
}

const valve = async (name: string) => (await home.node(name, "TRV")).attributes;
/**
 * Gives each link as one string, such as "trvbm upstairs-receiver", and sorts them, so that two
 * lists can be compared whatever order the home keeps them in.
 */
async function linksOf(name: string) {
  const { attributes } = await home.node(name, "TRV_GROUP");
  const links = attributes["links_v1.links"] as { bindingGroupId: string; boundNode: string }[];
  return links.map(({ bindingGroupId, boundNode }) => `${bindingGroupId} ${boundNode}`).toSorted();
}
const hubState = async () => (await home.node("Hub", "HUB")).attributes["corvel_hub_v1.devicesState"];

/**
 * Labels in the order in which they are pressed; the last one starts the search.
 */
const TO_PAIRING = ["Get started", "Let's begin", "Skip, ready to pair", "Start pairing"];

async function openSetUp() {
  await signIn(phone.page);
  await openAddDevice(phone.page);
  await press(phone.page, /^Corvel Active Heating/, "Radiator valve");
}

/**
 * Works only once a valve has been paired, as it waits for that heading first. It ends by leaving
 * the naming page, whether or not the home took the name.
 */
async function giveName(name: string) {
  const { page } = phone;
  await seeHeading(page, "Successfully paired");
  await press(page, "Next");
  await page.getByRole("textbox", { name: "Radiator Valve name" }).fill(name);
  await press(page, "Next");
}

it(
  "sets valves up from their boxes, one by itself and one in a group, and calibrates both",
  LONG,
  async () => {
    const { page } = phone;
    // Valves can't be calibrated while their zone is off.
    await home.report("upstairs-heating", { "on_off_device_v1.mode": "ON" });
    // Put out before the search, so that there is something to find when pairing starts.
    await home.putOut({ kind: "valve" });
    await openSetUp();
    await press(page, ...TO_PAIRING);
    await giveName("Attic");
    await seeHeading(page, "Which thermostat would you like to assign Attic to?");
    await walk("Upstairs", "Assign to zone", "Yes", "Vertical", "Next", "Don't group");
    await seeHeading(page, "Successfully connected Attic to Corvel");
    // The heading can be there before the link is, hence the poll.
    await expect.poll(() => linksOf("Attic")).toContain("trvbm upstairs-receiver");

    await home.putOut({ kind: "valve" });
    await walk("Add another one", "Skip, ready to pair", "Start pairing");
    await giveName("Landing");
    // Read before Landing joins, because the check below expects exactly these links and one more,
    // "trvs" with Landing's id. Reading them later would count the new link twice.
    const members = await linksOf("Bedroom");
    await press(page, "Upstairs", "Assign to zone", "No", "Next", "Bedroom", "Add to group");
    await seeHeading(page, "Successfully connected Landing to Corvel");
    const { id } = await home.node("Landing", "TRV");
    await expect.poll(() => linksOf("Bedroom")).toEqual([...members, `trvs ${id}`].toSorted());

    await walk("Calibrate Radiator Valves", "Next");
    // One box for Attic and one for Landing.
    await expect.poll(() => shown("checkbox").count()).toBe(2);
    await walk("Start calibration", "No, calibrate now", "Done");
    // Moves the home's clock 180,000 ms ahead, so the calibration can end without three minutes of
    // real waiting.
    await home.setClock({ now: Date.now() + 3 * MINUTE });
    for (const name of ["Attic", "Landing"]) {
      await expect
        .poll(() => valve(name))
        .toMatchObject({
          "mounting_mode_v1.mountingModeActive": false,
          "trv_calibration_v1.status": "CALIBRATED",
        });
    }
    // Vertical was chosen for Attic alone; Landing went through with "No" and "Next".
    expect(await valve("Attic")).toMatchObject({ "display_orientation_v1.viewingAngle": "ANGLE_180" });
  },
);

it("tells once of whatever the home refuses, offers it again, and leads on all the same", LONG, async () => {
  const { page } = phone;
  await home.putOut({ kind: "valve" });
  await openSetUp();
  // Set after the sign-in and the opening of the menu, so that these aren't touched by the
  // refusal.
  await home.setFaults(REFUSAL);
  await press(page, ...TO_PAIRING);
  await seeHeading(page, "Pairing didn’t work");
  // The page itself tells of the failed pairing, so an alert would say it twice.
  expect(await shown("alert").count()).toBe(0);
  await home.setFaults();
  await press(page, "Try again");
  await seeHeading(page, "Successfully paired");

  /** Each alert goes after some seconds. */
  const hearOnce = async () => {
    // The one alert must be seen before its going is awaited, or a count of 0 would pass before it
    // has come. A second alert would make the count 2 and fail here.
    await expect.poll(() => shown("alert").count()).toBe(1);
    await expect.poll(() => shown("alert").count(), { timeout: 20_000 }).toBe(0);
  };
  await home.setFaults(REFUSAL);
  await giveName("Attic");
  await hearOnce();
  await press(page, "Continue anyway");
  // The name Attic was refused, so the valve still goes by its default name from here on.
  await seeHeading(page, "Which thermostat would you like to assign Radiator valve to?");
  await press(page, "Upstairs", "Assign to zone", "No", "Vertical");
  await hearOnce();
  // The refused choice of Vertical has fallen back to Horizontal.
  expect(await page.getByRole("button", { name: "Horizontal", pressed: true }).count()).toBe(1);
  await press(page, "Next", "Bedroom", "Add to group");
  await hearOnce();
  await seeHeading(page, "Radiator valve isn't ready yet");
  await see(page, "It's still in install mode and doesn't heat.", "It isn't in the group yet.");
  expect(await findFaults(page)).toEqual([]);
  // With the refusal lifted, one "Try again" has to make up for both the install mode and the
  // group.
  await home.setFaults();
  await press(page, "Try again");
  await seeHeading(page, "Successfully connected Radiator valve to Corvel");
  await home.setFaults(REFUSAL);
  await press(page, "Calibrate Radiator Valves", "Next", "Start calibration", "No, calibrate now");
  await hearOnce();
  await home.setFaults();
  await press(page, "Start calibration");
  await seeHeading(page, "Calibration has started");
});

it("goes on searching under its help, and finds a valve after it had given up", async () => {
  const { page } = phone;
  // Installed before the set-up opens, so that the timers of its pages run on this clock.
  await page.clock.install();
  await openSetUp();
  await press(page, ...TO_PAIRING);
  // The search must be seen open first, or the later wait for "UP" could pass on a hub that never
  // began.
  await expect.poll(hubState).toBe("DISCOVERING");
  await press(page, "Help", "Reset Radiator Valve");
  // Fires the timers that fall due on the way, while two help pages lie over the search.
  await page.clock.runFor(PAIRING_TIME);
  await expect.poll(hubState).toBe("UP");
  await press(page, "Back", "Back");
  await seeHeading(page, "Pairing didn’t work");
  // What has joined before the search began isn't new.
  await page.clock.setSystemTime(new Date());
  // The page's clock had run about three minutes ahead. Had it not been set back, a valve that
  // joins now would seem older than the search.
  await home.putOut({ kind: "valve" });
  await press(page, "Try again", "Help");
  // Asks the home and not the page, since Help still covers the pairing. The valve has its default
  // name, as nobody has named it yet.
  const hasValve = async () => (await home.nodes()).some(({ name }) => name === "Radiator valve");
  await expect.poll(hasValve).toBe(true);
  await press(page, "Back");
  await seeHeading(page, "Successfully paired");
});

it("closes the hub whichever way the set-up is left, and begins anew", async () => {
  const { page } = phone;
  // Waits until the hub is open, so that isClosed afterwards proves a change.
  const search = async () => {
    await press(page, ...TO_PAIRING);
    await expect.poll(hubState).toBe("DISCOVERING");
  };
  const isClosed = () => expect.poll(hubState).toBe("UP");
  await openSetUp();
  await search();
  await press(page, "Back", "Cancel", "Back", "Exit installation");
  await isClosed();

  await press(page, "Radiator valve");
  await search();
  await press(page, "Help");
  // The help lies on top of the pairing page, so the headings come in this order, and two steps
  // back lead to the question about leaving.
  for (const title of ["Radiator Valve troubleshooting", "Pairing Radiator Valve with Hub"]) {
    await seeHeading(page, title);
    await page.goBack();
  }
  await press(page, "Exit installation");
  await isClosed();

  await press(page, "Radiator valve");
  await search();
  await press(page, "Help");
  // The third way out: a notification opens a page of another home while the hub of this one is
  // searching.
  await home.push({ homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true });
  await seeHeading(page, "My details");
  await isClosed();
  await page.goBack();
  await press(page, "Menu", "Harbour View", "Elm Road");
  // The first home has to be shown again before the link is opened.
  await see(page, "Alarm off");
  await home.putOut({ kind: "valve" });
  await home.openLink("install");
  await press(page, /^Corvel Active Heating/, "Radiator valve", ...TO_PAIRING);
  await seeHeading(page, "Successfully paired");
});
