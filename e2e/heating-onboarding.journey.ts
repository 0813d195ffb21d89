import { expect, it } from "vitest";
import { home, openDial, openPhones, press, see, seeHeading, signIn, tellOfHome, until } from "./phone";

const phone = openPhones();

const writes = async () =>
  (await home.log()).map(({ name }) => name).filter((name) => /^PUT .*(tariffs|targets)/.test(name));

async function openChecklist() {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Elm Road");
  await page.getByText("Harbour View").last().click();
  await see(page, "Annexe boiler");
  await openDial(page, "Heating");
  await press(page, "Set up Corvel Warm Wise", "Get started");
  await see(page, "Add gas tariff and annual usage");
}

async function enter(label: string, value: string) {
  await phone.page.getByLabel(label).fill(value);
  await press(phone.page, "Next");
}

it("sets a home up by its checklist, after which the bar tells what its heating costs", async () => {
  const { page } = phone;
  await openChecklist();
  expect(await page.getByRole("button", { name: /^Spendmark/ }).isDisabled()).toBe(true);

  await press(page, /^Gas tariff and usage/, "Another supplier", "Next");
  const unitRate = "Unit rate in pence per kWh";
  await enter(unitRate, "0");
  await press(page, "Ok");
  await enter(unitRate, "0.5");
  await press(page, "Change number");
  await enter(unitRate, "7.4");
  await press(page, /No standing charge/, "Next");
  await enter("Annual use in kWh", "1,200");
  await see(page, "Use only digits");
  await enter("Annual use in kWh", "12000");
  await press(page, "Done");

  await press(page, /^Home profile/);
  await tellOfHome(page);
  await press(page, "Done");

  await press(page, /^Warmtrace/, "Next");
  await see(page, "Notification preferences");
  await press(page, "Done");

  // The first answer about the costs is still empty.
  await home.setCosts({ homeId: "harbour-view", emptyAnswers: 0 });
  await press(page, /^Spendmark/);
  await see(page, "Your 12 month savings");
  await press(page, "See my monthly budgets");
  await seeHeading(page, "Your monthly budgets");
  await press(page, "Done");
  await see(page, "Savings target: 10%");
  expect(await writes()).toEqual([
    expect.stringContaining("/account/tariffs"),
    expect.stringContaining("/heating-costs/targets/harbour-view"),
  ]);

  await press(page, "Done");
  await page.goBack();
  await see(page, /spent of £\d+ budget/);
  expect(await page.getByRole("button", { name: "Set up Corvel Warm Wise" }).count()).toBe(0);
});

it("stays on a page whose number couldn't be stored, and leads nobody on who has left it", async () => {
  const { page } = phone;
  await openChecklist();
  await press(page, /^Gas tariff and usage/, "Another supplier", "Next");
  await enter("Unit rate in pence per kWh", "7.4");
  await home.setFaults({ on: "http", match: "PUT /account/tariffs", status: 500, times: 1 });
  await enter("Standing charge in pence per day", "30");
  await page.getByText("Sorry, something is not right.").waitFor();
  await home.setFaults({ on: "http", match: "PUT /account/tariffs", delayMs: 1500, times: 1 });
  await press(page, "Next");
  await page.goBack();
  await page.getByLabel("Unit rate in pence per kWh").waitFor();
  await until(async () => expect(await writes()).toHaveLength(2));
  await page.waitForTimeout(2000);
  expect(await page.getByLabel("Annual use in kWh").count()).toBe(0);
});
