/*
 * Links a light bridge to the home, once with its button pressed and once without. Since the home
 * already has a bridge, startAnew removes that one first and begins a new search. After that the
 * tests steer the outcome by putting out a bridge before or after the search and by playing the
 * part of its button. The home's list of nodes shows whether a bridge was added or left behind.
 */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, seeHeading, signIn } from "./phone";

const phone = openPhones();

const findBridge = async () => (await home.nodes()).find(({ type }) => type === "PHILIPS_HUE_BRIDGE");

async function openHue(page: Page) {
  await press(page, "Menu", "Works with", /^Philips Hue/);
}

/** Unlinks the home's bridge, and has the hub look for another one. */
async function startAnew(page: Page) {
  await signIn(page);
  await openHue(page);
  await press(page, "Remove device", "Remove Philips Hue");
  // The old bridge must really be gone before the search begins, or findBridge would later return
  // it instead of the new one.
  await expect.poll(findBridge).toBeUndefined();
  await openHue(page);
  await press(page, "Start", "Start search");
}

it("links a light bridge whose button is pressed in time", async () => {
  const { page } = phone;
  await home.putOut({ kind: "hueBridge" });
  await startAnew(page);
  await see(page, /^Push the button on/);
  expect(await findFaults(page)).toEqual([]);
  const bridge = await findBridge();
  // Reports what the hub would after a press of the button. The empty id only satisfies the type
  // for a bridge that isn't found.
  await home.report(bridge?.id ?? "", { "philips_hue_bridge_v1.authenticationState": "AUTHENTICATED" });
  await seeHeading(page, "Philips Hue Bridge paired");
  await press(page, "Finish");
  // Its lights come to the last page of the dashboard, which the account keeps.
  await expect
    .poll(async () => JSON.stringify(await home.log()), { timeout: 20_000 })
    .toContain(`${bridge?.id}-shelf-light`);
});

it("finds a bridge at the second try, and leaves none behind when the user gives up", async () => {
  // No bridge has been put out yet, so this first search comes back empty.
  const { page } = phone;
  await startAnew(page);
  await seeHeading(page, "Philips Hue Bridge not found");
  expect(await findFaults(page)).toEqual([]);
  await home.putOut({ kind: "hueBridge" });
  await press(page, "Try again");
  await see(page, /^Push the button on/);
  // Nobody comes to press the button.
  await home.setClock({ speed: 10 });
  await seeHeading(page, "Philips Hue Bridge not paired");
  await press(page, /^(Close|Back)$/, "Quit");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
  // The search had already added the bridge to the home, so giving up has to remove it again.
  await expect.poll(findBridge).toBeUndefined();
});
