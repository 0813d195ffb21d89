import { ScrollView, StyleSheet } from "react-native";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { heatingAlertsMessages as messages } from "@/state/heating-alerts/messages";
import { formatMessage } from "@/texts/format-message";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

const reasons = () =>
  [messages.infoDescription1, messages.infoDescription3].map((message) => formatMessage(message)).join(" ");

/** Explains what alerts about heating are. */
export const HeatingAlertsInfo = () => (
  <Screen
    title={messages.learnMore}
    hideSettings
    a11yFocusOnTitle
    contentAlignment="stretch"
    qaName="screen.heating-alerts-info"
  >
    <ScrollView>
      <WidthContainer style={styles.content}>
        <TextMedium5 role="heading">{messages.infoTitle}</TextMedium5>
        <TextRegular3>{reasons()}</TextRegular3>
        <TextRegular3>{messages.infoDescription4}</TextRegular3>
      </WidthContainer>
    </ScrollView>
  </Screen>
);

const styles = StyleSheet.create({ content: { gap: size.ss6, padding: size.ss8 } });
