import { StyleSheet, View } from "react-native";
import { HeroScreenWizard } from "@/components/pages/hero-screen-wizard";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import picture from "./img-hero-generic-charger-complete.svg";
import { endMessages as messages } from "./messages";
import { BodyCopy, Button, getQAName, Title } from "./page-pieces";

interface CompletePageProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  button: MessageDescriptor;
  onPress: () => void;
  qaName: string;
}

/** Says that the charger is there. There is no way back. */
export const CompletePage = ({ title, body, button, onPress, qaName }: CompletePageProps) => (
  <HeroScreenWizard
    source={picture}
    tabletLargeLandscapeSource={picture}
    tabletLargeLandscapeBackground={theme.colors.chalk}
    darkStatusBar
  >
    <View style={styles.content}>
      <StatusCircle type="SUCCESS" />
      <Title role="heading">{title}</Title>
      <BodyCopy>{body}</BodyCopy>
      <Button
        message={button}
        onPress={onPress}
        a11yMessage={messages.doneA11yLabel}
        a11yHint={messages.doneA11yHint}
        qaName={getQAName(qaName)}
      />
    </View>
  </HeroScreenWizard>
);

/** For a set-up that ends with the charger itself. */
export const SetupComplete = () => (
  <CompletePage
    title={messages.setupCompleteTitle}
    body={messages.setupCompleteBody}
    button={messages.finish}
    onPress={() => void corvelNavigate.popToRoot()}
    qaName="setup-complete.finish"
  />
);

const styles = StyleSheet.create({ content: { gap: size.ss6, paddingTop: size.ss6 } });
