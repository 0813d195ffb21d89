import { memo, type TouchEvent, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { PictureView } from "@/components/cached-image/picture-view";
import { NO_SURFACE } from "@/components/modal/use-surface-tap";
import { BackButton } from "@/components/screen/back-button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ZoomView } from "@/parts/cameras/zoom-view";
import { phoneProfile } from "@/phone/profile";
import { messages } from "@/state/camera-events/messages";
import { theme } from "@/theme/theme";

interface ImagePreviewProps {
  url: string;
  close: () => void;
  /** The screen that it lies over. */
  componentId?: string;
}

/** A finger that goes further down than this throws the picture away. */
const THROW = 80;

/** Closes by a finger that goes down. Where the picture is enlarged, that moves it. */
function useThrow(scale: { current: number }, close: () => void) {
  const start = useRef<number>(undefined);
  return {
    onTouchStart({ touches }: TouchEvent) {
      start.current = touches.length === 1 && scale.current === 1 ? touches[0]?.clientY : undefined;
    },
    onTouchEnd({ changedTouches }: TouchEvent) {
      const distance = (changedTouches[0]?.clientY ?? 0) - (start.current ?? Number.POSITIVE_INFINITY);
      start.current = undefined;
      if (distance > THROW) close();
    },
  } as object;
}

/** The picture of an event over its log. A touch brings it to its full size, in which it can be enlarged further. */
export const ImagePreview = memo(function ImagePreview({ url, close, componentId }: ImagePreviewProps) {
  const [isZoomable, setIsZoomable] = useState(false);
  const scale = useRef(1);
  const gestures = useThrow(scale, close);

  useEffect(() => {
    if (!componentId) return;
    const showBar = (isVisible: boolean) =>
      void corvelNavigate.mergeOptions(componentId, { statusBar: { isVisible } });
    showBar(false);
    return () => showBar(true);
  }, [componentId]);

  const picture = (
    <PictureView
      source={{ uri: url, cacheOmitURLParams: true }}
      resizeMode="contain"
      style={[styles.picture, !isZoomable && styles.round]}
    />
  );
  return (
    <View style={styles.screen}>
      {isZoomable ? (
        <View {...NO_SURFACE} {...gestures} style={styles.viewer}>
          <ZoomView
            label={messages.picture}
            onPress={() => {}}
            onScaleChanged={(next) => {
              scale.current = next;
            }}
          >
            {picture}
          </ZoomView>
        </View>
      ) : (
        <View style={styles.centre}>
          <Touchable
            a11y={{ label: messages.picture, hint: messages.enlargeHint, role: "button" }}
            onPress={() => setIsZoomable(true)}
            style={styles.small}
          >
            {picture}
          </Touchable>
        </View>
      )}
      <View style={[styles.corner, { top: phoneProfile.get().insets.top }]}>
        <BackButton backIcon="CLOSE" light onPress={close} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  viewer: { position: "absolute", inset: 0, backgroundColor: theme.colors.black },
  centre: { flex: 1, alignItems: "center", justifyContent: "center" },
  small: { width: "80%", aspectRatio: 16 / 9 },
  picture: { width: "100%", height: "100%" },
  round: { borderRadius: 5 },
  corner: { position: "absolute", left: 0 },
});
