import { useSyncExternalStore } from "react";
import { changeSteps, withChanges } from "@/api/change-queues";
import { useIsScreenVisible } from "@/navigation/screen-context";

const followNothing = () => () => undefined;

/**
 * What a page shows of a place at a service, by its name and as the store holds it: each press shows at once, also to whoever
 * comes back to the page, until the service has answered it.
 */
export function useWanted<Held>(name: string, held: Held): Held {
  // A page that is covered waits until it shows.
  useSyncExternalStore(useIsScreenVisible() ? changeSteps.subscribe : followNothing, changeSteps.get);
  return withChanges(name, held);
}
