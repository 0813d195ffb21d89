import { expect, it } from "vitest";
import { backgroundTasks } from "@/phone/background-tasks";
import { PersistenceManager } from "@/storage/persistence-manager";
import { openApp, registerHeadlessTask } from "./start-up";

it("runs background tasks in the one store once the last session is back, and ends with their failure", async () => {
  await PersistenceManager.open();
  const stores = new Set<unknown>();
  registerHeadlessTask("widget", (store) => () => async (data) => {
    expect(store.getState().persistence.rehydrationCompleted).toBe(true);
    if (data === "broken") throw new Error("no widget");
    stores.add(store);
  });
  await Promise.all([backgroundTasks.run("widget", 1), backgroundTasks.run("widget", 2)]);
  expect([...stores]).toEqual([await openApp()]);
  await expect(backgroundTasks.run("widget", "broken")).rejects.toThrow("no widget");
});
