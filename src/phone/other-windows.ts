/** The same app in a browser tab and on the home screen shares its storage, but not its memory. */
const channel = typeof BroadcastChannel === "undefined" ? undefined : new BroadcastChannel("corvel-storage");

export const otherWindows = {
  /** Says that something in the table has changed. What it is stays on the disk. */
  tell: (table: string): void => channel?.postMessage(table),
  listen: (listener: (table: string) => void): void =>
    channel?.addEventListener("message", ({ data }) => listener(String(data))),
};
