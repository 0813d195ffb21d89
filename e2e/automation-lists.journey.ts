import { expect, it } from "vitest";
import { home, openPhones, showList, signIn } from "./phone";

const phone = openPhones();

const press = (name: string | RegExp) => phone.page.getByRole("button", { name, exact: true }).last().click();

const countAlerts = () => phone.page.getByText("Sorry, something is not right.").count();

it("leads from a plug to what it could do, and shows what the home holds after each refusal", async () => {
  const { page } = phone;
  const kettle = (checked: boolean) => page.getByRole("switch", { name: "Kettle on", checked });
  await signIn(page);
  await showList(page);
  await press(/^Lamp/);
  await page.getByRole("tab", { name: /^Actions/ }).click();
  await kettle(true).waitFor();
  await press("Add an action");
  await press("Plugs off");
  for (const text of ["Personalise", "Choose an action"]) {
    await page.getByText(text).waitFor();
    await press("Back");
    await page.getByText(text).waitFor({ state: "detached" });
  }
  await press("Back");

  await press(/^Menu/);
  await press("Actions");
  await home.setFaults(
    { on: "http", match: "PUT /1.0/actions", status: 500 },
    { on: "http", match: "DELETE /1.0/actions", status: 500 },
  );
  await kettle(true).click();
  await kettle(false).waitFor();
  await kettle(true).waitFor();
  await expect.poll(countAlerts).toBe(1);
  await press("Remove Kettle on");
  await press("Delete");
  const requests = async () => (await home.log()).map(({ name }) => name).join();
  await expect.poll(requests).toMatch(/DELETE [^,]*kettle-on/);
  expect(await countAlerts()).toBe(1);

  await home.setFaults();
  await kettle(true).click();
  const removal = page.getByRole("button", { name: "Remove Lights out" });
  await removal.click();
  await press("Delete");
  await removal.waitFor({ state: "detached" });
  const kept = async () => (await home.actions()).find(({ name }) => name === "Kettle on");
  await expect.poll(kept).toMatchObject({ enabled: false });
  await page.reload();
  await press(/^Menu/);
  await press("Actions");
  await kettle(false).waitFor();
  expect(await removal.count()).toBe(0);
});

it("says what a home lacks for an action, and leads to the shop", async () => {
  const { page, context } = phone;
  await signIn(page);
  for (const name of [/^Menu/, "Elm Road", "Harbour View"]) await press(name);
  await page.getByRole("heading", { name: "Harbour View" }).waitFor();
  for (const name of [/^Menu/, "Actions", "Add an action", "Light at the door"]) await press(name);
  await press("Find out more");
  await page.getByText("This action needs a sensor that notices when a door or a window opens.").waitFor();
  const opened = context.waitForEvent("page");
  await page.getByRole("link", { name: "Go to the shop" }).click();
  const shop = await opened;
  await expect.poll(() => shop.url()).toContain("sensors");
});
