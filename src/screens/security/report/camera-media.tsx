import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { screenIds } from "@/navigation/screen-ids";
import { CameraMedia as CameraView } from "@/parts/cameras/camera-media";
import { lockOrientation } from "@/phone/orientation";
import { phoneProfile } from "@/phone/profile";
import { closePlayback, openPlayback } from "@/state/cameras/actions";
import { getDeviceIdByHardwareIdentifier } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { getSecurityReportCameraEvents } from "@/state/security/report-selectors";
import { theme } from "@/theme/theme";

/** What the user has chosen to see. */
export interface ReportPlayback {
  eventId: string;
  /** The camera's serial number. */
  cameraId: string;
  deviceId: string;
}

/** A phone goes back to its usual position, and a tablet to any. */
const lockUsualOrientation = () => lockOrientation(phoneProfile.get().isTablet ? "any" : "portrait");

interface CameraMediaProps {
  /** When the alarm went off. */
  start: number;
  playback?: ReportPlayback;
  setPlayback: (playback: ReportPlayback) => void;
  isFullScreen: boolean;
  setIsFullscreen: (isFullScreen: boolean) => void;
}

/** Plays what the cameras have recorded of an alarm, one event after the other, whichever camera it comes from. */
export function CameraMedia(props: CameraMediaProps) {
  const { start, playback, setPlayback, isFullScreen, setIsFullscreen } = props;
  const { deviceId = "" } = playback ?? {};
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const events = useSelector((state: RootState) => getSecurityReportCameraEvents(state, { start }));
  const playbackEvents = events.filter(({ recordingState }) => recordingState !== "STARTING");
  const isSideways = useIsSideways();

  // Nothing plays on behind another camera, nor behind another page.
  useEffect(() => {
    if (deviceId) return () => void dispatch(closePlayback({ id: deviceId }));
  }, [dispatch, deviceId]);
  useEffect(() => {
    if (isFullScreen) return lockUsualOrientation;
  }, [isFullScreen]);

  const skip = (eventId: string) => {
    const cameraId = events.find((event) => event.eventId === eventId)?.cameraId ?? "";
    const id = getDeviceIdByHardwareIdentifier(store.getState(), { hardwareIdentifier: cameraId });
    if (!id) return;
    dispatch(openPlayback({ eventId, id }));
    setPlayback({ eventId, cameraId, deviceId: id });
  };
  return (
    <View style={isFullScreen ? styles.fullScreen : isSideways ? styles.beside : styles.above}>
      <CameraView
        id={deviceId}
        isLandscape={isFullScreen}
        isLocked
        isFullScreenButtonEnabled
        canGoLive={false}
        playbackProps={{ playbackEvents, onSkip: skip }}
        onToggleFullScreen={(isWanted) => {
          if (isWanted) lockOrientation("landscape");
          setIsFullscreen(isWanted);
        }}
        componentId={screenIds.securityReportDetail}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  above: { flexShrink: 0, width: "100%", height: 210 },
  beside: { flexGrow: 3, flexShrink: 1, flexBasis: 0 },
  fullScreen: { flex: 1, backgroundColor: theme.colors.black },
});
