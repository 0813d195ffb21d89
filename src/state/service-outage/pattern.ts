/**
 * Whether a value is as described. A description may leave out what doesn't matter; its lists are compared place by
 * place.
 */
export function matchesPattern(pattern: unknown, value: unknown): boolean {
  if (typeof pattern !== "object" || pattern === null) return pattern === value;
  if (typeof value !== "object" || value === null) return false;
  return Object.entries(pattern).every(
    ([key, part]) => key in value && matchesPattern(part, (value as Record<string, unknown>)[key]),
  );
}
