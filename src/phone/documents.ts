import { clearTable, deleteFolder, deleteValue, readValue, writeValue } from "./database";

/** The files in the app's own folder, by path. */
export const documents = {
  async read(path: string): Promise<string | undefined> {
    const content = await readValue("documents", path);
    return typeof content === "string" ? content : undefined;
  },
  /** The same for a file that is no text. Private windows on an iPhone keep bytes, but no `Blob`. */
  async readBytes(path: string): Promise<Uint8Array<ArrayBuffer> | undefined> {
    const content = await readValue("documents", path);
    return content instanceof Uint8Array ? (content as Uint8Array<ArrayBuffer>) : undefined;
  },
  write: (path: string, content: string | Uint8Array<ArrayBuffer>) => writeValue("documents", path, content),
  remove: (path: string) => deleteValue("documents", path),
  removeFolder: (path: string) => deleteFolder("documents", path),
  clear: () => clearTable("documents"),
};
