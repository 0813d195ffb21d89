import { clearTable, deleteFolder, deleteValue, readValue, writeValue } from "./database";

/** The files in the app's own folder, by path. */
export const documents = {
  async read(path: string): Promise<string | undefined> {
    const content = await readValue("documents", path);
    return typeof content === "string" ? content : undefined;
  },
  /** The same for a file that is no text. */
  async readBlob(path: string): Promise<Blob | undefined> {
    const content = await readValue("documents", path);
    return content instanceof Blob ? content : undefined;
  },
  write: (path: string, content: string | Blob) => writeValue("documents", path, content),
  remove: (path: string) => deleteValue("documents", path),
  removeFolder: (path: string) => deleteFolder("documents", path),
  clear: () => clearTable("documents"),
};
