/*
 * Fills the place of a schedule with a heading and the reason why there is none. The first
 * component only lays out what it is given; the one for lights looks the product up in the store
 * and passes it the fitting texts.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getIsInGroups, getProductItemById } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3Center, TextMedium5Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

interface ScheduleNotAvailableProps {
  titleMessage: MessageDescriptor;
  children: ReactNode;
}

/** Stands for a week that the app doesn't have, and says why. */
export const ScheduleNotAvailable = ({ titleMessage, children }: ScheduleNotAvailableProps) => (
  <View style={styles.page}>
    <TextMedium5Center role="heading">{titleMessage}</TextMedium5Center>
    <View style={styles.texts}>{children}</View>
  </View>
);

/** The same for a light. */
export function BulbScheduleNotAvailable({ id }: { id: string }) {
  const isInGroups = useStored(getIsInGroups, { id });
  // A product that isn't found counts as no group and gets the general texts.
  const isGroup = useStored(getProductItemById, { id })?.isGroup;
  // Membership is tested first, so it decides even if the product is a group itself. Two texts
  // become two paragraphs.
  const texts = isInGroups
    ? [messages.scheduleNotAvailableBulbInGroups]
    : isGroup
      ? [messages.scheduleNotAvailableGroups]
      : [messages.scheduleNotAvailablePart1, messages.scheduleNotAvailablePart2];
  return (
    <ScheduleNotAvailable titleMessage={messages.scheduleNotAvailable}>
      {texts.map((text) => (
        <TextMedium3Center key={text.id}>{text}</TextMedium3Center>
      ))}
    </ScheduleNotAvailable>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  texts: { gap: size.ss5, padding: size.ss7 },
});
