import { StyleSheet, View } from "react-native";
import { messages } from "@/state/heating-control/messages";
import { getMode } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ScheduleTitleProps {
  productId: string;
  /** What is said while the product follows its week. */
  inUse: MessageDescriptor;
}

/** Tells above a week whether its product follows it. */
export function ScheduleTitle({ productId, inUse }: ScheduleTitleProps) {
  const mode = useStored(getMode, productId);
  return (
    <View style={styles.title}>
      <TextRegular3Center>{mode === "SCHEDULE" ? inUse : messages.scheduleOff}</TextRegular3Center>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { padding: size.ss6, borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
});
