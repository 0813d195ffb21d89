import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { choose, home, openDial, openPhones, press, see, seeHeading, signIn } from "./phone";

const phone = openPhones();

/** Pages beside the shown one are there, but closed. */
const find = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).and(page.locator(":not([inert] *)")).first();

const wheel = (page: Page) => find(page, /^You have spent/);

/** Opens the cost tracker by the bar on a zone's page. */
async function openTracker(page: Page) {
  await openDial(page);
  await find(page, /^Spendmark\. £\S+ spent of £\S+ budget/).click();
  await wheel(page).waitFor();
}

async function chooseBudget(page: Page, budget: string) {
  await wheel(page).click();
  await choose(page, budget);
  await press(page, "Done");
}

const writes = async () =>
  (await home.log()).filter(({ name }) => name.startsWith("PUT /heating-costs/targets"));

it("changes this month's budget everywhere, and keeps it when the next change is refused", async () => {
  const { page } = phone;
  await signIn(page);
  await openTracker(page);
  await chooseBudget(page, "£40");
  await see(page, "Your budget has been updated");
  await expect.poll(() => wheel(page).getAttribute("aria-label")).toContain("of a budget of £40.");
  await find(page, /^Heating spend and budget/).click();
  const now = new Date().toLocaleDateString("en-GB", { timeZone: "Europe/London", month: "long" });
  await page.getByRole("img", { name: new RegExp(`${now}, \\d+: budget £40, actual`) }).waitFor();

  await page.reload();
  await openTracker(page);
  expect(await wheel(page).getAttribute("aria-label")).toContain("of a budget of £40.");
  await home.setFaults({ on: "http", match: "PUT /heating-costs/targets", status: 500 });
  await chooseBudget(page, "£30");
  await expect.poll(async () => (await writes()).length).toBe(2);
  await expect.poll(() => wheel(page).getAttribute("aria-label")).toContain("of a budget of £40.");
  await page.goBack();
  await find(page, / spent of £40 budget/).waitFor();
});

it("shows nothing of a home that was left while its costs were read", async () => {
  const { page } = phone;
  await signIn(page);
  await openTracker(page);
  await home.setFaults({ on: "http", match: "GET /heating-costs/usage/elm-road", delayMs: 3000 });
  const isAnswered = page.waitForResponse(/usage\/elm-road/);
  await page.goBack();
  await page.goBack();
  await openDial(page);
  await page.goBack();
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await home.openLink("heating-cost-tracker");
  await seeHeading(page, "Spendmark");
  await isAnswered;
  expect(await page.getByText(/£\d/).filter({ visible: true }).count()).toBe(0);
});

it("offers another try where the costs can't be had", async () => {
  const { page } = phone;
  await home.setFaults({ on: "http", match: "GET /heating-costs/usage", status: 500 });
  await signIn(page);
  await seeHeading(page, "Elm Road");
  await home.openLink("heating-cost-tracker");
  const retry = page.getByRole("button", { name: "Try again" });
  await retry.waitFor();
  await home.setFaults();
  await retry.click();
  await wheel(page).waitFor();
});

it("asks for the gas tariff that a home lacks, and shows its costs then", async () => {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await home.openLink("heating-cost-tracker");
  await press(page, "Add gas tariff", "Next");
  await page.getByLabel("Unit rate in pence per kWh").fill("7.4");
  await press(page, "Next", /No standing charge/, "Next");
  await page.getByLabel("Annual use in kWh").fill("12000");
  await home.setCosts({ homeId: "harbour-view", emptyAnswers: 0 });
  await press(page, "Next", "Done");
  await wheel(page).waitFor();
});

it("leads from a tip to the schedule of the zone, also where a link has opened the tip", async () => {
  const { page } = phone;
  const scheduleTab = page.getByRole("tab", { name: /^Schedule tab.* active$/ });
  await signIn(page);
  await seeHeading(page, "Elm Road");
  await home.openLink("heating-set-schedule-tips");
  await press(page, "Set up schedule");
  await scheduleTab.waitFor();
  await press(page, "Control tab");
  await home.openLink("heating-set-schedule-tips");
  await press(page, "Set up schedule");
  await scheduleTab.waitFor();
});
