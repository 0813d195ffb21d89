import { expect, it } from "vitest";
import { home, openPhones, see, signIn, until } from "./phone";

const phone = openPhones();

it("says when the phone has lost its connection, and reads the home again with the next one", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Downstairs");
  const countReads = async () =>
    (await home.log()).filter(({ name }) => name === "GET /mordell/ostrel/nodes").length;
  await home.setConnection("none");
  await see(page, "You're offline");
  const before = await countReads();
  await home.setConnection("cellular");
  await page.getByText("You're offline").waitFor({ state: "detached" });
  await until(async () => expect(await countReads()).toBeGreaterThan(before));
});
