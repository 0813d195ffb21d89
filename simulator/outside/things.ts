import { nodeClassType } from "@/nodes/features";
import { lightBridge } from "@/nodes/lights/light-bridge";
import { deviceManagementReaders, physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { addDevice, type Device } from "../device";
import { initialise } from "../heating/receivers";
import { giveControls } from "../heating/valve-groups";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { type Kind, type KindName, kinds } from "./kinds";

/** Something near a home that a hub can find by its radio. */
export interface Thing {
  id: string;
  kind: KindName;
  /** Without it, the first hub that searches finds the thing. */
  homeId?: string;
  name?: string;
  /** Another than the usual one of its kind. */
  model?: string;
  /** Another firmware than the newest. */
  version?: string;
  /** A zone whose receiver can't be set up. */
  fails?: boolean;
  /** What was removed from a home waits until somebody makes it ready again. */
  isPairing: boolean;
  /** Where it has gone. */
  joined?: { homeId: string; hubId: string };
}

const isKind = (kind: unknown): kind is KindName => typeof kind === "string" && Object.hasOwn(kinds, kind);

function toDevices({ id, kind, name, model, version }: Thing, hubId: string): Device[] {
  const { name: usualName, model: usualModel = "", devices }: Kind = kinds[kind];
  const [device, ...others] = devices(hubId, id, name ?? usualName, model ?? usualModel);
  if (!device) return [];
  const attributes = {
    ...device.attributes,
    ...(model && { "physical_device_v1.model": model }),
    ...(version && { "physical_device_v1.softwareVersion": version }),
  };
  return [{ ...device, attributes }, ...others];
}

const { productType } = deviceManagementReaders;

/** What a node was before it came into the home. */
const findKind = ({ nodeType, featureAttributes }: Node): KindName | undefined =>
  (Object.keys(kinds) as KindName[]).find((kind) => {
    const [device] = toDevices({ id: "", kind, isPairing: false }, "");
    return (
      device &&
      nodeClassType(device.nodeClass) === nodeType &&
      device.productType === productType(featureAttributes)
    );
  });

/** The things in their boxes, and those that have gone from there into a home. */
export class Things {
  private things: Thing[] = [];
  private count = 0;

  constructor(private readonly home: SimulatedHome) {
    home.graph.subscribe(({ type, node }) => {
      if (type === "removed") this.takeOut(node);
    });
  }

  /** At first a sensor waits at each home. */
  reset(): void {
    this.things = [];
    this.putOut(this.home.homes.map(({ id }) => ({ kind: "contactSensor", name: "New sensor", homeId: id })));
  }

  list(): readonly Thing[] {
    return this.things;
  }

  /** These things, and no others, wait outside in pairing mode. */
  putOut(given: readonly Partial<Thing>[]): void {
    const added = given.map(({ kind, homeId, name, model, version, fails }): Thing => {
      if (!isKind(kind)) {
        throw new Refusal(400, "INVALID", `"${kind}" is none of ${Object.keys(kinds).join(", ")} and hub`);
      }
      if (homeId && !this.home.homes.some(({ id }) => id === homeId)) {
        throw new Refusal(400, "INVALID", `There is no home ${homeId}`);
      }
      return { id: this.newId(kind), kind, homeId, name, model, version, fails, isPairing: true };
    });
    this.things = [...this.things.filter(({ joined }) => joined), ...added];
  }

  /** Has all that waits join a hub that searches. */
  join(hub: Node): void {
    for (const thing of this.things) {
      if (thing.kind !== "hueBridge" && thing.isPairing && (thing.homeId ?? hub.homeId) === hub.homeId)
        this.bring(thing, hub);
    }
  }

  /** Whether there is a light bridge for a node that stands for one. From then on it is this home's. */
  findBridge({ homeId = "", parentNodeId: hubId = "" }: Node): boolean {
    const bridge = this.things.find(
      ({ kind, isPairing, joined, homeId: place = homeId }) =>
        kind === "hueBridge" && (isPairing ? place === homeId : joined?.homeId === homeId),
    );
    if (bridge) Object.assign(bridge, { isPairing: false, joined: { homeId, hubId } });
    return bridge !== undefined;
  }

  /** What has been paired with a hub before it came into the home. */
  add(kinds: readonly KindName[], hub: Node): void {
    for (const kind of kinds) {
      const thing: Thing = { id: this.newId(kind), kind, isPairing: false };
      this.things = [...this.things, thing];
      this.bring(thing, hub);
    }
  }

  private bring(thing: Thing, hub: Node): void {
    const { graph } = this.home;
    const { id: hubId, homeId = "" } = hub;
    thing.isPairing = false;
    thing.joined = { homeId, hubId };
    for (const device of toDevices(thing, hubId)) addDevice(graph, device, homeId, hubId);
    const receiver = thing.kind === "zone" && graph.get(thing.id);
    if (receiver) initialise(this.home, receiver, thing);
    if (thing.kind === "valve") giveControls(this.home, hub, ({ id }) => id === thing.id);
  }

  /** What is removed from a home is a thing outside again. */
  private takeOut(node: Node): void {
    if (lightBridge.isProfile(node)) {
      // It stays on the home's network.
      const bridge = this.things.find(
        ({ kind, joined }) => kind === "hueBridge" && joined?.homeId === node.homeId,
      );
      if (bridge) Object.assign(bridge, { isPairing: true, joined: undefined });
    }
    const kind = findKind(node);
    const parent = this.home.graph.get(node.parentNodeId ?? "");
    // What is built into another device goes with it.
    const isThing = ["HUB", "BOILER_MODULE"].includes(productType(parent?.featureAttributes) ?? "");
    if (!kind || !isThing) return;
    const model = physicalDeviceReaders.model(node.featureAttributes);
    const left: Thing = { id: this.newId(kind), kind, homeId: node.homeId, model, isPairing: false };
    this.things = [...this.things.filter(({ id }) => id !== node.id), left];
  }

  /** No two things have ever the same id, since the app remembers what was removed. */
  private newId(kind: KindName): string {
    this.count += 1;
    return `${kind}-${this.count}`;
  }
}
