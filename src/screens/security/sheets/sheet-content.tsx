/*
 * Gives sheets a common layout: an icon, a heading and a text, centred below each other. It holds
 * no state and has no buttons, which are left to the sheet around it.
 */
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

interface SheetContentProps {
  icon: IconType;
  colour?: string;
  title: MessageDescriptor;
  /**
   * A string is for text with its values already filled in, such as the siren's description.
   */
  body: MessageDescriptor | string;
}

/** What a sheet has to say, under a large icon. */
export const SheetContent = ({ icon, colour, title, body }: SheetContentProps) => (
  <View style={styles.content}>
    <Icon type={icon} size="XXLARGE" colour={colour} />
    <TextMedium5Center role="heading">{title}</TextMedium5Center>
    <TextRegular3Center>{body}</TextRegular3Center>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: size.ss5, paddingHorizontal: size.ss8 },
});
