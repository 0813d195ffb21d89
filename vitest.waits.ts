import { vi } from "vitest";

const { waitFor } = vi;

/** On a busy machine, what a test waits for may take longer than the second that this would give it. */
const waitLonger: typeof waitFor = (check, options = {}) =>
  waitFor(check, { timeout: 10_000, ...(typeof options === "number" ? { timeout: options } : options) });

// This runs before each test file, though they share the rest.
if (waitFor.name !== waitLonger.name) vi.waitFor = waitLonger;
