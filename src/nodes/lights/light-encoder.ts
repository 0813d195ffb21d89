import { encodeSecurityZone } from "../alarm/security-lite";
import { siren } from "../alarm/siren";
import {
  asAction,
  deviceManagementEncoders,
  encodeGiven,
  identifyEncoders,
  onOffEncoders,
  updateOf,
} from "../encoders";
import { encodeSchedule, maybeUpdateScheduleNode, type ScheduleMode } from "../scheduler";
import type { EncoderInputs } from "../type-encoder";
import type { DeviceAction, FeatureUpdate, NodeUpdate } from "../types";
import { lightEncoders } from "./attributes";
import type { BulbState, LightWeek } from "./light-state";
import { nodeConfig } from "./light-types";

/** What is wanted of a light or of a group of lights. What is left out stays as it is. */
interface LightState extends BulbState {
  /** Any value lets the light flash. */
  identifyMode?: unknown;
  securityZone?: string;
  name?: string;
  mode?: ScheduleMode;
  schedule?: LightWeek;
}

const FLASH_SECONDS = 2;

const toUpdates = (state: LightState): FeatureUpdate[] => [
  ...encodeGiven(state.status, onOffEncoders.mode),
  ...encodeGiven(state.brightness, lightEncoders.brightness),
  ...encodeGiven(state.hue, lightEncoders.hue),
  ...encodeGiven(state.saturation, lightEncoders.saturation),
  ...encodeGiven(state.value, lightEncoders.brightness),
  ...encodeGiven(state.colourMode, (mode) => lightEncoders.mode(mode === "COLOUR" ? "COLOUR" : "TUNABLE")),
  ...encodeGiven(state.colourTemperature, lightEncoders.colourTemperature),
  ...encodeGiven(state.identifyMode, () => identifyEncoders.identifyModeActive(true)),
  ...encodeGiven(state.identifyMode, () =>
    identifyEncoders.identifyModeActiveDurationInSeconds(FLASH_SECONDS),
  ),
  ...encodeGiven(state.securityZone, encodeSecurityZone),
  ...encodeGiven(state.name, deviceManagementEncoders.deviceName),
];

export const stateToActions = (state: LightState): DeviceAction[] => toUpdates(state).map(asAction);

export function encodeLight({
  state,
  node,
  parentNode,
  scheduleNode,
}: EncoderInputs<LightState>): NodeUpdate[] {
  const updates = toUpdates(state);
  // A siren guards the same place as its light.
  const sirenUpdates =
    parentNode && siren.isProfile(parentNode) ? encodeGiven(state.securityZone, encodeSecurityZone) : [];
  const schedulerUpdate = maybeUpdateScheduleNode(
    node,
    state.mode,
    state.schedule && encodeSchedule(state.schedule, stateToActions),
    encodeSchedule(nodeConfig(node).defaultSchedule, stateToActions),
    scheduleNode,
  );
  return [
    ...updateOf(node, updates),
    ...(parentNode ? updateOf(parentNode, sirenUpdates) : []),
    ...(schedulerUpdate ? [schedulerUpdate] : []),
  ];
}
