import { IntlMessageFormat } from "intl-messageformat";
import { beforeAll, expect, test } from "vitest";
import { defaultTable } from "@/texts/messages";
import italian from "./it-it";

/** Texts are known once the files that own them have loaded. */
const files = import.meta.glob([
  "/src/**/*.{ts,tsx}",
  "!/src/**/*.{test,test-d}.*",
  "!/src/main.ts",
  "!/src/run.tsx",
]);
beforeAll(() => Promise.all(Object.values(files).map((load) => load())));

const sources = import.meta.glob<string>(["/src/**/*.{ts,tsx}", "!/src/**/*.{test,test-d}.*"], {
  query: "?raw",
  import: "default",
});

/** Each feature's folder has one file of translations, and so has the whole UI kit. */
function translationsBeside(path: string): string {
  const [room, feature, ...inside] = path.replace("/src/", "").split("/");
  const folder = room === "components" || inside.length === 0 ? room : `${room}/${feature}`;
  return `src/${folder}/it-it.ts`;
}

/** Tells for each text in which file its translation belongs. */
async function nameFiles(ids: readonly string[]): Promise<string[]> {
  if (ids.length === 0) return [];
  const texts = await Promise.all(
    Object.entries(sources).map(async ([path, load]) => ({ path, text: await load() })),
  );
  const declaring = texts.filter(({ text }) => text.includes("defineMessages("));
  return ids.map((id) => {
    const owner = declaring.find(({ text }) => text.includes(`"${id}"`));
    return `${id}: ${owner && translationsBeside(owner.path)}`;
  });
}

/** The names of the values that a text takes. The words of its forms stand in braces, too. */
const valuesIn = (text = "") =>
  [...text.matchAll(/(?<![,}\s](?:one|other|undefined|=\d) ?)\{\s*(\w+)\s*[,}]/g)]
    .map(([, name]) => name)
    .sort();

test("every text has its Italian one", async () => {
  expect(await nameFiles(Object.keys(defaultTable).filter((id) => !(id in italian)))).toEqual([]);
});

const tables = import.meta.glob<Record<string, string>>(["../*/it-it.ts", "../*/*/it-it.ts", "!./*"], {
  eager: true,
  import: "default",
});

test("no text is translated twice", () => {
  const ids = Object.values(tables).flatMap((table) => Object.keys(table));
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([]);
});

test("Italian texts belong to the app, can be read and take the same values", () => {
  for (const [id, text] of Object.entries(italian)) {
    expect(defaultTable, id).toHaveProperty([id]);
    expect(() => new IntlMessageFormat(text, "it", undefined, { ignoreTag: true }), id).not.toThrow();
    expect(new Set(valuesIn(text)), id).toEqual(new Set(valuesIn(defaultTable[id])));
  }
});
