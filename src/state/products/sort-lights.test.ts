import { expect, test } from "vitest";
import { sortLights } from "./sort-lights";

test("lights stand in one alphabet, whatever bulbs they have, and groups of them behind it", () => {
  const products = [
    ["Attic", "activeplug"],
    ["Hall", "warmwhitelight", "group"],
    ["Lamp 10", "warmwhitelight"],
    ["Window", "contactsensor"],
    ["Lamp 2", "colourlight"],
    ["Desk", "tuneablelight"],
  ] as const;
  const items = products.map(([name, type, kind = ""]) => ({ name, type, kind }));
  const names = sortLights(items, (item) => item).map(({ name }) => name);
  expect(names).toEqual(["Attic", "Desk", "Lamp 2", "Lamp 10", "Hall", "Window"]);
});
