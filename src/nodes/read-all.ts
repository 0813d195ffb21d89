import type { Attributes, Reader } from "./readers";

/** What several readers tell of a node, each under its reader's name. */
export const readAll = <Readers extends Record<string, Reader<unknown>>>(
  readers: Readers,
  attributes: Attributes,
) =>
  Object.fromEntries(Object.entries(readers).map(([name, read]) => [name, read(attributes)])) as {
    [Name in keyof Readers]: ReturnType<Readers[Name]>;
  };
