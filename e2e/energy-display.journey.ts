import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, showList, signIn, until } from "./phone";

const phone = openPhones();

async function openDisplay() {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  await press(page, "Energy display");
  await see(page, "Current power usage");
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

  await press(page, "Week");
  const bars = page.getByRole("img", { name: /^\w{3} \d+: £\d/ });
  await bars.waitFor();
  await home.setFaults({ on: "http", match: "measurements/element", status: 500 });
  await press(page, "Previous period");
  await see(page, "We couldn’t load these figures.");
  expect(await bars.count()).toBe(0);
  await home.setFaults();
  await press(page, "Try again");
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

  await press(page, "Gas tab");
  await see(page, /gas usage$/, "This week");
});

it("keeps a budget that can't be saved on view, and saves it at the next try", async () => {
  const { page } = phone;
  await openDisplay();
  await press(page, "Settings", "Gas budget");
  await page.getByRole("switch").last().click();
  // Whoever leaves now has to say what is wanted.
  await page.goBack();
  await press(page, "Okay");
  await home.setFaults({ on: "http", match: "cad/budget", status: 500, times: 1 });
  const target = page.getByLabel("Annual gas spending target");
  await target.fill("900");
  await target.press("Enter");
  await see(page, "Your budget couldn’t be saved.");
  expect(await target.inputValue()).toBe("900");
  expect(await readBudget("gas-meter")).toBeUndefined();
  await target.press("Enter");
  await until(async () => expect(await readBudget("gas-meter")).toMatchObject({ costAmountGBPTarget: 900 }));
  await page.goBack();
  await see(page, "Electricity budget");
  await press(page, "Gas budget");
  expect(await target.inputValue()).toBe("900");

  // Nor does a budget go that the service doesn't let go.
  await home.setFaults({ on: "http", match: "cad/budget", status: 500, times: 1 });
  await page.getByRole("switch").last().click();
  await see(page, "Your budget couldn’t be saved.");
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
  await press(page, "Energy display", "Remove Smart meter bridge", "Remove from account");
  await see(page, "Device successfully removed");
  await seeHeading(page, "Devices");
  expect((await home.nodes()).filter(({ id }) => /energy-display|-meter$/.test(id))).toEqual([]);
});
