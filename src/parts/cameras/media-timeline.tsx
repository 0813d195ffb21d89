import { StyleSheet, View } from "react-native";
import { TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { SeekBar, type SeekBarProps } from "./seek-bar";

/** The seek bar speaks for it. */
const TimeLabel = ({ children }: { children: string }) => (
  <TextRegular1 aria-hidden style={styles.time}>
    {children}
  </TextRegular1>
);

/** How far a recording is, between its two times. */
export const MediaTimeline = (props: SeekBarProps) => (
  <View style={styles.row}>
    <TimeLabel>{props.timeElapsed}</TimeLabel>
    <SeekBar {...props} />
    <TimeLabel>{props.totalTime}</TimeLabel>
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row", alignItems: "center", pointerEvents: "box-none" },
  time: { margin: size.ss5, color: theme.colors.white },
});
