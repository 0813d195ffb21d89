import {
  deviceManagementEncoders,
  encodeGiven,
  encodeNodeFeatures,
  linksEncoders,
  mordellNodeCreate,
  mordellNodeUpdate,
  updateOf,
} from "../encoders";
import { findById } from "../lookups";
import { linksReaders } from "../readers";
import type { EncoderInputs } from "../type-encoder";
import type { FeatureUpdate, Node, NodeUpdate } from "../types";
import { trv, trvCalibration, VALVES, ZONE } from "./classes";
import { encodeHeating, type HeatingState } from "./heating-encoder";
import { expectKnown } from "./held-values";
import {
  calibrationControllerEncoders,
  childLockEncoders,
  encodeViewingAngle,
  mountingModeEncoders,
  trvCalibrationEncoders,
} from "./trv-attributes";

const encodeName = (node: Node, name: string | undefined) =>
  updateOf(node, name ? [deviceManagementEncoders.deviceName(name)] : []);

const heldLinks = (node: Node) => {
  expectKnown(node);
  return linksReaders.links(node.featureAttributes) ?? [];
};

/** What is wanted of a valve control. What is left out stays as it is. */
export interface TrvControlState extends HeatingState {
  childLock?: boolean;
  /** The receiver that the valves call for heat; empty text for none. */
  zone?: string;
}

function encodeZone(node: Node, zone: string): FeatureUpdate {
  const others = heldLinks(node).filter(({ bindingGroupId }) => bindingGroupId !== ZONE);
  return linksEncoders.links([...others, ...(zone ? [{ bindingGroupId: ZONE, boundNode: zone }] : [])]);
}

export function encodeTrvControl({ state, node, ...inputs }: EncoderInputs<TrvControlState>): NodeUpdate[] {
  const { zone, childLock, ...heatingState } = state;
  return [
    ...encodeHeating({ ...inputs, node, state: heatingState }),
    ...updateOf(node, [
      ...encodeGiven(childLock, childLockEncoders.childLockActive),
      ...encodeGiven(zone, (id) => encodeZone(node, id)),
    ]),
    ...encodeName(node, state.name),
  ];
}

/** Gives a control another name or other valves. Whatever isn't a valve is left out. */
export function encodeTrvMembers(
  { name, consumers = [] }: { name?: string; consumers?: readonly string[] },
  control: Node,
  nodes: readonly Node[],
): NodeUpdate[] {
  const rename = name ? [deviceManagementEncoders.deviceName(name)] : [];
  const valves = consumers.filter((id) => {
    const node = findById(id, nodes);
    return node && trv.isProfile(node, nodes);
  });
  if (valves.length === 0) return rename.length > 0 ? [mordellNodeUpdate(control.id, rename, name)] : [];

  const held = heldLinks(control);
  // The control of a single valve is bound to its zone anew after it has got others.
  const isGroup = held.filter(({ bindingGroupId }) => bindingGroupId === VALVES).length > 1;
  const links = [
    ...(isGroup ? held.filter(({ bindingGroupId }) => bindingGroupId === ZONE) : []),
    ...valves.map((boundNode) => ({ boundNode, bindingGroupId: VALVES })),
  ];
  const boundNodes = links.map(({ boundNode }) => boundNode);
  return [
    mordellNodeUpdate(control.id, [...rename, linksEncoders.links(links)], name, { consumers: boundNodes }),
  ];
}

/** What is wanted of a valve. What is left out stays as it is. */
export interface TrvState {
  name?: string;
  childLock?: boolean;
  mountingModeActive?: boolean;
  mountingMode?: "HORIZONTAL" | "VERTICAL";
  viewingAngle?: "ANGLE_0" | "ANGLE_180";
  calibrationStatus?: string;
}

/** How a valve is mounted and how its display is turned go together. Each follows from the other. */
function encodeOrientation({ mountingMode, viewingAngle }: TrvState): FeatureUpdate[] {
  if (!mountingMode && !viewingAngle) return [];
  const isVertical = mountingMode === "VERTICAL" || (!mountingMode && viewingAngle === "ANGLE_180");
  return [
    encodeViewingAngle(viewingAngle || (isVertical ? "ANGLE_180" : "ANGLE_0")),
    mountingModeEncoders.mountingDirection(mountingMode || (isVertical ? "VERTICAL" : "HORIZONTAL")),
  ];
}

export const encodeTrv = ({ state, node }: EncoderInputs<TrvState>): NodeUpdate[] => [
  ...encodeName(node, state.name),
  ...updateOf(node, [
    ...encodeGiven(state.childLock, childLockEncoders.childLockActive),
    ...encodeGiven(state.mountingModeActive, mountingModeEncoders.mountingModeActive),
    ...encodeOrientation(state),
    ...encodeGiven(state.calibrationStatus, trvCalibrationEncoders.status),
  ]),
];

interface CalibrationState {
  command?: string;
  trvsToCalibrate?: string[];
}

/** The home has no calibration controller until it is first needed. */
export function encodeTrvCalibration({
  state,
  node,
}: {
  state: CalibrationState;
  node?: Node;
}): NodeUpdate[] {
  const updates = [
    ...encodeGiven(state.command, calibrationControllerEncoders.command),
    ...encodeGiven(state.trvsToCalibrate, calibrationControllerEncoders.trvsToCalibrate),
  ];
  if (node || updates.length === 0) return node ? updateOf(node, updates) : [];
  const features = updates.reduce(encodeNodeFeatures, {});
  return [mordellNodeCreate({ nodeType: trvCalibration.NODE_TYPE, features })];
}
