import { changeValue, readValue } from "./database";

const ALGORITHM = "AES-GCM";

export interface SealedValue {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/**
 * The phone's own key for what must not lie readable on its disk. The browser keeps it and never hands out its
 * bytes. Fails where the browser offers no cryptography (a page that is neither https nor localhost).
 */
export async function openDeviceKey(name: string) {
  const stored = await readValue("device-keys", name);
  const isKept = stored instanceof CryptoKey;
  const own = isKept
    ? stored
    : await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ["encrypt", "decrypt"]);
  // Two windows may start on a new phone, and the first one's key counts for both.
  const keeping = isKept
    ? Promise.resolve(own)
    : changeValue("device-keys", name, (kept) => (kept instanceof CryptoKey ? kept : own));
  keeping.catch(() => undefined);

  return {
    /** Fails when the key itself couldn't be kept: nobody could open the value at the next launch. */
    async seal(text: string): Promise<SealedValue> {
      const key = await keeping;
      const iv = crypto.getRandomValues(new Uint8Array(12));
      return {
        iv,
        data: await crypto.subtle.encrypt({ name: ALGORITHM, iv }, key, new TextEncoder().encode(text)),
      };
    },
    async unseal({ iv, data }: SealedValue): Promise<string> {
      const key = await keeping;
      return new TextDecoder().decode(await crypto.subtle.decrypt({ name: ALGORITHM, iv }, key, data));
    },
  };
}
export type DeviceKey = Awaited<ReturnType<typeof openDeviceKey>>;
