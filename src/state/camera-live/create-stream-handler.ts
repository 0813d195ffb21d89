import { call, select } from "typed-redux-saga";
import { getCameraDomain } from "@/api/camera-addresses";
import { session } from "@/api/session-access";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { Secret } from "@/log/secret";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { start } from "@/state/operations";
import { getUserId } from "@/state/user/selectors";
import { connectDiagnostics } from "@/state/webrtc-diagnostics/report";
import { type StreamConfiguration, StreamHandler } from "./stream-handler";

/** Begins a live session with the camera of a product. */
export function* createStreamHandler(
  twoWayAudio: boolean,
  onErrorCallback: StreamConfiguration["onErrorCallback"],
  id: string,
) {
  yield* start(connectDiagnostics());
  // A socket can't be asked again with a new token, as requests are.
  const error = hasTokenExpired() ? yield* call(refreshTokens) : null;
  if (error) throw error;
  return new StreamHandler({
    corvelCameraPlatformURL: getCameraDomain(),
    userId: yield* select(getUserId),
    cameraId: yield* select(getDeviceSerialNumber, { id }),
    authToken: session().getTokens().token ?? new Secret(""),
    twoWayAudio,
    onErrorCallback,
  });
}
