import { clearTable, deleteValue, readTable, readValue, writeValue } from "./database";

/** The phone's asynchronous key-value store. */
export const asyncStore = {
  async getItem(key: string): Promise<string | null> {
    const value = await readValue("async", key);
    return typeof value === "string" ? value : null;
  },
  setItem: (key: string, value: string) => writeValue("async", key, value),
  removeItem: (key: string) => deleteValue("async", key),
  getAllKeys: async () => [...(await readTable("async")).keys()],
  clear: () => clearTable("async"),
};
