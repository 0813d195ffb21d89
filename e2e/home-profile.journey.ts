import { expect, it } from "vitest";
import { home, openDial, openPhones, signIn, tellOfHome } from "./phone";

const phone = openPhones();
const PROFILE_WRITE = "PUT /homes/home/home/harbour-view/profile";

const press = (name: string | RegExp) => phone.page.getByRole("button", { name, exact: true }).last().click();
const profileWrites = async () => (await home.log()).filter(({ name }) => name === PROFILE_WRITE).length;

async function openChecklist() {
  const { page } = phone;
  for (const name of [/^Menu/, "Elm Road"]) await press(name);
  await page.getByText("Harbour View").last().click();
  await page.getByText("Annexe boiler").waitFor();
  await openDial(page, "Heating");
  await press("Set up Corvel Warm Wise");
  await press("Get started");
  await page.getByText("Tell us about your home").waitFor();
}

it("takes all answers at once, also after a failure, and then each by itself", async () => {
  const { page } = phone;
  await signIn(page);
  await openChecklist();
  await press(/^Home profile/);
  await home.setFaults({ on: "http", match: PROFILE_WRITE, status: 500, times: 1 });
  await tellOfHome(page);
  await page.getByText("Your answers couldn’t be saved").waitFor();
  await press("Go back");
  expect(await page.getByRole("checkbox", { name: /^Both gas and electric cooker/ }).isChecked()).toBe(true);
  await press("Next");
  await page.getByText("Thank you").waitFor();
  await press("Done");
  await page.getByText("Home profile completed").waitFor();
  expect(await profileWrites()).toBe(2);

  await press(/^Home profile/);
  const change = async (question: RegExp, answer: string) => {
    await press(question);
    await page.getByText(answer, { exact: true }).click();
    await press("Confirm");
  };
  await home.setFaults({ on: "http", match: PROFILE_WRITE, delayMs: 1000, times: 1 });
  await change(/^Type of home/, "Detached");
  await change(/^Number of bedrooms/, "Two bedrooms");
  await page.getByRole("button", { name: /^Type of home.*Detached/ }).waitFor();
  await page.getByRole("button", { name: /^Number of bedrooms.*Two bedrooms/ }).waitFor();

  await home.setFaults({ on: "http", match: PROFILE_WRITE, status: 500, times: 1 });
  await change(/^Cooker type/, "Gas cooker");
  await page.getByText(/^Something went wrong while trying to update the profile data/).waitFor();
  await page.getByRole("button", { name: /^Cooker type.*Both gas and electric cooker/ }).waitFor();
});

it("leads to the page for homes with several zones when the service refuses one", async () => {
  const { page } = phone;
  await signIn(page);
  await openChecklist();
  await press(/^Home profile/);
  await home.setFaults({ on: "http", match: PROFILE_WRITE, refuse: "HCC_MULTIZONE_USER" });
  await tellOfHome(page);
  await page.getByRole("heading", { name: /zone/i }).waitFor();
  await page.goBack();
  await page.getByText("Your answers couldn’t be saved").waitFor();
});
