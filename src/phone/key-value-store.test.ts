import { forceCloseDatabase } from "fake-indexeddb";
import { afterEach, expect, it, vi } from "vitest";
import { appState } from "./app-state";
import { changeValue, readTable } from "./database";
import { openKeyValueStore, openSealedKeyValueStore } from "./key-value-store";

const failures: unknown[] = [];
const fail = (error: unknown) => void failures.push(error);
const openSealed = () => openSealedKeyValueStore("auth", fail);

afterEach(() => failures.splice(0));

it("reads at once what was written and keeps it for the next launch", async () => {
  const store = await openKeyValueStore("settings", fail);
  store.set("name", "Home");
  store.set("isSeen", true);
  store.set("gone", "x");
  store.delete("gone");
  expect(store.getString("name")).toBe("Home");
  await store.flush();

  const next = await openKeyValueStore("settings", fail);
  expect(next.getAllKeys().sort()).toEqual(["isSeen", "name"]);
  expect(next.getBoolean("isSeen")).toBe(true);
});

it("writes only the changed parts of a long text, and mixes it with no other window's", async () => {
  const put = vi.spyOn(IDBObjectStore.prototype, "put");
  const write = async (store: typeof first, ...parts: string[]) => {
    put.mockClear();
    store.set("text", parts);
    await store.flush();
    // The mark of the write isn't a part.
    return put.mock.calls.length - 1;
  };
  const first = await openKeyValueStore("redux-persist", fail);
  first.set("text", "of an earlier version");
  await first.flush();
  expect(await write(first, "a", "b", "c")).toBe(3);
  expect(await write(first, "a", "B", "c")).toBe(1);
  expect(await write(first, "a", "B")).toBe(0);
  expect(first.getString("text")).toBe("aB");

  vi.resetModules();
  const otherWindow = await import("./key-value-store");
  const second = await otherWindow.openKeyValueStore("redux-persist", fail);
  expect(second.getString("text")).toBe("aB");
  expect(await write(second, "a", "2", "c", "d")).toBe(3);
  expect(await write(first, "a", "B", "3")).toBe(3);
  expect((await openKeyValueStore("redux-persist", fail)).getString("text")).toBe("aB3");

  first.delete("text");
  await first.flush();
  expect((await readTable("redux-persist")).size).toBe(0);
  put.mockRestore();
});

it("writes a long text without a look at the old one when the phone may end the app any moment", async () => {
  const get = vi.spyOn(IDBObjectStore.prototype, "get");
  const store = await openKeyValueStore("redux-persist", fail);
  store.set("text", ["a", "b"]);
  await store.flush();
  get.mockClear();
  store.set("text", ["a", "still", "on its way"]);
  const earlier = store.flush();
  while (get.mock.calls.length === 0) await Promise.resolve();
  appState.set("background");
  store.set("text", ["a", "last"]);
  await Promise.all([earlier, store.flush()]);
  appState.set("active");

  expect(get).toHaveBeenCalledTimes(1);
  expect((await openKeyValueStore("redux-persist", fail)).getString("text")).toBe("alast");
  get.mockRestore();
});

it("leaves a long text whole where a page that ends still deletes, but writes nothing any more", async () => {
  const store = await openKeyValueStore("redux-persist", fail);
  store.set("text", ["the", "last", "home"]);
  await store.flush();
  const put = vi.spyOn(IDBObjectStore.prototype, "put").mockImplementation(function (this: IDBObjectStore) {
    return this.count() as IDBRequest;
  });
  appState.set("background");
  store.set("text", ["another"]);
  await store.flush();
  appState.set("active");
  put.mockRestore();
  expect((await openKeyValueStore("redux-persist", fail)).getString("text")).toBe("thelasthome");
});

