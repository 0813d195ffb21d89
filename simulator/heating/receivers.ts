import { heating, hotWater, thermostatUI } from "@/nodes/classes";
import { findBoilerModule } from "@/nodes/heating/heating-zones";
import { findChildren } from "@/nodes/lookups";
import { deviceManagementReaders, physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf, NAME, PRESENCE, TYPE } from "../attributes";
import { addDevice } from "../device";
import type { SimulatedHome } from "../simulated-home";
import { boundTo, firstChannels } from "./devices";

const STATUS = "device_management_v1.initialisedStatus";
const FAULT = "physical_device_v1.hardwareFault";
const RESET = "reset_v1.reset";

/** How long a receiver that has joined needs to find its channels, in milliseconds. */
const INITIALISING_TIME = 2000;
/** How long the channels of one that was reset can't be read at first. */
const MALFORMED_TIME = 6000;

/** Lets a receiver that has just joined find what it switches. */
export function initialise(
  home: SimulatedHome,
  receiver: Node,
  outcome: { fails?: boolean; fault?: string },
) {
  const { graph } = home;
  const { id, homeId = "", parentNodeId = "", featureAttributes } = receiver;
  home.change(receiver, { [STATUS]: "INITIALISING" });
  setTimeout(() => {
    if (graph.get(id) !== receiver) return;
    if (outcome.fails) {
      home.change(receiver, { [STATUS]: "FAILED_TO_INITIALISE" });
      return;
    }
    const name = deviceManagementReaders.deviceName(receiver.featureAttributes) ?? "";
    const model = physicalDeviceReaders.model(featureAttributes) ?? "";
    const prefix = `${id}-${Date.now()}`;
    for (const channel of firstChannels(id, prefix, name, model)) {
      const attributes: Attributes = {
        ...channel.attributes,
        ...(outcome.fault && { [FAULT]: outcome.fault }),
      };
      addDevice(graph, { ...channel, attributes }, homeId, parentNodeId);
      const repair = () => {
        const node = graph.get(channel.id);
        if (node) home.change(node, { [FAULT]: null });
      };
      if (outcome.fault) setTimeout(repair, MALFORMED_TIME).unref();
    }
    home.change(receiver, { [STATUS]: "INITIALISED" });
  }, INITIALISING_TIME).unref();
}

function isReset(node: Node): boolean {
  const held = attributesOf(node);
  return held[TYPE] === "BOILER_MODULE" && held[RESET] === true;
}

/** A receiver that is reset leaves the home, with what it switches. */
export const leaveOnReset = (home: SimulatedHome): (() => void) =>
  home.graph.subscribe((event) => {
    const { node } = event;
    const isNews =
      event.type === "changed" && event.attributes.some(({ featureName }) => featureName === "reset_v1");
    if (!isNews || !isReset(node)) return;
    for (const channel of findChildren(node.id, home.graph.snapshot(node.homeId))) {
      if (heating.isProfile(channel) || hotWater.isProfile(channel)) home.graph.remove(channel.id);
    }
    home.change(node, { [PRESENCE]: "ABSENT", [NAME]: "Heating" });
  });

/** Receivers that were reset join the hub again, each with a thermostat that belongs to none. */
export function joinAfterReset(home: SimulatedHome, hub: Node): void {
  for (const receiver of home.graph.all(hub.homeId).filter(isReset)) {
    home.change(receiver, { [PRESENCE]: "PRESENT", [RESET]: false });
    const nodes = home.graph.snapshot(hub.homeId);
    const free = nodes.find((node) => thermostatUI.isProfile(node) && !findBoilerModule(node, nodes));
    const thermostat = free && home.graph.get(free.id);
    if (thermostat) home.change(thermostat, boundTo(receiver.id));
    initialise(home, receiver, { fault: "MALFORMED_NODE_DESCRIPTOR" });
  }
}
