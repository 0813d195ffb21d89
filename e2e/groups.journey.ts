import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, signIn } from "./phone";

const phone = openPhones();

/** The ids of the members of a group, as the home holds them. */
async function membersOf(name: string) {
  const { attributes } = await home.node(name, "GROUP");
  const links = attributes["links_v1.links"] as { boundNode: string }[];
  return links.map(({ boundNode }) => boundNode).sort();
}

const NO_CHANNEL = { on: "channel", match: "connect", refuse: true };

it.each([
  { road: "the channel", faults: [] },
  { road: "HTTP", faults: [NO_CHANNEL] },
])("makes a group, moves a light into it and removes it over $road", async ({ faults }) => {
  const { page } = phone;
  await home.setFaults(...faults);
  await signIn(page);
  await press(page, "Menu", "Groups", "Create a group", "Lights");
  await page.getByRole("textbox").fill("Ground floor");
  await press(page, /^Kitchen light/, /^Living room light/);
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Save");

  // The new group comes after a moment.
  await press(page, /^Ground floor\. 2 lights/, /^Hallway light/, "Save");
  await page.getByRole("button", { name: /^Ground floor\. 3 lights/ }).waitFor();
  await expect
    .poll(() => membersOf("Ground floor"))
    .toEqual(["hallway-light", "kitchen-light", "living-room-light"]);
  expect(await membersOf("Upstairs lights")).not.toContain("hallway-light");

  await press(page, "Ground floor", "Remove group", "Remove group");
  await see(page, "Group successfully removed");
  expect(await page.getByRole("alert").count()).toBe(1);
  await expect.poll(() => membersOf("Ground floor").catch(() => "gone")).toBe("gone");
});
