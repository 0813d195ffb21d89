import { expect, it } from "vitest";
import { createToken } from "../simulator/tokens";
import { home, openAddDevice, openPhones, signIn, until } from "./phone";

const phone = openPhones();
const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();

async function openUpgrade() {
  await openAddDevice(phone.page);
  await press(/^Corvel Active Heating/);
  await press("Replace a thermostat");
}

it("deletes no thermostat before there is a new one, and searches again", async () => {
  const { page } = phone;
  await home.putOut();
  await signIn(page);
  await openUpgrade();
  await page.clock.install();
  await press("Start search");
  await page.getByText(/^Looking for your new thermostat/).waitFor();
  await page.clock.fastForward(600_000);
  await page.getByText("We can't find your thermostat").waitFor();
  await home.node("Upstairs", "THERMOSTAT_UI");
  await home.putOut({ kind: "thermostat", homeId: "elm-road" });
  await press("Try again");
  await page.getByText("We've found your new thermostat").waitFor();
  // Nothing is chosen beforehand, since the home has two that are old.
  expect(await page.getByRole("button", { name: "Replace" }).last().isDisabled()).toBe(true);
});

const findWarmUp = async () => {
  const actions = await home.actions();
  return actions.find(({ name }) => name === "Warm up") ?? expect.fail("No quick action warms the home");
};

it("replaces a thermostat, also when the app was closed half-way, and keeps what was set about its zone", async () => {
  const { page } = phone;
  await home.putOut({ kind: "thermostat", homeId: "elm-road" });
  const WEEK = "heating_thermostat_v1.heatSchedule";
  const MODE = "heating_thermostat_v1.operatingMode";
  const old = await home.node("Upstairs", "HEATING");
  const { id: actionId, events } = await findWarmUp();
  await fetch(`${home.address}/1.0/actions/${actionId}?homeId=elm-road`, {
    method: "PUT",
    headers: { Authorization: `Bearer ${createToken("id", { sub: "user-owner" })}` },
    body: JSON.stringify({ events: events.map((event) => ({ ...event, id: event.id && old.id })) }),
  });
  await signIn(page);
  await openUpgrade();
  await press("Start search");
  await page.getByRole("radio", { name: "Upstairs" }).click();
  await page.getByText("The old thermostat of Upstairs will be removed from your home.").waitFor();
  await press("Replace");
  // The receiver has forgotten its heating.
  await until(() => expect(home.node("Upstairs", "HEATING")).rejects.toThrow("no"));

  await page.waitForTimeout(2000);
  await page.reload();
  await openUpgrade();
  await page.getByText(/^The thermostat of Upstairs was being replaced/).waitFor();
  await press("Go on");
  await page.getByText("You're all set").waitFor({ timeout: 60_000 });
  await press("Finish");
  const { id, attributes } = await until(() => home.node("Upstairs", "HEATING"));
  expect(id).not.toBe(old.id);
  await until(async () => expect((await findWarmUp()).events.at(-1)?.id).toBe(id));
  expect([attributes[MODE], attributes[WEEK]]).toEqual([old.attributes[MODE], old.attributes[WEEK]]);
  const thermostat = await home.node("Upstairs", "THERMOSTAT_UI");
  expect(thermostat.attributes["physical_device_v1.model"]).toBe("QPX3d");
}, 120_000);
