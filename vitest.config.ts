import { defineConfig, mergeConfig } from "vitest/config";
import viteConfig from "./vite.config";

export default defineConfig((environment) =>
  mergeConfig(viteConfig(environment), {
    test: {
      include: ["src/**/*.test.{ts,tsx}", "simulator/**/*.test.ts"],
      environment: "happy-dom",
      environmentMatchGlobs: [["simulator/**", "node"]],
      setupFiles: ["fake-indexeddb/auto"],
      restoreMocks: true,
    },
  }),
);
