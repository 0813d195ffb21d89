import { beforeEach, expect, it, vi } from "vitest";
import { asyncStore } from "@/phone/async-store";
import { documents } from "@/phone/documents";
import { phoneProfile } from "@/phone/profile";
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

const toHex = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, "0")).join("");
const toBase64 = (bytes: ArrayBuffer) => btoa(String.fromCharCode(...new Uint8Array(bytes)));

it("opens the session that an old Android phone kept in the asynchronous store", async () => {
  const phone = phoneProfile.get();
  phoneProfile.set({ ...phone, system: "android", version: 21 });
  const [bytes, iv] = [32, 16].map((length) => crypto.getRandomValues(new Uint8Array(length))) as [
    Uint8Array<ArrayBuffer>,
    Uint8Array<ArrayBuffer>,
  ];
  const key = await crypto.subtle.importKey("raw", bytes, "AES-CBC", false, ["encrypt"]);
  const sealed = await crypto.subtle.encrypt({ name: "AES-CBC", iv }, key, new TextEncoder().encode("token"));
  const kid = toBase64(await crypto.subtle.digest("SHA-256", bytes));
  const stored = { ct: toBase64(sealed), iv: toHex(iv), kid };
  await secureStore().setItem("lollipop-async-storage", "lollipop-enc-key", toHex(bytes));
  await asyncStore.setItem(keyOf("olivia.idToken"), JSON.stringify(stored));
  await asyncStore.setItem(keyOf("olivia.accessToken"), JSON.stringify({ ...stored, kid: "another" }));

  await moveOldData(CLIENT);
  phoneProfile.set(phone);
  expect(auth().getString(keyOf("olivia.idToken"))).toBe("token");
  expect(auth().getString(keyOf("olivia.accessToken"))).toBeUndefined();
});
