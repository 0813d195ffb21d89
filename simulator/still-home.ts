import { attributesOf } from "./attributes";
import { toChangeEvent } from "./hub-messages";
import { SimulatedHome } from "./simulated-home";

export const NOON = Date.parse("2024-07-01T12:00:00+01:00");

/** A home for tests, whose time only moves when it is told to. It fails for what its hub couldn't report. */
export function openStillHome(connect: (home: SimulatedHome) => void) {
  const home = new SimulatedHome();
  connect(home);
  home.graph.subscribe((event) => {
    if (event.type === "changed") for (const changed of event.attributes) toChangeEvent(changed);
  });
  const moveTo = (seconds: number) => {
    home.clock.set({ now: NOON + seconds * 1000, speed: 0 });
    home.live();
  };
  const nodeOf = (id: string) => {
    const node = home.graph.get(id);
    if (!node) throw new Error(`The home has no ${id}`);
    return node;
  };
  moveTo(0);
  return { home, moveTo, nodeOf, valuesOf: (id: string) => attributesOf(nodeOf(id)) };
}

export type StillHome = ReturnType<typeof openStillHome>;
