import { expect, it } from "vitest";
import { home, openDial, openPhones, signIn, tellOfHome, until } from "./phone";

const phone = openPhones();

const press = (name: string | RegExp) => phone.page.getByRole("button", { name, exact: true }).last().click();
const writes = async () =>
  (await home.log()).map(({ name }) => name).filter((name) => /^PUT .*(tariffs|targets)/.test(name));

async function openChecklist() {
  const { page } = phone;
  await signIn(page);
  for (const name of [/^Menu/, "Elm Road"]) await press(name);
  await page.getByText("Harbour View").last().click();
  await page.getByText("Annexe boiler").waitFor();
  await openDial(page, "Heating");
  await press("Set up Corvel Warm Wise");
  await press("Get started");
  await page.getByText("Add gas tariff and annual usage").waitFor();
}

async function enter(label: string, value: string) {
  await phone.page.getByLabel(label).fill(value);
  await press("Next");
}

it("sets a home up by its checklist, after which the bar tells what its heating costs", async () => {
  const { page } = phone;
  await openChecklist();
  expect(await page.getByRole("button", { name: /^Spendmark/ }).isDisabled()).toBe(true);

  await press(/^Gas tariff and usage/);
  await press("Another supplier");
  await press("Next");
  const unitRate = "Unit rate in pence per kWh";
  await enter(unitRate, "0");
  await press("Ok");
  await enter(unitRate, "0.5");
  await press("Change number");
  await enter(unitRate, "7.4");
  await page.getByRole("checkbox", { name: /No standing charge/ }).click();
  await press("Next");
  await enter("Annual use in kWh", "1,200");
  await page.getByText("Use only digits").waitFor();
  await enter("Annual use in kWh", "12000");
  await press("Done");

  await press(/^Home profile/);
  await tellOfHome(page);
  await press("Done");

  await press(/^Heating efficiency alerts/);
  await press("Next");
  await page.getByText("Notification preferences").waitFor();
  await press("Done");

  // The first answer about the costs is still empty.
  await home.setCosts({ homeId: "harbour-view", emptyAnswers: 0 });
  await press(/^Spendmark/);
  await page.getByText("Your 12 month savings").waitFor();
  await press("See my monthly budgets");
  await page.getByRole("heading", { name: "Your monthly budgets" }).waitFor();
  await press("Done");
  await page.getByText("Savings target: 10%").waitFor();
  expect(await writes()).toEqual([
    expect.stringContaining("/account/tariffs"),
    expect.stringContaining("/heating-costs/targets/harbour-view"),
  ]);

  await press(/^Done/);
  await page.goBack();
  await page.getByText(/spent of £\d+ budget/).waitFor();
  expect(await page.getByRole("button", { name: "Set up Corvel Warm Wise" }).count()).toBe(0);
});

it("stays on a page whose number couldn't be stored, and leads nobody on who has left it", async () => {
  const { page } = phone;
  await openChecklist();
  await press(/^Gas tariff and usage/);
  await press("Another supplier");
  await press("Next");
  await enter("Unit rate in pence per kWh", "7.4");
  await home.setFaults({ on: "http", match: "PUT /account/tariffs", status: 500, times: 1 });
  await enter("Standing charge in pence per day", "30");
  await page.getByText("Sorry, something is not right.").waitFor();
  await home.setFaults({ on: "http", match: "PUT /account/tariffs", delayMs: 1500, times: 1 });
  await press("Next");
  await page.goBack();
  await page.getByLabel("Unit rate in pence per kWh").waitFor();
  await until(async () => expect(await writes()).toHaveLength(2));
  await page.waitForTimeout(2000);
  expect(await page.getByLabel("Annual use in kWh").count()).toBe(0);
});
