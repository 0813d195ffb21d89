import { expect, it } from "vitest";
import { home, openAddDevice, openPhones, showList, signIn, until } from "./phone";

const phone = openPhones();
const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();
const heading = (name: string) => phone.page.getByRole("heading", { name }).last();

const isHubSearching = async () => {
  const { attributes } = await home.node("Hub", "HUB");
  return attributes["corvel_hub_v1.devicesState"] === "DISCOVERING";
};

async function search(...things: object[]) {
  await home.putOut(...things);
  await signIn(phone.page);
  await openAddDevice(phone.page);
  await startSearch();
}

async function startSearch() {
  for (const name of ["Another heating zone", "Get started", "Start search"]) await press(name);
  await until(async () => expect(await isHubSearching()).toBe(true));
}

it("adds a heating zone with hot water, and names it", async () => {
  const { page } = phone;
  await search({ kind: "zone", model: "ZDW2d" });
  await page.getByText("Receiver", { exact: true }).waitFor();
  await until(async () => expect(await isHubSearching()).toBe(false));
  await press("Continue");
  await page.getByRole("textbox", { name: "Zone name" }).fill("Attic");
  await press("Save");
  await press("Finish");
  await showList(page);
  await page.getByText("Attic").first().waitFor();
  for (const type of ["BOILER_MODULE", "THERMOSTAT_UI", "HEATING"]) {
    await until(() => home.node("Attic", type));
  }
});

it("helps when no thermostat shows up, and begins anew after it was left", async () => {
  const { page } = phone;
  await page.clock.install();
  await search();
  await page.clock.fastForward(600_000);
  await heading("We can't find your thermostat").waitFor();
  await until(async () => expect(await isHubSearching()).toBe(false));
  await press("Contact us");
  await page.getByRole("button", { name: "Email" }).waitFor();
  await press("Cancel");
  await press("Try again");
  await heading("Looking for devices").waitFor();
  await until(async () => expect(await isHubSearching()).toBe(true));
  for (const title of ["Get your thermostat ready", "Add a heating zone"]) {
    await page.goBack();
    await heading(title).waitFor();
  }
  await until(async () => expect(await isHubSearching()).toBe(false));
  await page.goBack();
  await press("Another heating zone");
  await heading("Add a heating zone").waitFor();
});

it("says why a receiver can't be added, and leads back to the menu", async () => {
  await search({ kind: "zone", fails: true });
  await heading("Your receiver can't be added").waitFor();
  await press("Cancel");
  await heading("Choose from an option below").waitFor();
});

it("leads to the support with a receiver that is too old, and with one that can't heat zones", async () => {
  await search({ kind: "zone", version: "00016620" });
  await heading("Here to help").waitFor();
  await press("Back");
  await heading("Choose from an option below").waitFor();
  // What the first search has met doesn't end the next one.
  await home.putOut({ kind: "zone", model: "ZDW2" }, { kind: "zone", model: "ZDW2" });
  await startSearch();
  await heading("Wrong device found").waitFor();
});

it("closes the hub through which it searches when a notification leads to another home", async () => {
  const { page } = phone;
  await search();
  const notification = { homeId: "harbour-view", pageId: "Corvel-account-details", userInteraction: true };
  await home.push(notification);
  await heading("My details").waitFor();
  await until(async () => expect(await isHubSearching()).toBe(false));
  await page.goBack();
  for (const name of [/^Menu/, "Harbour View", "Elm Road"]) await press(name);
  await page.getByText("Alarm off").waitFor();
  await home.openLink("install");
  await press("Another heating zone");
  await heading("Add a heating zone").waitFor();
});
