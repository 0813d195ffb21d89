import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import {
  choose,
  findControl,
  home,
  openPhones,
  press,
  pullDown,
  see,
  seeHeading,
  showList,
  signIn,
  toggle,
  until,
} from "./phone";

const phone = openPhones();

const says = (page: Page, status: string, timeout?: number) =>
  page.getByRole("status").getByText(status, { exact: true }).waitFor({ timeout });

/** The page asks the charger every ten seconds, and when it is pulled down. */
async function comesToSay(page: Page, status: string) {
  await until(async () => {
    await pullDown(page);
    await says(page, status, 1000);
  });
}

/** The notification lies over the header of the page. */
async function sweepAway(page: Page, notification: string) {
  const banner = findControl(page, new RegExp(`^${notification}`));
  await banner.hover();
  await page.mouse.down();
  await page.mouse.move(200, 0, { steps: 3 });
  await page.mouse.up();
  await banner.waitFor({ state: "detached" });
}

/** Over the pages with these titles. */
async function goBack(page: Page, ...titles: string[]) {
  for (const title of titles) {
    await press(page, "Back");
    await seeHeading(page, title);
  }
}

async function openCharger(page: Page) {
  const { id } = await home.node("Car charger", "EV_CHARGER");
  await signIn(page);
  await showList(page);
  await page.getByText("Car charger").first().click();
  await says(page, "Available");
  return {
    report: (values: Record<string, unknown>) =>
      home.report(
        id,
        Object.fromEntries(Object.entries(values).map(([name, value]) => [`ev_charger_v1.${name}`, value])),
      ),
  };
}

/** The rates of each tariff that was sent. */
async function sentRates() {
  const log = (await home.log()) as { name: string; body?: { unitRates: { duration: number }[] } }[];
  const sent = log.filter(({ name }) => name === "PUT /account/tariffs");
  return sent.map(({ body }) => body?.unitRates.map(({ duration }) => duration));
}

it("takes the off-peak hours of a tariff, also on a day on which the clocks change", async () => {
  const { page } = phone;
  await home.setClock({ now: Date.parse("2026-03-29T12:00:00+01:00") });
  await page.reload();
  await openCharger(page);
  await press(page, "Settings", "Electricity tariff", "Add tariff");
  await page.getByRole("textbox", { name: "Electricity supplier" }).fill("Elsewhere");
  await press(page, "Next", /^Peak and off-peak/);
  await page.getByRole("textbox", { name: /^Pence/ }).fill("30.1");
  await press(page, "Next", "Continue");
  await page.getByRole("textbox", { name: /^Pence/ }).fill("7.5");
  await press(page, "Next");
  for (const [row, hour] of [
    [/^Start time/, "23 O'Clock"],
    [/^End time/, "6 O'Clock"],
  ] as const) {
    await press(page, row);
    await choose(page, hour);
    await choose(page, "30 minutes");
    await press(page, "Done");
  }
  await see(page, "06:30");
  await press(page, "Next", "Skip");
  await see(page, "Every day 23:30 - 06:30", /^7\.5p\/kWh/);
  expect(await findFaults(page)).toEqual([]);

  // Back from a change, the summary shows it.
  await press(page, /^Peak rate/);
  await page.getByRole("textbox", { name: /^Pence/ }).fill("28.4");
  await press(page, "Next");
  await see(page, "28.4p/kWh");
  await press(page, "Next");
  await home.setFaults({ on: "http", match: "PUT /account/tariffs", status: 500, times: 1 });
  await press(page, "Finish");
  await see(page, "We couldn't save your tariff");
  await press(page, "Try again");
  await see(page, /peak and off-peak tariff has been added/);
  expect(await sentRates()).toEqual([
    [420, 1020],
    [420, 1020],
  ]);
  await press(page, "Done");

  await press(page, "Charging schedule", "Off-peak hours");
  await see(page, "23:30 - 06:30");
});

