/*
 * Replaces an old thermostat with a new one, and checks that nothing is lost on the way.
 * openUpgrade leads to the start of the search for both tests. The first has no new thermostat to
 * find at first, and the second stops half-way and reloads. The second also notes the old heating
 * before the exchange, since its id, mode and schedule are the measure for the new one afterwards.
 */
import { expect, it } from "vitest";
import { createToken } from "../simulator/tokens";
import { home, openAddDevice, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

async function openUpgrade() {
  const { page } = phone;
  await openAddDevice(page);
  await press(page, /^Corvel Active Heating/, "Replace a thermostat");
}

it("deletes no thermostat before there is a new one, and searches again", async () => {
  const { page } = phone;
  await home.putOut();
  await signIn(page);
  await openUpgrade();
  // Installed before the search begins, so that the search's own time limit runs on this clock.
  await page.clock.install();
  await press(page, "Start search");
  await see(page, /^Looking for your new thermostat/);
  await page.clock.fastForward(600_000);
  await see(page, "We can't find your thermostat");
  // The lookup rejects when the node is gone, so this line alone proves that the old thermostat is
  // still there.
  await home.node("Upstairs", "THERMOSTAT_UI");
  await home.putOut({ kind: "thermostat", homeId: "elm-road" });
  await press(page, "Try again");
  await see(page, "We've found your new thermostat");
  // Nothing is chosen beforehand, since the home has two that are old.
  expect(await page.getByRole("button", { name: "Replace" }).last().isDisabled()).toBe(true);
});

const findWarmUp = async () => {
  const actions = await home.actions();
  // expect.fail throws, so callers get an action and needn't handle undefined.
  return actions.find(({ name }) => name === "Warm up") ?? expect.fail("No quick action warms the home");
};

it("replaces a thermostat, also when the app was closed half-way, and keeps what was set about its zone", async () => {
  const { page } = phone;
  await home.putOut({ kind: "thermostat", homeId: "elm-road" });
  const WEEK = "heating_thermostat_v1.heatSchedule";
  const MODE = "heating_thermostat_v1.operatingMode";
  // This has to be read before the exchange, after which the old node can't be found any more.
  const old = await home.node("Upstairs", "HEATING");
  const { id: actionId, events } = await findWarmUp();
  // The quick action is made to point to the heating that will be replaced. An event that has an
  // id gets the old heating's, and one without stays as it is.
  await fetch(`${home.address}/1.0/actions/${actionId}?homeId=elm-road`, {
    method: "PUT",
    headers: { Authorization: `Bearer ${createToken("id", { sub: "user-owner" })}` },
    body: JSON.stringify({ events: events.map((event) => ({ ...event, id: event.id && old.id })) }),
  });
  await signIn(page);
  await openUpgrade();
  await press(page, "Start search", "Upstairs");
  await see(page, "The old thermostat of Upstairs will be removed from your home.");
  await press(page, "Replace");
  // The receiver has forgotten its heating.
  await until(() => expect(home.node("Upstairs", "HEATING")).rejects.toThrow("no"));

  // Real time, since this test installs no clock: the exchange gets two seconds to come half-way
  // before the reload cuts it off.
  await page.waitForTimeout(2000);
  await page.reload();
  await see(page, /^The thermostat of Upstairs is only half replaced/);
  await press(page, "Finish it now");
  await see(page, /^The thermostat of Upstairs was being replaced/);
  await press(page, "Go on");
  await page.getByText("You're all set").waitFor({ timeout: 60_000 });
  await press(page, "Finish");
  await page.getByText(/half replaced/).waitFor({ state: "detached" });
  const { id, attributes } = await until(() => home.node("Upstairs", "HEATING"));
  expect(id).not.toBe(old.id);
  // The last event held the old id and must now hold the new one. The action is fetched again at
  // each attempt.
  await until(async () => expect((await findWarmUp()).events.at(-1)?.id).toBe(id));
  // Mode and schedule are compared as one pair, so a failure shows both.
  expect([attributes[MODE], attributes[WEEK]]).toEqual([old.attributes[MODE], old.attributes[WEEK]]);
  const thermostat = await home.node("Upstairs", "THERMOSTAT_UI");
  expect(thermostat.attributes["physical_device_v1.model"]).toBe("QPX3d");
}, 120_000);
