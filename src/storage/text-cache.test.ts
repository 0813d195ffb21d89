import { expect, it } from "vitest";
import { createTextCache } from "./text-cache";

it("keeps what changes while the texts are read", async () => {
  const texts = createTextCache("texts");
  texts.set("removed", "old");
  texts.set("changed", "old");
  const load = texts.load();
  texts.remove("removed");
  texts.set("changed", "new");
  await load;
  expect([texts.get("removed"), texts.get("changed")]).toEqual([undefined, "new"]);
});
