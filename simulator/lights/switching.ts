import { trvCalibration, trvControl } from "@/nodes/heating/classes";
import { fakeOccupancy } from "@/nodes/hub/synthetic-nodes";
import { getConsumers, productGroup } from "@/nodes/lights/groups";
import { lightBridge, PHILIPS_HUE_BRIDGE } from "@/nodes/lights/light-bridge";
import { isPresent, linksReaders } from "@/nodes/readers";
import { CONTROL_SCHEDULER_BINARY } from "@/nodes/scheduler";
import type { DeviceAction, Node } from "@/nodes/types";
import { type Attributes, attributesOf, POWER, TYPE, toAttributes } from "../attributes";
import { addDevice } from "../device";
import { isValveGroup, makeValveControl, releaseValves, takeValvesOver } from "../heating/valve-groups";
import { nameOfFeature } from "../hub-messages";
import type { SimulatedHome } from "../simulated-home";
import { BRIDGE, LIFE_CYCLE, lightValues, SOUGHT_FOR } from "./behaviour";
import { hueLights, relatedTo } from "./devices";
import { LIT } from "./mimic-mode";
import { IN_FORCE } from "./scheduler";

const FEATURES = "device_management_v1.supportedFeatures";
const LINKS = "links_v1.links";

const FINDING_SECONDS = 3;

const only = (attributes: Attributes, isWanted: (name: string) => boolean): Attributes =>
  Object.fromEntries(Object.entries(attributes).filter(([name]) => isWanted(name)));
const isLightValue = (name: string) => name in lightValues;

/** A group can do whatever one of its members can, and begins as they are. */
function describeGroup(group: Node, nodes: readonly Node[]): Attributes {
  const members = getConsumers(group, nodes).map((member) => only(attributesOf(member), isLightValue));
  const shared: Attributes = Object.assign({}, ...members);
  return { [FEATURES]: [...new Set(Object.keys(shared).map((name) => name.replace(/\..*/, "")))], ...shared };
}

/** What the hub makes of the nodes that the app has it create. */
const created: Record<string, Attributes> = {
  [CONTROL_SCHEDULER_BINARY]: { [TYPE]: "SCHEDULE" },
  [productGroup.NODE_TYPE]: { [TYPE]: "GROUP" },
  [fakeOccupancy.NODE_TYPE]: { [TYPE]: "MIMIC_MODE" },
  [trvCalibration.NODE_TYPE]: { [TYPE]: "TRV_CALIBRATION" },
  [lightBridge.NODE_TYPE]: {
    [TYPE]: PHILIPS_HUE_BRIDGE,
    [LIFE_CYCLE]: "INITIALISING",
    "philips_hue_bridge_v1.authenticationState": "NOT_AUTHENTICATED",
  },
};

const readActions = (actions: readonly DeviceAction[]) =>
  toAttributes(actions.map((action) => ({ ...action, featureName: nameOfFeature(action.featureType) })));

type Reaction = (node: Node, changed: Attributes) => void;

/** Lets groups and schedulers switch what is bound to them, in all homes. */
export const connectLights = (home: SimulatedHome): (() => void) => {
  const { graph } = home;

  /** Passes an order on to the bound lights. Each takes the values that it knows. */
  function switchBound(node: Node, orders: Attributes): void {
    for (const { boundNode } of linksReaders.links(node.featureAttributes) ?? []) {
      const light = graph.get(boundNode);
      if (!light || !isPresent(light.featureAttributes)) continue;
      const held = attributesOf(light);
      const given = only(orders, (name) => name in held);
      if (Object.keys(given).length > 0) home.change(light, given, { source: "PLATFORM" });
    }
  }

  /** A hub finds a bridge on the home's network, some seconds after it has begun to look for it. */
  function findBridge(node: Node, changed: Attributes): void {
    const isDue = Number(changed[SOUGHT_FOR]) >= FINDING_SECONDS || changed[BRIDGE] === "NOT_FOUND";
    if (isDue && home.things.findBridge(node)) home.change(node, { [BRIDGE]: "FOUND" });
  }

  /** The lights behind a bridge show once it has let the hub in. */
  function findLights(bridge: Node): void {
    const lights = hueLights(bridge.id);
    for (const light of lights.filter(({ id }) => !graph.get(id))) {
      addDevice(graph, light, bridge.homeId ?? "", bridge.parentNodeId ?? "");
    }
    home.change(bridge, relatedTo(lights));
  }

  /** Lets mimic mode have its lights as it wants them. */
  function mimic(node: Node, lit: unknown): void {
    if (!Array.isArray(lit)) return;
    for (const { boundNode } of linksReaders.links(node.featureAttributes) ?? []) {
      const light = graph.get(boundNode);
      const wanted = lit.includes(boundNode) ? "ON" : "OFF";
      if (light && attributesOf(light)[POWER] !== wanted) {
        home.change(light, { [POWER]: wanted }, { source: "PLATFORM" });
      }
    }
  }

  /** What the app has had the hub create is no more than its links and its name. */
  function complete(node: Node): void {
    const given = created[node.nodeType];
    if (isValveGroup(home, node)) makeValveControl(home, node);
    else if (given) home.change(node, given);
  }

  /** What the hub does when one of its own nodes has changed, by its type. */
  const reactions: Record<string, Reaction | undefined> = {
    GROUP(node, changed) {
      if (changed[LINKS] || changed[TYPE]) home.change(node, describeGroup(node, graph.all(node.homeId)));
    },
    SCHEDULE(node, { [IN_FORCE]: event }) {
      if (event) switchBound(node, readActions((event as { actions: DeviceAction[] }).actions));
    },
    MIMIC_MODE(node, changed) {
      if (LIT in changed) mimic(node, changed[LIT]);
    },
    [PHILIPS_HUE_BRIDGE](node, changed) {
      if (changed[LIFE_CYCLE] === "NORMAL") findLights(node);
      else findBridge(node, changed);
    },
  };

  const endOrders = home.followOrders((node, given) => {
    if (attributesOf(node)[TYPE] === "GROUP") switchBound(node, only(given, isLightValue));
  });
  const endChanges = graph.subscribe((event) => {
    if (event.type === "removed" && trvControl.isProfile(event.node)) releaseValves(home, event.node);
    if (event.type !== "changed") return;
    const { node, attributes } = event;
    const changed = attributesOf({ ...node, featureAttributes: attributes });
    const type = attributesOf(node)[TYPE];
    if (changed[LINKS] && !changed[TYPE] && trvControl.isProfile(node)) {
      takeValvesOver(home, node);
      releaseValves(home, node);
    }
    if (type) reactions[String(type)]?.(node, changed);
    else complete(node);
  });
  return () => {
    endOrders();
    endChanges();
  };
};
