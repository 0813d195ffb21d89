import mapValues from "lodash/mapValues";
import { useEffect, useState } from "react";
import { type PercentCrop, ReactCrop } from "react-image-crop";
import { StyleSheet, View } from "react-native";
import "react-image-crop/dist/ReactCrop.css";
import { Button, DualButtons } from "@/components/button/button";
import { CorvelSafeView } from "@/components/layout/safe-view";
import { Modal } from "@/components/modal/modal";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { cutPhoto, type FinishedPhoto } from "@/phone/choose-photo";
import { statusBar } from "@/phone/status-bar";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { size, theme } from "@/theme/theme";
import { frameMessages, cropMessages as messages } from "./messages";

const WHOLE: PercentCrop = { unit: "%", x: 0, y: 0, width: 100, height: 100 };
/** So that a finger still finds the corners. */
const SMALLEST = 48;

interface CropPhotoProps {
  photo: HTMLImageElement;
  onCancel: () => void;
  onFinish: (photo: FinishedPhoto) => void;
}

/** The page is white, whatever lies under it. */
function useDarkStatusBar() {
  useEffect(() => {
    const before = statusBar.get();
    statusBar.set({ ...before, style: "dark" });
    return () => statusBar.set(before);
  }, []);
}

/** Lets the user choose which part of a picture is used. At first it is all of it. */
export function CropPhoto({ photo, onCancel, onFinish }: CropPhotoProps) {
  useDarkStatusBar();
  const [area, setArea] = useState(WHOLE);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const scale = Math.min(room.width / photo.naturalWidth, room.height / photo.naturalHeight);
  const [width, height] = [photo.naturalWidth * scale, photo.naturalHeight * scale];
  return (
    <Modal visible onRequestClose={onCancel}>
      <CorvelSafeView edges={["bottom"]} style={styles.page}>
        <Header title={messages.title} backIcon="CLOSE" backAction={onCancel} hideSettings a11yFocusOnTitle />
        <View style={styles.frame}>
          <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
            {scale > 0 && (
              <ReactCrop
                crop={area}
                onChange={(_, chosen) => setArea(chosen)}
                keepSelection
                minWidth={Math.min(SMALLEST, width)}
                minHeight={Math.min(SMALLEST, height)}
                ariaLabels={mapValues(frameMessages, (part) => formatMessage(part))}
              >
                <img src={photo.src} alt="" draggable={false} style={{ width, height }} />
              </ReactCrop>
            )}
          </View>
        </View>
        <WidthContainer style={styles.buttons}>
          <DualButtons
            firstButtonProps={{ message: general.cancel, onPress: onCancel }}
            secondButtonType={Button}
            secondButtonProps={{ message: messages.done, onPress: () => onFinish(cutPhoto(photo, area)) }}
          />
        </WidthContainer>
      </CorvelSafeView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The corners can be taken hold of from outside, too. */
  frame: { flex: 1, minHeight: 0, padding: size.ss8, backgroundColor: theme.colors.slate },
  room: { flex: 1, minHeight: 0, alignItems: "center", justifyContent: "center" },
  /** Side by side they leave the picture more room. */
  buttons: { padding: size.ss8 },
});
