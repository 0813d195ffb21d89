import { beforeEach, expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();
beforeEach(() => home.setFlags({ TRVOnboardingV2: false }));

type Name = string | RegExp;

const button = (name: Name) => phone.page.getByRole("button", { name, exact: true }).last();
const heading = (name: string) => phone.page.getByRole("heading", { name, exact: true }).last();
async function press(...names: Name[]) {
  for (const name of names) {
    // What has just appeared takes presses after a moment.
    await button(name).click({ trial: true });
    await button(name).click();
  }
}
const hubState = async () => {
  const hub = (await home.nodes()).find(({ id }) => id === "elm-road-hub");
  return hub?.attributes["corvel_hub_v1.devicesState"];
};

const THREAD = /^Screw thread/;
const YES = "Yes, it does";
const OVER = "It goes over the screw thread";
const BOUGHT = "I have the adaptor";

/** From the menu to the choice of an adaptor. */
async function openSetUp() {
  await phone.page.emulateMedia({ reducedMotion: "reduce" });
  await signIn(phone.page);
  await button(/^Menu/).waitFor();
  await home.openLink("install");
  await press(/^Corvel Active Heating/, "Radiator valve");
  await heading("Radiator Valve").waitFor();
}
async function openShapes() {
  await openSetUp();
  await press("Start", "Next", "Next", "Next", "Next");
  await heading("Valve shape").waitFor();
}
/** Through the plastic-cap adaptor to the search. */
async function search() {
  await openShapes();
  await press(/^RA/, "Next", "Next", "Next", "It shows an “M”", "Next");
  await heading("Looking for devices").waitFor();
  await expect.poll(hubState).toBe("DISCOVERING");
}

it("leads to each of the five adaptors, and back", { timeout: 90_000 }, async () => {
  const { page } = phone;
  await openShapes();
  const ways: readonly (readonly [adaptor: string, ...answers: Name[]])[] = [
    ["M30 adaptor", THREAD, YES, "It stays on top of the screw thread"],
    ["M30 adaptor", THREAD, YES, OVER, "It fits tightly"],
    ["M28 adaptor", THREAD, YES, OVER, "It's loose", BOUGHT],
    ["RA adaptor", /^RA/],
    ["Giacomini adaptor", /^Giacomini/, BOUGHT],
    ["Caleffi adaptor", /^Caleffi/, BOUGHT],
  ];
  for (const [adaptor, ...answers] of ways) {
    await press(...answers);
    await heading(adaptor).waitFor();
    await press("Next");
    await heading(/^(M28|RA)/.test(adaptor) ? `Fit ${adaptor}` : "Fit M30 adaptor").waitFor();
    expect(await findFaults(page)).toEqual([]);
    await press("Next");
    await heading("Insert batteries").waitFor();
    for (const _ of ["batteries", "fitting", ...answers]) await press("Back");
    await heading("Valve shape").waitFor();
  }
});

it("sets a valve up, binds it to the chosen zone and has it heat, and goes on with the next one", async () => {
  await home.putOut({ kind: "valve", name: "Attic" });
  await search();
  await press("Continue");
  await heading("Choose a zone").waitFor({ timeout: 30_000 });
  await expect.poll(hubState).toBe("UP");
  await phone.page.getByRole("radio", { name: "Upstairs" }).click();
  await press("Next", "Enable");
  await phone.page.getByText("Attic is connected to Corvel.").waitFor();
  const attributeOf = async (type: string, name: string) =>
    (await home.node(type === "HEATING" ? "Upstairs" : "Attic", type)).attributes[name];
  await expect
    .poll(() => attributeOf("TRV_GROUP", "links_v1.links"))
    .toContainEqual({ bindingGroupId: "trvbm", boundNode: "upstairs-receiver" });
  await expect
    .poll(() => attributeOf("HEATING", "boilermodule_interlock_v1.enableControlState"))
    .toBe("ENABLED");
  // It doesn't heat until it is told that it is on its radiator.
  await expect.poll(() => attributeOf("TRV", "mounting_mode_v1.leavesSince")).toBeDefined();
  await press("Fit another Radiator Valve");
  await heading("Before you start").waitFor();
  await phone.page.goBack();
  await heading("In the box").waitFor();
});

it("helps when nothing is found or the hub refuses to search, and closes the hub for whoever leaves", async () => {
  const { page } = phone;
  await page.clock.install();
  await search();
  await page.clock.fastForward(600_000);
  await heading("No device found").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await expect.poll(hubState).toBe("UP");
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await press("Try again");
  await heading("No device found").waitFor();
  await home.setFaults();
  await press("Try again");
  await expect.poll(hubState).toBe("DISCOVERING");
  await page.goBack();
  await heading("Fit it onto your radiator").waitFor();
  await expect.poll(hubState).toBe("UP");
  await press("Next");
  await expect.poll(hubState).toBe("DISCOVERING");
  await home.push({ homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true });
  await heading("My details").waitFor();
  await expect.poll(hubState).toBe("UP");
});

it("refuses a home whose hub knows no valves", async () => {
  await signIn(phone.page);
  await press(/^Menu/, "Elm Road", "Harbour View");
  await heading("Harbour View").waitFor();
  await home.openLink("install");
  await press(/^Corvel Active Heating/, "Radiator valve");
  await heading("Your hub doesn't support this valve").waitFor();
  expect(await findFaults(phone.page)).toEqual([]);
  await press("Back");
  await button("Radiator valve").waitFor();
});
