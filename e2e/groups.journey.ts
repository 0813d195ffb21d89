import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();

const press = (name: string | RegExp) => phone.page.getByRole("button", { name }).last().click();
const tick = (name: string) => phone.page.getByRole("checkbox", { name: new RegExp(`^${name}`) }).click();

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
  await press(/^Menu/);
  await press("Groups");
  await press("Create a group");
  await press("Lights");
  await page.getByRole("textbox").fill("Ground floor");
  for (const light of ["Kitchen light", "Living room light"]) await tick(light);
  expect(await findFaults(page)).toEqual([]);
  await press("Save");

  // The new group comes after a moment.
  await press(/^Ground floor\. 2 lights/);
  await tick("Hallway light");
  await press("Save");
  await page.getByRole("button", { name: /^Ground floor\. 3 lights/ }).waitFor();
  await expect
    .poll(() => membersOf("Ground floor"))
    .toEqual(["hallway-light", "kitchen-light", "living-room-light"]);
  expect(await membersOf("Upstairs lights")).not.toContain("hallway-light");

  await press(/^Ground floor/);
  await press("Remove group");
  await press("Remove group");
  await page.getByText("Group successfully removed").last().waitFor();
  await expect.poll(() => membersOf("Ground floor").catch(() => "gone")).toBe("gone");
});
