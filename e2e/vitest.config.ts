import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";

/** Vitest begins with the largest files. These take longer than their size tells, and the last one would end alone. */
const LONG = /\/(groups|homekit|hue-bridge|offline|trial|voice-shortcuts)\.journey/;

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isLong = ({ moduleId }: TestSpecification) => LONG.test(moduleId);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    root: import.meta.dirname,
    include: ["**/*.journey.ts"],
    globalSetup: "./set-up.ts",
    sequence: { sequencer: LongestFirst },
    // Files that run in one worker share its browser and its simulated home.
    isolate: false,
    // A journey keeps more than one processor busy whenever it opens the app, and waits in between.
    maxWorkers: availableParallelism(),
    // A busy machine can spoil a try. The report names each journey that needed a second one.
    retry: 1,
    expect: { poll: { timeout: 15_000 } },
    testTimeout: 120_000,
    hookTimeout: 120_000,
  },
});
