/*
 * Turns what is wanted of a plug into updates for its node, plus one for its schedule where the
 * scheduler gives one. The wanted schedule and the default one both pass through stateToActions,
 * so a scheduled switch takes the same on/off encoder as a direct one.
 */
import { encodeSecurityZone } from "../alarm/security-lite";
import {
  asAction,
  deviceManagementEncoders,
  encodeGiven,
  onOffEncoders,
  physicalDeviceEncoders,
  updateOf,
} from "../encoders";
import { physicalDeviceReaders } from "../readers";
import { encodeSchedule, maybeUpdateScheduleNode, type ScheduleMode } from "../scheduler";
import type { EncoderInputs } from "../type-encoder";
import type { DeviceAction, Node, NodeUpdate } from "../types";
import { compareVersions } from "../versions";
import { DEFAULT_SCHEDULE, type PlugEvent, type PlugWeek } from "./plugs";

/** What is wanted of a plug. What is left out stays as it is. */
interface PlugState extends PlugEvent {
  name?: string;
  securityZone?: string;
  /** The firmware to install. */
  upgrade?: string;
  mode?: ScheduleMode;
  schedule?: PlugWeek;
}

/**
 * A positive result means that the latest version ranks above the installed one. Firmware that was
 * only asked for doesn't count as installed, because the softwareVersion reader skips pending
 * requests.
 */
const hasNewerFirmware = ({ featureAttributes }: Node) =>
  compareVersions(
    physicalDeviceReaders.latestSoftwareVersion(featureAttributes),
    physicalDeviceReaders.softwareVersion(featureAttributes),
  ) > 0;

/**
 * The counterpart of actionsToState in plugs.ts: { status: "ON" } becomes one action that sets the
 * mode to ON.
 */
export const stateToActions = ({ status }: PlugEvent): DeviceAction[] => [
  asAction(onOffEncoders.mode(status)),
];

export function encodePlug({ state, node, scheduleNode }: EncoderInputs<PlugState>): NodeUpdate[] {
  const updates = [
    ...encodeGiven(state.name, deviceManagementEncoders.deviceName),
    ...encodeGiven(state.status, onOffEncoders.mode),
    ...encodeGiven(state.securityZone, encodeSecurityZone),
    ...(hasNewerFirmware(node) ? encodeGiven(state.upgrade, physicalDeviceEncoders.softwareVersion) : []),
  ];
  // Without a wanted schedule, undefined is passed on here, next to the encoded default.
  const schedulerUpdate = maybeUpdateScheduleNode(
    node,
    state.mode,
    state.schedule && encodeSchedule(state.schedule, stateToActions),
    encodeSchedule(DEFAULT_SCHEDULE, stateToActions),
    scheduleNode,
  );
  return [...updateOf(node, updates), ...(schedulerUpdate ? [schedulerUpdate] : [])];
}
