import { useEffect, useEffectEvent, useRef } from "react";
import { useDispatch } from "react-redux";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { appState } from "@/phone/app-state";
import { phoneConnection } from "@/phone/network";
import { noConnection, stopLive, stopWaitingForFirstFrame } from "@/state/camera-live/actions";
import { getIsStartingAudio, getVideoURL } from "@/state/camera-live/selectors";
import { getIsCameraArmed } from "@/state/cameras/selectors";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import { useStored } from "@/state/use-stored";
import { Video } from "./video";

interface CameraLiveViewProps {
  id: string;
  /** Of several, only the one in front shows a picture. */
  isActive: boolean;
  /** Called once a running live view has ended. */
  onStopLiveStream?: () => void;
}

const doNothing = () => {};

/** The live picture of a camera. Nobody watches the camera once nobody can see this. */
export function CameraLiveView({ id, isActive, onStopLiveStream = doNothing }: CameraLiveViewProps) {
  const dispatch = useDispatch();
  const isOnline = useStored(getDeviceOnlineStatus, { id });
  const isWatched = useIsScreenVisible() && isActive && isOnline;
  const isArmed = useStored(getIsCameraArmed, id);
  const videoURL = useStored(getVideoURL);
  const isStartingAudio = useStored(getIsStartingAudio) && isWatched;

  const stop = useEffectEvent(() => void dispatch(stopLive({ id, onStopLiveStream })));
  const hide = useEffectEvent(() => {
    // The question for the microphone covers the app, too.
    if (!isStartingAudio) stop();
  });
  useEffect(() => appState.subscribe((state) => state === "background" && hide()), []);
  useEffect(
    () =>
      phoneConnection.subscribe(({ isConnected, type }) => {
        if (isConnected === false || type === "none") dispatch(noConnection({ id }));
      }),
    [dispatch, id],
  );
  const wasArmed = useRef(isArmed);
  useEffect(() => {
    if (wasArmed.current && !isArmed) stop();
    wasArmed.current = isArmed;
  }, [isArmed]);
  useEffect(() => {
    if (isWatched) return () => stop();
  }, [isWatched]);

  if (!isWatched || !videoURL) return null;
  return <Video streamURL={videoURL} onFirstFrame={() => dispatch(stopWaitingForFirstFrame())} />;
}
