import { spawn } from "node:child_process";
import { availableParallelism } from "node:os";
import { offset } from "./ports";

/** Journeys wait more than they work. Each group has a simulated home of its own. */
const GROUPS = Math.min(Math.max(Math.floor(availableParallelism() / 2), 1), 4);

/** Answers the exit code. */
function runGroup(group: number): Promise<number> {
  const only = process.argv.slice(2);
  const config = ["--config", "e2e/vitest.config.ts", "--passWithNoTests"];
  const run = spawn("npx", ["vitest", "run", ...config, `--shard=${group + 1}/${GROUPS}`, ...only], {
    stdio: "inherit",
    env: { ...process.env, CORVEL_PORT_OFFSET: String(offset + 2 * group) },
  });
  return new Promise((resolve) => run.on("exit", (code) => resolve(code ?? 1)));
}

const codes = await Promise.all(Array.from({ length: GROUPS }, (_, group) => runGroup(group)));
process.exitCode = Math.max(...codes);
