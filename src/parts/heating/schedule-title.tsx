import { StyleSheet, View } from "react-native";
import { messages } from "@/state/heating-control/messages";
import { getMode, getPreviousMode } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ScheduleTitleProps {
  productId: string;
  /** What is said while the product follows its week. */
  inUse: MessageDescriptor;
}

/** To choose Schedule during a boost would end that. */
const getOffText = (state: RootState, id: string): MessageDescriptor => {
  if (getMode(state, id) !== "BOOST") return messages.scheduleOff;
  return getPreviousMode(state, id) === "SCHEDULE"
    ? messages.scheduleAfterBoost
    : messages.scheduleOffInBoost;
};

/** Tells above a week whether its product follows it. */
export function ScheduleTitle({ productId, inUse }: ScheduleTitleProps) {
  const isInUse = useStored((state) => getMode(state, productId) === "SCHEDULE");
  const off = useStored(getOffText, productId);
  return (
    <View style={styles.title}>
      <TextRegular3Center>{isInUse ? inUse : off}</TextRegular3Center>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { padding: size.ss6, borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
});
