import { createEvent, log } from "@/log/log";
import { decorateCameraNode } from "@/nodes/camera/decorate-camera-nodes";
import { camera } from "@/nodes/classes";
import { physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { now } from "@/phone/clock";
import { nodesChanged } from "@/state/nodes/actions";
import type { Operation } from "@/state/nodes/commit";
import { changeNodes } from "@/state/nodes/nodes-api";
import { selectNodesOfHome } from "@/state/nodes/selectors";
import { readOnce } from "@/state/operations";
import { cameraApi } from "./camera-api";

const { getCameraSettings, getCameraActivityZones } = cameraApi.endpoints;

/** Reads the settings of one camera. What can't be read leaves the last known as they are. */
const decorateNode =
  (homeId: string, { id, featureAttributes }: Node, forceRefetch: boolean): Operation<void> =>
  async (dispatch) => {
    const cameraId = physicalDeviceReaders.hardwareIdentifier(featureAttributes);
    if (!cameraId) return;
    const options = { forceRefetch };
    const readAt = now();
    const settings = await dispatch(readOnce(getCameraSettings.initiate(cameraId, options)));
    const zones = await dispatch(readOnce(getCameraActivityZones.initiate(cameraId, options)));
    const documents = { cameraId, settings: settings.data, activityZones: zones.data };
    dispatch(changeNodes(homeId, [id], (node) => decorateCameraNode(node, documents, readAt)));
  };

/**
 * Adds what the camera service tells to the nodes of a home's cameras, or of one of them. The home doesn't wait for it, and
 * does without it when the service is away.
 */
export const decorateCameraNodes =
  (homeId: string, forceRefetch = false, onlyId?: string): Operation<void> =>
  async (dispatch, getState) => {
    const getNodes = () => selectNodesOfHome(getState(), homeId) ?? [];
    const cameras = getNodes().filter((node) => camera.isProfile(node) && (!onlyId || node.id === onlyId));
    if (cameras.length === 0) return;
    try {
      await Promise.all(cameras.map((node) => dispatch(decorateNode(homeId, node, forceRefetch))));
    } catch (error) {
      log.event(createEvent(error, { location: "nodesApiSlice camera decorator" }));
    }
    const nodes = getNodes();
    if (cameras.some((node) => !nodes.includes(node))) dispatch(nodesChanged());
  };
