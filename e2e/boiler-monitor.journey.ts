import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** The simulated monitors hang on their boilers for so long. */
const DAYS_SINCE_FITTED = 430;

const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();
const seen = (text: string | RegExp) => phone.page.getByText(text).last().waitFor();

/** Opens the full monitor, which leads to its onboarding by itself. */
async function openMonitor() {
  const { page } = phone;
  await signIn(page);
  await press(/^Menu/);
  for (const name of ["Elm Road", "Harbour View"]) await press(name);
  await page.getByText("Boiler", { exact: true }).first().click();
  await seen("Get to know your boiler monitor");
}

it("leads through the onboarding, each step after the one before, and keeps the chosen channels", async () => {
  const { page } = phone;
  await openMonitor();
  expect(await page.getByRole("button", { name: "Done", exact: true }).isDisabled()).toBe(true);
  expect(await page.getByRole("button", { name: /^In your app/ }).isDisabled()).toBe(true);
  for (const name of [/^What it does/, "Next", "Next", "Done"]) await press(name);
  for (const name of [/^In your app/, "Next", "Next", "Done"]) await press(name);
  await press(/^Alerts/);
  await page.getByRole("checkbox", { name: /^Email/ }).click();
  await press("Save");
  await seen("We know how to reach you");
  await press("Done");
  await seen("Get to know your boiler monitor");
  await press("Done");
  await press("Remind me how it works");
  await seen("How it works");
  const saved = (await home.log()).filter(({ name }) => name.startsWith("PUT /customer-preferences/"));
  expect(saved).toEqual([expect.objectContaining({ body: { Channels: ["PUSH", "EMAIL"] } })]);
});

it("shows a fault as soon as the monitor reports it, and what can be done about it", async () => {
  const { page } = phone;
  await openMonitor();
  await press("I'll do it later");
  await seen("All okay");
  await home.giveBoilerFault({ name: "ignition", treatment: "engineer" });
  await press(/^Ignition issue detected/);
  await press("Book an engineer");
  await seen(/^You can call us on/);
  await press("Cancel");
  await page.goBack();
  await page.getByRole("tab", { name: /^Event log/ }).click();
  await page.getByRole("button", { name: /^Issue Resolved. Water pressure issue/ }).waitFor();
});

it("helps to mend a fault, and says after some minutes whether the boiler works again", async () => {
  const { page } = phone;
  await page.emulateMedia({ reducedMotion: "reduce" });
  await openMonitor();
  await press("I'll do it later");
  await home.giveBoilerFault({ name: "water pressure", treatment: "possible" });
  for (const [repair, status, outcome] of [
    [1, "FAILURE", /^Water pressure issue detected/],
    [2, "NORMAL", "All okay"],
  ] as const) {
    await press(/^Water pressure issue detected/);
    await press("Start troubleshooting");
    await seen("Can you get to your boiler now?");
    expect(await findFaults(page)).toEqual([]);
    for (const name of ["Yes", "Yes", "Done", "Thumb up", "Done"]) await press(name);
    await press(/^Checking your boiler/);
    await home.report("full-boiler-monitor", { "failure_alert_v1.failureStatus": status });
    await home.setClock({ now: Date.now() + repair * 6 * MINUTE });
    await press("Back");
    await seen(outcome);
  }
});

it("browses the run times back to the first day, and no further than the present", async () => {
  const { page } = phone;
  // The third day of the monitor, on which it had no connection, and the one after.
  await home.setClock({ now: Date.now() - (DAYS_SINCE_FITTED - 3) * DAY });
  await openMonitor();
  await press("I'll do it later");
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
  await seen("Usage history");
  expect(await back.count()).toBe(0);

  for (const type of ["Combined", "Split"]) {
    await page.getByRole("radio", { name: type }).click();
    for (const [scale, steps] of [
      ["Week", 0],
      ["Year", 0],
      ["Day", 3],
    ] as const) {
      await page.getByRole("radio", { name: scale }).click();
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
