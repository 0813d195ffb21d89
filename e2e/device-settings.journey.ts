import { expect, it } from "vitest";
import { home, openPhones, signIn, until } from "./phone";

const phone = openPhones();

const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();

async function manageDevices(username?: string) {
  const { page } = phone;
  await signIn(page, username);
  await press(/^Menu/);
  await press("Manage devices");
  await page.getByRole("heading", { name: "Manage devices" }).waitFor();
}

it("renames a zone, lets a sensor join the alarm and removes a plug, as the home then holds it", async () => {
  const { page } = phone;
  await manageDevices();

  await press(/^Downstairs\./);
  await press("Rename device");
  await page.getByRole("textbox").fill("Ground floor");
  await press("Save");
  await page.getByText("Device name changed successfully").last().waitFor();
  for (const type of ["HEATING", "BOILER_MODULE", "THERMOSTAT_UI"]) {
    await until(() => home.node("Ground floor", type));
  }
  await page.goBack();

  await press(/^Kitchen window\./);
  await press("Keepward. Off");
  await page.getByRole("switch").click();
  const members = async () => (await home.node("Alarm", "SECURITY")).attributes["links_v1.links"];
  await expect.poll(members).toContainEqual(expect.objectContaining({ boundNode: "kitchen-window-sensor" }));
  await page.getByRole("radio", { name: "Kitchen" }).click();
  const placeOf = async () => (await home.node("Kitchen window", "")).attributes["descriptor_v1.labels"];
  await expect.poll(placeOf).toEqual(["Kitchen"]);
  await page.goBack();
  await page.getByRole("button", { name: "Keepward. On" }).waitFor();
  await page.goBack();

  await press(/^Lamp\./);
  await press("Remove device");
  await press("Remove from account");
  // The list is where the user came from.
  await page.getByRole("heading", { name: "Manage devices" }).waitFor();
  await page.getByText("Device successfully removed").last().waitFor();
  await page.getByRole("button", { name: /^Lamp\./ }).waitFor({ state: "detached" });
  await until(() => expect(home.node("Lamp", "")).rejects.toThrow("no"));
});

it("keeps how a leak sensor raises alerts, and takes a refused choice back", async () => {
  const { page } = phone;
  const channel = (name: string, checked: boolean) => page.getByRole("checkbox", { name, checked });
  await manageDevices();
  await press(/^Leak sensor\./);
  await home.setFaults({ on: "http", match: "leak-notifications", status: 500 });
  await press("Notifications");
  await page.getByText("We couldn't find out what you have chosen.").waitFor();
  expect(await page.getByRole("checkbox").count()).toBe(0);
  await home.setFaults();
  await press("Try again");
  await channel("Email", false).press("Space");
  await channel("Email", true).waitFor();
  await expect.poll(async () => (await home.log()).at(-1)?.name).toMatch(/^POST .*leak-notifications$/);

  await home.setFaults({ on: "http", match: "POST /1.0/leak-detector", status: 500 });
  await channel("Text message", false).click();
  await page.getByText("Sorry, your changes were not saved. Please try again.").waitFor();
  await channel("Text message", false).waitFor();
  await page.goBack();
  await press("Notifications");
  await channel("Email", true).waitFor();
});

it("resets a camera once the user has confirmed it, and says when it can't", async () => {
  const { page } = phone;
  const presence = async () =>
    (await home.node("Garden", "CAMERA")).attributes["physical_device_v1.presence"];
  const reset = async () => {
    await press("Reset");
    // The same word confirms it.
    await press("Reset");
  };
  await manageDevices();
  await press(/^Garden\./);
  await press("Reset camera");
  await home.setFaults({ on: "http", match: "/commands", status: 500 });
  await reset();
  await page.getByText("We couldn't reset your camera. Please try again.").waitFor();
  expect(await presence()).toBe("PRESENT");
  await home.setFaults();
  await reset();
  await page.getByText("Your camera is being reset. It'll be back in a few minutes.").waitFor();
  expect(await presence()).toBe("ABSENT");
});

it("shows a guest the devices, and keeps their settings closed", async () => {
  const { page } = phone;
  await manageDevices("guest@example.com");
  await page.getByText("Annexe").last().waitFor();
  await page.getByText("Annexe").last().click({ force: true });
  expect(await page.getByRole("heading", { name: "Settings" }).count()).toBe(0);
});
