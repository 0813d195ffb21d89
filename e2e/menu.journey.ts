import { expect, it } from "vitest";
import { openPhones, press, see, seeHeading, signIn } from "./phone";

const phone = openPhones();

it("leads from home to home, to a page and back, and out of the account", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Annexe");

  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  // The only zone of a home needs no name of its own.
  await see(page, "Heating");
  expect(await page.getByText("Annexe", { exact: true }).count()).toBe(0);

  await press(page, "Menu", "App settings");
  await seeHeading(page, "App settings");
  await page.goBack();
  // Whoever uses keys goes on from where they were.
  await press(page, "Menu");
  await page.keyboard.press("Escape");
  await expect.poll(() => page.evaluate("document.activeElement.ariaLabel")).toMatch(/^Menu/);
  // The phone's back button closes the menu before it leaves anything else.
  await press(page, "Menu");
  await page.goBack();
  await page.getByRole("button", { name: "App settings" }).waitFor({ state: "detached" });
  await seeHeading(page, "Harbour View");

  await press(page, "Menu", "Harbour View", "Elm Road");
  // A home with an alarm opens with it.
  await page.getByRole("tab", { name: /^Timeline/ }).waitFor();
  await press(page, "Menu", "App settings", "Log out");
  await page.getByLabel("Username").waitFor();
});
