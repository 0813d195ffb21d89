import { IntlMessageFormat } from "intl-messageformat";
import { beforeAll, expect, test } from "vitest";
import italian from "./it-it";
import { defaultTable } from "./messages";

/** Texts are known once the files that own them have loaded. */
const files = import.meta.glob(["/src/**/*.{ts,tsx}", "!/src/**/*.test.*", "!/src/main.ts", "!/src/run.tsx"]);
beforeAll(() => Promise.all(Object.values(files).map((load) => load())), 60_000);

/** The names of the values that a text takes. */
const valuesIn = (text = "") => [...text.matchAll(/\{\s*(\w+)\s*[,}]/g)].map(([, name]) => name).sort();

test("every text has its Italian one", () => {
  expect(Object.keys(defaultTable).filter((id) => !(id in italian))).toEqual([]);
});

test("Italian texts belong to the app, can be read and take the same values", () => {
  for (const [id, text] of Object.entries(italian)) {
    expect(defaultTable, id).toHaveProperty([id]);
    expect(() => new IntlMessageFormat(text, "it", undefined, { ignoreTag: true }), id).not.toThrow();
    expect(new Set(valuesIn(text)), id).toEqual(new Set(valuesIn(defaultTable[id])));
  }
});
