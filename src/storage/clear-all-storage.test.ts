import { expect, it } from "vitest";
import { documents } from "@/phone/documents";
import { clearAllStorage } from "./clear-all-storage";

it("leaves no part of a recording whose download was cut off", async () => {
  const path = "footage/event/0.ts";
  await documents.write(path, new Blob(["film"]));
  await clearAllStorage({});
  expect(await documents.readBlob(path)).toBeUndefined();
});
