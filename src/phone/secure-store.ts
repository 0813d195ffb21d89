import { deleteValue, readTable, readValue, writeValue } from "./database";
import { openDeviceKey, type SealedValue } from "./device-key";

/** The phone's key chain: short secrets by key, in named groups. Any call can fail while the phone is locked. */
export interface SecureStore {
  setItem(group: string, key: string, value: string): Promise<void>;
  getItem(group: string, key: string): Promise<string | null>;
  removeItem(group: string, key: string): Promise<void>;
}

const TABLE = "secure-store";
const keyOf = (group: string, key: string) => `${group}/${key}`;

const ownStore: SecureStore = {
  async setItem(group, key, value) {
    const { seal } = await openDeviceKey(TABLE);
    await writeValue(TABLE, keyOf(group, key), await seal(value));
  },
  async getItem(group, key) {
    const sealed = (await readValue(TABLE, keyOf(group, key))) as SealedValue | undefined;
    if (!sealed) return null;
    const { unseal } = await openDeviceKey(TABLE);
    return unseal(sealed);
  },
  removeItem: (group, key) => deleteValue(TABLE, keyOf(group, key)),
};

let current = ownStore;

/** Lets a test stand in for the phone. */
export function setSecureStore(store: SecureStore = ownStore): void {
  current = store;
}

export const secureStore = (): SecureStore => current;

/** Whether nothing was ever kept there. */
export const isSecureStoreEmpty = async () => (await readTable(TABLE)).size === 0;
