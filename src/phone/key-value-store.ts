import { clearTable, deleteValue, readTable, readValue, type Table, writeValue } from "./database";
import { type DeviceKey, openDeviceKey, type SealedValue } from "./device-key";

export type StoredValue = string | boolean;

/** Values are read from memory at once; every change is also written to the phone's disk, in order. */
export interface KeyValueStore {
  getString(key: string): string | undefined;
  getBoolean(key: string): boolean | undefined;
  set(key: string, value: StoredValue): void;
  contains(key: string): boolean;
  delete(key: string): void;
  getAllKeys(): string[];
  clearAll(): void;
  /** Resolves once everything written so far is on the disk; fails when the last write did. */
  flush(): Promise<void>;
}

type Change = { key: string; value: StoredValue | undefined } | "clear";

function keyValueStore(
  values: Map<string, StoredValue>,
  persist: (change: Change) => Promise<unknown>,
): KeyValueStore {
  let lastWrite: Promise<unknown> = Promise.resolve();
  const write = (change: Change) => {
    lastWrite = persist(change);
    // A write that nobody flushes must not end as an unhandled rejection.
    lastWrite.catch(() => undefined);
  };
  return {
    getString(key) {
      const value = values.get(key);
      return typeof value === "string" ? value : undefined;
    },
    getBoolean(key) {
      const value = values.get(key);
      return typeof value === "boolean" ? value : undefined;
    },
    set(key, value) {
      values.set(key, value);
      write({ key, value });
    },
    contains: (key) => values.has(key),
    delete(key) {
      values.delete(key);
      write({ key, value: undefined });
    },
    getAllKeys: () => [...values.keys()],
    clearAll() {
      values.clear();
      write("clear");
    },
    flush: async () => void (await lastWrite),
  };
}

type OnFailure = (error: unknown) => void;

/** The values of a phone whose disk can't be used live as long as the app runs. */
function storeInMemory(error: unknown, onFailure: OnFailure): KeyValueStore {
  onFailure(error);
  return keyValueStore(new Map(), () => Promise.resolve());
}

export async function openKeyValueStore(table: Table, onFailure: OnFailure): Promise<KeyValueStore> {
  let values: Map<string, StoredValue>;
  try {
    values = (await readTable(table)) as typeof values;
  } catch (error) {
    return storeInMemory(error, onFailure);
  }
  return keyValueStore(values, (change) => {
    if (change === "clear") return clearTable(table);
    return change.value === undefined
      ? deleteValue(table, change.key)
      : writeValue(table, change.key, change.value);
  });
}

const SEALED = "sealed";

/**
 * A store whose content, its keys included, lies on the disk as one sealed record. Without a key nothing is ever
 * written: the values then live as long as the app runs, and `onFailure` is told why.
 */
export async function openSealedKeyValueStore(table: Table, onFailure: OnFailure): Promise<KeyValueStore> {
  // A new phone has nothing to unseal, and needs the key only for the first value.
  const opening: Promise<DeviceKey | undefined> = openDeviceKey(table).catch((error) => {
    onFailure(error);
    return undefined;
  });
  let values = new Map<string, StoredValue>();
  try {
    const sealed = (await readValue(table, SEALED)) as SealedValue | undefined;
    const key = sealed && (await opening);
    if (key) values = new Map(JSON.parse(await key.unseal(sealed)));
  } catch (error) {
    if (await opening) onFailure(error);
  }
  let last: Promise<unknown> = Promise.resolve();
  return keyValueStore(values, () => {
    const content = JSON.stringify([...values]);
    const write = async () => {
      const key = await opening;
      if (key) await writeValue(table, SEALED, await key.seal(content));
    };
    last = last.then(write, write);
    return last;
  });
}
