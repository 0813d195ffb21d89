import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import * as diagnostics from "@/state/webrtc-diagnostics/selectors";
import { css } from "@/theme/browser-styles";
import { Text } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/** How a live view gets on between phone and camera, for those who look for faults. Its words are the protocol's. */
export function DiagnosticsOverlay({ isLive }: { isLive: boolean }) {
  const stats = useSelector(diagnostics.getStreamStats);
  const lines = [
    useSelector(diagnostics.getSignallingStatus),
    useSelector(diagnostics.getPeerConnectionStatus),
    `Signalling: ${useSelector(diagnostics.getNativeSignallingState)}`,
    `ICE: ${useSelector(diagnostics.getNativeIceState)}, ${useSelector(diagnostics.getNativeIceGatheringState)}`,
    `Stream: ${useSelector(diagnostics.getStreamUrl)}`,
    `Error: ${useSelector(diagnostics.getError)}`,
    ...Object.entries(stats).flatMap(([name, value]) => (value === undefined ? [] : `${name}: ${value}`)),
    "Local candidates",
    ...useSelector(diagnostics.getLocalIceCandidates),
    "Remote candidates",
    ...useSelector(diagnostics.getRemoteIceCandidates),
  ];
  return (
    <View style={[styles.box, isLive && styles.belowControls]}>
      <Text size={1} allowResize={false} style={styles.text}>
        {lines.join("\n")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    maxWidth: "75%",
    maxHeight: "100%",
    alignSelf: "flex-start",
    padding: size.ss2,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
    pointerEvents: "auto",
    ...css({ overflow: "auto" }),
  },
  belowControls: { position: "absolute", top: 56, left: 0, maxHeight: "60%" },
  text: { fontSize: 10, lineHeight: 12, color: theme.colors.white, whiteSpace: "pre-wrap" },
});
