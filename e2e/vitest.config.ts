import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    root: import.meta.dirname,
    include: ["**/*.journey.ts"],
    globalSetup: "./set-up.ts",
    // A journey keeps more than one processor busy whenever it opens the app.
    maxWorkers: Math.max(Math.floor(availableParallelism() / 2), 1),
    // A busy machine can spoil a try. The report names each journey that needed a second one.
    retry: 1,
    expect: { poll: { timeout: 15_000 } },
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
