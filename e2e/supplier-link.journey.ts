import { expect, it } from "vitest";
import { home, openDial, openPhones, signIn } from "./phone";

const phone = openPhones();

const press = (name: string | RegExp) => phone.page.getByRole("button", { name, exact: true }).last().click();

async function signInToSupplier(email: string, password: string) {
  const { page } = phone;
  await page.getByLabel("Email", { exact: true }).fill(email);
  await page.getByLabel("Password", { exact: true }).last().fill(password);
  await press("Sign in");
}

async function openSupplierLink() {
  const { page } = phone;
  await signIn(page);
  for (const name of [/^Menu/, "Elm Road"]) await press(name);
  await page.getByText("Harbour View").last().click();
  await page.getByText("Annexe boiler").waitFor();
  await openDial(page, "Heating");
  for (const name of ["Set up Corvel Warm Wise", "Get started", /^Gas tariff and usage/, "Kelvane Energy"]) {
    await press(name);
  }
  await press("Link your Kelvane Energy account");
}

it("signs a customer of the supplier in and goes on with the gas tariff, back to the checklist", async () => {
  const { page } = phone;
  await openSupplierLink();
  await signInToSupplier("customer@example.com", "wrong");
  await page.getByText("isn’t right").waitFor();
  await home.setFaults({ on: "http", match: "/uaa/oauth/token", status: 500, times: 1 });
  await signInToSupplier("customer@example.com", "simulated-home");
  await page.getByText("We can’t reach your Kelvane Energy account").waitFor();
  await press("Sign in");
  await page.getByText("You’re signed in").waitFor();
  await press("Add gas tariff");
  await page.getByText("Add your gas tariff", { exact: true }).waitFor();
  await press(/^Back/);
  await page.getByText("Add gas tariff and annual usage").waitFor();
  const log = JSON.stringify(await home.log());
  expect(log).toContain("customer@example.com");
  expect(log).not.toMatch(/"(password|access_token)":"(?!\*\*\*)/);
});

it("says when the supplier has locked the account, and lets in another customer", async () => {
  const { page } = phone;
  await openSupplierLink();
  for (const text of ["isn’t right", "isn’t right", "Your Kelvane Energy account is temporarily locked"]) {
    await signInToSupplier("customer@example.com", "wrong");
    await page.getByText(text).waitFor();
  }
  await press("Try with a different email");
  await signInToSupplier("addresses@example.com", "simulated-home");
  await page.getByText("You’re signed in").waitFor();
});
