let load = async (): Promise<void> => undefined;

/** The app says how the part of the store is added that only a signed-in user needs. */
export function setHomePartLoader(loader: typeof load): void {
  load = loader;
}

/** Nothing brings the code of the home. The session is as good as before. */
export class HomePartMissing extends Error {}

const LONGEST_LOAD = 30_000;

/** Every session begins with this. Loading again does nothing. */
export async function loadHomePart(): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeLimit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("Too late")), LONGEST_LOAD);
  });
  try {
    await Promise.race([load(), timeLimit]);
  } catch (cause) {
    throw new HomePartMissing("The code of the home has not arrived", { cause });
  } finally {
    clearTimeout(timer);
  }
}
