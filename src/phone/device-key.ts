import { readValue, writeValue } from "./database";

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
  const key =
    stored instanceof CryptoKey
      ? stored
      : await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ["encrypt", "decrypt"]);
  const isKept = key === stored ? Promise.resolve() : writeValue("device-keys", name, key);
  isKept.catch(() => undefined);

  return {
    /** Fails when the key itself couldn't be kept: nobody could open the value at the next launch. */
    async seal(text: string): Promise<SealedValue> {
      await isKept;
      const iv = crypto.getRandomValues(new Uint8Array(12));
      return {
        iv,
        data: await crypto.subtle.encrypt({ name: ALGORITHM, iv }, key, new TextEncoder().encode(text)),
      };
    },
    async unseal({ iv, data }: SealedValue): Promise<string> {
      return new TextDecoder().decode(await crypto.subtle.decrypt({ name: ALGORITHM, iv }, key, data));
    },
  };
}
export type DeviceKey = Awaited<ReturnType<typeof openDeviceKey>>;
