import { type Screen, type ScreenLoader, screens } from "@/navigation/screen-table";
import { stackHost } from "@/navigation/stack-host";
import type { injectAsyncSagas } from "@/state/feature-workflows";

/** What each set-up brings: lists of workflows, each by the name under which it starts once. */
export const setUpWorkflows = import.meta.glob<Parameters<typeof injectAsyncSagas>[0]>(
  "../*/set-up-workflows.ts",
  { import: "default" },
);

/** These bring no products, or see to the places of those that they replace. */
const WITHOUT_NEW_PRODUCTS = ["hub-migration", "install-hub", "install-qpx-upgrade"];

const firstPages = new Set<ScreenLoader | undefined>();

/** Whether the user is in a set-up that may bring new products. */
export const isSetUpOpen = () => stackHost.getScreens().some(({ id }) => firstPages.has(screens.get(id)));

/** For the first page of a set-up: the workflows in its folder come along, and run before the page shows. */
export function withWorkflows<Shown extends Screen>(
  folder: string,
  load: ScreenLoader<Shown>,
): ScreenLoader<Shown> {
  const loadLists = setUpWorkflows[`../${folder}/set-up-workflows.ts`];
  if (!loadLists) throw new Error(`${folder} has no workflows of a set-up`);
  const loadPage = async () => {
    const [screen, lists, { injectAsyncSagas }] = await Promise.all([
      load(),
      loadLists(),
      import("@/state/feature-workflows"),
    ]);
    injectAsyncSagas(lists);
    return screen;
  };
  if (!WITHOUT_NEW_PRODUCTS.includes(folder)) firstPages.add(loadPage);
  return loadPage;
}
