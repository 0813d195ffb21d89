import { expect, it } from "vitest";
import { home, openPhones, press, signIn, takesPresses, toggle } from "./phone";

const phone = openPhones();

const MODE = "on_off_device_v1.mode";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const ROOM = "temperature_sensor_v1.temperature";
const WEEK = "heating_thermostat_v1.heatSchedule";

const card = (name: string) => phone.page.getByRole("group", { name, exact: true });
const pressOn = (cardName: string, name: string) =>
  card(cardName).getByRole("button", { name, exact: true }).click();
const holds = (name: string, type: string, attribute: string, value: unknown) =>
  expect.poll(async () => (await home.node(name, type)).attributes[attribute]).toBe(value);

const wasAsked = async (request: string) => (await home.log()).some(({ name }) => name.startsWith(request));
const NO_CHANNEL = { on: "channel", match: "connect", refuse: true };

/** Changes go over the channel once the hub is asked for news, and over HTTP where there is no channel. */
const overChannel = { road: "the channel", faults: [], sign: "allEndpointSubscription", isHttp: false };
const overHttp = { road: "HTTP", faults: [NO_CHANNEL], sign: "connect", isHttp: true };
const roads = [overChannel, overHttp];
async function openCards({ faults, sign }: (typeof roads)[number]) {
  const { page } = phone;
  await home.setFaults(...faults);
  await signIn(page);
  await press(page, "Menu", "Beta labs");
  await toggle(page, "New dashboard");
  await page.goBack();
  await card("Annexe").waitFor();
  await expect.poll(() => wasAsked(sign)).toBe(true);
}

it.each(roads)("turns heating on and off over $road", async (road) => {
  await openCards(road);
  await pressOn("Upstairs", "Turn on");
  await card("Upstairs").getByText("Heating to 20°").waitFor();
  await holds("Upstairs", "HEATING", MODE, "ON");
  await pressOn("Upstairs", "Turn off");
  await pressOn("Upstairs", "Confirm");
  await card("Upstairs").getByText("Off", { exact: true }).waitFor();
  await holds("Upstairs", "HEATING", MODE, "OFF");
  expect(await wasAsked("PUT /mordell")).toBe(road.isHttp);
});

/** Gives a warm zone a next event that differs from the one in force at any time of the day. */
async function openUnevenWeek(id: string, week: unknown) {
  const { setpoints } = week as { setpoints: { time: string; actions: { value: number }[] }[] };
  const uneven = setpoints.map(({ time, actions: [action], ...rest }) => ({
    ...rest,
    time,
    actions: [{ ...action, value: time < "12" ? 22 : 18 }],
  }));
  await home.report(id, { [WEEK]: { setpoints: uneven }, [ROOM]: 25 });
}

it.each(roads)("boosts heating, stops that and skips to the next event over $road", async (road) => {
  const { id, attributes } = await home.node("Annexe", "HVAC");
  await openUnevenWeek(id, attributes[WEEK]);
  const before = (await home.node("Annexe", "HVAC")).attributes[TARGET];
  await openCards(road);
  await pressOn("Annexe", "Boost");
  await pressOn("Annexe", "Target. More");
  await pressOn("Annexe", "Duration. Less");
  await pressOn("Annexe", "Confirm");
  await holds("Annexe", "HVAC", TARGET, 22.5);
  await holds("Annexe", "HVAC", "transient_mode_v1.duration", 45 * 60);
  await pressOn("Annexe", "Stop boost");
  await card("Annexe").getByText(`Reached ${before}°`).waitFor();
  await holds("Annexe", "HVAC", TARGET, before);

  await home.report(id, { [ROOM]: 15 });
  if (road.isHttp) await pull();
  await card("Annexe").getByText(`Heating to ${before}°`).waitFor();
  await pressOn("Annexe", "Skip");
  await card("Annexe").getByText("Do you want to advance").waitFor();
  await pressOn("Annexe", "Confirm");
  const next = before === 22 ? 18 : 22;
  await card("Annexe").getByText(`Heating to ${next}°`).waitFor();
  await holds("Annexe", "HVAC", TARGET, next);
  expect(await wasAsked("PUT /mordell")).toBe(road.isHttp);
});

/** Pulls the cards down with the mouse, which ends on the card where it began. */
async function pull() {
  const { mouse } = phone.page;
  await takesPresses(card("Annexe"));
  // Only a list at its top can be pulled.
  await phone.page
    .getByRole("heading", { name: "Devices" })
    .evaluate((heading) => heading.scrollIntoView({ block: "end" }));
  const { x = 0, y = 0 } = (await card("Annexe").boundingBox()) ?? {};
  await mouse.move(x + 150, y + 10);
  await mouse.down();
  await mouse.move(x + 150, y + 210, { steps: 5 });
  await mouse.up();
}

it.each(roads)("switches a plug, a light, a group and a siren over $road", async (road) => {
  await openCards(road);
  await press(phone.page, "Plugs");
  await card("Lamp").getByRole("switch").click();
  await holds("Lamp", "PLUG", MODE, "OFF");
  await press(phone.page, "Lights");
  await card("Kitchen light").getByRole("switch").click();
  await holds("Kitchen light", "LIGHT", MODE, "ON");
  await card("Upstairs lights").getByRole("switch").click();
  for (const name of ["Bedroom light", "Hallway light"]) await holds(name, "LIGHT", MODE, "ON");
  await pressOn("Landing lights", "Lights of Landing lights");
  await card("Landing lights").getByRole("switch", { name: "Siren" }).click();
  await holds("Siren light", "LIGHT", MODE, "ON");
  expect(await wasAsked("PUT /mordell")).toBe(road.isHttp);
});

it("reads the devices again when it is pulled, for a phone without the channel", async () => {
  await openCards(overHttp);
  await home.report((await home.node("Annexe", "HVAC")).id, { "physical_device_v1.presence": "ABSENT" });
  await pull();
  await card("Annexe").getByText("Offline").waitFor();
});

it("narrows the cards, takes a refused switch back and shows another home", async () => {
  const { page } = phone;
  await openCards(overChannel);
  await press(page, "Plugs");
  await card("Annexe").waitFor({ state: "detached" });
  const lamp = card("Lamp").getByRole("switch");
  await expect.poll(() => lamp.isChecked()).toBe(true);

  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await lamp.click();
  await page.getByRole("alert").waitFor();
  await expect.poll(() => lamp.isChecked()).toBe(true);
  expect(await page.getByRole("alert").count()).toBe(1);

  await press(page, "Elm Road", /^Harbour View/, "All");
  await card("Downstairs").waitFor();
  expect(await card("Annexe").count()).toBe(0);
});
