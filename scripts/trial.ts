import { parseArgs } from "node:util";
import { runTrial } from "../e2e/trial/trial";

const { values } = parseArgs({
  options: {
    seed: { type: "string", default: "1" },
    count: { type: "string", default: "400" },
    quiet: { type: "boolean", default: false },
  },
});
const [seed, count] = [Number(values.seed), Number(values.count)];
const startedAt = Date.now();
const log = (line: string) => {
  if (!values.quiet) console.log(`${((Date.now() - startedAt) / 1000).toFixed(1).padStart(6)} ${line}`);
};

const complaints = await runTrial({ seed, count, log });
for (const complaint of complaints) console.error(complaint);
console.log(`${count} changes with seed ${seed}: ${complaints.length} complaints`);
process.exit(complaints.length > 0 ? 1 : 0);
