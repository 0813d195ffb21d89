import type { NodeUpdate } from "@/nodes/types";
import { run } from "@/state/operations";
import { type CommitOptions, commit } from "./commit";

/** The commit of workflows that change several nodes at once. Gives the results, and nothing when one has failed. */
export function* commitUpdates(
  items: readonly NodeUpdate[],
  options?: Pick<CommitOptions, "shouldInvalidateCache">,
) {
  const results = yield* run(commit(items, { ...options, isTogether: true }));
  return results.some(({ error }) => error !== undefined) ? undefined : results;
}
