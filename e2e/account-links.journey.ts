import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

async function goToLogin(maker: "Daikin" | "Mixergy") {
  const { page } = phone;
  await press(page, new RegExp(`^${maker}`), "Accept and continue");
  await see(page, `Link your ${maker} account`);
}

/** Answers once the maker's window has closed by itself. */
async function answerMaker(maker: "Daikin" | "Mixergy", way: string) {
  const opened = phone.context.waitForEvent("page");
  await press(phone.page, `Log in to ${maker}`);
  const window: Page = await opened;
  const closed = window.waitForEvent("close");
  // The window may be gone before the browser has told of the press.
  const pressed = window.getByText(way, { exact: true }).click();
  await Promise.all([closed, pressed.catch(() => undefined)]);
}

const findNodes = async (type: string) =>
  (await home.nodes()).filter((node) => node.id.startsWith(type) && node.id !== type);

it("links a heat pump and a tank, which are on the dashboard from then on", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  await goToLogin("Mixergy");
  expect(await findFaults(page)).toEqual([]);
  await answerMaker("Mixergy", "Close this window");
  await answerMaker("Mixergy", "Refuse");
  await see(page, "The sign-in wasn’t completed");
  await answerMaker("Mixergy", "Sign in");
  await see(page, "Your Mixergy and Corvel accounts are now linked");
  await see(page, "You can now view your Mixergy hot water tank");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Done");
  await see(page, "Hot-water tank");

  await press(page, "Menu", "Add a device");
  await goToLogin("Daikin");
  await answerMaker("Daikin", "Sign in");
  await see(page, "Linking your Daikin and Corvel accounts");
  // Whoever turns back hears how it ends, too.
  await press(page, "Back");
  await see(page, "You now have access to all the heating and energy insights of your Daikin products");
  await press(page, "Done");
  await page.reload();
  await see(page, "Hot-water tank", "Heat pump");
  const log = JSON.stringify(await home.log());
  expect(log).toContain("/heat-pumps/register");
  expect(log).not.toContain("4/0A");
});

it("tells of what fails, and leaves a way on", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  await home.setFaults({ on: "http", match: "/tanks/log-in", status: 500, times: 1 });
  await goToLogin("Mixergy");
  await see(page, "We can’t open the sign-in page right now");
  await press(page, "Try again");
  await home.setFaults({ on: "http", match: "/tanks/register", status: 500, times: 1 });
  await answerMaker("Mixergy", "Sign in");
  await see(page, "Linking unsuccessful");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Contact us");
  await page.getByRole("button", { name: /^Call 0/ }).waitFor();
  await press(page, "Cancel", "Try again");
  await answerMaker("Mixergy", "Sign in to an account without devices");
  await see(page, "Your tank isn’t in the Corvel app yet");
  await press(page, "Done");
  expect(await findNodes("hot-water-tank")).toEqual([]);
});

it("takes no code that somebody else has brought", async () => {
  const { page, context } = phone;
  await signIn(page, "new@example.com");
  await goToLogin("Mixergy");
  const stranger = await context.newPage();
  await stranger.goto(`${new URL(page.url()).origin}/signed-in.html?code=4/0Astolen&state=guessed`);
  await until(() => expect(stranger.url()).not.toContain("code="));
  await answerMaker("Mixergy", "Refuse");
  await see(page, "The sign-in wasn’t completed");
  expect(JSON.stringify(await home.log())).not.toContain("/tanks/register");
});
