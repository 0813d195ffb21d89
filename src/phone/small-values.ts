/**
 * Short texts that must be there before the phone's disk answers. A full or closed storage costs the keeping, never what
 * the user is about to do.
 */
export const smallValues = {
  get(key: string): string | null {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  /** Answers whether the text was kept. */
  set(key: string, value: string): boolean {
    try {
      localStorage.setItem(key, value);
      return true;
    } catch {
      return false;
    }
  },
  remove(key: string): void {
    try {
      localStorage.removeItem(key);
    } catch {
      // There is nothing that could be read either.
    }
  },
};
