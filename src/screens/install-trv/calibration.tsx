/*
 * Explains calibration before the user chooses valves for it: one page names the benefits, the
 * other describes the process. Both send their events to the same journey and keep no data of
 * their own beyond an open dialog. They differ in how they are left, as going back from the first
 * asks for confirmation and going back from the second doesn't.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { StepPage } from "@/parts/install/step-page";
import { CalibrationProcess } from "@/parts/valves/calibration-process";
import { calibrationProcessMessages } from "@/parts/valves/messages";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { calibrationMessages as messages } from "./calibration-messages";
import { ExitQuestion } from "./exit-question";
import { IconSteps } from "./icon-steps";

/**
 * Shown in this order. `as const` keeps the icon names literal, so a misspelt one can be caught by
 * the type check.
 */
const benefits = [
  { icon: "CLOCK", title: messages.step1Title, text: messages.step1Description },
  { icon: "THERMOMETER", title: messages.step2Title, text: messages.step2Description },
  { icon: "BATTERY_FULL", title: messages.step3Title, text: messages.step3Description },
] as const;

/** Tells why valves are to learn how far to open. */
export function Calibration() {
  const send = useSend(valves);
  // The back action toggles this question instead of sending an event. BACK goes out through
  // `onExit` alone, so one stray press doesn't end the calibration steps.
  const question = useModalVisible(false);
  return (
    <>
      <StepPage
        qaName="screen.install-trv.calibration"
        backAction={question.toggle}
        title={messages.title}
        body={[messages.description]}
        buttons={[
          { text: messages.next, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") },
          { text: messages.help, icon: "INFO", onPress: () => send("HELP"), isSecondary: true },
        ]}
      >
        <TextMedium4>{messages.warning}</TextMedium4>
        <IconSteps steps={benefits} />
      </StepPage>
      <ExitQuestion question={question} texts={messages} onExit={() => send("BACK")} />
    </>
  );
}

/**
 * Passes no buttons to the step page, which leaves the back action as the way out that it defines.
 * It sends BACK at once, since there is nothing here to lose.
 */
export function CalibrationHelp() {
  const send = useSend(valves);
  return (
    <StepPage
      headerTitle={calibrationProcessMessages.title}
      backAction={() => send("BACK")}
      isCancel
      qaName="screen.install-trv.calibration-help"
    >
      <View style={styles.text}>
        <CalibrationProcess />
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({ text: { gap: size.ss6, paddingBottom: size.ss8 } });
