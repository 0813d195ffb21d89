import type { Node } from "@/nodes/types";
import { toReport } from "./attributes";
import { type Device, firstValues, toNode } from "./device";
import { everyKindOfDevice } from "./families";

const HUB = "hub";

/** The same devices once more, at the same hub. */
function copyOf(devices: readonly Device[], copy: number): Device[] {
  const ids = new Set(devices.map(({ id }) => id));
  const rename = (_: string, value: unknown) =>
    typeof value === "string" && ids.has(value) ? `${value}-${copy}` : value;
  return JSON.parse(JSON.stringify(devices, rename));
}

/** A home with about as many nodes as given, of every kind. */
export function largeHome(count: number): Node[] {
  const devices = everyKindOfDevice(HUB);
  const others = devices.filter(({ id }) => !id.startsWith(HUB));
  const copies = Math.round((count - devices.length) / others.length);
  const all = [...devices, ...Array.from({ length: copies }, (_, copy) => copyOf(others, copy + 1)).flat()];
  return all.map((device) => ({
    ...toNode(device, "home", HUB),
    featureAttributes: toReport(firstValues(device)).map((value) => ({ ...value, timestamp: 1000 })),
  }));
}
