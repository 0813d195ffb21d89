import { expect, it } from "vitest";
import { documents } from "@/phone/documents";
import { clearAllStorage } from "./clear-all-storage";

it("leaves no part of a recording whose download was cut off", async () => {
  const path = "footage/event/0.ts";
  await documents.write(path, Uint8Array.of(1, 2));
  await clearAllStorage({});
  expect(await documents.readBytes(path)).toBeUndefined();
});
