import { DateTime } from "luxon";
import { expect, it, vi } from "vitest";
import { home, openDial, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

/** A switch is open once nothing loads any more. */
const settled = () => phone.page.locator('[role="radio"]:not([aria-disabled="true"])').first().waitFor();

/** On the page that the user has turned to. Those beside it are there, too. */
const onView = () => phone.page.locator(":not([inert] *)");
const readTotal = async () => {
  const label = phone.page.getByText("Total", { exact: true }).and(onView());
  return (await label.locator("..").textContent()) ?? "";
};
const toMinutes = (text: string) => {
  const [hours = 0, minutes = 0] = [/(\d+)h/, /(\d+)m/].map((part) => Number(part.exec(text)?.[1] ?? 0));
  return 60 * hours + minutes;
};

/** Opens the history of the first zone from its page. */
async function openHistory() {
  await home.setFlags({ HeatingMultizoneHistoryEnabled: false });
  await signIn(phone.page);
  await openDial(phone.page);
  await press(phone.page, "Heating history");
}

interface Asked {
  name: string;
  query?: Record<string, string>;
}
const asked = async () =>
  ((await home.log()) as Asked[]).filter(({ name }) => name.startsWith("GET /measurements/device/"));

it("shows a boost in the chart of today, with its time and reason", async () => {
  await openHistory();
  await phone.page.goBack();
  await press(phone.page, "Boost");
  const { id } = await home.node("Downstairs", "HEATING");
  const reason = "heating_thermostat_v1.operatingStateReason";
  await until(async () => {
    const zone = (await home.nodes()).find((node) => node.id === id);
    expect(zone?.attributes[reason]).toBe("BOOST");
  });
  const boost = phone.page.getByRole("button", { name: /^Heating from .*, Boost, target 22°$/ });
  // The home notes what its zones do every now and then.
  await vi.waitFor(async () => {
    await press(phone.page, "Heating history");
    const isThere = await boost.waitFor({ timeout: 3000 }).then(
      () => true,
      () => false,
    );
    if (!isThere) await phone.page.goBack();
    expect(isThere).toBe(true);
  }, 40_000);
  await boost.focus();
  await phone.page.keyboard.press("Enter");
  await see(phone.page, "target: 22°C");
  await phone.page.keyboard.press("Shift+Tab");
  await phone.page.getByText("target: 22°C").waitFor({ state: "hidden" });
});

/** Noon of the Tuesday after the clocks were last changed in a month. */
function afterChange(month: number): DateTime {
  const now = DateTime.now().setZone("Europe/London");
  const find = (year: number) => {
    const end = DateTime.fromObject({ year, month, day: 31, hour: 12 }, { zone: "Europe/London" });
    return end.minus({ days: end.weekday % 7 }).plus({ days: 2 });
  };
  return find(now.year) < now ? find(now.year) : find(now.year - 1);
}

it.each([3, 10])(
  "sums up a week in which the clocks change, as its days tell it: month %i",
  async (month) => {
    await home.setClock({ now: afterChange(month).toMillis() });
    await openHistory();
    const days: number[] = [];
    for (const title of ["Yesterday", "Sunday"]) {
      await press(phone.page, "Previous period");
      await see(phone.page, title);
      await settled();
      await until(async () => expect(await readTotal()).toMatch(/\dh/));
      days.push(toMinutes(await readTotal()));
    }
    await press(phone.page, "Week");
    const chart = phone.page.getByRole("img", { name: /^Tue \d+: .*; Wed \d+: / }).and(onView());
    await chart.waitFor();
    await settled();
    const bars = ((await chart.getAttribute("aria-label")) ?? "").split("; ").map(toMinutes);
    expect(bars).toHaveLength(7);
    expect(bars.slice(1, 3)).toEqual(days);
    // The minute that is running now may be half of one.
    const difference = toMinutes(await readTotal()) - bars.reduce((sum, bar) => sum + bar, 0);
    expect(Math.abs(difference)).toBeLessThanOrEqual(1);
  },
);

it("goes back to the first week, and asks for no past one twice", async () => {
  const { page } = phone;
  await home.setFlags({ HeatingMultizoneHistoryEnabled: false });
  await signIn(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await openDial(page, "Heating");
  await press(page, "Heating history", "Week");
  const back = page.getByRole("button", { name: "Previous period" });
  let weeks = 1;
  for (; await back.isVisible(); weeks += 1) {
    await back.click();
    await settled();
  }
  // Five months.
  expect(weeks).toBeGreaterThanOrEqual(21);
  expect(weeks).toBeLessThanOrEqual(24);
  await press(page, "Next period", "Next period");
  await settled();
  const present = Date.now() / 1000;
  const past = (await asked()).filter(({ query }) => Number(query?.to) < present).map(({ query }) => query);
  expect(past.length).toBeGreaterThan(15);
  expect(new Set(past.map((query) => JSON.stringify(query))).size).toBe(past.length);
});

it("leads to what the present month costs, whichever that is by now, and from there back to its week", async () => {
  const { page } = phone;
  await openHistory();
  await settled();
  await press(page, /Link to Heating Cost Tracker$/);
  const later = DateTime.now().setZone("Europe/London").plus({ months: 1 });
  await home.setClock({ now: later.toMillis() });
  await page.getByText(later.toFormat("MMMM"), { exact: true }).and(onView()).first().waitFor();
  await press(page, /Link to Heating History$/);
  await page.getByRole("radio", { name: "Week", checked: true }).waitFor();
  // It is the same history as before, so the zone lies right behind it.
  await page.goBack();
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
});

it("shows several zones together and one by one, and says that nobody knows what one costs", async () => {
  await home.report("upstairs-heating", { "failure_alert_v1.failureStatus": "FAILURE" });
  await signIn(phone.page);
  await openDial(phone.page);
  await press(phone.page, "Heating history");
  await phone.page
    .getByRole("img", { name: /^Annexe: .*Downstairs: .*Upstairs: / })
    .first()
    .waitFor();
  // One of them doesn't warm up as it should.
  await see(phone.page, "Heating efficiency: Alert");
  await settled();
  await press(phone.page, "Week");
  await see(phone.page, "Total time");
  await settled();
  await press(phone.page, "Cost");
  await see(phone.page, "Total cost");
  await press(phone.page, "Downstairs tab");
  await see(phone.page, /^We're unable to show the cost breakdown/);
  // The cross does the same.
  await phone.page.getByRole("button", { name: "Close" }).last().click();
  await see(phone.page, "Total time", "Heating efficiency: Good");
});

it.each([
  ["fails", { status: 500 }, 1],
  ["has no data", { status: 404 }, 0],
  ["is slow", { delayMs: 1500 }, 0],
])("leaves nothing waiting when the service %s", async (_, fault, alerts) => {
  await home.setFaults({ on: "http", match: "measurements", ...fault });
  await openHistory();
  const countAlerts = () => phone.page.getByRole("alert").count();
  if (alerts) await see(phone.page, /^Something went wrong while trying to get the history data/);
  expect(await countAlerts()).toBe(alerts);
  for (const view of ["Week", "Year", "Day"]) {
    await settled();
    await press(phone.page, view);
  }
  await settled();
  await until(async () => {
    expect(await phone.page.getByText("Loading your data...").count()).toBe(0);
  });
  // By now it may have gone by itself. The other views don't tell it again.
  expect(await countAlerts()).toBeLessThanOrEqual(alerts);
});

it("fills a page that was opened without a connection, once there is one", async () => {
  const { context } = phone;
  await openHistory();
  await settled();
  await context.setOffline(true);
  await press(phone.page, "Year");
  await see(phone.page, /^These figures couldn't be read/);
  await context.setOffline(false);
  await until(async () => expect(await readTotal()).toMatch(/\dh/));
});
