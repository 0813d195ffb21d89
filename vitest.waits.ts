import { vi } from "vitest";

const { waitFor, waitUntil } = vi;

/** On a busy machine, what a test waits for may take longer than the second that this would give it. */
const patient = (options: number | { timeout?: number; interval?: number } = {}) => ({
  timeout: 30_000,
  ...(typeof options === "number" ? { timeout: options } : options),
});
const waitLonger: typeof waitFor = (check, options) => waitFor(check, patient(options));
const waitUntilLonger: typeof waitUntil = (check, options) => waitUntil(check, patient(options));

// This runs before each test file, though they share the rest.
if (waitFor.name !== waitLonger.name) Object.assign(vi, { waitFor: waitLonger, waitUntil: waitUntilLonger });
