import { setTimeout as wait } from "node:timers/promises";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../../simulator/attributes";
import { actionsOf } from "../../simulator/automations/record";
import type { SimulatedHome } from "../../simulator/simulated-home";
import { home as controls } from "../phone";
import { type Change, nameOf, readValue } from "./changes";
import { CAMERAS } from "./plan";

export const HOME = "elm-road";
const OWNER = "user-owner";
const PAUSE = 20;

/** Remembers which values the home has held, and when. */
export function keepHistory(home: SimulatedHome) {
  const elmRoad = home.homes.find(({ id }) => id === HOME) as SimulatedHome["homes"][number];
  /** The modes of the cameras, which only their service knows. */
  const cameraModes = new Map<string, unknown>();
  let isOver = false;
  const histories = new Map<string, { change: Change; values: { value: unknown; at: number }[] }>();
  const read = (change: Change): unknown => {
    const { attributes } = home.accounts.find(({ id }) => id === OWNER) ?? {};
    if (change.kind === "setting") {
      return (attributes?.get("app-settings:") as Record<string, unknown> | undefined)?.[change.id];
    }
    if (change.kind === "tile") {
      const layout = attributes?.get("dashboard-config:") as
        | { pages: { items: { id: string; position: number }[] }[] }
        | undefined;
      for (const [place, { items }] of layout?.pages.entries() ?? []) {
        const item = items.find(({ id }) => id === change.id);
        if (item) return `${place}:${item.position}`;
      }
      return undefined;
    }
    if (change.kind === "camera") return cameraModes.get(change.id);
    if (change.kind === "automation") {
      return actionsOf(home, elmRoad).find(({ id }) => id === change.id)?.enabled;
    }
    if (change.kind === "charger") {
      return attributesOf(home.graph.get(change.id) as Node)["ev_charger_v1.authorizationMode"] === "SECURE";
    }
    return readValue(change, home.graph.get(change.id));
  };
  const note = () => {
    for (const { change, values } of histories.values()) {
      const value = read(change);
      if (value !== values.at(-1)?.value) values.push({ value, at: Date.now() });
    }
  };
  const unsubscribe = home.graph.subscribe(note);
  const watch = async () => {
    while (!isOver) {
      for (const id of CAMERAS) cameraModes.set(id, (await controls.camera(id)).settings.mode);
      note();
      await wait(PAUSE);
    }
  };
  const watching = watch();
  return {
    read,
    stop() {
      isOver = true;
      unsubscribe();
      return watching;
    },
    follow(change: Change): void {
      const name = nameOf(change);
      if (!histories.has(name)) histories.set(name, { change, values: [{ value: read(change), at: 0 }] });
    },
    all: () => [...histories.values()],
    /** The times at which the home began to hold the value. */
    timesOf: (change: Change) =>
      (histories.get(nameOf(change))?.values ?? []).flatMap(({ value, at }, place, values) =>
        value === change.value ? [{ from: at, to: values[place + 1]?.at ?? Number.POSITIVE_INFINITY }] : [],
      ),
  };
}
export type History = ReturnType<typeof keepHistory>;
