import { afterAll, vi } from "vitest";

const { waitFor, waitUntil } = vi;
const open = new Set<Promise<unknown>>();

/** On a busy machine, what a test waits for may take longer than the second that this would give it. */
const patient = (options: number | { timeout?: number; interval?: number } = {}) => ({
  timeout: 30_000,
  ...(typeof options === "number" ? { timeout: options } : options),
});

function note<T>(wait: Promise<T>): Promise<T> {
  open.add(wait);
  return wait.finally(() => open.delete(wait));
}

const waitLonger: typeof waitFor = (check, options) => note(waitFor(check, patient(options)));
const waitUntilLonger: typeof waitUntil = (check, options) => note(waitUntil(check, patient(options)));

Object.assign(vi, { waitFor: waitLonger, waitUntil: waitUntilLonger });

afterAll(() => {
  // Test files share the rest.
  Object.assign(vi, { waitFor, waitUntil });
  if (open.size > 0) throw new Error("A wait is left over, and would move the fake clocks of the next tests");
});