it("tells what was charged, and for which car", async () => {
  const { page } = phone;
  await home.setClock({ now: Date.parse("2026-03-29T23:30:00+01:00") });
  await page.reload();
  const { report } = await openCharger(page);
  await report({ plugged: true });
  await comesToSay(page, "Charging");
  await home.setClock({ now: Date.parse("2026-03-30T08:00:00+01:00") });
  await comesToSay(page, "Charged");
  await sweepAway(page, "Charging completed");
  await home.setFaults({ on: "http", match: "evcharger/history", status: 500, times: 1 });
  await press(page, "EV charger history");
  await see(page, "We couldn't load what your car has charged.");
  await press(page, "Try again", /^Sun 29, 23:3\d\. 5h \. 36\.00 kWh$/);
  await see(page, "Not reimbursable");
  await press(page, /^Car\. /, "Company car");
  await page.getByText("Reimbursable", { exact: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);
});

it("adds a charger by its ID and PIN, after a wrong one", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  await press(page, /^Install EV Charger/, "Get started", "Accept and continue");
  const enter = async (text: string) => {
    await page.getByRole("textbox").last().fill(text);
    await press(page, "Next");
  };
  await enter("eh123456");
  await page.getByRole("textbox", { name: "PIN" }).waitFor();
  await enter("9876");
  await see(page, "The ID or the PIN is wrong");
  await press(page, "Try again", "Next");
  await page.getByRole("textbox", { name: "PIN" }).waitFor();
  await enter("1234");
  await see(page, "Your charger is connected");
  await press(page, "Next", "Not now");
  await see(page, "Charging reminders");
  await press(page, "Done");
  await see(page, "Car charger");
  await page.reload();
  await see(page, "Car charger");
  expect(JSON.stringify(await home.log())).not.toMatch(/"(9876|1234)"/);
});

it("charges the car in the hours of its schedule", async () => {
  const { page } = phone;
  await home.setClock({ now: Date.parse("2026-03-29T12:00:00+01:00") });
  await page.reload();
  const { report } = await openCharger(page);
  await press(page, "Settings", "Charging schedule", "Off-peak hours");
  await see(page, /from 00:00 to 08:00/);
  await press(page, "Back");
  await seeHeading(page, "Settings");
  await press(page, "Back");
  await report({ plugged: true });
  await comesToSay(page, "Waiting for its hours");
  await see(page, "12:00 am");
  await home.setClock({ now: Date.parse("2026-03-30T00:01:00+01:00") });
  await comesToSay(page, "Charging");
});

it("approves a charge", async () => {
  const { page } = phone;
  const { report } = await openCharger(page);
  await press(page, "Settings", "Charger");
  await toggle(page, "Secure charging");
  await expect
    .poll(async () => (await home.node("Car charger", "EV_CHARGER")).attributes)
    .toMatchObject({
      "ev_charger_v1.authorizationMode": "SECURE",
    });
  await press(page, "Back", "Back");
  await report({ plugged: true });
  await comesToSay(page, "Approve this charge");
  await home.setFaults({ on: "http", match: "securecharging/authorize", status: 500, times: 1 });
  await press(page, "Approve", "Family car");
  await see(page, "Your charger didn't take this. Please try again.");
  await press(page, "Approve", "Family car");
  await says(page, "Charging");
});

it("plans a charge by the time at which the car is to be ready, and starts it earlier", async () => {
  const { page } = phone;
  const { report } = await openCharger(page);
  await press(page, "Settings", "Charging schedule", "Ready in time", "Ready-by times");
  await toggle(page, "Same time every day");
  await press(page, /^Every day/);
  // In some hours from now, whenever that is.
  const hour = (new Date().getUTCHours() + 12) % 24;
  await choose(page, `${hour} O'Clock`);
  await press(page, "Done");
  // A page below can name the same time.
  await see(page, `${String(hour).padStart(2, "0")}:00`);
  await goBack(page, "Charging schedule", "Settings", "Car charger");
  await report({ plugged: true });
  await comesToSay(page, "Waiting for the best time");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Change this charge", "Charge now");
  await says(page, "Charging");
});
