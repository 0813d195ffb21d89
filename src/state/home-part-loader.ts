let load = async (): Promise<void> => undefined;

/** Sets how the part of the store is loaded that only a signed-in user needs. The app's start calls this. */
export function setHomePartLoader(loader: typeof load): void {
  load = loader;
}

/** The code of the home couldn't be loaded. The session is still valid, so the user must not be signed out. */
export class HomePartMissing extends Error {}

const LONGEST_LOAD = 30_000;

/** Each session starts with this call. It loads the code once. */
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
