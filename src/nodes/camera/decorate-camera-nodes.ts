import { encodeFeatureAttribute, encoderOf } from "../encoders";
import { corvelCamera } from "../features";
import { joinRead } from "../nodes-adapter";
import type { Node } from "../types";

const generic = encodeFeatureAttribute(corvelCamera.featureType, corvelCamera.featureName);
export const cameraEncoders = {
  /** Any setting by its name. */
  generic,
  cameraId: encoderOf(corvelCamera, "cameraId"),
  error: encoderOf(corvelCamera, "error"),
};

const encodeAll = (values: object = {}) =>
  Object.entries(values).map(([name, value]) => cameraEncoders.generic(name, value));

/** The settings of a camera as its service keeps them, in two documents. What couldn't be read is missing. */
export interface CameraDocuments {
  cameraId: string;
  settings?: object;
  activityZones?: object;
}

/** A camera's node with what its service has told since the given time. What is still asked for keeps showing. */
export function decorateCameraNode(node: Node, documents: CameraDocuments, readAt: number): Node {
  const { cameraId, settings, activityZones } = documents;
  const told = [cameraEncoders.cameraId(cameraId), ...encodeAll(settings), ...encodeAll(activityZones)];
  return joinRead(node, told, readAt);
}
