import { getEnv } from "@/state/config/environments";
import { injectAsyncSagas } from "@/state/feature-workflows";
import { setUpWorkflows } from "./with-workflows";

/** Starts the workflows of all set-ups ahead, for the menu that leads to them. The first page of each brings its own. */
export async function registerInstallSagas(): Promise<void> {
  if (getEnv()?.DISABLE_SAGAS) return;
  const lists = await Promise.all(Object.values(setUpWorkflows).map((load) => load()));
  for (const list of lists) injectAsyncSagas(list);
}
