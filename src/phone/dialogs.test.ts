import { expect, it } from "vitest";
import { cancelDialog, setDialogsAside, showDialog } from "./dialogs";
import { openChatWindow } from "./live-chat-window";

const press = (text: string) =>
  [...document.querySelectorAll("button")].find(({ textContent }) => textContent === text)?.click();

it("answers with the pressed button, and can't be left without an answer", async () => {
  const answer = showDialog({ title: "Remove the hub?", buttons: ["Cancel", "Remove"] });
  expect(cancelDialog()).toBe(true);
  document.querySelector("dialog")?.close();
  expect(document.querySelector("dialog")?.open).toBe(true);
  press("Remove");
  expect(await answer).toBe(1);
  expect(cancelDialog()).toBe(false);
});

it("closes with the back button where it may", async () => {
  const answer = showDialog({ title: "Rate the app?", isCancellable: true });
  cancelDialog();
  expect(await answer).toBe(-1);
});

it("takes a live chat out of sight with the dialogs, also one that opens only then", () => {
  const open = () => openChatWindow({ onSend: async () => true, onEnd: () => {} });
  const chats = [open()];
  const shown = () => [...document.querySelectorAll<HTMLElement>(".live-chat")].map(({ hidden }) => !hidden);
  const bringBack = setDialogsAside();
  chats.push(open());
  expect(shown()).toEqual([false, false]);
  bringBack(true);
  expect(shown()).toEqual([true, true]);
  for (const chat of chats) chat.remove();
});
