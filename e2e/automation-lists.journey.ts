import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, showList, signIn } from "./phone";

const phone = openPhones();

const countAlerts = () => phone.page.getByText("Sorry, something is not right.").count();

it("leads from a plug to what it could do, and shows what the home holds after each refusal", async () => {
  const { page } = phone;
  const kettle = (checked: boolean) => page.getByRole("switch", { name: "Kettle on", checked });
  await signIn(page);
  await showList(page);
  await press(page, "Lamp", "Actions tab");
  await kettle(true).waitFor();
  await press(page, "Add an action", "Plugs off");
  for (const text of ["Personalise", "Choose an action"]) {
    await see(page, text);
    await press(page, "Back");
    await page.getByText(text).waitFor({ state: "detached" });
  }
  await press(page, "Back");

  await press(page, "Menu", "Actions");
  await home.setFaults(
    { on: "http", match: "PUT /1.0/actions", status: 500 },
    { on: "http", match: "DELETE /1.0/actions", status: 403 },
  );
  await kettle(true).click();
  await kettle(false).waitFor();
  await kettle(true).waitFor();
  await expect.poll(countAlerts).toBe(1);
  await press(page, "Remove Kettle on", "Delete");
  const requests = async () => (await home.log()).map(({ name }) => name).join();
  await expect.poll(requests).toMatch(/DELETE [^,]*kettle-on/);
  expect(await countAlerts()).toBe(1);

  await home.setFaults();
  await kettle(true).click();
  const removal = page.getByRole("button", { name: "Remove Lights out" });
  await removal.click();
  await press(page, "Delete");
  await removal.waitFor({ state: "detached" });
  const kept = async () => (await home.actions()).find(({ name }) => name === "Kettle on");
  await expect.poll(kept).toMatchObject({ enabled: false });
  await page.reload();
  await press(page, "Menu", "Actions");
  await kettle(false).waitFor();
  expect(await removal.count()).toBe(0);
});

it("sends a switch that was turned just before the page is loaded anew", async () => {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Actions");
  await home.setFaults({ on: "http", match: "GET /1.0/actions", delayMs: 60_000 });
  await page.getByRole("switch", { name: "Kettle on", checked: true }).click();
  await page.getByRole("switch", { name: "Kettle on", checked: false }).waitFor();
  const requests = async () => (await home.log()).map(({ name }) => name).join();
  await expect.poll(requests).toMatch("GET /1.0/actions");
  await page.reload();
  await home.setFaults();
  const kettle = async () => (await home.actions()).find(({ name }) => name === "Kettle on");
  await expect.poll(kettle).toMatchObject({ enabled: false });
});

it("says what a home lacks for an action, and leads to the shop", async () => {
  const { page, context } = phone;
  await signIn(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await press(page, "Menu", "Actions", "Add an action", "Light at the door", "Find out more");
  await see(page, "This action needs a sensor that notices when a door or a window opens.");
  const opened = context.waitForEvent("page");
  await press(page, "Go to the shop");
  const shop = await opened;
  await expect.poll(() => shop.url()).toContain("sensors");
});
