import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { BodyText } from "@/components/text/content-styles";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";

interface ExplanationProps {
  text: MessageDescriptor;
  /** What the user can do about it. */
  children: ReactNode;
}

/** A text in paragraphs, with buttons at the bottom of the page. */
export const Explanation = ({ text, children }: ExplanationProps) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <VerticalScreen top={<BodyText>{{ ...text, values: { break: "\n\n" } }}</BodyText>} bottom={children} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { flexGrow: 1, paddingVertical: size.ss8 },
});
