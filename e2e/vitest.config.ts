import { defineConfig } from "vitest/config";

/** Journeys share one simulated home, so they run one after the other. */
export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    root: import.meta.dirname,
    include: ["**/*.journey.ts"],
    globalSetup: "./set-up.ts",
    fileParallelism: false,
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
