/*
 * Sets up the first hub of a home by its Hub ID, and checks the ways into and out of that set-up.
 * openHubId walks from the choice of what to install to the field for the ID and hands it to the
 * test, which types in it and goes on from there. The last test starts from the dashboard instead,
 * once as a user who may add devices and once as a guest who may not.
 */
import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, showList, signIn, signOut } from "./phone";

const phone = openPhones();

async function openHubId() {
  const { page } = phone;
  await press(page, "Corvel Hub");
  // Tapping twice goes on once.
  await page.getByRole("button", { name: "Start" }).dblclick();
  await press(page, "OK", "Done");
  // This is a locator, not an element: it looks the field up anew at each use, and so still works
  // after the page has been laid out again.
  return page.getByRole("textbox", { name: "Hub ID" });
}

it("claims the first hub of a home, after a Hub ID that nobody knows", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  const field = await openHubId();
  // The keys arrive one by one, as from a keyboard, whereas fill puts in the whole text at once.
  await field.pressSequentially("abcx123");
  await page.keyboard.press("Enter");
  await press(page, "Enter");
  await see(page, /^Your Hub ID is not recognised/);
  await press(page, "Contact Us");
  await page.getByRole("button", { name: "Call" }).waitFor();
  await press(page, "Cancel");

  await field.fill("HUB-123");
  // The phone may be turned meanwhile.
  await page.setViewportSize({ width: 844, height: 390 });
  // The field drops the hyphen, making HUB123 of HUB-123, and keeps its text through the turn.
  expect(await field.inputValue()).toBe("HUB123");
  await press(page, "Enter");
  await page.getByRole("button", { name: /^Install Corvel Devices/ }).waitFor();
  // The count doesn't wait, so the line before has to make sure that the page is there.
  expect(await page.getByRole("button", { name: /^Corvel Hub\./ }).count()).toBe(0);
  // The lookup is the check, as it rejects when the home has no such node.
  await home.node("Hub", "HUB");
  // What was typed in stays out of all reports.
  expect(JSON.stringify(await home.log())).not.toMatch(/HUB-?123|ABC-?123/);
});

it("goes back step by step, and begins anew", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  await (await openHubId()).fill("ABC");
  for (const text of ["Connect your hub", "Connect the hub to a socket and to your router"]) {
    await page.goBack();
    await see(page, text);
  }
  await press(page, "Back");
  await see(page, "Let's set up your hub");
  await press(page, "Back");
  expect(await (await openHubId()).inputValue()).toBe("");
});

it("leads from the dashboard to what can be added, and keeps that closed for a guest", async () => {
  const { page } = phone;
  const title = page.getByRole("heading", { name: "Choose from an option below" });
  await signIn(page);
  await showList(page);
  await press(page, "Add a device");
  await title.waitFor();
  await press(page, /^Corvel Active Heating/);
  await seeHeading(page, "What do you want to add?");
  await page.goBack();
  await title.waitFor();
  await page.goBack();
  await seeHeading(page, "Devices");

  await signOut(page);
  await signIn(page, "guest@example.com");
  await press(page, "Menu", "Add a device");
  await title.waitFor();
  // An ordinary click would wait for the entry to become usable and time out. Forced, it is made
  // regardless, and the check below shows that it leads nowhere.
  await page.getByText("Corvel Active Heating").click({ force: true });
  expect(await page.getByRole("heading", { name: "What do you want to add?" }).count()).toBe(0);
});
