import type { NodeUpdate } from "@/nodes/types";
import { run } from "@/state/operations";
import { commit } from "./commit";

/** The commit of workflows whose changes build on one another. Gives the results and the first failure. */
export function* commitUpdates(items: readonly NodeUpdate[]) {
  const results = yield* run(commit(items));
  return { results, error: results.find(({ error }) => error !== undefined)?.error };
}
