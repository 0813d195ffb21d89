import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, signIn, until } from "./phone";

const phone = openPhones();

async function manageDevices(username?: string) {
  const { page } = phone;
  await signIn(page, username);
  await press(page, "Menu", "Manage devices");
  await seeHeading(page, "Manage devices");
}

it("renames a zone, lets a sensor join the alarm and removes a plug, as the home then holds it", async () => {
  const { page } = phone;
  await manageDevices();

  await press(page, "Downstairs", "Rename device");
  await page.getByRole("textbox").fill("Ground floor");
  await press(page, "Save");
  await see(page, "Device name changed successfully");
  for (const type of ["HEATING", "BOILER_MODULE", "THERMOSTAT_UI"]) {
    await until(() => home.node("Ground floor", type));
  }
  await page.goBack();

  await press(page, "Kitchen window", "Keepward. Off");
  await page.getByRole("switch").click();
  const members = async () => (await home.node("Alarm", "SECURITY")).attributes["links_v1.links"];
  await expect.poll(members).toContainEqual(expect.objectContaining({ boundNode: "kitchen-window-sensor" }));
  await press(page, "Kitchen");
  const placeOf = async () => (await home.node("Kitchen window", "")).attributes["descriptor_v1.labels"];
  await expect.poll(placeOf).toEqual(["Kitchen"]);
  await page.goBack();
  await page.getByRole("button", { name: "Keepward. On" }).waitFor();
  // There is nothing to go forward to.
  await page.goForward();
  await page.goBack();

  await press(page, "Lamp", "Remove device", "Remove from account");
  // The list is where the user came from.
  await seeHeading(page, "Manage devices");
  await see(page, "Device successfully removed");
  await page.getByRole("button", { name: /^Lamp\./ }).waitFor({ state: "detached" });
  await until(() => expect(home.node("Lamp", "")).rejects.toThrow("no"));
});

it("keeps how a leak sensor raises alerts, and takes a refused choice back", async () => {
  const { page } = phone;
  const channel = (name: string, checked: boolean) => page.getByRole("checkbox", { name, checked });
  await manageDevices();
  await press(page, "Leak sensor");
  await home.setFaults({ on: "http", match: "leak-notifications", status: 500 });
  await press(page, "Notifications");
  await see(page, "We couldn't find out what you have chosen.");
  expect(await page.getByRole("checkbox").count()).toBe(0);
  await home.setFaults();
  await press(page, "Try again");
  await channel("Email", false).press("Space");
  await channel("Email", true).waitFor();
  await expect.poll(async () => (await home.log()).at(-1)?.name).toMatch(/^POST .*leak-notifications$/);

  await home.setFaults({ on: "http", match: "POST /1.0/leak-detector", status: 500 });
  await channel("Text message", false).click();
  await page.getByText("Sorry, your changes were not saved. Please try again.").waitFor();
  await channel("Text message", false).waitFor();
  await page.goBack();
  await press(page, "Notifications");
  await channel("Email", true).waitFor();
});

it("resets a camera once the user has confirmed it, and says when it can't", async () => {
  const { page } = phone;
  const presence = async () =>
    (await home.node("Garden", "CAMERA")).attributes["physical_device_v1.presence"];
  const reset = async () => {
    await press(page, "Reset");
    // The same word confirms it.
    await press(page, "Reset");
  };
  await manageDevices();
  await press(page, "Garden", "Reset camera");
  await home.setFaults({ on: "http", match: "/commands", status: 500 });
  await reset();
  await see(page, "We couldn't reset your camera. Please try again.");
  expect(await presence()).toBe("PRESENT");
  await home.setFaults();
  await reset();
  await see(page, "Your camera is being reset. It'll be back in a few minutes.");
  expect(await presence()).toBe("ABSENT");
});

it("shows a guest the devices, and keeps their settings closed", async () => {
  const { page } = phone;
  await manageDevices("guest@example.com");
  await see(page, "Annexe");
  await page.getByText("Annexe").last().click({ force: true });
  expect(await page.getByRole("heading", { name: "Settings" }).count()).toBe(0);
});
