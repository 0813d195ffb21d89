import { expect, it } from "vitest";
import { home, openPhones, showList, signIn, until } from "./phone";

const phone = openPhones();

const press = (name: string | RegExp) => phone.page.getByRole("button", { name, exact: true }).last().click();
const choose = (name: string) => phone.page.getByRole("radio", { name, exact: true }).click();

async function openDisplay() {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  await press(/^Energy display/);
  await page.getByText("Current power usage").waitFor();
}

const readBudget = async (id: string) =>
  (await home.nodes()).find((node) => node.id === id)?.attributes["smart_meter_v1.yearlyBudget"];

it("tells what the home uses now and has used, and nothing of another period when the service fails", async () => {
  const { page } = phone;
  await openDisplay();
  await page.getByRole("img", { name: /^Cost; 00:00: £0\.\d\d/ }).waitFor();
  await home.report("electricity-meter", {
    "smart_meter_v1.powerThresholdLowMedium": 1,
    "smart_meter_v1.powerThresholdMediumHigh": 2,
  });
  await page.getByText("High", { exact: true }).waitFor();

  await choose("Week");
  const bars = page.getByRole("img", { name: /^\w{3} \d+: £\d/ });
  await bars.waitFor();
  await home.setFaults({ on: "http", match: "measurements/element", status: 500 });
  await press("Previous period");
  await page.getByText("We couldn’t load these figures.").waitFor();
  expect(await bars.count()).toBe(0);
  await home.setFaults();
  await press("Try again");
  await bars.waitFor();
  const spoken = (await bars.getAttribute("aria-label")) ?? "";
  const days = [...spoken.matchAll(/£(\d+\.\d\d)/g)].map(([, pounds]) => Number(pounds));
  expect(days).toHaveLength(7);
  const total = days.reduce((sum, pounds) => sum + pounds, 0);
  const shown = await page
    .getByText(/^£\d+\.\d\d$/)
    .first()
    .textContent();
  expect(Math.abs(Number(shown?.slice(1)) - total)).toBeLessThan(0.05);

  await page.getByRole("tab", { name: /^Gas/ }).click();
  await page.getByText(/gas usage$/).waitFor();
  await page.getByText("This week").waitFor();
});

it("keeps a budget that can't be saved on view, and saves it at the next try", async () => {
  const { page } = phone;
  await openDisplay();
  await press("Settings");
  await press("Gas budget");
  await page.getByRole("switch").last().click();
  // Whoever leaves now has to say what is wanted.
  await page.goBack();
  await press("Okay");
  await home.setFaults({ on: "http", match: "cad/budget", status: 500, times: 1 });
  const target = page.getByLabel("Annual gas spending target");
  await target.fill("900");
  await target.press("Enter");
  await page.getByText("Your budget couldn’t be saved.").waitFor();
  expect(await target.inputValue()).toBe("900");
  expect(await readBudget("gas-meter")).toBeUndefined();
  await target.press("Enter");
  await until(async () => expect(await readBudget("gas-meter")).toMatchObject({ costAmountGBPTarget: 900 }));
  await page.goBack();
  await page.getByText("Electricity budget").waitFor();
  await press("Gas budget");
  expect(await target.inputValue()).toBe("900");

  // Nor does a budget go that the service doesn't let go.
  await home.setFaults({ on: "http", match: "cad/budget", status: 500, times: 1 });
  await page.getByRole("switch").last().click();
  await page.getByText("Your budget couldn’t be saved.").waitFor();
  expect(await target.inputValue()).toBe("900");
});

it("removes a display together with its meters once the household has moved and its history has ended", async () => {
  const { page } = phone;
  await home.report("energy-display", {
    "change_of_circumstances_v1.circumstance": "CHANGE_OF_TENANCY",
    "change_of_circumstances_v1.historyAvailableUntil": "2020-03-31T00:00:00Z",
  });
  await signIn(page);
  await showList(page);
  await press(/^Energy display/);
  await press("Remove Smart meter bridge");
  await press("Remove from account");
  await page.getByText("Device successfully removed").waitFor();
  await page.getByRole("heading", { name: "Devices" }).waitFor();
  expect((await home.nodes()).filter(({ id }) => /energy-display|-meter$/.test(id))).toEqual([]);
});
