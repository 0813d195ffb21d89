/*
 * Walks through the alarm pages as a user would: arming and cancelling, paging through the history
 * and filtering it, a failed read, and the guided tour. Each test goes through openSecurity, which
 * leaves the page on a disarmed alarm. The two tests on faults and tours change how requests are
 * answered before they sign in, because the pages under test read that data afterwards.
 */
import type { BrowserContext, Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openOtherPhone, openPhones, press, see, seeHeading, signIn, toggle } from "./phone";

const phone = openPhones();

type Name = string | RegExp;
/**
 * The default page is looked up at each call, so this follows phone.page even though the function
 * is made when the module loads. Playwright ignores exact when the name is a regular expression.
 */
const button = (name: Name, page = phone.page) => page.getByRole("button", { name, exact: true });

async function openSecurity(page = phone.page) {
  await signIn(page);
  await press(page, "Menu");
  await toggle(page, "Keepward");
  await button("Home. Alarm off", page).waitFor();
}

it("asks before it arms the alarm, and takes it back while the household leaves", async () => {
  const { page } = phone;
  await openSecurity();
  // The second press on "Home. Alarm off" finds its button only if Cancel has left the mode as it
  // was.
  await press(page, "Home. Alarm off", "Sleep", "Cancel", "Home. Alarm off", "Away", "Set to Away");
  await see(page, "Away: arming");
  await press(page, "Cancel");
  await button("Home. Alarm off").waitFor();
});

it("goes back in the alarm's history page by page, and shows one kind alone", async () => {
  const { page } = phone;
  await openSecurity();
  await press(page, "Timeline tab");
  const changes = page.getByText("Mode changed to Home");
  await changes.first().waitFor();
  // Counted before the scroll, because the scroll is what brings older entries in. Counted later,
  // they could already be included and the poll would wait for yet another page.
  const count = await changes.count();
  await changes.last().scrollIntoViewIfNeeded();
  await expect.poll(() => changes.count()).toBeGreaterThan(count);

  await press(page, "Filter by", "Alarms", "Done");
  // Wait for an alarm entry first: a count of zero alone would also hold while the filtered list
  // is still empty.
  await see(page, /^Lasted/);
  await expect.poll(() => changes.count()).toBe(0);
});

it("tells that the alarm's history couldn't be read, and reads it when asked to", async () => {
  const { page } = phone;
  await home.setFaults({ on: "http", match: "security/timeline", status: 500 });
  await openSecurity();
  await press(page, "Timeline tab");
  await see(page, "The timeline couldn't be read.");
  await home.setFaults();
  await press(page, "Try again");
  await see(page, "Mode changed to Home");
});

/** Nobody has led the user around yet, as far as the account knows. */
const startWithoutTours = (context: Pick<BrowserContext, "route">) =>
  context.route("**/attributes/app-settings*", async (route) => {
    // Writes go through untouched, so the account does record which tours were seen.
    if (route.request().method() !== "GET") return route.continue();
    const response = await route.fetch();
    // The answer is spread last, so the empty list is only a default. An answer without
    // seen_guides gets [], while one with ["x"] keeps ["x"], which is how the second phone can
    // know of the finished tour.
    return route.fulfill({ response, json: { seen_guides: [], ...(await response.json()) } });
  });

const tip = (name: string, page: Page) => page.getByRole("heading", { name, exact: true });

it("leads a new user around once, on whatever phone, and again when asked to", async () => {
  const { page, context } = phone;
  await startWithoutTours(context);
  await openSecurity();
  await tip("Change the mode", page).waitFor();
  await press(page, "Next");
  await tip("Your devices", page).waitFor();
  await press(page, "Close", "Go back");
  await tip("Your devices", page).waitFor();
  await press(page, "Close", "Exit tour");
  await tip("Your devices", page).waitFor({ state: "detached" });

  const otherPage = await openOtherPhone(phone);
  await startWithoutTours(otherPage.context());
  await openSecurity(otherPage);
  // Absence can't be waited for, so the tip gets a second and a half in which it could wrongly
  // appear.
  await otherPage.waitForTimeout(1500);
  expect(await tip("Change the mode", otherPage).count()).toBe(0);

  await press(otherPage, "Menu", "Help", "Keepward help", "Take the tour again");
  for (const name of ["Change the mode", "Your devices", "What has happened", "Menu"]) {
    await tip(name, otherPage).waitFor();
    await press(otherPage, "Next");
  }
  await seeHeading(otherPage, "Keepward settings");
  await tip("The modes", otherPage).waitFor();
  await press(otherPage, "Done");
  await tip("The modes", otherPage).waitFor({ state: "detached" });
});
