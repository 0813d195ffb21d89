import type { NodeUpdate } from "@/nodes/types";
import { run } from "@/state/operations";
import { type CommitOptions, commit } from "./commit";

/** The commit of workflows whose changes build on one another. Gives the results and the first failure. */
export function* commitUpdates(items: readonly NodeUpdate[], options?: CommitOptions) {
  const results = yield* run(commit(items, options));
  return { results, error: results.find(({ error }) => error !== undefined)?.error };
}