it("leaves nothing open on the disk with a page that ends, and goes on once the page is back", async () => {
  const begin = vi.spyOn(IDBDatabase.prototype, "transaction");
  const get = vi.spyOn(IDBObjectStore.prototype, "get");
  const ends = [vi.spyOn(IDBTransaction.prototype, "commit"), vi.spyOn(IDBTransaction.prototype, "abort")];
  const reading = readTable("async");
  const change = changeValue("async", "list", (stored) => `${stored ?? ""}a`);
  while (begin.mock.calls.length < 2) await Promise.resolve();
  window.dispatchEvent(new Event("pagehide"));
  // An iPhone may tell what it has read even then.
  get.mock.results[0]?.value.onsuccess();
  const lateChange = changeValue("async", "other", () => "b");
  await reading;
  const ended = new Set(ends.flatMap(({ mock }) => mock.contexts));
  expect(begin.mock.results.filter(({ value }) => !ended.has(value))).toEqual([]);

  window.dispatchEvent(new Event("pageshow"));
  expect(await Promise.all([change, lateChange])).toEqual(["a", "b"]);
  expect([...(await readTable("async"))]).toEqual([
    ["list", "a"],
    ["other", "b"],
  ]);
  for (const spy of [begin, get, ...ends]) spy.mockRestore();
});

it("seals keys and values, and opens them again at the next launch", async () => {
  const store = await openSealed();
  store.set("owner@example.com.refreshToken", "very-secret");
  await store.flush();

  const onDisk = [...(await readTable("auth"))];
  const text = JSON.stringify(onDisk, (_, value) =>
    value instanceof ArrayBuffer ? new TextDecoder().decode(value) : value,
  );
  expect(onDisk).toHaveLength(1);
  expect(text).not.toMatch(/very-secret|owner/);
  expect((await openSealed()).getString("owner@example.com.refreshToken")).toBe("very-secret");
  expect(failures).toEqual([]);
});

it("writes no secret where the phone has no key for it", async () => {
  vi.spyOn(crypto.subtle, "generateKey").mockRejectedValue(new Error("no cryptography"));
  const store = await openSealedKeyValueStore("app-cache", fail);
  store.set("token", "very-secret");
  await store.flush();

  expect(store.getString("token")).toBe("very-secret");
  expect((await readTable("app-cache")).size).toBe(0);
  expect(failures).toHaveLength(1);
});

it.each([
  ["plain", () => openKeyValueStore("shared", fail)],
  ["sealed", openSealed],
])("keeps what each of two windows writes into a %s store", async (_, open) => {
  const first = await open();
  first.set("session", "old");
  await first.flush();
  const second = await open();
  first.set("pin", "2580");
  first.delete("session");
  second.set("theme", "dark");
  await Promise.all([first.flush(), second.flush()]);

  const hear = vi.fn();
  second.subscribe(hear);
  await second.refresh();
  expect(hear).toHaveBeenCalledOnce();
  for (const store of [second, await open()]) {
    expect([store.getString("session"), store.getString("pin"), store.getString("theme")]).toEqual([
      undefined,
      "2580",
      "dark",
    ]);
  }
});

it("takes an ended session off a full disk, and keeps the rest in memory until there is room", async () => {
  const store = await openSealed();
  store.set("session", "old");
  store.set("pin", "2580");
  await store.flush();
  const put = vi.spyOn(IDBObjectStore.prototype, "put").mockImplementation(() => {
    throw new DOMException("The disk is full", "QuotaExceededError");
  });
  store.delete("session");
  await expect(store.flush()).rejects.toThrow();
  await store.refresh();
  expect(store.getString("pin")).toBe("2580");
  expect((await openSealed()).getString("session")).toBeUndefined();

  put.mockRestore();
  store.set("theme", "dark");
  await store.flush();
  expect((await openSealed()).getString("pin")).toBe("2580");
});

it("starts anew when the phone drops its disk, and goes on without one if that doesn't help", async () => {
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  const begin = vi.spyOn(IDBDatabase.prototype, "transaction");
  const launch = async () => {
    vi.resetModules();
    return (await import("./key-value-store")).openKeyValueStore("settings", fail);
  };
  await launch();
  forceCloseDatabase(begin.mock.contexts[0] as Parameters<typeof forceCloseDatabase>[0]);
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());

  const open = indexedDB.open.bind(indexedDB);
  // The disk is of a newer version.
  const opening = vi.spyOn(indexedDB, "open").mockImplementation((name) => open(name, 1));
  sessionStorage.clear();
  void launch();
  await vi.waitFor(() => expect(reload).toHaveBeenCalledTimes(2));
  expect(failures).toEqual([]);
  const store = await launch();
  store.set("name", "Home");
  expect(store.getString("name")).toBe("Home");
  expect(failures).toHaveLength(1);
  expect(reload).toHaveBeenCalledTimes(2);
  for (const spy of [reload, begin, opening]) spy.mockRestore();
});
