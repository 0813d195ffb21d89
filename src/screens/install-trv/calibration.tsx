import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import { CalibrationProcess } from "@/parts/valves/calibration-process";
import { calibrationProcessMessages } from "@/parts/valves/messages";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { calibrationMessages as messages } from "./calibration-messages";
import { ExitQuestion } from "./exit-question";
import { IconSteps } from "./icon-steps";
import { Page } from "./page";

const benefits = [
  { icon: "CLOCK", title: messages.step1Title, text: messages.step1Description },
  { icon: "THERMOMETER", title: messages.step2Title, text: messages.step2Description },
  { icon: "BATTERY_FULL", title: messages.step3Title, text: messages.step3Description },
] as const;

/** Tells why valves are to learn how far to open. */
export function Calibration() {
  const send = useSend(valves);
  const question = useModalVisible(false);
  return (
    <>
      <Page
        name="calibration"
        back={question.toggle}
        title={messages.title}
        body={[messages.description]}
        buttons={
          <>
            <Button
              message={messages.next}
              a11yHint={a11yMessages.a11yContinue}
              onPress={() => send("NEXT")}
              hasNoMargin
            />
            <Button.Secondary message={messages.help} icon="INFO" onPress={() => send("HELP")} hasNoMargin />
          </>
        }
      >
        <TextMedium4>{messages.warning}</TextMedium4>
        <IconSteps steps={benefits} />
      </Page>
      <ExitQuestion question={question} texts={messages} onExit={() => send("BACK")} />
    </>
  );
}

export function CalibrationHelp() {
  const send = useSend(valves);
  const back = () => send("BACK");
  useBackControl(back);
  return (
    <Screen
      title={calibrationProcessMessages.title}
      backAction={back}
      backIcon="CLOSE"
      hideSettings
      a11yFocusOnTitle
      contentAlignment="stretch"
      qaName="screen.install-trv.calibration-help"
    >
      <Alert />
      <ContentScrollView>
        <WidthContainer style={styles.text}>
          <CalibrationProcess />
        </WidthContainer>
      </ContentScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ text: { gap: size.ss6, padding: size.ss8, paddingTop: size.ss5 } });
