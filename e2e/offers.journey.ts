import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openDial, openPhones, press, see, seeHeading, signIn, takesPresses } from "./phone";

const phone = openPhones();
const DAY = 86_400_000;

async function openOffers() {
  await press(phone.page, "Menu", /^Offers/);
  await seeHeading(phone.page, "Offers");
}
const countReads = async () => (await home.log()).filter(({ name }) => /recommendations/.test(name)).length;

it("tells of an offer until it was seen, and shows what can be had while services fail", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Annexe");
  await press(page, "Menu", "Elm Road", "Harbour View");
  await see(page, "Annexe boiler");

  const faults = ["/recommendations", "/content/", "/customers/"].map((match) => ({
    ...{ on: "http", match, status: 500 },
  }));
  await home.setFaults(...faults);
  await press(page, "Menu");
  await page.getByRole("button", { name: /^Offers.*A warmer start to the season.*New$/ }).waitFor();
  await page.keyboard.press("Escape");
  await openOffers();
  await page.getByRole("link", { name: /^A warmer start to the season/ }).waitFor();
  await page.getByRole("link", { name: "Smart radiator valve" }).waitFor();
  await home.setFaults();
  await page.goBack();

  await openOffers();
  await page.getByRole("link", { name: /^Radiator valves/ }).waitFor();
  await page.getByRole("link", { name: /^Light up your evenings/ }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.goBack();
  // What has come holds for the day.
  const reads = await countReads();
  await openOffers();
  await page.getByRole("link", { name: /^Radiator valves/ }).waitFor();
  await page.goBack();
  expect(await countReads()).toBe(reads);

  await press(page, "Menu");
  await page.getByRole("button", { name: /^Offers.*A warmer start to the season$/ }).waitFor();
});

it("offers a new hub to a home with an old one, and an engineer for its boiler", async () => {
  const { page, context } = phone;
  // The offer of the last month has ended.
  await home.setClock({ now: Date.now() + 31 * DAY });
  await signIn(page);
  await see(page, "Annexe");
  await press(page, "Menu", "Elm Road", "Harbour View");
  await see(page, "Annexe boiler");

  await openDial(page, "Heating");
  await press(page, "Upgrade your Corvel Hub");
  const shop = context.waitForEvent("request", (request) => request.url().includes("/redirect?"));
  await press(page, "Upgrade your Hub");
  expect(new URL((await shop).url()).searchParams.get("redirect")).toMatch(/\/shop$/);
  await press(page, "No thanks");
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
  await page.goBack();

  await press(page, "Menu");
  await page.getByRole("button", { name: "Offers", exact: true }).waitFor();
  await press(page, "Boiler service");
  await takesPresses(page.getByRole("button", { name: "Already with QV?" }));
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Already with QV?");
  await page.frameLocator("iframe").getByText("Olivia is signed in.").waitFor();
  await page.goBack();
  await page.getByRole("button", { name: "Book your Boiler Service" }).waitFor();
  await page.goBack();
  await see(page, "Annexe boiler");
});
