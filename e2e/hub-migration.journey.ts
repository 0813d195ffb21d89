/*
 * Moves a home from its old hub to a new one, once with success and once with a failure, and
 * checks that the user learns of the end on the home's page. The transfer is announced as some 20
 * minutes long, so the home's clock is set forward once it has begun. Both tests open the second
 * home first and then type the new hub's code in startMove.
 */
import { expect, it } from "vitest";
import { home, openDial, openPhones, press, see, seeHeading, signIn } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;

async function openHarbourView() {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
}

/**
 * Begins at the home's page and ends with the code sent. What follows depends on the code, so the
 * tests wait for it themselves.
 */
async function startMove(code: string) {
  const { page } = phone;
  await press(page, "Menu", "Manage devices", "Hub", "Move to a new hub");
  // The second tap doesn't skip the next page.
  await page.getByRole("button", { name: "Start" }).dblclick();
  await press(page, "Done.");
  await page.getByRole("textbox", { name: "Hub ID" }).fill(code);
  await press(page, "Enter");
}
const transferring = () => phone.page.getByText(/^This will take around 20 minutes/);

it("moves a home to a new hub, and tells of its end wherever the user is", async () => {
  const { page } = phone;
  await openHarbourView();
  await startMove("NOT-000");
  await see(page, /^Sorry, we cannot find your Hub/);
  const field = page.getByRole("textbox", { name: "Hub ID" });
  // The field drops the hyphen: NOT-000 is kept as NOT000.
  expect(await field.inputValue()).toBe("NOT000");
  await field.fill("HUB-123");
  await press(page, "Enter");
  await transferring().waitFor();
  // Leaving the page doesn't end the transfer. Opening the move again has to show its progress and
  // not a fresh start.
  await page.goBack();
  await press(page, "Move to a new hub");
  await transferring().waitFor();
  await page.goBack();

  // One minute beyond the announced 20, so the transfer is over.
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await press(page, /Your new hub is ready/);
  await see(page, "Hub replacement complete");
  await press(page, "Finish");
  // The old hub is gone, so this goes through the new one.
  await (await openDial(page, "Heating")).press("ArrowUp");
  // A write counts when its node's id begins with that of this home. Entries without a node get an
  // empty id and don't match.
  const isTaken = async () =>
    (await home.log()).some(
      ({ name, nodeId = "" }) => name === "featureSetAttributes" && nodeId.startsWith("harbour-view"),
    );
  await expect.poll(isTaken).toBe(true);
});

it("says that a move has failed also to a user who has closed the app meanwhile", async () => {
  const { page } = phone;
  // Has to come before the code is typed, since this is what makes the code known and its transfer
  // fail.
  await home.putOut({ kind: "hub", code: "BAD-111", migration: { status: "FAILED" } });
  await openHarbourView();
  await startMove("BAD-111");
  await transferring().waitFor();
  // The reload stands for closing the app: the outcome must come from the home, not from what the
  // page remembered.
  await page.reload();
  await seeHeading(page, "Harbour View");
  await home.setClock({ now: Date.now() + 21 * MINUTE });
  await press(page, /couldn't be moved/);
  await see(page, "Hub replacement failed");
  await press(page, "Contact us");
  await page.getByRole("button", { name: "Call" }).waitFor();
});
