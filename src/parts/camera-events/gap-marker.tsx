import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { GAP_MARKER_TYPE } from "@/state/camera-events/records";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular1Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { itemHeight } from "./layout";

/** Stands for events that come as soon as somebody looks for them. */
export const GapMarker = () => (
  <View role="status" style={styles.row}>
    <IndeterminateCircularIndicator size={size.ss6} thickness={2} color={theme.colors.graphite} />
  </View>
);

/** Says why there are no events where some were looked for. */
export const FailedGap = ({ text }: { text: MessageDescriptor }) => (
  <View style={styles.row}>
    <TextRegular1Center allowResize={false} style={styles.pale}>
      {text}
    </TextRegular1Center>
  </View>
);

const styles = StyleSheet.create({
  row: {
    height: itemHeight(GAP_MARKER_TYPE),
    width: "100%",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: size.ss8,
  },
  pale: { color: theme.colors.evening },
});
