import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { Alert } from "@/components/alert/alert";
import { CorvelSafeView } from "@/components/layout/safe-view";
import { useBox } from "@/components/layout-aware/layout-aware";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { CameraLiveView } from "@/parts/cameras/camera-live-view";
import { fitPicture } from "@/parts/cameras/fit-picture";
import { StageOverlay } from "@/parts/cameras/video-overlay";
import { requestErrorAlert } from "@/state/alerts/actions";
import { goLive, retryGoLive } from "@/state/camera-live/actions";
import { getCameraLiveStage } from "@/state/camera-live/selectors";
import { overlayStages } from "@/state/camera-live/vocabulary";
import { decorateCameraNodes } from "@/state/cameras/decorate-camera-nodes";
import { getCameraSetting } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { type Drawing, drawOn, getActivityZones, MAXIMUM_ZONES, ZONE_GRID } from "@/state/cameras/zones";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { GridFramePicker } from "./zones/grid-frame-picker";
import { zoneMessages as messages } from "./zones/messages";

interface BarButtonProps {
  text: MessageDescriptor;
  isDisabled: boolean;
  onPress: () => void;
}

const BarButton = ({ text, isDisabled, onPress }: BarButtonProps) => (
  <Touchable
    a11y={{ label: text, role: "button", forceUpdate: false, accessibilityState: { disabled: isDisabled } }}
    disabled={isDisabled}
    hitSlop={16}
    onPress={onPress}
    style={isDisabled && styles.pale}
  >
    <TextMedium3 style={styles.text}>{text}</TextMedium3>
  </Touchable>
);

const leave = () => void corvelNavigate.pop(screenIds.cameraActivityZonePicker);

/** Draws on a camera's live picture what it watches. */
export function ActivityZonePicker({ id }: { id: string }) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const { layout, box } = useBox();
  const homeId = useSelector(getCurrentHomeId);
  const stored = useStored(getActivityZones, id);
  const [drawing, setDrawing] = useState<Drawing>();
  const areZonesOn = useStored(getCameraSetting, id, "activityZonesEnabled") === true;
  const { updateCamera, isLoading } = useUpdateCamera(id);
  const stage = useStored(getCameraLiveStage, { id });
  const start = { id, hasTwoWayAudioOption: false };
  const begin = useEffectEvent(() => {
    if (stage !== overlayStages.OFFLINE) dispatch(goLive(start));
  });
  useEffect(() => begin(), []);
  useFresh(() => void dispatch(decorateCameraNodes(homeId, true, id)));

  const save = async () => {
    const zones = drawing ? drawOn(stored, drawing) : stored;
    if (zones.length > MAXIMUM_ZONES) {
      // Another phone has drawn, too. The user decides which ones stay.
      setDrawing({ from: stored, to: zones });
      dispatch(requestErrorAlert({ ...messages.limit, values: { maxFrames: MAXIMUM_ZONES } }));
      return;
    }
    const activityZones = zones.map((zone) => zone.toObject());
    if (!drawing || (await updateCamera({ activityZones }))) leave();
  };
  const isLive = stage === overlayStages.LIVE;
  const hint = areZonesOn ? messages.draw : messages.drawWhileOff;
  return (
    <View {...box} style={styles.page}>
      <View style={fitPicture(layout)}>
        <CameraLiveView id={id} isActive />
        <StageOverlay
          id={id}
          stage={stage}
          onGoLive={() => dispatch(goLive(start))}
          onRetry={() => dispatch(retryGoLive({ ...start, onStopLiveStream: () => {} }))}
        />
        {(isLive || stage === overlayStages.LOADING) && (
          <GridFramePicker
            size={ZONE_GRID}
            gridFrames={drawing?.to ?? stored}
            gridFramesChanged={(to) => setDrawing({ from: drawing?.from ?? stored, to })}
            maxFrames={MAXIMUM_ZONES}
            hint={isLive ? hint : undefined}
            saving={isLoading}
          />
        )}
      </View>
      <View style={styles.top}>
        <CorvelSafeView edges={["top", "left", "right"]} style={styles.bar}>
          <BarButton text={general.cancel} isDisabled={false} onPress={leave} />
          <BarButton text={messages.save} isDisabled={isLoading} onPress={() => void save()} />
        </CorvelSafeView>
        <Alert />
      </View>
    </View>
  );
}
ActivityZonePicker.options = {
  popGesture: false,
  orientation: "landscape",
  statusBar: { isVisible: false },
} as const;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.black,
  },
  /** Over the picture. */
  top: { position: "absolute", top: 0, right: 0, left: 0, pointerEvents: "box-none" },
  bar: {
    flexDirection: "row",
    justifyContent: "space-between",
    padding: size.ss5,
    pointerEvents: "box-none",
  },
  text: { color: theme.colors.white },
  pale: { opacity: 0.5 },
});
