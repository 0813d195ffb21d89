import {
  changeValue,
  clearTable,
  deleteValue,
  readTable,
  readValue,
  type Table,
  writeLongText,
  writeValue,
} from "./database";
import { type DeviceKey, openDeviceKey, type SealedValue } from "./device-key";
import { otherWindows } from "./other-windows";

/** A long text is given in parts: a change then writes no more than the parts that it concerns. */
export type StoredValue = string | boolean | readonly string[];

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
  /** Takes over what other windows of the app have written since. */
  refresh(): Promise<void>;
  /** Calls the listener when that has brought something new. Returns the function that ends the subscription. */
  subscribe(listener: () => void): () => void;
}

type Values = Map<string, StoredValue>;
type Change = { key: string; value: StoredValue | undefined } | "clear";

function apply(values: Values, change: Change): void {
  if (change === "clear") values.clear();
  else if (change.value === undefined) values.delete(change.key);
  else values.set(change.key, change.value);
}

const areEqual = (a: Values, b: Values) =>
  a.size === b.size && [...a].every(([key, value]) => b.get(key) === value);

interface Disk {
  /** Nothing where the disk can't be read. */
  read: () => Promise<Values | undefined>;
  write: (change: Change) => Promise<unknown>;
}

function keyValueStore(values: Values, disk: Disk): KeyValueStore {
  const listeners = new Set<() => void>();
  let lastWrite: Promise<unknown> = Promise.resolve();
  const change = (next: Change) => {
    apply(values, next);
    lastWrite = disk.write(next);
    // A write that nobody flushes must not end as an unhandled rejection.
    lastWrite.catch(() => undefined);
  };
  return {
    getString(key) {
      const value = values.get(key);
      if (typeof value !== "object") return typeof value === "string" ? value : undefined;
      const text = value.join("");
      // Whoever reads it again finds it joined.
      values.set(key, text);
      return text;
    },
    getBoolean(key) {
      const value = values.get(key);
      return typeof value === "boolean" ? value : undefined;
    },
    set: (key, value) => change({ key, value }),
    contains: (key) => values.has(key),
    delete: (key) => change({ key, value: undefined }),
    getAllKeys: () => [...values.keys()],
    clearAll: () => change("clear"),
    flush: async () => void (await lastWrite),
    async refresh() {
      let stored: Values | undefined;
      let before: typeof lastWrite;
      do {
        before = lastWrite;
        try {
          await before;
          stored = await disk.read();
        } catch {
          // What a full disk has refused is only here.
          return;
        }
      } while (before !== lastWrite);
      if (!stored || areEqual(values, stored)) return;
      values.clear();
      for (const [key, value] of stored) values.set(key, value);
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

type OnFailure = (error: unknown) => void;

/** The values of a phone whose disk can't be used live as long as the app runs. */
function storeInMemory(error: unknown, onFailure: OnFailure): KeyValueStore {
  onFailure(error);
  return keyValueStore(new Map(), { read: async () => undefined, write: () => Promise.resolve() });
}

export async function openKeyValueStore(table: Table, onFailure: OnFailure): Promise<KeyValueStore> {
  const read = async () => (await readTable(table)) as Values;
  const write = (change: Change) => {
    if (change === "clear") return clearTable(table);
    const { key, value } = change;
    if (value === undefined) return deleteValue(table, key);
    return typeof value === "object" ? writeLongText(table, key, value) : writeValue(table, key, value);
  };
  try {
    return keyValueStore(await read(), {
      read,
      async write(change) {
        await write(change);
        otherWindows.tell(table);
      },
    });
  } catch (error) {
    return storeInMemory(error, onFailure);
  }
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
  const readSealed = async () => (await readValue(table, SEALED)) as SealedValue | undefined;
  const unseal = async (sealed?: SealedValue): Promise<Values> => {
    const key = sealed && (await opening);
    return new Map(key && JSON.parse(await key.unseal(sealed)));
  };
  let values: Values = new Map();
  try {
    values = await unseal(await readSealed());
  } catch (error) {
    if (await opening) onFailure(error);
  }

  /** Changes that aren't on the disk yet. */
  let waiting: Change[] = [];

  /** Sealing takes longer than a transaction lasts, so the record is only replaced if it is still the one that was read. */
  async function writeOnce(key: DeviceKey, changes: readonly Change[]): Promise<boolean> {
    const before = await readSealed();
    // A record that nobody can open any more is as good as none.
    const next = await unseal(before).catch((): Values => new Map());
    for (const change of changes) apply(next, change);
    const sealed = await key.seal(JSON.stringify([...next]));
    const isSame = (stored?: SealedValue) => String(stored?.iv) === String(before?.iv);
    const stored = await changeValue(table, SEALED, (found) =>
      isSame(found as SealedValue | undefined) ? sealed : found,
    );
    return stored === sealed;
  }

  async function write(): Promise<void> {
    const key = await opening;
    if (!key || waiting.length === 0) return;
    const changes = waiting;
    waiting = [];
    try {
      while (!(await writeOnce(key, changes)));
    } catch (error) {
      // The next write tries again. What was to go must go also from a full disk, or an ended session would come back.
      const isRemoval = changes.some((change) => change === "clear" || change.value === undefined);
      const all = [...values].map(([name, value]) => ({ key: name, value }));
      waiting = isRemoval ? ["clear", ...all] : [...changes, ...waiting];
      if (isRemoval) await deleteValue(table, SEALED);
      throw error;
    }
    otherWindows.tell(table);
  }

  let last: Promise<unknown> = Promise.resolve();
  return keyValueStore(values, {
    read: async () => ((await opening) ? unseal(await readSealed()) : undefined),
    write(change) {
      waiting.push(change);
      last = last.then(write, write);
      return last;
    },
  });
}
