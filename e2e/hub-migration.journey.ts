import { expect, it } from "vitest";
import { home, openDial, openPhones, signIn } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();

async function openHarbourView() {
  const { page } = phone;
  await signIn(page);
  for (const name of [/^Menu/, "Elm Road", "Harbour View"]) await press(name);
  await page.getByRole("heading", { name: "Harbour View" }).waitFor();
}

async function startMove(code: string) {
  const { page } = phone;
  for (const name of [/^Menu/, "Manage devices", /^Hub\./, "Move to a new hub", "Start", "Done."]) {
    await press(name);
  }
  await page.getByRole("textbox", { name: "Hub ID" }).fill(code);
  await press("Enter");
}
const transferring = () => phone.page.getByText(/^This will take around 20 minutes/);

it("moves a home to a new hub, and tells of its end wherever the user is", async () => {
  const { page } = phone;
  await openHarbourView();
  await startMove("NOT-000");
  await page.getByText(/^Sorry, we cannot find your Hub/).waitFor();
  const field = page.getByRole("textbox", { name: "Hub ID" });
  expect(await field.inputValue()).toBe("NOT000");
  await field.fill("HUB-123");
  await press("Enter");
  await transferring().waitFor();
  await page.goBack();
  await press("Move to a new hub");
  await transferring().waitFor();
  await page.goBack();

  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await press(/Your new hub is ready/);
  await page.getByText("Hub replacement complete").waitFor();
  await press("Finish");
  // The old hub is gone, so this goes through the new one.
  await (await openDial(page, "Heating")).press("ArrowUp");
  const isTaken = async () =>
    (await home.log()).some(
      ({ name, nodeId = "" }) => name === "featureSetAttributes" && nodeId.startsWith("harbour-view"),
    );
  await expect.poll(isTaken).toBe(true);
});

it("says that a move has failed also to a user who has closed the app meanwhile", async () => {
  const { page } = phone;
  await home.putOut({ kind: "hub", code: "BAD-111", migration: { status: "FAILED" } });
  await openHarbourView();
  await startMove("BAD-111");
  await transferring().waitFor();
  await page.reload();
  await page.getByRole("heading", { name: "Harbour View" }).waitFor();
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await press(/couldn't be moved/);
  await page.getByText("Hub replacement failed").waitFor();
  await press("Contact us");
  await page.getByRole("button", { name: "Call" }).waitFor();
});
