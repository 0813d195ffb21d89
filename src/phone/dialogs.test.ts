import { expect, it } from "vitest";
import { cancelDialog, showDialog } from "./dialogs";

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
