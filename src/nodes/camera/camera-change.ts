import { camera } from "../classes";
import { compactObject } from "../compact";
import { physicalDeviceReaders } from "../readers";
import type { FeatureUpdate, Node } from "../types";
import { cameraEncoders } from "./decorate-camera-nodes";

/** The service knows a camera by its serial number. */
export const findCamera = (serial: string, nodes: readonly Node[]) =>
  nodes.find(
    (node) =>
      camera.isProfile(node) && physicalDeviceReaders.hardwareIdentifier(node.featureAttributes) === serial,
  );

/** A part of a camera's settings that is written by itself, in the service's own words. */
export interface CameraChange {
  kind: "mode" | "schedule" | "settings" | "zones";
  values: Record<string, unknown>;
}

/** The requests that a change of a camera needs, in their order. */
export function splitCameraChange(updates: Record<string, unknown>): CameraChange[] {
  const { mode, schedule, scheduleEnabled, activityZones, activityZonesEnabled, ...settings } = updates;
  const parts: CameraChange[] = [
    { kind: "mode", values: { mode: mode || undefined } },
    { kind: "schedule", values: { schedule, scheduleEnabled } },
    { kind: "settings", values: settings },
    { kind: "zones", values: { activityZones, enabled: activityZonesEnabled } },
  ];
  return parts
    .map(({ kind, values }) => ({ kind, values: compactObject(values) }))
    .filter(({ values }) => Object.keys(values).length > 0);
}

/** The attributes of the camera's node that show it. */
export const showCameraChange = ({ values }: CameraChange): FeatureUpdate[] =>
  Object.entries(values).map(([name, value]) => cameraEncoders.generic(name, value));
