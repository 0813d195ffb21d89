import type { Page } from "playwright-core";
import { afterEach, expect, it } from "vitest";
import { findControl, home, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

/** The middle of a text that can be seen; nothing while it lies on another page. */
async function find(name: string, page = phone.page) {
  const box = await page.getByText(name, { exact: true }).first().boundingBox();
  const middle = box && { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  return middle && middle.x > 0 && middle.x < 390 ? middle : undefined;
}
const seen = (name: string, page?: Page) => until(async () => expect(await find(name, page)).toBeDefined());
const turnTo = (number: number, page = phone.page) => press(page, new RegExp(`^${number} of`));

/** Holds a cell at the right edge until the page turns, and drops it in the middle of the next one. */
async function moveToNextPage(name: string, neighbour: string) {
  const { mouse } = phone.page;
  const { x, y } = (await find(name)) ?? { x: 0, y: 0 };
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(385, y + 20, { steps: 10 });
  await seen(neighbour);
  // The page has come to rest when its cells do.
  const cell = await phone.page.getByText(neighbour, { exact: true }).first().elementHandle();
  await cell?.waitForElementState("stable");
  const target = (await find(neighbour)) ?? { x: 0, y: 0 };
  await mouse.move(target.x, target.y, { steps: 10 });
  await mouse.up();
  await until(async () => {
    const dropped = await find(name);
    expect(Math.abs((dropped?.y ?? 0) - target.y)).toBeLessThan(2);
  });
}

const otherPhones: Page[] = [];
// They would take part in the next journey.
afterEach(() => Promise.all(otherPhones.splice(0).map((page) => page.close())));

async function openOtherPhone() {
  const page = (await phone.context.browser()?.newPage({ viewport: { width: 390, height: 844 } })) as Page;
  otherPhones.push(page);
  await page.goto(phone.page.url());
  await openDashboard(page);
  return page;
}

async function openDashboard(page = phone.page) {
  await page.addLocatorHandler(page.getByText("Water Usage Insights"), () => press(page, "Close"));
  await signIn(page);
  await page.getByRole("button", { name: "Edit", exact: true }).waitFor();
}

async function finish() {
  await press(phone.page, "Done");
  await phone.page.getByRole("button", { name: "Edit", exact: true }).waitFor();
}

/** How often the home was asked for something. */
const count = async (request: RegExp) => (await home.log()).filter(({ name }) => request.test(name)).length;
const countSaves = () => count(/^POST .*user-owner\/attributes\/dashboard-config/);

it("keeps a cell where it was dragged, once that is saved, on every phone of the user", async () => {
  await openDashboard();
  await press(phone.page, "Edit");
  await moveToNextPage("Annexe", "Hot water");
  await finish();

  await phone.page.reload();
  for (const page of [phone.page, await openOtherPhone()]) {
    await seen("Hot water", page);
    expect(await find("Annexe", page)).toBeUndefined();
    await turnTo(2, page);
    await seen("Annexe", page);
  }
});

it("changes nothing when the user leaves without saving, for the list or for another home", async () => {
  const { page } = phone;
  await openDashboard();
  // The app itself places the boiler monitor at its first start.
  await until(async () => expect(await countSaves()).toBe(1));
  await press(page, "Edit");
  await moveToNextPage("Annexe", "Hot water");
  await press(page, "Show as list", "Show as dashboard");
  await turnTo(1);
  await seen("Annexe");

  await press(page, "Edit");
  await moveToNextPage("Annexe", "Hot water");
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seen("Heating");
  await page.getByRole("button", { name: "Edit", exact: true }).waitFor();
  expect(await countSaves()).toBe(1);
});

it("adds an edit to a stored layout that couldn't be read when the edit was made", async () => {
  await openDashboard();
  await press(phone.page, "Edit");
  await moveToNextPage("Annexe", "Hot water");
  await finish();

  await home.setFaults({ on: "http", match: "dashboard-config", refuse: true });
  const page = await openOtherPhone();
  await see(page, "we couldn't load your custom dashboard");
  await press(page, "Edit", "Hub. Remove from your dashboard");
  await page.getByText("Hub").waitFor({ state: "detached" });
  await home.setFaults();
  await press(page, "Done");
  await page.getByRole("button", { name: "Edit", exact: true }).waitFor();
  expect(await find("Annexe", page)).toBeUndefined();
  await turnTo(2, page);
  await seen("Annexe", page);

  await phone.page.reload();
  await seen("Hot water");
  // Until that is read, a restart shows what the phone has kept.
  await expect.poll(() => phone.page.getByText("Hub", { exact: true }).count()).toBe(0);
});

it("shows the home while the platform is slow to tell how it is arranged", async () => {
  await home.setFaults({ on: "http", match: "dashboard-config", delayMs: 10_000 });
  await openDashboard();
  await seen("Annexe");
  expect(await phone.page.getByRole("alert").count()).toBe(0);
});

it("lets a removed device go, and puts a new one where the user wants it", async () => {
  const { page } = phone;
  await openDashboard();
  await until(async () => expect(await count(/^allEndpointSubscription$/)).toBe(1));
  const hub = await home.node("Hub", "HUB");
  await home.report(hub.id, { "corvel_hub_v1.devicesState": "DISCOVERING" });
  const plug = await home.node("Garage plug", "PLUG");
  await home.report(plug.id, { "lifecycle_state_v1.lifeCycleState": "DELETED" });
  await page.getByText("Garage plug").waitFor({ state: "detached" });

  // There are free places on both pages.
  await press(page, "Edit", "Hub. Remove from your dashboard");
  await turnTo(2);
  await findControl(page, "Add to dashboard").first().click();
  await press(page, "New sensor");
  await page.getByRole("button", { name: "Edit", exact: true }).waitFor();
  await page.reload();
  await turnTo(2);
  await seen("New sensor");
});
