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

function open(): Promise<IDBDatabase> {
  opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, VERSION);
    request.onupgradeneeded = () => {
      const { result: database } = request;
      const missing = TABLES.filter((table) => !database.objectStoreNames.contains(table));
      for (const table of missing) database.createObjectStore(table);
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
  return opened;
}

async function run<T>(
  table: Table,
  mode: IDBTransactionMode,
  step: (store: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const database = await open();
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(table, mode);
    const request = step(transaction.objectStore(table));
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

export async function readTable(table: Table): Promise<Map<string, unknown>> {
  const [keys, values] = await Promise.all([
    run(table, "readonly", (store) => store.getAllKeys()),
    run(table, "readonly", (store) => store.getAll()),
  ]);
  return new Map(keys.map((key, index) => [String(key), values[index]]));
}

export const readValue = (table: Table, key: string): Promise<unknown> =>
  run(table, "readonly", (store) => store.get(key));

export const writeValue = (table: Table, key: string, value: unknown) =>
  run(table, "readwrite", (store) => store.put(value, key));

export const deleteValue = (table: Table, key: string) =>
  run(table, "readwrite", (store) => store.delete(key));

export const clearTable = (table: Table) => run(table, "readwrite", (store) => store.clear());
