import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    root: import.meta.dirname,
    include: ["**/*.journey.ts"],
    globalSetup: "./set-up.ts",
    // Files that run in one worker share its browser and its simulated home.
    isolate: false,
    // A journey keeps more than one processor busy whenever it opens the app, and waits in between.
    maxWorkers: Math.max(Math.floor(availableParallelism() * 0.75), 1),
    // A busy machine can spoil a try. The report names each journey that needed a second one.
    retry: 1,
    expect: { poll: { timeout: 15_000 } },
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
