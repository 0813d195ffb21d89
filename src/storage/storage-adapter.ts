import { createEvent, log } from "@/log/log";
import { secureStore } from "@/phone/secure-store";

const FIRST_PAUSE = 200;

/** The secure store, tried again for a while when it fails: a phone that was just unlocked needs a moment. */
export class StorageAdapter {
  private readonly group: string;
  private readonly retryLimit: number;

  constructor({ sharedPreferencesName = "defaultSharedPrefs", retryLimit = 5 } = {}) {
    this.group = sharedPreferencesName;
    this.retryLimit = retryLimit;
  }

  setItem = (key: string, value: string) =>
    this.withRetries("setItem", key, () => secureStore().setItem(this.group, key, value));

  getItem = (key: string) => this.withRetries("getItem", key, () => secureStore().getItem(this.group, key));

  removeItem = (key: string) =>
    this.withRetries("removeItem", key, () => secureStore().removeItem(this.group, key));

  private async withRetries<T>(op: string, key: string, attempt: () => Promise<T>): Promise<T> {
    for (let retry = 0; ; retry += 1) {
      try {
        return await attempt();
      } catch (error) {
        log.event(createEvent(error, { op, key, retry, captured_by: "storage-adapter" }));
        if (retry + 1 >= this.retryLimit) throw error;
        await new Promise((resolve) => setTimeout(resolve, FIRST_PAUSE * 2 ** retry));
      }
    }
  }
}
