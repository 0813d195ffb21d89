import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { PictureView } from "@/components/cached-image/picture-view";
import { Spacer } from "@/components/screen/spacer";
import { useProductNavigation } from "@/parts/product-navigation/use-product-navigation";
import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getCameraEvents } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { DashCardStatusRecording } from "../card-parts/dash-card-status";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";

const messages = defineMessages({
  monitoringOn: { id: "dashboard.camera-card.monitoring.on", defaultMessage: "Monitoring on" },
  monitoringOff: { id: "dashboard.camera-card.monitoring.off", defaultMessage: "Monitoring off" },
  keepward: { id: "dashboard.camera-card.keepward", defaultMessage: "Keepward" },
  goLive: { id: "dashboard.camera-card.go-live", defaultMessage: "Go live" },
  recording: { id: "dashboard.camera-card.recording", defaultMessage: "Recording" },
});

const modes: Record<string, MessageDescriptor | undefined> = {
  ARMED: messages.monitoringOn,
  PRIVACY: messages.monitoringOff,
};

/** What the cameras' services have told of a camera. */
function getCamera(state: RootState, id: string) {
  const camera = getProductItemById(state, { id });
  const { mode = "" } = camera?.state ?? {};
  const event = getCameraEvents(state)[id];
  return {
    isArmed: mode === "ARMED",
    statusMessage: camera?.props.isSecurityLite ? messages.keepward : modes[mode],
    isRecording: event?.isRecording ?? false,
    picture: event?.thumbnailUrls[0],
  };
}

/** The camera's last picture, with the way to the live one. */
export const Thumb = memo(({ uri, onPress }: { uri?: string; onPress: () => void }) => (
  <View style={styles.thumb}>
    {uri && (
      <PictureView source={{ uri, cacheOmitURLParams: true }} resizeMode="cover" style={styles.picture} />
    )}
    <View style={[styles.picture, styles.veil]}>
      <Touchable a11y={{ label: messages.goLive, role: "button" }} onPress={onPress} style={styles.live}>
        <TextMedium3 style={styles.liveText}>{messages.goLive}</TextMedium3>
      </Touchable>
    </View>
  </View>
));

export function CameraCard({ id }: { id: string }) {
  const { navigate } = useProductNavigation(id);
  const isOnline = useStored(getOnline, id);
  const { isArmed, isRecording, picture, statusMessage } = useStored(getCamera, id);
  return (
    <StatusCard
      id={id}
      isOnline={isOnline}
      icon="CAMERA"
      {...iconColours({ isOn: isArmed, isOnline }, "sapphire")}
      statusMessage={statusMessage}
      trackingEventId="TapCameraCard"
    >
      {isOnline && (
        <>
          <Spacer size={4} />
          {isRecording && <DashCardStatusRecording text={messages.recording} />}
          <Thumb uri={picture} onPress={navigate} />
        </>
      )}
    </StatusCard>
  );
}

const styles = StyleSheet.create({
  thumb: { aspectRatio: 2, borderRadius: size.br1, overflow: "hidden", backgroundColor: theme.colors.stone },
  picture: { position: "absolute", width: "100%", height: "100%", borderRadius: size.br1 },
  veil: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(51, 73, 91, 0.5)" },
  live: {
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss8,
    borderRadius: size.br1,
    backgroundColor: theme.colors.transparentWhite,
    pointerEvents: "auto",
  },
  liveText: { color: theme.colors.white },
});
