import { deleteValue, readValue, writeValue } from "./database";

/** The files in the app's own folder, by path. */
export const documents = {
  async read(path: string): Promise<string | undefined> {
    const content = await readValue("documents", path);
    return typeof content === "string" ? content : undefined;
  },
  write: (path: string, content: string) => writeValue("documents", path, content),
  remove: (path: string) => deleteValue("documents", path),
};
