import { call, put, select } from "typed-redux-saga";
import { postSecurityDevice } from "@/api/device-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { encode, encodePINSchedules, type SecurityChange } from "@/nodes/alarm/alarm-encoder";
import {
  addDeviceConfig,
  addRole,
  type DeviceHandler,
  type Role,
  removeDevices,
  removeRole,
} from "@/nodes/alarm/membership";
import type { PinSchedule, SecurityMode } from "@/nodes/alarm/security-state";
import type { Node, NodeUpdate } from "@/nodes/types";
import type { CommitOptions } from "@/state/nodes/commit";
import { commitAll, type Result } from "@/state/nodes/device-requests";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { getSecurityLiteNode, selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { waitAtMost } from "@/state/waiting";

// What workflows ask of the alarm. Each answers [data, null] or [null, error]. A change shows at once, and the user has
// been told of one that has failed on its way.

const missing = (): Result<never> => [null, new APIError({ code: NOT_FOUND.status }, "Node not found.")];

function* changeAlarm<T>(
  encodeChange: (alarm: Node) => NodeUpdate[],
  data: T,
  message: string,
  options?: Pick<CommitOptions, "isQuiet">,
) {
  const alarm = yield* select(getSecurityLiteNode);
  if (!alarm) return missing();
  const [result, error] = yield* call(commitAll, () => encodeChange(alarm), data, message, options);
  return [result, error] as Result<T>;
}

export const setSecurityState = (change: SecurityChange, options?: Pick<CommitOptions, "isQuiet">) =>
  changeAlarm((alarm) => encode(change, alarm), change, "Failed to set security mode.", options);

const ROLE_FAILED = "Failed to update security profile.";
/** All that acts in some modes, in place of what did so before. */
export const setSecurityActions = (actions: NonNullable<SecurityChange["actions"]>) =>
  changeAlarm((alarm) => encode({ actions }, alarm), actions, ROLE_FAILED);
/** All that raises the alarm in some modes. */
export const setSecurityTriggers = (
  triggers: NonNullable<SecurityChange["triggers"]>,
  alexaGuardTriggeringEvents?: SecurityChange["alexaGuardTriggeringEvents"],
) => changeAlarm((alarm) => encode({ triggers, alexaGuardTriggeringEvents }, alarm), triggers, ROLE_FAILED);

const addToMode = (role: Role | readonly Role[]) => (mode: SecurityMode, id: string) =>
  changeAlarm((alarm) => addRole(role, mode, id, alarm), id, ROLE_FAILED);
const removeFromMode = (role: Role) => (mode: SecurityMode, id: string) =>
  changeAlarm((alarm) => removeRole(role, mode, id, alarm), id, ROLE_FAILED);

export const addSecurityAction = addToMode("action");
export const removeSecurityAction = removeFromMode("action");
export const addSecurityTrigger = addToMode("trigger");
/** The same for a camera, which also records then. */
export const addRecordingTrigger = addToMode(["trigger", "monitoring"]);
export const removeSecurityTrigger = removeFromMode("trigger");
export const addMonitoringCamera = addToMode("monitoring");
export const removeMonitoringCamera = removeFromMode("monitoring");

function* changeMember(id: string, handler: DeviceHandler, message: string, isQuiet = false) {
  const device = yield* select(selectNodeById, id);
  const nodes = yield* select(selectAllNodes);
  if (!device) return missing();
  return yield* changeAlarm((alarm) => handler([device], alarm, nodes), id, message, { isQuiet });
}

/** As long as a user would wait for the home, in milliseconds. */
const LONGEST_READ = 10_000;

/** A home without an alarm gets it from the platform, with its first device. */
function* startAlarm(id: string, monitoring?: readonly SecurityMode[]) {
  const [, error] = yield* call(postSecurityDevice, { id, monitoring });
  if (error) return [null, error] satisfies Result<never>;
  yield* put(refreshNodes66());
  yield* waitAtMost(LONGEST_READ, getSecurityLiteNode);
  return [id, null] satisfies Result<string>;
}

/** Makes a device part of the alarm. A camera also watches in the given modes. The caller tells of a failure. */
export function* addDeviceToSecurity(id: string, monitoring?: readonly SecurityMode[]) {
  const isFirst = !(yield* select(getSecurityLiteNode)) && (yield* select(selectNodeById, id));
  if (isFirst) return yield* startAlarm(id, monitoring);
  return yield* changeMember(id, addDeviceConfig({ monitoring }), "Failed to encode security device.", true);
}
export const removeDeviceFromSecurity = (id: string) =>
  changeMember(id, removeDevices, "Failed to remove security device.");

/** Sets when a person's PIN disarms the alarm. */
export const setPINSchedule = (userId: string, schedule: PinSchedule) =>
  changeAlarm((alarm) => encodePINSchedules(userId, schedule, alarm), schedule, "Failed to process request.");
