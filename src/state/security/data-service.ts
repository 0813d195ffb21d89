import { call, put, type SagaGenerator, select } from "typed-redux-saga";
import { postSecurityDevice } from "@/api/device-service";
import { sendOnce } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError, type RequestResult } from "@/api/request";
import { encode, encodePINSchedules, type SecurityChange } from "@/nodes/alarm/alarm-encoder";
import {
  addDeviceConfig,
  addRole,
  type DeviceConfiguration,
  type DeviceHandler,
  type Role,
  removeDevices,
  removeRole,
} from "@/nodes/alarm/membership";
import { isSecurityLite } from "@/nodes/alarm/security-lite";
import type { PinSchedule, SecurityMode } from "@/nodes/alarm/security-state";
import type { Node, NodeUpdate } from "@/nodes/types";
import { setAppSettings } from "@/state/app-settings/actions";
import { SEEN_KEEPWARD_LITE } from "@/state/app-settings/keys";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { CommitOptions, Operation } from "@/state/nodes/commit";
import { settle } from "@/state/nodes/delivery";
import { commitAll, type Result } from "@/state/nodes/device-requests";
import { nodesApi, refreshNodes66 } from "@/state/nodes/nodes-api";
import {
  getSecurityLiteNode,
  selectAllNodes,
  selectNodeById,
  selectNodesOfHome,
} from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { waitAtMost } from "@/state/waiting";

// What workflows ask of the alarm. Each answers [data, null] or [null, error]. A change shows at once, and the user has
// been told of one that has failed on its way.

const readHome = nodesApi.endpoints.getNodes66ForHome;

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
const removeFromMode = (role: Role | readonly Role[]) => (mode: SecurityMode, id: string) =>
  changeAlarm((alarm) => removeRole(role, mode, id, alarm), id, ROLE_FAILED);

export const addSecurityAction = addToMode("action");
export const removeSecurityAction = removeFromMode("action");
export const addSecurityTrigger = addToMode("trigger");
/** The same for a camera, which also records then. */
export const addRecordingTrigger = addToMode(["trigger", "monitoring"]);
export const removeSecurityTrigger = removeFromMode("trigger");
export const addMonitoringCamera = addToMode("monitoring");
export const removeMonitoringCamera = removeFromMode("monitoring");
/** The same for a camera that also raises the alarm. */
export const removeRecordingTrigger = removeFromMode(["trigger", "monitoring"]);

function* changeMember(id: string, handler: DeviceHandler, message: string, isQuiet = false) {
  const device = yield* select(selectNodeById, id);
  const nodes = yield* select(selectAllNodes);
  if (!device) return missing();
  return yield* changeAlarm((alarm) => handler([device], alarm, nodes), id, message, { isQuiet });
}

/** As long as a user would wait for the home, in milliseconds. */
const LONGEST_READ = 10_000;

/** The answer may get lost, and the browser's own repeat is refused. */
const requestAlarm =
  (member: { id: string; monitoring?: readonly SecurityMode[] }): Operation<RequestResult<unknown>> =>
  async (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    const findMember = async () => {
      await settle(dispatch(readHome.initiate(homeId, { forceRefetch: true, subscribe: false })));
      return isSecurityLite(member.id, selectNodesOfHome(getState(), homeId) ?? []) || undefined;
    };
    return sendOnce<unknown>(() => postSecurityDevice(member), findMember);
  };

/** A home without an alarm gets it from the platform, with its first device. */
function* startAlarm(id: string, monitoring?: readonly SecurityMode[]) {
  const [, error] = yield* run(requestAlarm({ id, monitoring }));
  if (error) return [null, error] satisfies Result<never>;
  // Whoever has set up an alarm knows that there is one.
  yield* put(setAppSettings({ [SEEN_KEEPWARD_LITE]: true }));
  yield* put(refreshNodes66());
  yield* waitAtMost(LONGEST_READ, getSecurityLiteNode);
  return [id, null] satisfies Result<string>;
}

/** Makes a device part of the alarm, with what it does there. The caller tells of a failure. */
export function* addDeviceToSecurity(
  id: string,
  tasks: DeviceConfiguration,
): SagaGenerator<RequestResult<unknown>> {
  const isFirst = !(yield* select(getSecurityLiteNode)) && (yield* select(selectNodeById, id));
  if (isFirst) {
    const started = yield* startAlarm(id, tasks.monitoring);
    // The platform gives it no other tasks.
    if (started[1] || !tasks.action) return started;
  }
  return yield* changeMember(id, addDeviceConfig(tasks), "Failed to encode security device.", true);
}
export const removeDeviceFromSecurity = (id: string) =>
  changeMember(id, removeDevices, "Failed to remove security device.");

/** Sets when a person's PIN disarms the alarm. */
export const setPINSchedule = (userId: string, schedule: PinSchedule) =>
  changeAlarm((alarm) => encodePINSchedules(userId, schedule, alarm), schedule, "Failed to process request.");
