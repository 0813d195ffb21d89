let collator: Intl.Collator | undefined;

const isSimple = (name: string) => /^[a-z\d -]*$/i.test(name);

const MOST_DIGITS = 20;
/** Has a number stand by its value among texts: "Lamp 2" before "Lamp 10". */
export const padNumbers = (name: string) =>
  name.replace(/\d+/g, (digits) => digits.replace(/^0+/, "").padStart(MOST_DIGITS, "0"));

/** Orders names as a reader expects. The rules of the language are slow to load, and few names need them. */
export function compareNames(nameOfA: string, nameOfB: string): number {
  if (!isSimple(nameOfA) || !isSimple(nameOfB)) {
    collator ??= new Intl.Collator(undefined, { numeric: true });
    return collator.compare(nameOfA, nameOfB);
  }
  const [a, b] = [padNumbers(nameOfA), padNumbers(nameOfB)];
  const [lowerA, lowerB] = [a.toLowerCase(), b.toLowerCase()];
  if (lowerA !== lowerB) return lowerA < lowerB ? -1 : 1;
  // Small letters come first.
  return a === b ? 0 : a > b ? -1 : 1;
}
