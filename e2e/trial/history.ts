import { setTimeout as wait } from "node:timers/promises";
import type { SimulatedHome } from "../../simulator/simulated-home";
import { type Change, changesOfDevices, isHeld, isOfDevice, nameOf, readNode } from "./changes";
import { readServices } from "./services";

const PAUSE = 20;

/** Remembers which values the home and its services have held, and when. */
export function keepHistory(home: SimulatedHome) {
  let isOver = false;
  const histories = new Map<string, { change: Change; values: { value: unknown; at: number }[] }>();
  const readService = readServices(home);
  const read = (change: Change): unknown =>
    isOfDevice(change) ? readNode(change, home.graph.get(change.id)) : readService(change);
  const note = () => {
    for (const { change, values } of histories.values()) {
      const value = read(change);
      if (value !== values.at(-1)?.value) values.push({ value, at: Date.now() });
    }
  };
  const endings = [home.graph.subscribe(note), home.followRequests(note)];
  const watch = async () => {
    while (!isOver) {
      note();
      await wait(PAUSE);
    }
  };
  const watching = watch();
  return {
    read,
    stop() {
      isOver = true;
      for (const end of endings) end();
      return watching;
    },
    follow(wanted: Change): void {
      for (const change of changesOfDevices(wanted)) {
        const name = nameOf(change);
        if (!histories.has(name)) histories.set(name, { change, values: [{ value: read(change), at: 0 }] });
      }
    },
    all: () => [...histories.values()],
    /** The times at which the home began to hold the value. */
    timesOf: (change: Change) =>
      (histories.get(nameOf(change))?.values ?? []).flatMap(({ value, at }, place, values) =>
        isHeld(change, value) ? [{ from: at, to: values[place + 1]?.at ?? Number.POSITIVE_INFINITY }] : [],
      ),
  };
}
export type History = ReturnType<typeof keepHistory>;
