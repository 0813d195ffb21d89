/*
 * Listens to the graph and, when a receiver or thermostat comes or goes, reports the presence that
 * follows for the receiver's channels. The returned function ends the subscription.
 */
import { boilerModule, thermostatUI } from "@/nodes/classes";
import { findSeparateThermostat } from "@/nodes/heating/heating-zones";
import { findChildren } from "@/nodes/lookups";
import { isPresent } from "@/nodes/readers";
import { toReport } from "../attributes";
import type { SimulatedHome } from "../simulated-home";

const PRESENCE = "presence";

/** Without its receiver or its thermostat, a zone can't be controlled. */
export const followZoneDevices = ({ graph }: SimulatedHome): (() => void) =>
  graph.subscribe((event) => {
    const { node } = event;
    const hasMoved =
      event.type === "changed" && event.attributes.some(({ attribute }) => attribute === PRESENCE);
    // The reports below raise presence events too; those of channels with neither profile end
    // here.
    if (!hasMoved || !(boilerModule.isProfile(node) || thermostatUI.isProfile(node))) return;
    const nodes = graph.snapshot(node.homeId);
    for (const receiver of nodes.filter(boilerModule.isProfile)) {
      const thermostat = findSeparateThermostat(receiver, nodes);
      if (node.id !== receiver.id && node.id !== thermostat?.id) continue;
      // A receiver without a separate thermostat counts by itself. With both, one absent device is
      // enough to make the channels absent.
      const isThere = [receiver, thermostat].every(
        (device) => !device || isPresent(device.featureAttributes),
      );
      for (const channel of findChildren(receiver.id, nodes)) {
        // A thermostat among the children keeps the presence that it reported itself.
        if (thermostatUI.isProfile(channel)) continue;
        graph.report(
          channel.id,
          toReport({ [`physical_device_v1.${PRESENCE}`]: isThere ? "PRESENT" : "ABSENT" }),
        );
      }
    }
  });
