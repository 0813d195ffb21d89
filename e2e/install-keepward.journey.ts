import { expect, it } from "vitest";
import { home, openAddDevice, openPhones, signIn, until } from "./phone";

const phone = openPhones();

const press = async (...names: (string | RegExp)[]) => {
  for (const name of names) await phone.page.getByRole("button", { name }).last().click();
};
const title = (name: string) => phone.page.getByRole("heading", { name }).waitFor();
const KEEPWARD = /^Install Corvel Keepward/;

async function openKeepward() {
  await openAddDevice(phone.page);
  await press(KEEPWARD);
  await title("Is this your address?");
}

async function enterHubId(code: string) {
  await press(/^Corvel Hub\./, "Get started", "Next", "Next");
  await phone.page.getByRole("textbox", { name: "Hub ID" }).fill(code);
  await press("Next");
  await title("Corvel Tavik 2 Hub setup complete");
  await press("Install another device");
}

/** Through the siren's introduction to the end of its set-up. */
async function addSiren(place: string) {
  await press(/^Siren/, "Get started", "Next", "Skip");
  await title("Siren successfully paired");
  await press("Next", place);
  await title("Your Siren is ready");
}

const alarms = async () => (await home.nodes()).filter(({ type }) => type === "SECURITY_SERVICE");

it("gives a new household its hub and its alarm, once the account is secure", async () => {
  const { page } = phone;
  await home.putOut({ kind: "siren" });
  await signIn(page, "new@example.com");
  await page.getByRole("button", { name: KEEPWARD }).click();
  await page.getByText("40 Mill Lane?").waitFor();
  await press("Yes", "Verify now");

  // Whoever turns back finds the question as it was.
  await title("Verify your mobile number");
  await page.goBack();
  await press("Verify now", "Save");
  await page.getByRole("textbox").last().fill("123456");
  await title("Your account is secure");
  await press("Continue", "No, I'm installing it myself", "Get started");

  await enterHubId("HUB123");
  await title("What do you want to set up?");
  expect((await alarms()).length).toBe(1);
  await addSiren("Garage");
  expect((await alarms()).length).toBe(2);
  await press("Exit Keepward setup");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
}, 120_000);

it("puts a hub that can run an alarm in the place of an old one", async () => {
  const { page } = phone;
  await home.putOut({ kind: "hub", code: "NEW-222", migration: { minutes: 0 } });
  await signIn(page);
  await press(/^Menu/, "Elm Road", "Harbour View");
  await title("Harbour View");
  await openKeepward();
  // It isn't the user's first home, so the account's address would be the wrong one.
  await page.getByText("3 Harbour View, Falmouth?").waitFor();
  await press("Yes", "Continue", "Continue", "No, I'm installing it myself", "Get started");
  page.setDefaultTimeout(60_000);
  await enterHubId("NEW222");
  await title("What do you want to set up?");
}, 120_000);

it("takes what the home has already into the alarm", async () => {
  const { page } = phone;
  await signIn(page);
  await openKeepward();
  await press("Yes", "Continue", "Continue", "No, I'm installing it myself", "Get started");
  await press(/^Devices you already have/, /^Hallway\. Camera/);
  await title("Your device is part of Keepward");
  await press("Set up another device");
  await title("Which device do you want to add to your Keepward?");
  await until(async () => {
    expect(await page.getByRole("button", { name: /^Hallway\. Camera/ }).count()).toBe(0);
  });
  await page.goBack();
  await press("Exit");
  await page.getByRole("button", { name: /^Menu/ }).waitFor();
}, 60_000);

it("goes on after two-factor authentication couldn't be switched on", async () => {
  const { page } = phone;
  await signIn(page);
  await openKeepward();
  await home.setFaults({ on: "http", match: "PUT /account/ostrel/users", status: 500 });
  await press("Yes", "Continue");
  await title("Something went wrong");
  await press("Try again");
  await page.getByText("That didn't work. Please try again later.").waitFor();
  await home.setFaults();
  await press("Try again");
  await title("Your account is secure");
});
