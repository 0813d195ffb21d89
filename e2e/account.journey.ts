import { setTimeout as wait } from "node:timers/promises";
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import {
  home,
  openPhones,
  press,
  see,
  seeHeading,
  signIn,
  signInOn,
  signOut,
  takesPresses,
  turnAway,
  until,
} from "./phone";

const phone = openPhones();

const isHome = () => see(phone.page, "Elm Road");

async function typeDigits(page: Page, label: string, digits: string) {
  await page.getByLabel(label, { exact: true }).fill(digits);
}

it.each([
  ["sms", "We've sent a 6-digit code to your mobile"],
  ["authenticator", "Your authenticator app shows a 6-digit code"],
  ["code", "We've sent a 6-digit code to your email address"],
])("signs %s in with the right code after a wrong one", async (name, explanation) => {
  const { page } = phone;
  await signIn(page, `${name}@example.com`);
  await see(page, explanation);
  await typeDigits(page, "Verification code", "654321");
  await see(page, "That code isn't right.");
  await typeDigits(page, "Verification code", "123456");
  if (name !== "code") await press(page, "Done");
  await isHome();
});

it("asks for no code on a trusted phone, until the user forgets it", async () => {
  const { page } = phone;
  const trust = page.getByText("Great, this is now a trusted device.");
  await signIn(page, "sms@example.com");
  await typeDigits(page, "Verification code", "123456");
  await trust.waitFor();
  await press(page, "Done", "Close");
  await signOut(page);

  await signIn(page, "sms@example.com");
  await press(page, "Menu");
  expect(await trust.count()).toBe(0);
  await press(page, "Account", "Account security", "Trusted devices", /, Chrome/, "Yes");
  await seeHeading(page, "No trusted devices");
  for (const title of ["Account security", "Account", "Elm Road"]) {
    await page.goBack();
    await seeHeading(page, title);
  }
  await signOut(page);
  await signIn(page, "sms@example.com");
  await page.getByLabel("Verification code", { exact: true }).waitFor();
});

it("proves a number before the second factor is switched on", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  await press(page, "Menu", "Account", "Account security", /Verify your mobile number/, "Save");
  await typeDigits(page, "Verification code", "123456");
  await seeHeading(page, "Your mobile number is verified");

  await home.setFaults({ on: "http", match: "PUT /account/ostrel", status: 500 });
  await page.goBack();
  await press(page, "Switch it on");
  await page.getByText("Something's not right.").waitFor();
  const factor = page.getByRole("switch", { name: "Two Factor Authentication" });
  expect(await factor.getAttribute("aria-checked")).toBe("false");
  await home.setFaults();
  await factor.click();
  await see(page, "Two Factor Authentication is on");
  await press(page, "Done");
  await seeHeading(page, "Account security");
  expect(await page.getByText("Verify your mobile number").count()).toBe(0);
});

it("opens each page of the web account with the user signed in, and comes back from it", async () => {
  const { page } = phone;
  await home.setFlags({ DisableUIMFARestrictions: true });
  await signIn(page);
  await press(page, "Menu", "Account");
  const rows = page.getByRole("button", { name: "Account security" });
  await rows.waitFor();
  for (const name of ["Account details", "Refer a friend", "Change password"]) {
    expect(await page.getByRole("button", { name, disabled: false }).count()).toBe(1);
  }
  const site = page.frameLocator("iframe");
  for (const [row, title] of [
    ["Address book", "Addresses"],
    ["Orders", "Orders and returns"],
    ["Appointments", "Appointments"],
    ["Payment methods", "Payment methods"],
  ] as const) {
    await press(page, row);
    await seeHeading(site, title);
    await see(site, "Olivia is signed in.");
    await takesPresses(page.locator("iframe"));
    await press(site, "Back to the app");
    await page.locator("iframe").waitFor({ state: "detached" });
    await rows.waitFor();
  }
});

it("replaces a forgotten password, and then takes only the new one", async () => {
  const { page } = phone;
  await press(page, "Forgotten Password");
  await page.getByLabel("Forgotten password, 1 of 2.").click();
  await page.getByLabel("Email address").fill("owner@example.com");
  await press(page, "Submit");
  await page.getByLabel("Verification code").fill("123456");
  await page.getByLabel("New password", { exact: true }).fill("brand-new-1");
  await page.getByLabel("Re-enter new password").fill("brand-new-1");
  await press(page, "Submit", "Login");

  await signIn(page);
  await see(page, "Your username or password is incorrect.");
  await signIn(page, "owner@example.com", "brand-new-1");
  await isHome();
});

