import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();

const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).last().click();
const heading = (page: Page, name: string) => page.getByRole("heading", { name }).last();
const findBridge = async () => (await home.nodes()).find(({ type }) => type === "PHILIPS_HUE_BRIDGE");

async function openHue(page: Page) {
  for (const name of [/^Menu/, "Works with", /^Philips Hue/]) await press(page, name);
}

/** Unlinks the home's bridge, and has the hub look for another one. */
async function startAnew(page: Page) {
  await signIn(page);
  await openHue(page);
  for (const name of ["Remove device", "Remove Philips Hue"]) await press(page, name);
  await expect.poll(findBridge).toBeUndefined();
  await openHue(page);
  for (const name of ["Start", "Start search"]) await press(page, name);
}

it("links a light bridge whose button is pressed in time", async () => {
  const { page } = phone;
  await home.putOut({ kind: "hueBridge" });
  await startAnew(page);
  await page.getByText(/^Push the button on/).waitFor();
  expect(await findFaults(page)).toEqual([]);
  const bridge = await findBridge();
  await home.report(bridge?.id ?? "", { "philips_hue_bridge_v1.authenticationState": "AUTHENTICATED" });
  await heading(page, "Philips Hue Bridge paired").waitFor();
  await press(page, "Finish");
  // Its lights come to the last page of the dashboard, which the account keeps.
  await expect
    .poll(async () => JSON.stringify(await home.log()), { timeout: 20_000 })
    .toContain(`${bridge?.id}-shelf-light`);
});

it("finds a bridge at the second try, and leaves none behind when the user gives up", async () => {
  const { page } = phone;
  await startAnew(page);
  await heading(page, "Philips Hue Bridge not found").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await home.putOut({ kind: "hueBridge" });
  await press(page, "Try again");
  await page.getByText(/^Push the button on/).waitFor();
  // Nobody comes to press the button.
  await home.setClock({ speed: 10 });
  await heading(page, "Philips Hue Bridge not paired").waitFor();
  await page
    .getByRole("button", { name: "Close" })
    .or(page.getByRole("button", { name: "Back" }))
    .last()
    .click();
  await press(page, "Quit");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
  await expect.poll(findBridge).toBeUndefined();
});
