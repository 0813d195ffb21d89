import { asyncStore } from "@/phone/async-store";

/** Texts by key, held in memory and written to the phone as a whole. */
export function createTextCache(storeKey: string) {
  let entries: Record<string, string> = {};
  let isLoaded = false;

  const write = () => void asyncStore.setItem(storeKey, JSON.stringify(entries)).catch(() => undefined);

  async function readStored(): Promise<Record<string, string>> {
    try {
      return JSON.parse((await asyncStore.getItem(storeKey)) ?? "{}");
    } catch {
      return {};
    }
  }

  return {
    get: (key: string): string | undefined => (key ? entries[key] : undefined),
    set(key: string, value: string): void {
      entries[key] = value;
      write();
    },
    remove(key: string): void {
      delete entries[key];
      write();
    },
    /** What was set before the load wins over what is stored. */
    async load(): Promise<Record<string, string>> {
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
