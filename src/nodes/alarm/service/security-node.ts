import { MALFORMED_REQUEST, NOT_FOUND } from "@/api/platform-errors";
import { featureAttributeToNodeFeatures } from "../../encoders";
import { securityDevice } from "../../hub/synthetic-nodes";
import { findById } from "../../lookups";
import type { NodeUpdate } from "../../types";
import {
  addDeviceConfig,
  type DeviceConfiguration,
  type DeviceHandler,
  Handlers,
  type Role,
  removeDevices,
} from "../membership";
import type { SecurityMode } from "../security-state";
import { getNodes, PlatformClient } from "./platform-client";

interface Caller {
  userAgent?: string;
  platform: { mordellUrl: string };
  homeId: string;
}
export interface ServiceRequest extends Caller {
  token: string;
  /** Of the device. */
  id: string;
}

/** Writes changes in their order. It ends with the first that the platform refuses. */
export async function sendUpdates(
  updates: readonly NodeUpdate[],
  token: string,
  { userAgent, platform }: Caller,
): Promise<void> {
  const client = new PlatformClient(platform.mordellUrl, userAgent);
  for (const update of updates) {
    if (update.type !== "NODE_UPDATE") throw MALFORMED_REQUEST;
    const { id, updates: values } = update.payload;
    await client.updateNode(token, id, featureAttributeToNodeFeatures(values));
  }
}

/** Has the platform change the alarm of a home, without an app. */
export async function updateSecurityNodeOnPlatform({
  handler,
  token,
  id,
  ...caller
}: ServiceRequest & { handler: DeviceHandler }): Promise<void> {
  const { homeId, userAgent, platform } = caller;
  const nodes = await getNodes(token, platform.mordellUrl, userAgent, homeId);
  const alarm = nodes.find(securityDevice.isProfile);
  const device = findById(id, nodes);
  if (!alarm || !device) throw NOT_FOUND;
  const updates = handler([device], alarm, nodes);
  if (updates.length > 0) await sendUpdates(updates, token, { homeId, userAgent, platform });
}

export async function addDeviceConfigOnPlatform(request: ServiceRequest & DeviceConfiguration) {
  await updateSecurityNodeOnPlatform({ ...request, handler: addDeviceConfig(request) });
  return { added: true };
}

interface RoleRequest extends ServiceRequest {
  type: Role;
  state: SecurityMode;
}
export async function addModeConfigOnPlatform({ type, state, ...request }: RoleRequest) {
  const handler = Handlers[type]?.[state];
  if (!handler) throw MALFORMED_REQUEST;
  await updateSecurityNodeOnPlatform({ ...request, handler });
  return { added: true };
}

export async function removeDevicesOnPlatform(
  request: ServiceRequest & Partial<Pick<RoleRequest, "type" | "state">>,
) {
  const { type: _, state: __, ...rest } = request;
  await updateSecurityNodeOnPlatform({ ...rest, handler: removeDevices });
  return { removed: true };
}
