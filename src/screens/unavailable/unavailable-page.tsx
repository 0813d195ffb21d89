import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Toaster } from "@/components/toast/toaster";
import { Icon } from "@/icons/icon";
import { productTypeToIcon } from "@/icons/icon-choice";
import { getNameForProduct, getTypeForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { WithOfflineHelp } from "./offline-help";

const messages = defineMessages({
  title: { id: "unavailable-page.title", defaultMessage: "Not available yet" },
  text: {
    id: "unavailable-page.text",
    defaultMessage: "This page isn't part of the app yet. Your devices go on working as before.",
  },
});

function Page({ id }: { id: string }) {
  const name = useStored(getNameForProduct, { id });
  const type = useStored(getTypeForProduct, { id });
  return (
    <Container>
      <Header id={type && id} title={name ?? messages.title} a11yFocusOnTitle />
      <Alert includedAlerts={[]} />
      <View style={styles.content}>
        {type && <Icon type={productTypeToIcon({ type })} size="XLARGE" colour={theme.colors.evening} />}
        {name && <TextMedium4>{messages.title}</TextMedium4>}
        <TextRegular3Center>{messages.text}</TextRegular3Center>
      </View>
      <Toaster />
    </Container>
  );
}

/** Stands for a page that the app will have. It names the product that led here. */
export const UnavailablePage = ({ id = "" }: { id?: string }) => (
  <WithOfflineHelp id={id}>
    <Page id={id} />
  </WithOfflineHelp>
);

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: "center", gap: size.ss5, padding: size.ss9, paddingTop: size.ss12 },
});
