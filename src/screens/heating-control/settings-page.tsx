import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithLink } from "@/components/text/formatted-text";
import { openLink } from "@/phone/open-link";
import { getConfigJS } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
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
    <ScrollView>
      <WidthContainer>{children}</WidthContainer>
    </ScrollView>
  </Container>
);

/** A text among the rows. */
export const Note = ({ children }: { children: ReactNode }) => <View style={styles.note}>{children}</View>;

/** Leads to what the help pages tell of heat on demand. */
export function HeatOnDemandHelp({ message }: { message: MessageDescriptor }) {
  const link = useSelector((state: RootState) => String(getConfigJS(state, "help:trvHeatOnDemand")));
  return (
    <Note>
      <TextWithLink message={message} onPress={() => openLink(link)} />
    </Note>
  );
}

const styles = StyleSheet.create({
  note: { paddingTop: size.ss6, paddingHorizontal: size.ss8 },
});
