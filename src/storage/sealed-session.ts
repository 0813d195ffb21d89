import { phoneProfile } from "@/phone/profile";
import { StorageAdapter } from "./storage-adapter";

/** Before this version, Android had no sealed store, and earlier versions of the app sealed each value by itself. */
const FIRST_WITH_SEALED_STORE = 23;

export function hasSealedValues(): boolean {
  const { system, version } = phoneProfile.get();
  return system === "android" && version < FIRST_WITH_SEALED_STORE;
}

const fromHex = (text: string) =>
  Uint8Array.from(text.match(/../g) ?? [], (digits) => Number.parseInt(digits, 16));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

interface SealedText {
  ct: string;
  iv: string;
  /** Tells under which key the text was sealed. */
  kid: string;
}

/** The value in plain text; nothing when its key is gone. */
export async function openSealedValue(sealed: string): Promise<string | null> {
  const keyChain = new StorageAdapter({ sharedPreferencesName: "lollipop-async-storage" });
  const bytes = fromHex((await keyChain.getItem("lollipop-enc-key")) ?? "");
  const digest = new Uint8Array(await crypto.subtle.digest("SHA-256", bytes));
  const { ct, iv, kid }: SealedText = JSON.parse(sealed);
  if (kid !== btoa(String.fromCharCode(...digest))) return null;
  const key = await crypto.subtle.importKey("raw", bytes, "AES-CBC", false, ["decrypt"]);
  const value = await crypto.subtle.decrypt({ name: "AES-CBC", iv: fromHex(iv) }, key, fromBase64(ct));
  return new TextDecoder().decode(value);
}
