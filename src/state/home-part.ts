let load = async (): Promise<void> => undefined;

/** The app says how the part of the store is added that only a signed-in user needs. */
export function setHomePartLoader(loader: typeof load): void {
  load = loader;
}

/** Every session begins with this. Loading again does nothing. */
export const loadHomePart = () => load();
