import { v4 as createMark } from "uuid";
import { appState } from "./app-state";
import { startAnew } from "./installed-app";
import { isAppRestarting } from "./restart";

/** The phone's disk: named tables of values by text key, in IndexedDB. */
const DATABASE = "corvel";
/** Goes up with each table that is added. */
const VERSION = 2;
export const TABLES = [
  "auth",
  "app-cache",
  "settings",
  "shared",
  "redux-persist",
  "async",
  "device-keys",
  // What the phone itself keeps: the user's answers to permissions, its push token.
  "phone",
  // Where earlier versions of the app kept things.
  "documents",
  "secure-store",
] as const;
export type Table = (typeof TABLES)[number];

let opened: Promise<IDBDatabase> | undefined;
let reportEmpty: () => void;
/** Making the tables takes long on a new phone. Nobody needs to wait for it to learn that there is nothing in them. */
const empty = new Promise<undefined>((resolve) => {
  reportEmpty = () => resolve(undefined);
});
const written = new Set<Table>();

function open(): Promise<IDBDatabase> {
  opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, VERSION);
    request.onupgradeneeded = ({ oldVersion }) => {
      if (oldVersion === 0) reportEmpty();
      const { result: database } = request;
      const missing = TABLES.filter((table) => !database.objectStoreNames.contains(table));
      for (const table of missing) database.createObjectStore(table);
    };
    request.onsuccess = () => {
      const { result: database } = request;
      // A newer release in another window waits for this one to let go, and this one then starts as that release.
      database.onversionchange = () => {
        database.close();
        location.reload();
      };
      // An iPhone may drop the connection of an app that rests. Only a new page gets another one.
      database.onclose = startAnew;
      resolve(database);
    };
    request.onerror = () => {
      if (!startAnew()) reject(request.error);
    };
  });
  return opened;
}

/** Opens the database for a change. A window that starts anew, as for another user, changes nothing any more. */
function openForChange(table: Table): Promise<IDBDatabase> {
  if (isAppRestarting()) return new Promise(() => undefined);
  written.add(table);
  return open();
}

