import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView, CtaBox, Title } from "@/components/text/content-styles";
import { TextWithBold } from "@/components/text/text-with-bold";
import { NoLightHelp } from "@/parts/leak-sensor/no-light-help";
import { Page, useJourney, useStart } from "@/parts/leak-sensor/set-up-page";
import { SensorPicture } from "@/parts/leak-sensor/set-up-pictures";
import { TextBold3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { startMessages as messages, powerUpHelpMessages, privacyMessages } from "./messages";

export function Intro() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      title={messages.introTitle}
      body={[messages.introOne, messages.introTwo]}
      buttons={[{ text: messages.introStart, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") }]}
      hasWayBack
    />
  );
}

/** Where the set-up of a leak sensor begins. */
export function InstallLeakSensor() {
  useStart(false);
  return <Intro />;
}

const { title, accept, ...paragraphs } = privacyMessages;

export function PrivacyPolicy() {
  const send = useJourney();
  const goBack = () => send("BACK");
  useBackControl(goBack);
  return (
    <Container>
      <Header backAction={goBack} hideSettings />
      <ContentScrollView contentContainerStyle={styles.policy}>
        <WidthContainer>
          <Title role="heading">{title}</Title>
          {Object.values(paragraphs).map((paragraph) => (
            <View key={paragraph.id} style={styles.paragraph}>
              <TextWithBold message={paragraph} baseText={TextRegular3} activeText={TextBold3} />
            </View>
          ))}
        </WidthContainer>
      </ContentScrollView>
      <ButtonGradientOverlay>
        <CtaBox>
          <Button message={accept} a11yHint={a11yMessages.a11yContinue} onPress={() => send("NEXT")} />
        </CtaBox>
      </ButtonGradientOverlay>
    </Container>
  );
}

export function PowerUp() {
  const send = useJourney();
  const help = useModalVisible(false);
  return (
    <Page
      picture={<SensorPicture icon="ON_OFF" />}
      title={messages.powerTitle}
      body={[messages.powerOne]}
      buttons={[
        { text: messages.amber, onPress: () => send("NEXT") },
        { text: messages.noLight, onPress: help.open, isSecondary: true },
      ]}
      hasWayBack
    >
      <NoLightHelp messages={powerUpHelpMessages} isOpen={help.isVisible} close={help.close} />
    </Page>
  );
}

const styles = StyleSheet.create({
  policy: { paddingHorizontal: size.ss8, paddingBottom: 100 },
  paragraph: { marginBottom: size.ss6 },
});
