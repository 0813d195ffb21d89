/*
 * Links a supplier's account to a home, with a wrong password, a failing service and a locked
 * account on the way. openSupplierLink goes from the app's own sign-in to the supplier's form, and
 * signInToSupplier fills that form in; it can be called again while the form is open.
 */
import { expect, it } from "vitest";
import { home, openDial, openPhones, press, see, signIn } from "./phone";

const phone = openPhones();

async function signInToSupplier(email: string, password: string) {
  const { page } = phone;
  await page.getByLabel("Email", { exact: true }).fill(email);
  // Takes the last match, because a locator that finds several fields would make fill throw.
  await page.getByLabel("Password", { exact: true }).last().fill(password);
  await press(page, "Sign in");
}

async function openSupplierLink() {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Elm Road");
  await page.getByText("Harbour View").last().click();
  await see(page, "Annexe boiler");
  await openDial(page, "Heating");
  await press(page, "Set up Corvel Warm Wise", "Get started", /^Gas tariff and usage/, "Kelvane Energy");
  await press(page, "Link account with Kelvane Energy");
}

it("signs a customer of the supplier in and goes on with the gas tariff, back to the checklist", async () => {
  const { page } = phone;
  await openSupplierLink();
  await signInToSupplier("customer@example.com", "wrong");
  await see(page, "isn’t right");
  // Fails a single token request, so pressing "Sign in" again succeeds without the details being
  // typed anew.
  await home.setFaults({ on: "http", match: "/uaa/oauth/token", status: 500, times: 1 });
  await signInToSupplier("customer@example.com", "simulated-home");
  await see(page, "We can’t reach your Kelvane Energy account");
  await press(page, "Sign in");
  await see(page, "You’re signed in");
  await press(page, "Add gas tariff");
  await page.getByText("Add your gas tariff", { exact: true }).waitFor();
  await press(page, "Back");
  await see(page, "Add gas tariff and annual usage");
  const log = JSON.stringify(await home.log());
  // Shows that the sign-in was logged at all; with an empty log the next check would pass without
  // proving anything.
  expect(log).toContain("customer@example.com");
  // Matches a secret whose value doesn't begin with three asterisks: "password":"***" is let
  // through, "password":"abc" fails the test.
  expect(log).not.toMatch(/"(password|access_token)":"(?!\*\*\*)/);
});

it("says when the supplier has locked the account, and lets in another customer", async () => {
  const { page } = phone;
  await openSupplierLink();
  // The first two wrong passwords are merely refused, and the third locks the account.
  for (const text of ["isn’t right", "isn’t right", "Your Kelvane Energy account is temporarily locked"]) {
    await signInToSupplier("customer@example.com", "wrong");
    await see(page, text);
  }
  await press(page, "Try with a different email");
  await signInToSupplier("addresses@example.com", "simulated-home");
  await see(page, "You’re signed in");
});
