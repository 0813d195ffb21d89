import { expect, it, vi } from "vitest";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();

const press = (name: string) => phone.page.getByRole("button", { name, exact: true }).click();

/** The middle of a text that can be seen; nothing while it lies on another page. */
async function find(name: string) {
  const box = await phone.page.getByText(name, { exact: true }).first().boundingBox();
  const middle = box && { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  return middle && middle.x > 0 && middle.x < 390 ? middle : undefined;
}
const seen = (name: string) => vi.waitFor(async () => expect(await find(name)).toBeDefined(), 5000);
const turnTo = (page: number) => phone.page.getByRole("tab", { name: `${page} of` }).click();

/** Holds a cell at the right edge until the page turns, and drops it in the middle of the next one. */
async function moveToNextPage(name: string, neighbour: string) {
  const { mouse } = phone.page;
  const { x, y } = (await find(name)) ?? { x: 0, y: 0 };
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(385, y + 20, { steps: 10 });
  await seen(neighbour);
  // The page has come to rest when its cells do.
  await phone.page.waitForTimeout(400);
  const target = (await find(neighbour)) ?? { x: 0, y: 0 };
  await mouse.move(target.x, target.y, { steps: 10 });
  await mouse.up();
  await vi.waitFor(async () => {
    const dropped = await find(name);
    expect(Math.abs((dropped?.y ?? 0) - target.y)).toBeLessThan(2);
  }, 2000);
}

async function openDashboard() {
  const { page } = phone;
  await page.addLocatorHandler(page.getByText("Water Usage Insights"), () => press("Close"));
  await signIn(page);
  await press("Edit");
  await page.getByRole("button", { name: "Done", exact: true }).waitFor();
}

const saves = async () =>
  (await home.log()).filter(({ name }) => /^POST .*dashboard-config/.test(name)).length;

it("keeps a cell where it was dragged, once that is saved", async () => {
  await openDashboard();
  await moveToNextPage("Annexe", "Hot water");
  await press("Done");
  await phone.page.getByRole("button", { name: "Edit", exact: true }).waitFor();

  await phone.page.reload();
  await seen("Hot water");
  expect(await find("Annexe")).toBeUndefined();
  await turnTo(2);
  await seen("Annexe");
});

it("changes nothing when the user leaves without saving", async () => {
  await openDashboard();
  await moveToNextPage("Annexe", "Hot water");
  const before = await saves();
  await press("Show as list");
  await press("Show as dashboard");
  await turnTo(1);
  await seen("Annexe");
  expect(await saves()).toBe(before);
});

it("says so when an edit is lost, since it was made before the stored layout could be read", async () => {
  const { page } = phone;
  await openDashboard();
  await press("Done");
  await page.waitForTimeout(1500);
  await home.setFaults({ on: "http", match: "dashboard-config", refuse: true });
  await page.reload();
  await press("Edit");
  await moveToNextPage("Annexe", "Hot water");
  const before = await saves();
  await home.setFaults();
  await press("Done");
  await page.getByRole("alert").waitFor();
  expect(await saves()).toBe(before);
  // It is back on the first page.
  await seen("Hot water");
  expect(await find("Annexe")).toBeUndefined();
});
