import { asyncStore } from "@/phone/async-store";

const STORE_KEY = "CookieStoreKey";

let entries: Record<string, string> = {};

const write = () => void asyncStore.setItem(STORE_KEY, JSON.stringify(entries)).catch(() => undefined);

async function readStored(): Promise<Record<string, string>> {
  try {
    return JSON.parse((await asyncStore.getItem(STORE_KEY)) ?? "{}");
  } catch {
    return {};
  }
}

/** Small texts that features keep on the phone, held in memory and written as a whole. */
export const CookieStore = {
  get: (key: string): string | undefined => entries[key],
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
    return entries;
  },
  async reset(): Promise<void> {
    entries = {};
    await asyncStore.setItem(STORE_KEY, "{}");
  },
};
