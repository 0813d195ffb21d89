import { asyncStore } from "@/phone/async-store";

/** What has been removed is there without a text. */
type Entries = Record<string, string | undefined>;

function parse(text: string | null): Entries {
  try {
    return JSON.parse(text ?? "{}");
  } catch {
    return {};
  }
}

/** Texts by key, held in memory and kept together on the phone. Each change leaves alone what other windows have written. */
export function createTextCache(storeKey: string) {
  let entries: Entries = {};
  let isLoaded = false;

  const keep = (change: (stored: Entries) => Entries) =>
    void asyncStore
      .changeItem(storeKey, (text) => JSON.stringify(change(parse(text))))
      .catch(() => undefined);

  const readStored = async () => parse(await asyncStore.getItem(storeKey).catch(() => null));

  return {
    get: (key: string): string | undefined => (key ? entries[key] : undefined),
    set(key: string, value: string): void {
      entries[key] = value;
      keep((stored) => ({ ...stored, [key]: value }));
    },
    remove(key: string): void {
      entries[key] = undefined;
      keep(({ [key]: _, ...stored }) => stored);
    },
    /** What was set or removed before the end of the load wins over what is stored. */
    async load(): Promise<Entries> {
      entries = { ...(await readStored()), ...entries };
      isLoaded = true;
      return entries;
    },
    async reset(): Promise<void> {
      entries = {};
      isLoaded = false;
      await asyncStore.setItem(storeKey, "{}");
    },
    getIsLoaded: () => isLoaded,
  };
}
