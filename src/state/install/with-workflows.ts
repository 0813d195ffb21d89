import type { Screen, ScreenLoader } from "@/navigation/screen-table";
import type { injectAsyncSagas } from "@/state/feature-workflows";

/** What each set-up brings: lists of workflows, each by the name under which it starts once. */
export const setUpWorkflows = import.meta.glob<Parameters<typeof injectAsyncSagas>[0]>(
  "../*/set-up-workflows.ts",
  { import: "default" },
);

/** For the first page of a set-up: the workflows in its folder come along, and run before the page shows. */
export function withWorkflows<Shown extends Screen>(
  folder: string,
  load: ScreenLoader<Shown>,
): ScreenLoader<Shown> {
  const loadLists = setUpWorkflows[`../${folder}/set-up-workflows.ts`];
  if (!loadLists) throw new Error(`${folder} has no workflows of a set-up`);
  return async () => {
    const [screen, lists, { injectAsyncSagas }] = await Promise.all([
      load(),
      loadLists(),
      import("@/state/feature-workflows"),
    ]);
    injectAsyncSagas(lists);
    return screen;
  };
}
