import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { EMPTY_READY_BY } from "./constants";
import { getNextReadyBy } from "./hours";
import { getCharger } from "./selectors";

/** By when the car is expected to be charged, in seconds after midnight. */
export function getReadyBySeconds(state: RootState, props: { id: string }): number {
  const { newReadyBySeconds, settings } = getCharger(state, props);
  const told = Number(getProductItemById(state, props)?.props.readyByTime ?? Number.NaN);
  const planned = () =>
    getNextReadyBy(settings?.readyByTimeScheduler ?? EMPTY_READY_BY, getCurrentTimeWithTimezone(state));
  return newReadyBySeconds ?? (Number.isNaN(told) ? planned() : told);
}