async function run<T>(
  table: Table,
  mode: IDBTransactionMode,
  step: (store: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const database = await (mode === "readwrite" ? openForChange(table) : open());
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(table, mode);
    const request = step(transaction.objectStore(table));
    // A page that goes takes all transactions along but those that wait for nothing more.
    transaction.commit();
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

async function read<T>(table: Table, step: (store: IDBObjectStore) => IDBRequest<T>): Promise<T | undefined> {
  const wasWritten = written.has(table);
  const result = run(table, "readonly", step);
  return wasWritten ? result : Promise.race([result, empty]);
}

/**
 * A long text lies on the disk in parts, each under `[key, place]`. `[key]` holds a mark of the last write, or all parts of
 * a later one.
 */
const partsOf = (key: string) => IDBKeyRange.bound([key], [key, []]);

interface LongText {
  mark: unknown;
  parts: readonly string[];
}
/** What this window knows to lie on the disk. */
const longTexts = new Map<string, LongText>();
const nameOf = (table: Table, key: string) => `${table}/${key}`;

/** The values by their keys. A long text comes as the list of its parts. */
export async function readTable(table: Table): Promise<Map<string, unknown>> {
  let reading: IDBRequest<IDBValidKey[]> | undefined;
  const values = await read(table, (store) => {
    reading = store.getAllKeys();
    return store.getAll();
  });
  const entries = new Map<string, unknown>();
  let mark: unknown;
  for (const [index, key] of (values ? (reading?.result ?? []) : []).entries()) {
    const value = values?.[index];
    if (!Array.isArray(key)) entries.set(String(key), value);
    else if (key.length === 1) {
      mark = value;
      const parts: string[] = Array.isArray(mark) ? mark : [];
      longTexts.set(nameOf(table, String(key[0])), { mark, parts });
      entries.set(String(key[0]), parts);
    } else if (!Array.isArray(mark)) (entries.get(String(key[0])) as string[]).push(value);
  }
  return entries;
}

export const readValue = (table: Table, key: string): Promise<unknown> =>
  read(table, (store) => store.get(key));

export const writeValue = (table: Table, key: string, value: unknown) =>
  run(table, "readwrite", (store) => {
    store.delete(partsOf(key));
    return store.put(value, key);
  });

/** The changes that look first at what is stored, with the name of what they change. */
const changes = new Map<IDBTransaction, string>();

/** Breaks off those that still wait for what is stored; all of them without a name. */
function breakOff(name?: string): void {
  for (const [change, its] of changes) {
    try {
      if (!name || its === name) change.abort();
    } catch {
      // It has all that it waited for.
    }
  }
}

/** Resolves once the browser shows a page again that it has kept after its end. */
let returning: Promise<void> | undefined;
// An iPhone keeps it with what is open by then, and the next page would wait for that for ever.
window.addEventListener("pagehide", () => {
  returning = new Promise((resolve) => {
    const goOn = () => {
      returning = undefined;
      resolve();
    };
    window.addEventListener("pageshow", goOn, { once: true });
  });
  breakOff();
});

/** Writes after a look at what is stored, in one transaction, so that no window undoes the change of another. */
async function writeAfterReading(
  table: Table,
  key: IDBValidKey,
  write: (store: IDBObjectStore, stored: unknown) => void,
): Promise<void> {
  const database = await openForChange(table);
  if (returning) await returning;
  const transaction = database.transaction(table, "readwrite");
  changes.set(transaction, nameOf(table, String(key)));
  try {
    await new Promise<void>((resolve, reject) => {
      const store = transaction.objectStore(table);
      const reading = store.get(key);
      reading.onsuccess = () => {
        try {
          write(store, reading.result);
          transaction.commit();
        } catch (error) {
          try {
            transaction.abort();
            reject(error);
          } catch {
            // It was broken off before. An iPhone may tell what it has read even then.
          }
        }
      };
      transaction.oncomplete = () => resolve();
      // Without an error, a later write has taken its place, or the page has ended.
      transaction.onabort = () => (transaction.error ? reject(transaction.error) : resolve());
    });
  } finally {
    changes.delete(transaction);
  }
}

/** Writes those parts of a long text that have changed; all of them if another window has written since. */
const writeChangedParts = (table: Table, key: string, mark: string, parts: readonly string[]) =>
  writeAfterReading(table, [key], (store, lastMark) => {
    const known = longTexts.get(nameOf(table, key));
    const isKnown = known !== undefined && known.mark === lastMark;
    const before = isKnown ? known.parts : [];
    if (!isKnown) store.delete(key);
    if (!isKnown || before.length > parts.length)
      store.delete(IDBKeyRange.bound([key, parts.length], [key, []]));
    store.put(mark, [key]);
    for (const [place, part] of parts.entries()) if (part !== before[place]) store.put(part, [key, place]);
  });

/**
 * Takes the place of all earlier writes of a long text, by a single request: as its page ends, an iPhone still deletes what
 * it is told to, but writes nothing any more.
 */
function writeAtOnce(table: Table, key: string, parts: readonly string[]) {
  breakOff(nameOf(table, key));
  return run(table, "readwrite", (store) => store.put(parts, [key]));
}

export async function writeLongText(table: Table, key: string, parts: readonly string[]): Promise<void> {
  // The phone may end the app before that has read anything. What waits for no answer still arrives.
  if (appState.get() === "background") return void (await writeAtOnce(table, key, parts));
  const mark = createMark();
  await writeChangedParts(table, key, mark, parts);
  longTexts.set(nameOf(table, key), { mark, parts });
}

/** Makes a value from the stored one. Answers what is stored then. */
export async function changeValue<T>(table: Table, key: string, change: (stored: unknown) => T): Promise<T> {
  let made: { next: T } | undefined;
  // One that the end of the page has broken off begins again if the page comes back.
  while (!made) {
    await writeAfterReading(table, key, (store, stored) => {
      const next = change(stored);
      if (next !== stored) store.put(next, key);
      made = { next };
    });
  }
  return made.next;
}

export const deleteValue = (table: Table, key: string) =>
  run(table, "readwrite", (store) => {
    store.delete(partsOf(key));
    return store.delete(key);
  });

/** Deletes all values whose keys begin with the folder. */
export const deleteFolder = (table: Table, folder: string) =>
  run(table, "readwrite", (store) => store.delete(IDBKeyRange.bound(`${folder}/`, `${folder}/\uffff`)));

export const clearTable = (table: Table) => run(table, "readwrite", (store) => store.clear());
