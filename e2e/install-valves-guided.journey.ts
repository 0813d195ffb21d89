/*
 * Goes through the guided fitting of a radiator valve: the choice of an adaptor, the search, the
 * binding to a zone, and the ways it can fail. The openings build on each other, as search calls
 * openShapes and openShapes calls openSetUp, so a test can start at whichever depth it needs.
 * hubState reads the hub directly, because it must be open during a search and closed once that
 * ends or is left.
 */
import { beforeEach, expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, seeHeading, signIn } from "./phone";

const phone = openPhones();
// The promise is returned, so each test starts only when the flag is off.
beforeEach(() => home.setFlags({ TRVOnboardingV2: false }));

type Name = string | RegExp;

/**
 * Playwright ignores exact when the name is a pattern, so it counts for plain texts only. With
 * several matches, the last one is taken.
 */
const button = (name: Name) => phone.page.getByRole("button", { name, exact: true }).last();
/**
 * Gives undefined instead of throwing when the hub isn't there, so a poll can go on.
 */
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
  const { page } = phone;
  // Asked for before the sign-in, so the app runs with reduced motion from its first page.
  await page.emulateMedia({ reducedMotion: "reduce" });
  await signIn(page);
  // The menu shows that the sign-in is through. Only then is the link opened.
  await button(/^Menu/).waitFor();
  await home.openLink("install");
  await press(page, /^Corvel Active Heating/, "Radiator valve");
  await seeHeading(page, "Radiator Valve");
}
async function openShapes() {
  const { page } = phone;
  await openSetUp();
  await press(page, "Start", "Next", "Next", "Next", "Next");
  await seeHeading(page, "Valve shape");
}
/** Through the plastic-cap adaptor to the search. */
async function search() {
  const { page } = phone;
  await openShapes();
  // RA is the shortest way, since its adaptor comes right after the shape without more questions.
  await press(page, /^RA/, "Next", "Next", "Next", "It shows an “M”", "Next");
  await seeHeading(page, "Looking for devices");
  await expect.poll(hubState).toBe("DISCOVERING");
}

it("leads to each of the five adaptors, and back", { timeout: 90_000 }, async () => {
  const { page } = phone;
  await openShapes();
  // Each row is an adaptor and the answers that lead to it. The M30 adaptor has two rows, so six
  // ways lead to five adaptors, and each must end at "Valve shape" for the next to start.
  const ways: readonly (readonly [adaptor: string, ...answers: Name[]])[] = [
    ["M30 adaptor", THREAD, YES, "It stays on top of the screw thread"],
    ["M30 adaptor", THREAD, YES, OVER, "It fits tightly"],
    ["M28 adaptor", THREAD, YES, OVER, "It's loose", BOUGHT],
    ["RA adaptor", /^RA/],
    ["Giacomini adaptor", /^Giacomini/, BOUGHT],
    ["Caleffi adaptor", /^Caleffi/, BOUGHT],
  ];
  for (const [adaptor, ...answers] of ways) {
    await press(page, ...answers);
    await seeHeading(page, adaptor);
    await press(page, "Next");
    // M28 and RA have a fitting page of their own. The Giacomini and Caleffi ways go on to the
    // page for the M30 adaptor.
    await seeHeading(page, /^(M28|RA)/.test(adaptor) ? `Fit ${adaptor}` : "Fit M30 adaptor");
    expect(await findFaults(page)).toEqual([]);
    await press(page, "Next");
    await seeHeading(page, "Insert batteries");
    // One Back for the batteries, one for the fitting and one for each answer: seven for M28 with
    // its five answers, three for RA with its one.
    for (const _ of ["batteries", "fitting", ...answers]) await press(page, "Back");
    await seeHeading(page, "Valve shape");
  }
});

it("sets a valve up, binds it to the chosen zone and has it heat, and goes on with the next one", async () => {
  const { page } = phone;
  await home.putOut({ kind: "valve", name: "Attic" });
  await search();
  await press(page, "Continue");
  await page.getByRole("heading", { name: "Choose a zone" }).waitFor({ timeout: 30_000 });
  // The hub has to stop searching as soon as the valve is found, before a zone is chosen.
  await expect.poll(hubState).toBe("UP");
  await press(page, "Upstairs", "Next", "Enable");
  await see(page, "Attic is connected to Corvel.");
  // The heating belongs to the zone "Upstairs", and every other type asked for here to the valve
  // "Attic".
  const attributeOf = async (type: string, name: string) =>
    (await home.node(type === "HEATING" ? "Upstairs" : "Attic", type)).attributes[name];
  // Success on the page isn't enough: the valve must be linked to the receiver of the chosen zone.
  // The home may get the link a little later, hence the poll.
  await expect
    .poll(() => attributeOf("TRV_GROUP", "links_v1.links"))
    .toContainEqual({ bindingGroupId: "trvbm", boundNode: "upstairs-receiver" });
  await expect
    .poll(() => attributeOf("HEATING", "boilermodule_interlock_v1.enableControlState"))
    .toBe("ENABLED");
  // It doesn't heat until it is told that it is on its radiator.
  await expect.poll(() => attributeOf("TRV", "mounting_mode_v1.leavesSince")).toBeDefined();
  await press(page, "Fit another Radiator Valve");
  await seeHeading(page, "Before you start");
  await page.goBack();
  await seeHeading(page, "In the box");
});

it("helps when nothing is found or the hub refuses to search, and closes the hub for whoever leaves", async () => {
  const { page } = phone;
  // Installed before the search, so that its time limit can be jumped over below.
  await page.clock.install();
  await search();
  await page.clock.fastForward(600_000);
  await seeHeading(page, "No device found");
  expect(await findFaults(page)).toEqual([]);
  await expect.poll(hubState).toBe("UP");
  // The refusal starts once the hub is closed again, so the new search is what it meets.
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await press(page, "Try again");
  await seeHeading(page, "Your hub isn't searching");
  await home.setFaults();
  await press(page, "Try again");
  await expect.poll(hubState).toBe("DISCOVERING");
  await page.goBack();
  await seeHeading(page, "Fit it onto your radiator");
  await expect.poll(hubState).toBe("UP");
  // Coming back to the page opens the hub again, so the notification below arrives during a
  // running search.
  await press(page, "Next");
  await expect.poll(hubState).toBe("DISCOVERING");
  await home.push({ homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true });
  await seeHeading(page, "My details");
  await expect.poll(hubState).toBe("UP");
});

it("refuses a home whose hub knows no valves", async () => {
  const { page } = phone;
  await signIn(page);
  // The other home has to be chosen first, as the set-up judges the hub of the home that is open.
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await home.openLink("install");
  await press(page, /^Corvel Active Heating/, "Radiator valve");
  await seeHeading(page, "Your hub doesn't support this valve");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Back");
  await button("Radiator valve").waitFor();
});
