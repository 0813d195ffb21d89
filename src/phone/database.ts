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
      resolve(database);
    };
    request.onerror = () => reject(request.error);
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
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

async function read<T>(table: Table, step: (store: IDBObjectStore) => IDBRequest<T>): Promise<T | undefined> {
  const wasWritten = written.has(table);
  const result = run(table, "readonly", step);
  return wasWritten ? result : Promise.race([result, empty]);
}

export async function readTable(table: Table): Promise<Map<string, unknown>> {
  const [keys = [], values = []] = await Promise.all([
    read(table, (store) => store.getAllKeys()),
    read(table, (store) => store.getAll()),
  ]);
  return new Map(keys.map((key, index) => [String(key), values[index]]));
}

export const readValue = (table: Table, key: string): Promise<unknown> =>
  read(table, (store) => store.get(key));

export const writeValue = (table: Table, key: string, value: unknown) =>
  run(table, "readwrite", (store) => store.put(value, key));

/**
 * Makes a value from the stored one, in one transaction, so that no window undoes the change of another. Answers what is
 * stored then.
 */
export async function changeValue<T>(table: Table, key: string, change: (stored: unknown) => T): Promise<T> {
  const database = await openForChange(table);
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(table, "readwrite");
    const store = transaction.objectStore(table);
    const reading = store.get(key);
    let next: T;
    reading.onsuccess = () => {
      next = change(reading.result);
      if (next !== reading.result) store.put(next, key);
    };
    transaction.oncomplete = () => resolve(next);
    transaction.onabort = () => reject(transaction.error);
  });
}

export const deleteValue = (table: Table, key: string) =>
  run(table, "readwrite", (store) => store.delete(key));

export const clearTable = (table: Table) => run(table, "readwrite", (store) => store.clear());
