import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openAddDevice, openPhones, signIn } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
/** For journeys that meet many pages. */
const LONG = { timeout: 120_000 };
/** A valve is looked for no longer. */
const PAIRING_TIME = 181_000;
const REFUSAL = { on: "channel", match: "featureSetAttributes", refuse: true };

const shown = (role: "alert" | "checkbox") => phone.page.getByRole(role).filter({ visible: true });
const heading = (name: string) => phone.page.getByRole("heading", { name }).filter({ visible: true }).last();

type Name = string | RegExp;

function findControl(name: Name) {
  const { page } = phone;
  const radio = page.getByRole("radio", { name, exact: true });
  return page.getByRole("button", { name, exact: true }).or(radio).filter({ visible: true }).last();
}
/** Presses what shows now. What has just appeared takes a press after a moment. */
async function press(...names: Name[]) {
  for (const name of names) {
    await findControl(name).click({ trial: true });
    await findControl(name).click();
  }
}
/** Looks on the way for what keeps people from using a page. */
async function walk(...names: Name[]) {
  for (const name of names) {
    await findControl(name).click({ trial: true });
    expect(await findFaults(phone.page)).toEqual([]);
    await press(name);
  }
}

const valve = async (name: string) => (await home.node(name, "TRV")).attributes;
async function linksOf(name: string) {
  const { attributes } = await home.node(name, "TRV_GROUP");
  const links = attributes["links_v1.links"] as { bindingGroupId: string; boundNode: string }[];
  return links.map(({ bindingGroupId, boundNode }) => `${bindingGroupId} ${boundNode}`).toSorted();
}
const hubState = async () => (await home.node("Hub", "HUB")).attributes["corvel_hub_v1.devicesState"];

const TO_PAIRING = ["Get started", "Let's begin", "Skip, ready to pair", "Start pairing"];

async function openSetUp() {
  await signIn(phone.page);
  await openAddDevice(phone.page);
  await press(/^Corvel Active Heating/, "Radiator valve");
}

async function giveName(name: string) {
  await heading("Successfully paired").waitFor();
  await press("Next");
  await phone.page.getByRole("textbox", { name: "Radiator Valve name" }).fill(name);
  await press("Next");
}

it(
  "sets valves up from their boxes, one by itself and one in a group, and calibrates both",
  LONG,
  async () => {
    // Valves can't be calibrated while their zone is off.
    await home.report("upstairs-heating", { "on_off_device_v1.mode": "ON" });
    await home.putOut({ kind: "valve" });
    await openSetUp();
    await press(...TO_PAIRING);
    await giveName("Attic");
    await heading("Which thermostat would you like to assign Attic to?").waitFor();
    await walk("Upstairs", "Assign to zone", "Yes", "Vertical", "Next", "Don't group");
    await heading("Successfully connected Attic to Corvel").waitFor();
    await expect.poll(() => linksOf("Attic")).toContain("trvbm upstairs-receiver");

    await home.putOut({ kind: "valve" });
    await walk("Add another one", "Skip, ready to pair", "Start pairing");
    await giveName("Landing");
    const members = await linksOf("Bedroom");
    await press("Upstairs", "Assign to zone", "No", "Next", "Bedroom", "Add to group");
    await heading("Successfully connected Landing to Corvel").waitFor();
    const { id } = await home.node("Landing", "TRV");
    await expect.poll(() => linksOf("Bedroom")).toEqual([...members, `trvs ${id}`].toSorted());

    await walk("Calibrate Radiator Valves", "Next");
    await expect.poll(() => shown("checkbox").count()).toBe(2);
    await walk("Start calibration", "No, calibrate now", "Done");
    await home.setClock({ now: Date.now() + 3 * MINUTE });
    for (const name of ["Attic", "Landing"]) {
      await expect
        .poll(() => valve(name))
        .toMatchObject({
          "mounting_mode_v1.mountingModeActive": false,
          "trv_calibration_v1.status": "CALIBRATED",
        });
    }
    expect(await valve("Attic")).toMatchObject({ "display_orientation_v1.viewingAngle": "ANGLE_180" });
  },
);

it("tells once of whatever the home refuses, and leads on all the same", LONG, async () => {
  const { page } = phone;
  await home.putOut({ kind: "valve" });
  await openSetUp();
  await home.setFaults(REFUSAL);
  await press(...TO_PAIRING);
  await heading("Pairing didn’t work").waitFor();
  expect(await shown("alert").count()).toBe(0);
  await home.setFaults();
  await press("Try again");
  await heading("Successfully paired").waitFor();

  /** Each alert goes after some seconds. */
  const hearOnce = async () => {
    await expect.poll(() => shown("alert").count()).toBe(1);
    await expect.poll(() => shown("alert").count(), { timeout: 20_000 }).toBe(0);
  };
  await home.setFaults(REFUSAL);
  await giveName("Attic");
  await hearOnce();
  await heading("Which thermostat would you like to assign Radiator valve to?").waitFor();
  await press("Upstairs", "Assign to zone", "No", "Vertical");
  await hearOnce();
  expect(await page.getByRole("button", { name: "Horizontal", pressed: true }).count()).toBe(1);
  await press("Next", "Bedroom", "Add to group");
  await hearOnce();
  await press("Calibrate Radiator Valves", "Next", "Start calibration", "No, calibrate now");
  await hearOnce();
  await home.setFaults();
  await press("Start calibration");
  await heading("Calibration has started").waitFor();
});

it("goes on searching under its help, and finds a valve after it had given up", async () => {
  const { page } = phone;
  await page.clock.install();
  await openSetUp();
  await press(...TO_PAIRING);
  await expect.poll(hubState).toBe("DISCOVERING");
  await press("Help", "Reset Radiator Valve");
  await page.clock.runFor(PAIRING_TIME);
  await expect.poll(hubState).toBe("UP");
  await press("Back", "Back");
  await heading("Pairing didn’t work").waitFor();
  // What has joined before the search began isn't new.
  await page.clock.setSystemTime(new Date());
  await home.putOut({ kind: "valve" });
  await press("Try again", "Help");
  const hasValve = async () => (await home.nodes()).some(({ name }) => name === "Radiator valve");
  await expect.poll(hasValve).toBe(true);
  await press("Back");
  await heading("Successfully paired").waitFor();
});

it("closes the hub whichever way the set-up is left, and begins anew", async () => {
  const { page } = phone;
  const search = async () => {
    await press(...TO_PAIRING);
    await expect.poll(hubState).toBe("DISCOVERING");
  };
  const isClosed = () => expect.poll(hubState).toBe("UP");
  await openSetUp();
  await search();
  await press("Back", "Cancel", "Back", "Exit installation");
  await isClosed();

  await press("Radiator valve");
  await search();
  await press("Help");
  for (const title of ["Radiator Valve troubleshooting", "Pairing Radiator Valve with Hub"]) {
    await heading(title).waitFor();
    await page.goBack();
  }
  await press("Exit installation");
  await isClosed();

  await press("Radiator valve");
  await search();
  await press("Help");
  await home.push({ homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true });
  await heading("My details").waitFor();
  await isClosed();
  await page.goBack();
  await press(/^Menu/, "Harbour View", "Elm Road");
  await page.getByText("Alarm off").waitFor();
  await home.putOut({ kind: "valve" });
  await home.openLink("install");
  await press(/^Corvel Active Heating/, "Radiator valve", ...TO_PAIRING);
  await heading("Successfully paired").waitFor();
});
