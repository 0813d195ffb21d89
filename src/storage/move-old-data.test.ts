import { beforeEach, expect, it, vi } from "vitest";
import { asyncStore } from "@/phone/async-store";
import { documents } from "@/phone/documents";
import { secureStore, setSecureStore } from "@/phone/secure-store";
import { moveOldData } from "./move-old-data";
import { hasOldData, markAsMoved, SNAPSHOT_FILE } from "./old-data";
import { PersistenceManager, StorageInstanceId } from "./persistence-manager";

const CLIENT = "client";
const keyOf = (name: string) => `CognitoIdentityServiceProvider.${CLIENT}.${name}`;
const auth = () => PersistenceManager.instanceOf(StorageInstanceId.AUTH);

beforeEach(async () => {
  await PersistenceManager.open();
  PersistenceManager.clearAllStorage();
  await asyncStore.clear();
  await documents.remove(SNAPSHOT_FILE);
});

it("brings snapshot, settings and session from where earlier versions kept them, once", async () => {
  await documents.write(SNAPSHOT_FILE, '{"homes":"{}"}');
  await asyncStore.setItem("undefined.idToken", "token");
  await asyncStore.setItem("theme", "dark");
  expect(await hasOldData()).toBe(true);
  await moveOldData(CLIENT);

  const snapshot = PersistenceManager.instanceOf(StorageInstanceId.SNAPSHOT);
  expect(snapshot.getString("persist:root")).toBe('{"homes":"{}"}');
  expect(await documents.read(SNAPSHOT_FILE)).toBeUndefined();
  expect(auth().getString(".idToken")).toBe("token");
  expect(await asyncStore.getItem("undefined.idToken")).toBeNull();
  expect(PersistenceManager.instanceOf(StorageInstanceId.SHARED).getString("theme")).toBe("dark");
  expect(await hasOldData()).toBe(false);
});

it("takes a session out of the key chain, and tries again after a failure", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  const own = secureStore();
  await own.setItem("defaultSharedPrefs", keyOf("LastAuthUser"), "olivia");
  await own.setItem("defaultSharedPrefs", keyOf("olivia.idToken"), "token");

  const locked = () => Promise.reject(new Error("locked"));
  setSecureStore({ getItem: locked, setItem: locked, removeItem: locked });
  markAsMoved("snapshotFile", "asyncStore");
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const failing = moveOldData(CLIENT);
  await vi.runAllTimersAsync();
  await failing;
  expect(auth().getString(keyOf("LastAuthUser"))).toBeUndefined();

  setSecureStore();
  vi.useRealTimers();
  await moveOldData(CLIENT);
  expect(auth().getString(keyOf("LastAuthUser"))).toBe("olivia");
  expect(auth().getString(keyOf("olivia.idToken"))).toBe("token");
  expect(await own.getItem("defaultSharedPrefs", keyOf("LastAuthUser"))).toBeNull();
});
