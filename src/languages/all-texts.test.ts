import { IntlMessageFormat } from "intl-messageformat";
import { beforeAll, expect, test } from "vitest";

import { defaultTable } from "@/texts/messages";
import italian from "./it-it";

/** Texts are known once the files that own them have loaded. */
const files = import.meta.glob(["/src/**/*.{ts,tsx}", "!/src/**/*.test.*", "!/src/main.ts", "!/src/run.tsx"]);
beforeAll(() => Promise.all(Object.values(files).map((load) => load())), 60_000);

const sources = import.meta.glob<string>(["/src/**/*.{ts,tsx}", "!/src/**/it-it.ts"], {
  query: "?raw",
  import: "default",
});

/** Tells which files declare these texts: a translation stands in the `it-it.ts` of the same folder. */
async function nameOwners(ids: readonly string[]): Promise<string[]> {
  if (ids.length === 0) return [];
  const texts = await Promise.all(
    Object.entries(sources).map(async ([path, load]) => ({ path, text: await load() })),
  );
  return ids.map((id) => `${id}: ${texts.find(({ text }) => text.includes(`"${id}"`))?.path}`);
}

/** The names of the values that a text takes. */
const valuesIn = (text = "") => [...text.matchAll(/\{\s*(\w+)\s*[,}]/g)].map(([, name]) => name).sort();

test("every text has its Italian one", async () => {
  expect(await nameOwners(Object.keys(defaultTable).filter((id) => !(id in italian)))).toEqual([]);
});

test("Italian texts belong to the app, can be read and take the same values", () => {
  for (const [id, text] of Object.entries(italian)) {
    expect(defaultTable, id).toHaveProperty([id]);
    expect(() => new IntlMessageFormat(text, "it", undefined, { ignoreTag: true }), id).not.toThrow();
    expect(new Set(valuesIn(text)), id).toEqual(new Set(valuesIn(defaultTable[id])));
  }
});
