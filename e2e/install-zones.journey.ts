import { expect, it, vi } from "vitest";
import { home, openPhones, showList, signIn } from "./phone";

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
  await showList(phone.page);
  for (const name of ["Add a device", "Another heating zone", "Get started"]) await press(name);
  await press("Start search");
  await vi.waitFor(async () => expect(await isHubSearching()).toBe(true));
}

it("adds a heating zone with hot water, and names it", async () => {
  const { page } = phone;
  await search({ kind: "zone", model: "ZDW2d" });
  await page.getByText("Receiver", { exact: true }).waitFor();
  await vi.waitFor(async () => expect(await isHubSearching()).toBe(false));
  await press("Continue");
  await page.getByRole("textbox", { name: "Zone name" }).fill("Attic");
  await press("Save");
  await press("Finish");
  await page.getByText("Attic").first().waitFor();
  for (const type of ["BOILER_MODULE", "THERMOSTAT_UI", "HEATING"]) {
    await vi.waitFor(() => home.node("Attic", type), 5000);
  }
});

it("helps when no thermostat shows up, and begins anew after it was left", async () => {
  const { page } = phone;
  await page.clock.install();
  await search();
  await page.clock.fastForward(600_000);
  await heading("We can't find your thermostat").waitFor();
  await vi.waitFor(async () => expect(await isHubSearching()).toBe(false));
  await press("Contact us");
  await page.getByRole("button", { name: "Email" }).waitFor();
  await press("Cancel");
  await press("Try again");
  await heading("Looking for devices").waitFor();
  await vi.waitFor(async () => expect(await isHubSearching()).toBe(true));
  for (const title of ["Get your thermostat ready", "Add a heating zone"]) {
    await page.goBack();
    await heading(title).waitFor();
  }
  await vi.waitFor(async () => expect(await isHubSearching()).toBe(false));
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