async function choosePin(page: Page) {
  await home.openLink("pin-lock-settings");
  await typeDigits(page, "Choose a PIN", "2580");
  await typeDigits(page, "Re-enter PIN", "2580");
  await press(page, "Save");
}

async function setPin(page: Page) {
  await choosePin(page);
  await see(page, "Your PIN was successfully changed");
}

it("locks also when the app is closed right after a PIN was chosen", async () => {
  const { page, context } = phone;
  const address = page.url();
  await signIn(page);
  await isHome();
  await home.setFaults({ on: "http", match: "", delayMs: 1000 });
  await choosePin(page);
  await wait(300);
  await page.close();

  const next = await context.newPage();
  await next.goto(address);
  await typeDigits(next, "Enter PIN", "2580");
  await see(next, "Your PIN was successfully changed");
});

it("shows nothing of the home behind the lock until the PIN is right", async () => {
  const { page } = phone;
  await signIn(page);
  await isHome();
  await setPin(page);
  expect(await page.evaluate("JSON.stringify(localStorage)")).not.toContain("Downstairs");
  await page.reload();
  await seeHeading(page, "Enter PIN");
  await page.goBack();
  await home.openLink("account-details");
  await typeDigits(page, "Enter PIN", "1111");
  await see(page, "Incorrect PIN code.");
  expect(await page.getByText("My details").count()).toBe(0);
  await home.report("elm-road-hub-alarm", { "security_lite_configuration_v1.mode": "SOS" });
  await press(page, "Forgot PIN?");
  await wait(2000);
  expect(await page.getByRole("alert").count()).toBe(0);
  await press(page, "Back");
  await typeDigits(page, "Enter PIN", "2580");
  // What was asked for meanwhile opens now.
  await see(page, "My details", "Somebody at home has called for help");
});

it("lets no link back into a home whose session ends at the prompt", async () => {
  const { page } = phone;
  await signIn(page);
  await isHome();
  // The sign-out waits for the last change.
  await home.setFaults({ on: "http", match: "set-pin", delayMs: 6000 });
  await choosePin(page);
  await turnAway(page);
  await press(page, "Forgot PIN?");
  await page.getByText("log out", { exact: true }).click();
  await see(page, "Enter your login details");
  for (const path of ["", "account-details"]) await home.openLink(path);
  // It takes entries once the session has ended.
  await page.getByLabel("Username").fill("Olivia77");
  expect(await page.getByRole("main").count()).toBe(1);
});

it("ends the session after five wrong PINs in all windows, without waiting for the services", async () => {
  const { page, context } = phone;
  await signIn(page);
  await isHome();
  await setPin(page);
  const other = await context.newPage();
  await other.goto(page.url());
  await page.reload();
  await home.setFaults({ on: "http", match: "", silent: true }, { on: "identity", match: "*", silent: true });
  for (const entry of ["1111", "2222", "3333"]) await typeDigits(other, "Enter PIN", entry);
  await wait(500);
  for (const entry of ["4444", "5555"]) await typeDigits(page, "Enter PIN", entry);
  await see(page, "Too many wrong attempts, please log in again");
  expect(await page.getByLabel("Username").isEditable()).toBe(true);
  await other.getByLabel("Username").waitFor();
});

it("locks with another PIN after one was forgotten", async () => {
  const { page } = phone;
  await signIn(page);
  await isHome();
  await setPin(page);
  await page.reload();
  await press(page, "Forgot PIN?");
  await page.getByText("log out", { exact: true }).click();
  await signIn(page);
  await isHome();
  await home.openLink("pin-lock-settings");
  const lock = page.getByRole("switch", { name: "PIN lock" });
  await lock.waitFor();
  expect(await lock.isDisabled()).toBe(true);
  await setPin(page);
  expect(await lock.isChecked()).toBe(true);
});

it("opens the page of a tapped notification in its home", async () => {
  const { page, context } = phone;
  await signInOn(page, "android");
  await isHome();
  const isRegistered = async () =>
    expect((await home.log()).map(({ name }) => name)).toContain("POST /mordell/ostrel/deviceTokens/");
  await until(isRegistered);
  await wait(300);
  await home.push({ homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true });
  await see(page, "My details");

  const address = page.url();
  await page.close();
  await until(async () => expect((await home.phones()).some(({ isAppOpen }) => isAppOpen)).toBe(false));
  await home.push({ homeId: "elm-road", pageId: "Corvel-account-security", userInteraction: true });
  const next = await context.newPage();
  await next.goto(address);
  await see(next, "Account security");
});
