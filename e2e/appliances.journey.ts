import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, seeHeading, showList, signIn, until } from "./phone";

const phone = openPhones();

/** Around noon, so that no schedule changes meanwhile. */
async function open(product: string) {
  const { page } = phone;
  await home.setClock({ now: DateTime.now().setZone("Europe/London").set({ hour: 12 }).toMillis() });
  await page.reload();
  await signIn(page);
  await showList(page);
  await press(page, new RegExp(`^${product}`));
}

it("tells what a heat pump has made of its energy, until it is removed", async () => {
  const { page } = phone;
  await home.setFaults({ on: "http", match: "/measurements/device/heat-pump", status: 500 });
  await open("Heat pump");
  await see(page, /^We couldn’t read everything/);
  await home.setFaults();
  await press(page, "Try again");
  const hours = page.getByRole("slider", { name: "Energy by the hour" });
  await hours.press("Home");
  expect(await hours.getAttribute("aria-valuetext")).toMatch(/^00:00, Efficiency: \d.*x, Used: [\d.]+kWh/);
  expect(await findFaults(page)).toEqual([]);

  const rowsOf = async (name: RegExp) => {
    const label = await page.getByRole("img", { name }).getAttribute("aria-label");
    return label?.split("; ").length;
  };
  await press(page, "Week");
  expect(await rowsOf(/kWh produced; .*kWh produced/)).toBe(7);
  await press(page, "Year", "Previous period", /^Temperature/);
  expect(await rowsOf(/outdoors; .*outdoors/)).toBe(12);
  expect(await findFaults(page)).toEqual([]);

  await press(page, "Settings");
  await see(page, "100%");
  await press(page, "Remove device");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Remove");
  await seeHeading(page, "Devices");
  expect((await home.nodes()).map(({ id }) => id)).not.toContain("heat-pump");
});

it("has a tank heat more, and says so once when it is refused", async () => {
  const { page } = phone;
  const findTarget = async () => {
    const tank = (await home.nodes()).find(({ id }) => id === "hot-water-tank");
    return tank?.attributes["mixergy_hot_water_tank_v1.targetCharge"];
  };
  await open("Hot-water tank");
  await see(page, "Scheduled heating to 80%");
  expect(await findFaults(page)).toEqual([]);
  const slider = page.getByRole("slider", { name: "Hot water to heat" });
  for (let step = 0; step < 5; step += 1) await slider.press("ArrowUp");
  await see(page, "Boosting to 85%");
  expect(await findTarget()).toBe(85);
  const orders = ((await home.log()) as { name: string }[]).filter(({ name }) =>
    name.startsWith("PUT /tanks"),
  );
  expect(orders).toHaveLength(1);

  await home.setFaults({ on: "http", match: "PUT /tanks", status: 500, times: 1 });
  await slider.press("End");
  await see(page, "Could not update, please try again");
  expect(await page.getByText("Could not update, please try again").count()).toBe(1);
  await until(async () => expect(await slider.getAttribute("aria-valuetext")).toBe("85%"));

  await press(page, "Cancel boost");
  await see(page, "Scheduled heating to 80%");
  expect(await findTarget()).toBe(80);
});
