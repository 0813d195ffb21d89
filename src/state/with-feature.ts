import type { Screen, ScreenLoader } from "@/navigation/screen-table";
import type { WorkflowsOnDemand } from "./feature-workflows";

type FeatureLoader = () => Promise<{ default: WorkflowsOnDemand }>;

async function bring(loadFeature: FeatureLoader): Promise<void> {
  const [{ default: feature }, { injectAsyncSagas }] = await Promise.all([
    loadFeature(),
    import("./feature-workflows"),
  ]);
  injectAsyncSagas({ [feature.key]: await feature.load() });
}

/**
 * For a page of settings: the workflows on demand that take its changes come right after it. What is chosen as the app is
 * closed would wait for them in vain.
 */
export const withFeature =
  <Shown extends Screen>(loadFeature: FeatureLoader, load: ScreenLoader<Shown>): ScreenLoader<Shown> =>
  async () => {
    const screen = await load();
    // What can't be had now comes with its first action.
    bring(loadFeature).catch(() => undefined);
    return screen;
  };
