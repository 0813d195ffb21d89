/** A way to the app's other windows. Browsers that may keep nothing for the app have none, and some fail when asked. */
export function openChannel(name: string): BroadcastChannel | undefined {
  try {
    return new BroadcastChannel(name);
  } catch {
    return undefined;
  }
}

/** The same app in a browser tab and on the home screen shares its storage, but not its memory. */
const channel = openChannel("corvel-storage");

export const otherWindows = {
  /** Says that something in the table has changed. What it is stays on the disk. */
  tell: (table: string): void => channel?.postMessage(table),
  listen: (listener: (table: string) => void): void =>
    channel?.addEventListener("message", ({ data }) => listener(String(data))),
};
