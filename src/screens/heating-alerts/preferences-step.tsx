import { StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { WidthContainer } from "@/components/screen/width-container";
import { returnToChecklist } from "@/parts/heating-onboarding/return-to-checklist";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAlertsDoneKey } from "@/state/heating-onboarding/steps";
import { messages as general } from "@/texts/general";
import { defineMessages } from "@/texts/messages";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({
  title: { id: "heating-alerts-onboarding.settings.title", defaultMessage: "Notification preferences" },
  body: {
    id: "heating-alerts-onboarding.settings.body",
    defaultMessage: "How would you like to be notified if your home isn’t heating up as quickly as normal?",
  },
});

// What the choice of channels has more as a step of the heating's set-up.

export const PreferencesIntro = () => (
  <>
    <TextMedium5 role="heading" style={styles.title}>
      {messages.title}
    </TextMedium5>
    <TextRegular3>{messages.body}</TextRegular3>
  </>
);

/** Marks the step as done for this home, and goes back to the others. */
export function PreferencesEnd() {
  const dispatch = useDispatch();
  const key = useSelector(getAlertsDoneKey);
  const finish = () => {
    dispatch(setAppSettings({ [key]: true }));
    returnToChecklist();
  };
  return (
    <WidthContainer style={styles.end}>
      <Button message={general.done} onPress={finish} hasNoMargin />
    </WidthContainer>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: size.ss4 },
  end: { padding: size.ss8 },
});
