import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

/** By how much the arrow is turned. It has a shaft, for those without one lead somewhere. */
const turns = { up: "0deg", down: "180deg", similar: "90deg" } as const;

export interface TrendProps {
  message: MessageDescriptor;
  direction?: keyof typeof turns;
}

/** How a period was beside the one before. */
export const Trend = ({ message, direction }: TrendProps) => (
  <View style={styles.row}>
    {direction && (
      <View style={{ transform: [{ rotate: turns[direction] }] }}>
        <Icon type="ARROW_LONG_UP" size="SNORMAL" />
      </View>
    )}
    <TextRegular2 style={styles.text}>{message}</TextRegular2>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: size.ss2 },
  text: { flexShrink: 1 },
});
