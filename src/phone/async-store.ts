import { changeValue, clearTable, deleteValue, readTable, readValue, writeValue } from "./database";

/** The phone's asynchronous key-value store. */
export const asyncStore = {
  async getItem(key: string): Promise<string | null> {
    const value = await readValue("async", key);
    return typeof value === "string" ? value : null;
  },
  setItem: (key: string, value: string) => writeValue("async", key, value),
  /** Makes a new text from the stored one, without room for another change in between. */
  changeItem: (key: string, change: (stored: string | null) => string) =>
    changeValue("async", key, (stored) => change(typeof stored === "string" ? stored : null)),
  removeItem: (key: string) => deleteValue("async", key),
  getAllKeys: async () => [...(await readTable("async")).keys()],
  clear: () => clearTable("async"),
};
