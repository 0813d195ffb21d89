/*
 * Gives setting pages a shared frame: a header, an alert area and a scrolling column for the
 * children that they pass. Header and alert sit outside the ScrollView and so stay in place. The
 * content style has no side padding, which leaves rows their full width; a text gets its padding
 * from SettingNote instead. NoteLink brings none of its own and so belongs inside a SettingNote.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { UnderlinedBodyText } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

interface SettingsPageProps {
  title: string | MessageDescriptor;
  children: ReactNode;
}

/** A page of settings: rows over the whole width, with texts between them. */
export const SettingsPage = ({ title, children }: SettingsPageProps) => (
  <Container>
    <Header title={title} a11yFocusOnTitle />
    <Alert includedAlerts={[]} />
    <ScrollView contentContainerStyle={styles.content}>
      <WidthContainer>{children}</WidthContainer>
    </ScrollView>
  </Container>
);

/** A text among the rows. */
export const SettingNote = ({ children }: { children: ReactNode }) => (
  <View style={styles.note}>{children}</View>
);

/** The same with underlined words that lead on. */
export const NoteLink = (props: { message: MessageDescriptor; onPress: () => void }) => (
  <TextWithLink {...props} baseText={TextRegular3} activeText={UnderlinedBodyText} />
);

/**
 * Side padding stands on the note and not on the content, where it would inset the rows too.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: size.ss8 },
  note: { paddingTop: size.ss6, paddingHorizontal: size.ss8 },
});
