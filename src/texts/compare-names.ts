let collator: Intl.Collator | undefined;

const isSimple = (name: string) => /^[a-z\d -]*$/i.test(name);

/** Orders names as a reader expects. The rules of the language are slow to load, and few names need them. */
export function compareNames(a: string, b: string): number {
  if (!isSimple(a) || !isSimple(b)) {
    collator ??= new Intl.Collator();
    return collator.compare(a, b);
  }
  const [lowerA, lowerB] = [a.toLowerCase(), b.toLowerCase()];
  if (lowerA !== lowerB) return lowerA < lowerB ? -1 : 1;
  // Small letters come first.
  return a === b ? 0 : a > b ? -1 : 1;
}
