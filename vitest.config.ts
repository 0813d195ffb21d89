import { defineConfig, mergeConfig } from "vitest/config";
import viteConfig from "./vite.config.ts";

export default defineConfig((environment) => {
  const project = (name: string, include: string[], options: object) =>
    mergeConfig(viteConfig(environment), { test: { name, include, restoreMocks: true, ...options } });
  return {
    test: {
      silent: "passed-only",
      projects: [
        project("app", ["src/**/*.test.{ts,tsx}"], {
          environment: "happy-dom",
          setupFiles: ["./vitest.setup.ts"],
        }),
        project("simulator", ["simulator/**/*.test.ts"], { environment: "node" }),
      ],
    },
  };
});
