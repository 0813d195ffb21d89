let collator: Intl.Collator | undefined;

/** Orders names as a reader expects. The rules of the language are slow to load, so they wait for the first names. */
export function compareNames(a: string, b: string): number {
  collator ??= new Intl.Collator();
  return collator.compare(a, b);
}
