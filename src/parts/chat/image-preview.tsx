/*
 * Opens a picture of the chat in a modal framed by a header with a close button. showImageModal
 * passes the picture and the size flag to the navigation, and ImagePreview takes props of the same
 * names and sets the picture in the middle of a ModalContainer.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ChatPicture as Source } from "@/state/troubleshooting/chat-items";
import { ChatPicture } from "./chat-picture";

const dismissModal = () => void corvelNavigate.dismissModal();
const doNothing = () => undefined;

interface ModalContainerProps {
  onClose?: () => void;
  children?: ReactNode;
}

/** The frame of a modal that only its own button closes. */
export function ModalContainer({ onClose = dismissModal, children }: ModalContainerProps) {
  // The handler is empty, which leaves the button in the header as the way out.
  useBackControl(doNothing);
  return (
    <Container>
      <Header backAction={onClose} backIcon="CLOSE" transparent hideSettings />
      {children}
    </Container>
  );
}

interface ImagePreviewProps {
  source: Source;
  isFullScreen?: boolean;
  onClose?: () => void;
}

/** Shows a picture of the chat large. */
export const ImagePreview = ({ source, isFullScreen = false, onClose }: ImagePreviewProps) => (
  <ModalContainer onClose={onClose}>
    <View style={styles.area}>
      <ChatPicture source={source} style={isFullScreen ? styles.full : styles.half} />
    </View>
  </ModalContainer>
);

/**
 * Without isFullScreen the default in ImagePreview applies, and the picture takes half the width
 * but still the full height.
 */
export const showImageModal = (source: Source, isFullScreen?: boolean) =>
  void corvelNavigate.showModal(screenIds.imagePreview, { source, isFullScreen });

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 0, alignItems: "center", justifyContent: "center" },
  full: { width: "100%", height: "100%" },
  half: { width: "50%", height: "100%" },
});
