import { expect, it } from "vitest";
import { openPhones, signIn } from "./phone";

const phone = openPhones();

it("leads from home to home, to a page and back, and out of the account", async () => {
  const { page } = phone;
  const press = (name: string | RegExp) => page.getByRole("button", { name }).click();
  await signIn(page);
  await page.getByText("Annexe").waitFor();

  await press(/^Menu/);
  await press("Elm Road");
  await press("Harbour View");
  await page.getByRole("heading", { name: "Harbour View" }).waitFor();
  // The only zone of a home needs no name of its own.
  await page.getByText("Heating").first().waitFor();
  expect(await page.getByText("Annexe", { exact: true }).count()).toBe(0);

  await press(/^Menu/);
  await press("App settings");
  await page.getByRole("heading", { name: "App settings" }).waitFor();
  await page.goBack();
  // Whoever uses keys goes on from where they were.
  await press(/^Menu/);
  await page.keyboard.press("Escape");
  await expect.poll(() => page.evaluate("document.activeElement.ariaLabel")).toMatch(/^Menu/);
  // The phone's back button closes the menu before it leaves anything else.
  await press(/^Menu/);
  await page.goBack();
  await page.getByRole("button", { name: "App settings" }).waitFor({ state: "detached" });
  await page.getByRole("heading", { name: "Harbour View" }).waitFor();

  await press(/^Menu/);
  await press("Harbour View");
  await press("Elm Road");
  // A home with an alarm opens with it.
  await page.getByRole("tab", { name: /^Timeline/ }).waitFor();
  await press(/^Menu/);
  await press("App settings");
  await press("Log out");
  await page.getByLabel("Username").waitFor();
});
