import { readdirSync, readFileSync } from "node:fs";
import { availableParallelism } from "node:os";
import { defineConfig, mergeConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";
import viteConfig from "./vite.config.ts";

// Loading modules costs more than the tests themselves, so test files share them, and with them whatever a module or
// the page remembers. `vitest.setup.ts` takes back most of it after each file. A test ends the rest itself: servers,
// stores whose workflows run, timers, listeners. Only a test file has hooks of its own; a helper that several files
// import runs once, and uses `onTestFinished`. A failure that `npx vitest run --isolate` doesn't have is left over from
// another file.

const waits = "./vitest.waits.ts";
const begin = [waits, "./vitest.start.ts"];
const rooms = [
  {
    name: "app",
    folder: "src",
    options: { environment: "happy-dom", setupFiles: begin },
    shared: { setupFiles: [...begin, "./vitest.setup.ts"] },
  },
  { name: "simulator", folder: "simulator", options: { environment: "node", setupFiles: [waits] } },
  { name: "scripts", folder: "scripts", options: { environment: "node", setupFiles: [waits] } },
];

/**
 * Files that replace modules would do so for the others, too. They get modules of their own, and load only what they import
 * themselves: the whole app would take each of them seconds.
 */
const replacesModules = (file: string) =>
  /\bvi\.(mock|doMock|resetModules)\b/.test(readFileSync(file, "utf8"));

const testsIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((path) => /\.test\.tsx?$/.test(path))
    .map((path) => `${folder}/${path}`);

/** Tests of the simulated home wait for much, as for what it does later. At the end, processors would wait with them. */
class WaitingFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isWaiting = ({ project }: TestSpecification) => project.name.startsWith("simulator");
    return [...sorted.filter(isWaiting), ...sorted.filter((file) => !isWaiting(file))];
  }
}

/** The phone's disk works by `setImmediate`. A fake one would leave a write undone, and all others wait for it. */
const toFake = [
  ...(["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date", "performance"] as const),
  ...(["requestAnimationFrame", "cancelAnimationFrame"] as const),
  ...(["requestIdleCallback", "cancelIdleCallback"] as const),
];

export default defineConfig((environment) => {
  // Long enough for a machine on which others work, too.
  const common = {
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 30_000 } },
    restoreMocks: true,
    fakeTimers: { toFake },
  };
  const project = (test: object) => mergeConfig(viteConfig(environment), { test: { ...common, ...test } });
  return {
    test: {
      silent: "passed-only",
      // Threads start and share memory faster than processes.
      pool: "threads",
      // Some of them always wait, for a timer or for code.
      maxWorkers: Math.ceil(availableParallelism() * 1.25),
      sequence: { sequencer: WaitingFirst },
      projects: rooms.flatMap(({ name, folder, options, shared }) => {
        const include = [`${folder}/**/*.test.{ts,tsx}`];
        const apart = testsIn(folder).filter(replacesModules);
        return [
          project({ ...options, ...shared, name, include, exclude: apart, isolate: false }),
          ...(apart.length > 0 ? [project({ ...options, name: `${name}-apart`, include: apart })] : []),
        ];
      }),
    },
  };
});
