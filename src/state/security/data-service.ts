import { call, select } from "typed-redux-saga";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { encode, encodePINSchedules, type SecurityChange } from "@/nodes/alarm/alarm-encoder";
import { addDevice, addRole, type Role, removeDevice, removeRole } from "@/nodes/alarm/membership";
import type { PinSchedule, SecurityMode } from "@/nodes/alarm/security-state";
import type { Node, NodeUpdate } from "@/nodes/types";
import { commitAll, type Result } from "@/state/nodes/device-requests";
import { getSecurityLiteNode, selectAllNodes, selectNodeById } from "@/state/nodes/selectors";

// What workflows ask of the alarm. Each answers [data, null] or [null, error]. A change shows at once, and the user has
// been told of one that has failed on its way.

const missing = (): Result<never> => [null, new APIError({ code: NOT_FOUND.status }, "Node not found.")];

function* changeAlarm<T>(encodeChange: (alarm: Node) => NodeUpdate[], data: T, message: string) {
  const alarm = yield* select(getSecurityLiteNode);
  if (!alarm) return missing();
  const [result, error] = yield* call(commitAll, () => encodeChange(alarm), data, message);
  return [result, error] as Result<T>;
}

const STATE_FAILED = "Failed to set security mode.";
const ROLE_FAILED = "Failed to update security profile.";

export const setSecurityState = (change: SecurityChange) =>
  changeAlarm((alarm) => encode(change, alarm), change, STATE_FAILED);

/** Gives a device something to do in a mode, or takes it from it. */
export const addToMode = (role: Role, mode: SecurityMode, id: string) =>
  changeAlarm((alarm) => addRole(role, mode, id, alarm), id, ROLE_FAILED);
export const removeFromMode = (role: Role, mode: SecurityMode, id: string) =>
  changeAlarm((alarm) => removeRole(role, mode, id, alarm), id, ROLE_FAILED);

/** Makes a device part of the alarm. A camera also watches in the given modes. */
export function* addDeviceToSecurity(id: string, monitoring?: readonly SecurityMode[]) {
  const device = yield* select(selectNodeById, id);
  const nodes = yield* select(selectAllNodes);
  if (!device) return missing();
  const join = (alarm: Node) => addDevice(device, alarm, nodes, monitoring);
  return yield* changeAlarm(join, id, "Failed to encode security device.");
}

export function* removeDeviceFromSecurity(id: string) {
  const device = yield* select(selectNodeById, id);
  const nodes = yield* select(selectAllNodes);
  if (!device) return missing();
  const leave = (alarm: Node) => removeDevice(device, alarm, nodes);
  return yield* changeAlarm(leave, id, "Failed to remove security device.");
}

/** Sets when a person's PIN disarms the alarm. */
export const setPINSchedule = (userId: string, schedule: PinSchedule) =>
  changeAlarm((alarm) => encodePINSchedules(userId, schedule, alarm), schedule, "Failed to process request.");
