/*
 * Follows a plug that has gone offline through the help that the app offers: getting it back,
 * removing it, or talking to an agent. Each test starts from openOfflinePlug, which returns the
 * page and the plug's id. The tests then act from both sides, pressing in the app and reporting
 * for the plug or answering for the agent.
 */
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, seeHeading, showList, signIn, until } from "./phone";

const phone = openPhones();

const PRESENCE = "physical_device_v1.presence";
/**
 * Eleven in UTC is noon where clocks are an hour ahead, as in British summer time.
 */
const TUESDAY_NOON = Date.parse("2024-07-02T11:00:00Z");

/** Opens the page of the plug, which can't be reached. */
async function openOfflinePlug() {
  const { page } = phone;
  await home.setClock({ now: TUESDAY_NOON });
  const { id } = await home.node("Lamp", "PLUG");
  // Reported before the sign-in, so the app finds the plug absent from its first read.
  await home.report(id, { [PRESENCE]: "ABSENT" });
  await signIn(page);
  await showList(page);
  await page.getByText("Lamp", { exact: true }).click();
  await seeHeading(page, "Plug Offline");
  return { page, id };
}

it("helps to get a plug back, step by step", async () => {
  const { page, id } = await openOfflinePlug();
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Refresh");
  await see(page, "Lamp is still offline. Try the next step.");
  // Nothing is pressed after this, so the page has to leave the offline state through the report
  // alone.
  await home.report(id, { [PRESENCE]: "PRESENT" });
  await page.getByRole("heading", { name: "Plug Offline" }).waitFor({ state: "detached" });
  await seeHeading(page, "Lamp");
});

it("removes a plug that doesn't come back", async () => {
  const { page } = await openOfflinePlug();
  await press(page, "Remove", "Remove from account");
  await seeHeading(page, "Devices");
  await page.getByText("Lamp", { exact: true }).waitFor({ state: "detached" });
  // The hub has accepted that, and takes a moment.
  await until(() => expect(home.node("Lamp", "PLUG")).rejects.toThrow("no PLUG"));
});

it("leads to an agent, with whom the user talks while the app goes on", async () => {
  const { page } = await openOfflinePlug();
  const startChat = async () => {
    await press(page, "Contact us", "Live Chat", "Launch");
  };
  await home.setAgents(0);
  await startChat();
  await press(page, "Try later");

  await home.setAgents(1);
  await startChat();
  const chat = page.getByRole("region", { name: "Live chat" });
  await chat.getByRole("textbox").fill("My plug is away");
  await press(chat, "Send");
  // Gives undefined as long as no chat has begun, which is why the polls read it with a question
  // mark and try again.
  const readDesk = async () => (await home.desk()).chats[0];
  await expect
    .poll(async () => (await readDesk())?.messages)
    .toEqual([{ isOfAgent: false, text: "My plug is away" }]);
  expect(await readDesk()).toMatchObject({
    form: { product: "Plugs" },
    contact: { email: "owner@example.com" },
  });

  // The answer must come while the chat is minimised, as that makes it count as unread in "Open
  // chat (1)".
  await press(page, "Minimise chat");
  await home.answerChat((await readDesk())?.id ?? "", "Is its light on?");
  await press(page, "Back");
  await seeHeading(page, "Devices");
  await press(page, "Open chat (1)");
  await see(chat, "Is its light on?");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "End chat");
  await expect.poll(async () => (await readDesk())?.isOpen).toBe(false);
});
