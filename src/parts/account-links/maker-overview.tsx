import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular2Center } from "@/theme/text";
import { size } from "@/theme/theme";

interface MakerOverviewProps {
  logo: ReactNode;
  title: MessageDescriptor;
  note: MessageDescriptor;
}

/** Stands over the settings of a device that has come with an account of its maker. */
export const MakerOverview = ({ logo, title, note }: MakerOverviewProps) => (
  <View style={styles.panel}>
    {logo}
    <View>
      <TextMedium4Center>{title}</TextMedium4Center>
      <TextRegular2Center>{note}</TextRegular2Center>
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: "center", gap: size.ss6, paddingHorizontal: size.ss8, paddingVertical: size.ss9 },
});
