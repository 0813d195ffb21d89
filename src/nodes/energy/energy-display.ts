/*
 * Describes how the energy display and the two smart meters become items. One function turns a
 * node class, an order, capabilities and a set of readers into a profile, whose props are what the
 * readers return. Where a reader returns undefined, the value that the decoder laid below stays
 * visible. The online reader relies on this: it says false after a change of tenancy and otherwise
 * leaves the presence to count.
 */
import { nodeClass } from "../classes";
import { type Profile, sortOrders, typeNames } from "../profile";
import { readAll } from "../read-all";
import { type Attributes, ethernetDeviceReaders, physicalDeviceReaders, type Reader } from "../readers";
import {
  circumstanceReaders,
  electricityMeterReaders,
  gasMeterReaders,
  meterReaders,
  reportReceivedTime,
} from "./readers";

export const energyDisplay = nodeClass("cad", { type: typeNames.CAD });
export const electricityMeter = nodeClass("smart.meter.electricity", {
  type: typeNames.SMART_METER_ELECTRICITY,
});
export const gasMeter = nodeClass("smart.meter.gas", { type: typeNames.SMART_METER_GAS });

export const CIRCUMSTANCE_VALUES = { CHANGE_OF_TENANCY: "CHANGE_OF_TENANCY" };

const { manufacturer } = physicalDeviceReaders;

/** Counts as offline once the household has moved out; otherwise the device tells it as usual. */
const online = (attributes: Attributes) =>
  circumstanceReaders.circumstance(attributes) === CIRCUMSTANCE_VALUES.CHANGE_OF_TENANCY ? false : undefined;

/** An item that shows what its readers tell, each under its own name. */
const profileOf = (
  { TYPE_NAME }: { TYPE_NAME: string },
  sortOrder: number,
  capabilities: "DELETE"[],
  readers: Record<string, Reader<unknown>>,
): Profile => ({
  typeName: () => TYPE_NAME,
  sortOrder: () => sortOrder,
  capabilities: () => capabilities,
  // Only the node's own attributes are read, so these items don't depend on other nodes.
  decode: ({ featureAttributes }) => ({ props: readAll(readers, featureAttributes) }),
});

export const energyDisplayDevice = profileOf(energyDisplay, sortOrders.CAD, ["DELETE"], {
  manufacturer,
  macAddress: ethernetDeviceReaders.macAddress,
  online,
});

/**
 * For statusChanged the first known time wins, so the time of a report counts only when lastSeen
 * is missing.
 */
export const energyDisplayProduct = profileOf(energyDisplay, sortOrders.CAD, ["DELETE"], {
  ...circumstanceReaders,
  reportReceivedTime,
  /** When it was heard of last, which the dashboard tells. */
  statusChanged: (attributes) =>
    physicalDeviceReaders.lastSeen(attributes) ??
    reportReceivedTime(attributes) ??
    physicalDeviceReaders.presenceTimestamp(attributes),
  online,
});

/**
 * With the empty list a meter offers no DELETE, unlike the display. Where readers share a name the
 * later spread wins, so the electricity readers go last.
 */
export const electricityMeterDevice = profileOf(electricityMeter, sortOrders.SMART_METER_ELECTRICITY, [], {
  manufacturer,
  ...circumstanceReaders,
  ...meterReaders,
  ...electricityMeterReaders,
});

export const gasMeterDevice = profileOf(gasMeter, sortOrders.SMART_METER_GAS, [], {
  manufacturer,
  ...circumstanceReaders,
  ...meterReaders,
  ...gasMeterReaders,
});
