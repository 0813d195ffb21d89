import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { OrderedList } from "@/components/list/ordered-list";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView, LargeBodyText } from "@/components/text/content-styles";
import { ValveDrawing } from "@/parts/valves/drawings";
import { phoneProfile } from "@/phone/profile";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { SetUpDrawing } from "./drawings";
import { resetHelpMessages as messages } from "./pairing-messages";
import { useInstallLiveChat } from "./use-install-live-chat";

const HEIGHT = phoneProfile.get().isTablet ? 300 : 200;
const DRAWING = HEIGHT - 2 * size.ss6;

const inFrame = (drawing: React.ReactElement) => <View style={styles.picture}>{drawing}</View>;

/** How a valve is brought back to what it was in its box. */
export function ResetRadiatorValveHelp() {
  const send = useSend(valves);
  const talk = useInstallLiveChat();
  const back = () => send("BACK");
  useBackControl(back);
  const steps = [
    {
      picture: inFrame(<ValveDrawing name="batteries" size={DRAWING} />),
      title: messages.batteriesTitle,
      subtitle: messages.batteriesText,
    },
    {
      picture: inFrame(<SetUpDrawing name="reset" size={DRAWING} />),
      title: messages.resetTitle,
      subtitle: messages.resetText,
    },
    {
      picture: inFrame(<SetUpDrawing name="restart" size={DRAWING} />),
      title: messages.restartTitle,
      subtitle: messages.restartText,
    },
  ];
  return (
    <Screen
      title={messages.title}
      backAction={back}
      hideSettings
      a11yFocusOnTitle
      contentAlignment="stretch"
      qaName="screen.install-trv.reset-radiator-valve-help"
    >
      <Alert />
      <ContentScrollView>
        <WidthContainer style={styles.page}>
          <LargeBodyText>{messages.description}</LargeBodyText>
          <OrderedList items={steps} isLight />
          <View style={styles.chat}>
            <TextRegular3>{messages.help}</TextRegular3>
            <Button.Secondary message={messages.liveChat} icon="TEXT" onPress={talk} hasNoMargin />
          </View>
        </WidthContainer>
      </ContentScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center", paddingTop: size.ss5, paddingHorizontal: size.ss8 },
  picture: {
    height: HEIGHT,
    marginBottom: size.ss5,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  chat: { alignItems: "center", gap: size.ss4, paddingTop: size.ss9 },
});
