import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, signIn } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** The simulated monitors hang on their boilers for so long. */
const DAYS_SINCE_FITTED = 430;

/** Opens the full monitor, which leads to its onboarding by itself. */
async function openMonitor() {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await page.getByText("Boiler", { exact: true }).first().click();
  await see(page, "Get to know your boiler monitor");
}

it("leads through the onboarding, each step after the one before, and keeps the chosen channels", async () => {
  const { page } = phone;
  await openMonitor();
  expect(await page.getByRole("button", { name: "Done", exact: true }).isDisabled()).toBe(true);
  expect(await page.getByRole("button", { name: /^In your app/ }).isDisabled()).toBe(true);
  await press(page, /^What it does/, "Next", "Next", "Done", /^In your app/, "Next", "Next", "Done");
  await press(page, /^Alerts/, /^Email/);
  await press(page, "Save");
  await see(page, "We know how to reach you");
  await press(page, "Done");
  await see(page, "Get to know your boiler monitor");
  await press(page, "Done", "Remind me how it works");
  await see(page, "How it works");
  const saved = (await home.log()).filter(({ name }) => name.startsWith("PUT /customer-preferences/"));
  expect(saved).toEqual([expect.objectContaining({ body: { Channels: ["PUSH", "EMAIL"] } })]);
});

it("shows a fault as soon as the monitor reports it, and what can be done about it", async () => {
  const { page } = phone;
  await openMonitor();
  await press(page, "I'll do it later");
  await see(page, "All okay");
  await home.giveBoilerFault({ name: "ignition", treatment: "engineer" });
  await press(page, /^Ignition issue detected/, "Book an engineer");
  await see(page, /^You can call us on/);
  await press(page, "Cancel");
  await page.goBack();
  await press(page, "Event log tab");
  await page.getByRole("button", { name: /^Issue Resolved. Water pressure issue/ }).waitFor();
});

it("helps to mend a fault, and says after some minutes whether the boiler works again", async () => {
  const { page } = phone;
  await page.emulateMedia({ reducedMotion: "reduce" });
  await openMonitor();
  await press(page, "I'll do it later");
  await home.giveBoilerFault({ name: "water pressure", treatment: "possible" });
  for (const [repair, status, outcome] of [
    [1, "FAILURE", /^Water pressure issue detected/],
    [2, "NORMAL", "All okay"],
  ] as const) {
    await press(page, /^Water pressure issue detected/, "Start troubleshooting");
    await see(page, "Can you get to your boiler now?");
    expect(await findFaults(page)).toEqual([]);
    await press(page, "Yes", "Yes", "Done", "Thumb up", "Done", /^Checking your boiler/);
    await home.report("full-boiler-monitor", { "failure_alert_v1.failureStatus": status });
    await home.setClock({ now: Date.now() + repair * 6 * MINUTE });
    await press(page, "Back");
    await see(page, outcome);
  }
});

it("browses the run times back to the first day, and no further than the present", async () => {
  const { page } = phone;
  // The third day of the monitor, on which it had no connection, and the one after.
  await home.setClock({ now: Date.now() - (DAYS_SINCE_FITTED - 3) * DAY });
  await openMonitor();
  await press(page, "I'll do it later");
  const back = page.getByRole("button", { name: "Previous period" });
  const on = page.getByRole("button", { name: "Next period" });
  const isLoaded = () => page.locator("[aria-busy=true]").waitFor({ state: "detached" });
  const walk = async (way: typeof back) => {
    await way.click();
    await isLoaded();
  };
  await isLoaded();
  for (let day = 3; day >= 0; day -= 1) await walk(back);
  // From now on it is known that the monitor wasn't there yet.
  await see(page, "Usage history");
  expect(await back.count()).toBe(0);

  for (const type of ["Combined", "Split"]) {
    await press(page, type);
    for (const [scale, steps] of [
      ["Week", 0],
      ["Year", 0],
      ["Day", 3],
    ] as const) {
      await press(page, scale);
      await on.waitFor({ state: "detached" });
      await isLoaded();
      for (let step = 0; step < steps; step += 1) await walk(back);
      expect([type, scale, await back.count()]).toEqual([type, scale, 0]);
      await page
        .getByRole("button", { name: /: (Heating )?\d+[hm]/ })
        .first()
        .waitFor();
    }
  }
});
