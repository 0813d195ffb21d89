/*
 * Turns a changed camera state into node updates for two destinations. The name is split off and
 * written to the camera's node, while the remaining settings are converted by encodeCameraSettings
 * and sent as one camera update under the hardware identifier. Either part is left out when it has
 * nothing to write.
 */
import { compactObject } from "../compact";
import { deviceManagementEncoders, mordellNodeUpdate } from "../encoders";
import { physicalDeviceReaders } from "../readers";
import type { EncoderInputs } from "../type-encoder";
import { type NodeUpdate, updateTypes } from "../types";
import type { WeeklySchedule } from "../weekly";
import { encodeMordell64Schedule } from "./camera-week";

export interface CameraSettings {
  mode?: string;
  scheduleEnabled?: boolean;
  schedule?: WeeklySchedule<{ mode?: unknown }> | null;
  notificationSchedule?: WeeklySchedule | null;
  [setting: string]: unknown;
}

/**
 * Renames the field on the way out: an event with mode "ARMED" is sent with state "ARMED".
 */
export const scheduleEncoder = encodeMordell64Schedule(({ mode }: { mode?: unknown }) => ({ state: mode }));
export const notificationScheduleEncoder = encodeMordell64Schedule(
  (fields: Record<string, unknown>) => fields,
);

/** The settings as the camera service takes them. */
export function encodeCameraSettings({
  scheduleEnabled,
  schedule,
  mode,
  notificationSchedule,
  ...others
}: CameraSettings): Record<string, unknown> {
  // A schedule that is null or undefined skips its encoder and is passed on as it is.
  const own = {
    scheduleEnabled,
    schedule: schedule && scheduleEncoder(schedule),
    mode,
    notificationSchedule: notificationSchedule && notificationScheduleEncoder(notificationSchedule),
  };
  // Only the four fields above go through compactObject. Other settings are passed on as given,
  // which is why encodeCamera compacts the result again before it decides whether there is
  // anything to send.
  return { ...compactObject(own), ...others };
}

/** A camera's settings go to the camera service, its name to its node. */
export function encodeCamera({
  state: { name, ...settings },
  node,
}: EncoderInputs<CameraSettings & { name?: string }>): NodeUpdate[] {
  const id = physicalDeviceReaders.hardwareIdentifier(node.featureAttributes) ?? "";
  const updates = encodeCameraSettings(settings);
  return [
    ...(Object.keys(compactObject(updates)).length > 0
      ? [{ type: updateTypes.CAMERA_UPDATE, payload: { id, updates } }]
      : []),
    ...(name ? [mordellNodeUpdate(node.id, [deviceManagementEncoders.deviceName(name)])] : []),
  ];
}
