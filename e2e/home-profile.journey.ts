/*
 * Fills in the home profile of a second home and checks how its saving copes with success, delay
 * and refusal. The first round of answers goes out as one write; later, each changed answer is a
 * write of its own. Faults are matched to that one PUT, and the home's log tells how many were
 * made. Both tests sign in and then use openChecklist, which switches homes first.
 */
import { expect, it } from "vitest";
import { home, openDial, openPhones, press, see, seeHeading, signIn, tellOfHome } from "./phone";

const phone = openPhones();
const PROFILE_WRITE = "PUT /homes/home/home/harbour-view/profile";

/**
 * Counts attempts, whether or not the service took them.
 */
const profileWrites = async () => (await home.log()).filter(({ name }) => name === PROFILE_WRITE).length;

async function openChecklist() {
  const { page } = phone;
  await press(page, "Menu", "Elm Road");
  await page.getByText("Harbour View").last().click();
  await see(page, "Annexe boiler");
  await openDial(page, "Heating");
  await press(page, "Set up Corvel Warm Wise", "Get started");
  await see(page, "Tell us about your home");
}

it("takes all answers at once, also after a failure, and then each by itself", async () => {
  const { page } = phone;
  await signIn(page);
  await openChecklist();
  await press(page, /^Home profile/);
  // Only the first write fails, so pressing Next again succeeds without any further change of the
  // faults.
  await home.setFaults({ on: "http", match: PROFILE_WRITE, status: 500, times: 1 });
  await tellOfHome(page);
  await see(page, "Your answers couldn’t be saved");
  await press(page, "Go back");
  // The failure must not cost the user the answers already given.
  expect(await page.getByRole("checkbox", { name: /^Both gas and electric cooker/ }).isChecked()).toBe(true);
  await press(page, "Next");
  await see(page, "Thank you");
  await press(page, "Done");
  await see(page, "Home profile completed");
  // One write that failed and one that was taken. A write for each answer would give a higher
  // count.
  expect(await profileWrites()).toBe(2);

  await press(page, /^Home profile/);
  const change = async (question: RegExp, answer: string) => {
    await press(page, question);
    await page.getByText(answer, { exact: true }).click();
    await press(page, "Confirm");
  };
  // The first answer is held up for a second, so the second is confirmed while the first is still
  // under way. Both must stand at the end: neither may overwrite the other with an older profile.
  await home.setFaults({ on: "http", match: PROFILE_WRITE, delayMs: 1000, times: 1 });
  await change(/^Type of home/, "Detached");
  await change(/^Number of bedrooms/, "Two bedrooms");
  await page.getByRole("button", { name: /^Type of home.*Detached/ }).waitFor();
  await page.getByRole("button", { name: /^Number of bedrooms.*Two bedrooms/ }).waitFor();

  await home.setFaults({ on: "http", match: PROFILE_WRITE, status: 500, times: 1 });
  await change(/^Cooker type/, "Gas cooker");
  await see(page, /^Something went wrong while trying to update the profile data/);
  // A refused change falls back to the answer that was last saved.
  await page.getByRole("button", { name: /^Cooker type.*Both gas and electric cooker/ }).waitFor();
});

it("leads to the page for homes with several zones when the service refuses one", async () => {
  const { page } = phone;
  await signIn(page);
  await openChecklist();
  await press(page, /^Home profile/);
  await home.setFaults({ on: "http", match: PROFILE_WRITE, refuse: "HCC_MULTIZONE_USER" });
  await tellOfHome(page);
  await seeHeading(page, /zone/i);
  // The page about zones was put on top of the failed saving, so going back shows that failure.
  await page.goBack();
  await see(page, "Your answers couldn’t be saved");
});
