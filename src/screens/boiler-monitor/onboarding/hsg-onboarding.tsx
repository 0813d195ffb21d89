import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { Card, type StepStatus } from "@/components/checklist/card";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ScreenFor } from "@/navigation/screen-props";
import {
  getHsgfOnboardingControlViewed,
  getHsgfOnboardingIntroViewed,
  getHsgfOnboardingNotificationsSet,
} from "@/state/boiler-monitor/selectors";
import { trackingScreens } from "@/state/boiler-monitor/tracking";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { hubMessages as messages } from "./messages";

interface HSGOnboardingProps {
  /** Of the boiler monitor. */
  id: string;
  /** It only explains how the monitor works. */
  fromSettings?: boolean;
  skipNotificationConfig?: boolean;
}

interface Step {
  title: MessageDescriptor;
  subtitle: MessageDescriptor;
  icon: IconType;
  screen: ScreenFor<{ id: string; fromSettings: boolean }>;
}

const steps: Step[] = [
  {
    title: messages.introTitle,
    subtitle: messages.introSubtitle,
    icon: "HEAT_SAGE",
    screen: screenIds.hsgOnboardingIntro1,
  },
  {
    title: messages.controlTitle,
    subtitle: messages.controlSubtitle,
    icon: "CORVEL_ICON",
    screen: screenIds.hsgOnboardingControl1,
  },
  {
    title: messages.alertsTitle,
    subtitle: messages.alertsSubtitle,
    icon: "NOTIFICATIONS_SETTINGS",
    screen: screenIds.hsgOnboardingNotifications,
  },
];

/** Each step opens the next one, so what follows an open step is closed, whatever was done of it. */
function getStepStatuses(areDone: readonly boolean[]): (StepStatus | undefined)[] {
  const firstOpen = areDone.indexOf(false);
  return areDone.map((_, place) => {
    if (firstOpen < 0 || place < firstOpen) return "COMPLETE";
    return place === firstOpen ? undefined : "DISABLED";
  });
}

const closeModal = () => void corvelNavigate.dismissModal();
const goBack = () => void corvelNavigate.pop();
const leave = async () => {
  await corvelNavigate.dismissModal();
  await corvelNavigate.popToRoot();
};

/** The steps in which the user gets to know the full boiler monitor. */
export function HSGOnboarding({ id, fromSettings = false }: HSGOnboardingProps) {
  const areDone = [
    useSelector(getHsgfOnboardingIntroViewed),
    useSelector(getHsgfOnboardingControlViewed),
    useSelector(getHsgfOnboardingNotificationsSet),
  ];
  const statuses = getStepStatuses(areDone);
  useTrackView(fromSettings ? trackingScreens.howItWorks : undefined);
  const backAction = fromSettings ? goBack : () => void leave();
  return (
    <CorvelBackHandler backAction={backAction}>
      <Container>
        <Header hideSettings backIcon={fromSettings ? undefined : "CLOSE"} backAction={backAction} />
        <ScrollView contentContainerStyle={styles.page}>
          <WidthContainer style={styles.content}>
            <View style={styles.texts}>
              <TextMedium5 role="heading">
                {fromSettings ? messages.howItWorksTitle : messages.title}
              </TextMedium5>
              <TextRegular3>{fromSettings ? messages.howItWorksBody : messages.body}</TextRegular3>
            </View>
            {steps.map(({ screen, ...step }, place) => (
              <Card
                key={screen}
                {...step}
                status={statuses[place]}
                onPress={() => void corvelNavigate.push(screen, { id, fromSettings })}
              />
            ))}
            <View style={styles.buttons}>
              <Button
                message={fromSettings ? general.close : general.done}
                isDisabled={areDone.includes(false)}
                onPress={fromSettings ? goBack : closeModal}
                hasNoMargin
              />
              {!fromSettings && <Button.Flat message={messages.doItLater} onPress={closeModal} hasNoMargin />}
            </View>
          </WidthContainer>
        </ScrollView>
      </Container>
    </CorvelBackHandler>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, padding: size.ss8 },
  texts: { gap: size.ss5, paddingBottom: size.ss8 },
  buttons: { flexGrow: 1, justifyContent: "flex-end", gap: size.ss5 },
});
