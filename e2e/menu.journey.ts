import { expect, it } from "vitest";
import { home, openPhones, signIn } from "./phone";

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

const PICTURE =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

it("changes what a home is called and looks like, and leaves it", async () => {
  const { page } = phone;
  const press = (name: string | RegExp) => page.getByRole("button", { name, exact: true }).first().click();
  const openHome = async (name: string) => {
    await press(/^Menu/);
    await press(name);
  };
  const rename = async (name: string) => {
    await press("Rename home");
    await page.getByLabel("Enter your new home name").fill(name);
    await press("Rename");
  };
  await signIn(page);
  await page.getByText("Annexe").waitFor();

  await home.setFaults({ on: "http", match: "/name", status: 500 });
  await openHome("Elm Road");
  await rename("Elm House");
  await page.getByText("Home name could not be changed").waitFor();
  await page.getByRole("heading", { name: "Elm Road" }).waitFor();
  await home.setFaults();
  await openHome("Elm Road");
  await rename("Elm House");
  await page.getByRole("heading", { name: "Elm House" }).waitFor();

  await openHome("Elm House");
  const chooser = page.waitForEvent("filechooser");
  await press("Change photo");
  const buffer = Buffer.from(PICTURE, "base64");
  await (await chooser).setFiles({ name: "home.png", mimeType: "image/png", buffer });
  await openHome("Elm House");
  await page.getByRole("button", { name: "Remove profile image" }).waitFor();
  await press("Harbour View");
  await page.getByText("Heating").first().waitFor();

  await openHome("Harbour View");
  await press("Leave home");
  await press("Leave");
  await page.getByText("Annexe").waitFor();
  // The platform knows of all of it.
  await page.reload();
  await openHome("Elm House");
  await page.getByRole("button", { name: "Remove profile image" }).waitFor();
  expect(await page.getByRole("button", { name: "Harbour View" }).count()).toBe(0);
});
