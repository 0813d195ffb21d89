import { expect, it } from "vitest";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();

const card = (name: string) => phone.page.getByRole("group", { name, exact: true });
const press = (name: string | RegExp) => phone.page.getByRole("button", { name, exact: true }).click();
const pressOn = (cardName: string, name: string) =>
  card(cardName).getByRole("button", { name, exact: true }).click();
const modeOf = async (name: string, type: string) =>
  (await home.node(name, type)).attributes["on_off_device_v1.mode"];

async function openCards() {
  const { page } = phone;
  await signIn(page);
  for (const name of [/^Menu/, "Beta labs"]) await press(name);
  await page.getByRole("switch", { name: "New dashboard" }).click();
  await page.goBack();
  await card("Annexe").waitFor();
}

it("controls the heating from its card", async () => {
  await openCards();
  await pressOn("Upstairs", "Turn on");
  await card("Upstairs").getByText("Heating to 20°").waitFor();
  await pressOn("Upstairs", "Turn off");
  await pressOn("Upstairs", "Confirm");
  await card("Upstairs").getByText("Off", { exact: true }).waitFor();
  await expect.poll(() => modeOf("Upstairs", "HEATING")).toBe("OFF");

  await home.report("annexe-thermostat", { "temperature_sensor_v1.temperature": 20.5 });
  await pressOn("Annexe", "Boost");
  await pressOn("Annexe", "Target. More");
  await pressOn("Annexe", "Confirm");
  await card("Annexe").getByText("Boosting to 22.5°").waitFor();
  await pressOn("Annexe", "Stop boost");
  await card("Annexe").getByText("Reached 20°").waitFor();
});

it("narrows the cards, takes a refused switch back and shows another home", async () => {
  const { page } = phone;
  await openCards();
  await press("Plugs");
  await card("Annexe").waitFor({ state: "detached" });
  const lamp = card("Lamp").getByRole("switch");
  await expect.poll(() => lamp.isChecked()).toBe(true);

  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await lamp.click();
  await page.getByRole("alert").waitFor();
  await expect.poll(() => lamp.isChecked()).toBe(true);
  expect(await page.getByRole("alert").count()).toBe(1);

  await press("Elm Road");
  await press(/^Harbour View/);
  await press("All");
  await card("Downstairs").waitFor();
  expect(await card("Annexe").count()).toBe(0);
});
