import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, showList, signIn, until } from "./phone";

const phone = openPhones();

const PRESENCE = "physical_device_v1.presence";
const TUESDAY_NOON = Date.parse("2024-07-02T11:00:00Z");

/** Opens the page of the plug, which can't be reached. */
async function openOfflinePlug() {
  const { page } = phone;
  await home.setClock({ now: TUESDAY_NOON });
  const { id } = await home.node("Lamp", "PLUG");
  await home.report(id, { [PRESENCE]: "ABSENT" });
  await signIn(page);
  await showList(page);
  await page.getByText("Lamp", { exact: true }).click();
  await page.getByRole("heading", { name: "Plug Offline" }).waitFor();
  return { page, id };
}

it("helps to get a plug back, step by step", async () => {
  const { page, id } = await openOfflinePlug();
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole("button", { name: "Refresh" }).click();
  await page.getByText("Lamp is still offline. Try the next step.").waitFor();
  await home.report(id, { [PRESENCE]: "PRESENT" });
  await page.getByRole("heading", { name: "Plug Offline" }).waitFor({ state: "detached" });
  await page.getByRole("heading", { name: "Lamp" }).waitFor();
});

it("removes a plug that doesn't come back", async () => {
  const { page } = await openOfflinePlug();
  await page.getByRole("button", { name: "Remove", exact: true }).click();
  await page.getByRole("button", { name: "Remove from account" }).click();
  await page.getByRole("heading", { name: "Devices" }).waitFor();
  await page.getByText("Lamp", { exact: true }).waitFor({ state: "detached" });
  // The hub has accepted that, and takes a moment.
  await until(() => expect(home.node("Lamp", "PLUG")).rejects.toThrow("no PLUG"));
});

it("leads to an agent, with whom the user talks while the app goes on", async () => {
  const { page } = await openOfflinePlug();
  const startChat = async () => {
    await page.getByRole("button", { name: "Contact us" }).click();
    await page.getByRole("button", { name: "Live Chat" }).click();
    await page.getByRole("button", { name: "Launch" }).click();
  };
  await home.setAgents(0);
  await startChat();
  await page.getByRole("button", { name: "Try later" }).click();

  await home.setAgents(1);
  await startChat();
  const chat = page.getByRole("region", { name: "Live chat" });
  await chat.getByRole("textbox").fill("My plug is away");
  await chat.getByRole("button", { name: "Send" }).click();
  const readDesk = async () => (await home.desk()).chats[0];
  await expect
    .poll(async () => (await readDesk())?.messages)
    .toEqual([{ isOfAgent: false, text: "My plug is away" }]);
  expect(await readDesk()).toMatchObject({
    form: { product: "Plugs" },
    contact: { email: "owner@example.com" },
  });

  await page.getByRole("button", { name: "Minimise chat" }).click();
  await home.answerChat((await readDesk())?.id ?? "", "Is its light on?");
  await page.getByRole("button", { name: "Back" }).click();
  await page.getByRole("heading", { name: "Devices" }).waitFor();
  await page.getByRole("button", { name: "Open chat (1)" }).click();
  await chat.getByText("Is its light on?").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole("button", { name: "End chat" }).click();
  await expect.poll(async () => (await readDesk())?.isOpen).toBe(false);
});
