import { devConsole, TAGS } from "@/log/dev-console";
import { asyncStore } from "@/phone/async-store";
import { documents } from "@/phone/documents";
import { noteUser } from "@/phone/last-user";
import { PersistenceManager } from "./persistence-manager";

/** Empties the phone's storage but for the named instances. A part that fails doesn't stop the rest. */
export async function clearAllStorage({
  exclusions = [],
}: {
  exclusions?: readonly string[];
}): Promise<void> {
  noteUser(false);
  try {
    PersistenceManager.clearAllStorage(exclusions);
  } catch (error) {
    const reason = error instanceof Error ? error.message : "unknown";
    devConsole.error(TAGS.STORAGE, `Unable to clear all storage on disk. Error: ${reason}`);
  }
  try {
    await asyncStore.clear();
  } catch {
    devConsole.error(TAGS.PERSISTENCE, "Failed to clear AsyncStorage");
  }
  try {
    // Parts of a recording stay there when the app is closed in the midst of a download.
    await documents.clear();
  } catch {
    devConsole.error(TAGS.STORAGE, "Failed to remove the app's files");
  }
}
