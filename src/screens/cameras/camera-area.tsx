import { type Ref, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Carousel } from "@/components/carousel/carousel";
import { CAMERA_VIDEO_ASPECT_RATIO } from "@/components/layout/safe-view";
import { useBox } from "@/components/layout-aware/layout-aware";
import type { CameraMediaHandle } from "@/parts/cameras/camera-media";
import { getIsZoomedIn } from "@/state/camera-live/selectors";
import { theme } from "@/theme/theme";
import { CameraItem } from "./camera-item";
import { Pager } from "./pager";

interface CameraAreaProps {
  /** One, or all between which the user can page. */
  cameraIds: readonly string[];
  /** The one in front. */
  cameraId: string;
  onChangeCamera: (id: string) => void;
  /** The user sees the pictures. */
  isActive: boolean;
  isFullScreen: boolean;
  /** Stands beside something, in place of above it. */
  isBeside: boolean;
  onToggleFullScreen: (isFullScreen: boolean) => void;
  componentId: string;
  /** To what is done with the camera in front. */
  cameraRef: Ref<CameraMediaHandle>;
}

/** The pictures of one camera, or of several side by side. */
export function CameraArea(props: CameraAreaProps) {
  const { cameraIds, cameraId, onChangeCamera, isActive, isFullScreen, isBeside, onToggleFullScreen } = props;
  const { componentId, cameraRef } = props;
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
  const area = isFullScreen ? styles.fullScreen : isBeside ? styles.beside : styles.above;
  return (
    <View style={area}>
      <View {...box} style={isFullScreen || isBeside ? styles.whole : styles.picture}>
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
  above: { flexShrink: 0, width: "100%" },
  beside: { flexGrow: 3, flexShrink: 1, flexBasis: 0 },
  fullScreen: { flex: 1, backgroundColor: theme.colors.black },
  picture: { width: "100%", aspectRatio: CAMERA_VIDEO_ASPECT_RATIO },
  whole: { flex: 1 },
});
