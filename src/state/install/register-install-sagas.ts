import { getEnv } from "@/state/config/environments";
import { injectAsyncSagas } from "@/state/feature-workflows";
import { setUpWorkflows } from "./with-workflows";

/** Starts the workflows of all set-ups ahead, for the menu that leads to them. What can't be had now comes with a first page. */
export async function registerInstallSagas(): Promise<void> {
  if (getEnv()?.DISABLE_SAGAS) return;
  const loads = await Promise.allSettled(Object.values(setUpWorkflows).map((load) => load()));
  for (const load of loads) if (load.status === "fulfilled") injectAsyncSagas(load.value);
}
