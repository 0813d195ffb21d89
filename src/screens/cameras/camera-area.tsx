import { type Ref, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Carousel } from "@/components/carousel/carousel";
import { CAMERA_VIDEO_ASPECT_RATIO } from "@/components/layout/safe-view";
import { type Layout, useBox } from "@/components/layout-aware/layout-aware";
import type { CameraMediaHandle } from "@/parts/cameras/camera-media";
import { fitPicture } from "@/parts/cameras/fit-picture";
import { getCameraLiveStage, getIsZoomedIn } from "@/state/camera-live/selectors";
import { overlayStages } from "@/state/camera-live/vocabulary";
import { getCurrentPlaybackEventId } from "@/state/cameras/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { theme } from "@/theme/theme";
import { CameraItem } from "./camera-item";
import { PAGER_HEIGHT, Pager } from "./pager";

interface CameraAreaProps {
  /** One, or all between which the user can page. */
  cameraIds: readonly string[];
  /** The one in front. */
  cameraId: string;
  onChangeCamera: (id: string) => void;
  /** The user sees the pictures. */
  isActive: boolean;
  isFullScreen: boolean;
  /** What it shares with the log, which stands beside it or below. */
  room: Layout;
  isBeside: boolean;
  onToggleFullScreen: (isFullScreen: boolean) => void;
  componentId: string;
  /** To what is done with the camera in front. */
  cameraRef: Ref<CameraMediaHandle>;
}

/** The rest is for a log beside the picture. */
const SHARE_OF_WIDTH = 0.6;
/** Of a log below: its headings, and something that was recorded. Under a notice on a small phone, the picture makes way. */
const HEIGHT_OF_LOG = 200;
const LEAST_HEIGHT = 100;

/** Whether the picture only offers to go live. What is played needs all its room for the controls, and so does a message. */
const getIsAtRest = (state: RootState, id: string) =>
  getCurrentPlaybackEventId(state, { id }) === undefined &&
  getCameraLiveStage(state, { id }) === overlayStages.READY_TO_GO_LIVE;

/** The pictures of one camera, or of several side by side. */
export function CameraArea(props: CameraAreaProps) {
  const { cameraIds, cameraId, onChangeCamera, isActive, isFullScreen, onToggleFullScreen } = props;
  const { room, isBeside, componentId, cameraRef } = props;
  const { layout, box } = useBox();
  const isZoomedIn = useSelector(getIsZoomedIn);
  const hasPager = cameraIds.length > 1;
  const place = Math.max(cameraIds.indexOf(cameraId), 0);
  const showPage = (page: number) => onChangeCamera(cameraIds[page] ?? cameraId);
  const renderItem = useCallback(
    ({ item }: { item: string }) => (
      // What is focused in another one would bring that to the front.
      <View style={{ height: layout.height }} {...{ inert: item !== cameraId }}>
        <CameraItem
          id={item}
          isActive={isActive && item === cameraId}
          shouldRoundCorners={hasPager && !isFullScreen}
          onToggleFullScreen={onToggleFullScreen}
          componentId={componentId}
          cameraRef={item === cameraId ? cameraRef : undefined}
        />
      </View>
    ),
    [layout.height, isActive, cameraId, hasPager, isFullScreen, onToggleFullScreen, componentId, cameraRef],
  );
  const isAtRest = useStored(getIsAtRest, cameraId);
  const height = room.height - (hasPager ? PAGER_HEIGHT : 0);
  const { width } = fitPicture(
    isBeside
      ? { width: room.width * SHARE_OF_WIDTH, height }
      : { width: room.width, height: isAtRest ? Math.max(height - HEIGHT_OF_LOG, LEAST_HEIGHT) : height },
  );
  return (
    <View style={isFullScreen ? styles.fullScreen : [styles.area, !isBeside && styles.above, { width }]}>
      <View {...box} style={isFullScreen ? styles.whole : styles.picture}>
        {hasPager ? (
          <Carousel
            data={cameraIds}
            width={layout.width}
            itemWidth={layout.width}
            firstIndex={place}
            onSnapToItem={showPage}
            scrollEnabled={!isFullScreen && !isZoomedIn}
            renderItem={renderItem}
          />
        ) : (
          renderItem({ item: cameraId })
        )}
      </View>
      {hasPager && !isFullScreen && (
        <Pager pageCount={cameraIds.length} currentPage={place} onChangePage={showPage} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexShrink: 0 },
  above: { alignSelf: "center" },
  fullScreen: { flex: 1, backgroundColor: theme.colors.black },
  picture: { width: "100%", aspectRatio: CAMERA_VIDEO_ASPECT_RATIO },
  whole: { flex: 1 },
});
