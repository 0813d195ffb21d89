import { call, put, select } from "typed-redux-saga";
import { fetchLatestActivity, type WireCameraEvent } from "@/api/camera-events";
import type { CameraEventDetails } from "@/nodes/alarm/camera-events";
import type { DeviceItem } from "@/nodes/types";
import { getAllCameraDeviceItems } from "@/state/cameras/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { latestCameraEventsLoaded, loadLatestCameraEvents } from "@/state/security/actions";
import { watchLeading } from "@/state/workflow-runner";

/** Puts an event together with the camera that it comes from; nothing for one of another home. */
export const buildDetails =
  (cameras: readonly DeviceItem[]) =>
  (event: WireCameraEvent): CameraEventDetails | undefined => {
    const { cameraId, eventId, startTimestamp = 0, eventType = "", thumbnailUrls = [] } = event;
    const camera = cameras.find(({ props }) => cameraId && props.hardwareIdentifier === cameraId);
    if (!cameraId || !camera) return undefined;
    return {
      ...{ cameraId, eventId, startTimestamp, eventType, thumbnailUrls },
      productId: camera.id,
      cameraName: camera.state.name,
      isOnline: camera.props.online ?? false,
      isRecording: event.recordingState !== "COMPLETE",
    };
  };

/** Reads the latest event of each camera, whose pictures stand for the cameras. Nobody is told when that fails. */
export function* loadLatestCameraEventsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const cameras = yield* select(getAllCameraDeviceItems);
  const serials = cameras.flatMap(({ props }) => props.hardwareIdentifier ?? []);
  if (serials.length === 0) return;
  const [data] = yield* call(fetchLatestActivity, serials);
  if (!data || homeId !== (yield* select(getCurrentHomeId))) return;
  yield* put(latestCameraEventsLoaded(data.events.flatMap((event) => buildDetails(cameras)(event) ?? [])));
}

export const latestCameraEventSagas = [watchLeading(loadLatestCameraEvents, loadLatestCameraEventsSaga)];
