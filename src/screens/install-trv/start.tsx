import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { WarningBox } from "@/components/warning-box/warning-box";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { ValveDrawing } from "@/parts/valves/drawings";
import { getConfig } from "@/state/config/selectors";
import { getTRVGroupItems } from "@/state/groups/selectors";
import { getTrvCompatibleHeatingZones } from "@/state/heating-control/selectors";
import { valves } from "@/state/install-trv/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { introMessages, wizardMessages } from "./messages";

const getUserGuide = (state: RootState) => getConfig(state, "help:trvUserGuideLink");

function Intro() {
  const send = useSend(valves);
  const url = useSelector(getUserGuide);
  return (
    <InstallScreen
      backAction={() => send("BACK")}
      hideSettings
      imageSource={<ValveDrawing name="vertical" size={200} />}
      qaName="screen.install-trv.intro"
    >
      <ContentScrollView>
        <TextContent
          title={introMessages.title}
          body={[introMessages.description, introMessages.description2]}
        />
      </ContentScrollView>
      <Actions>
        <Button message={introMessages.next} onPress={() => send("NEXT")} hasNoMargin />
        <Button.Secondary
          message={introMessages.secondaryButton}
          onPress={() => send("OPEN_URL", { url })}
          hasNoMargin
        />
      </Actions>
    </InstallScreen>
  );
}

/** Where the set-up of radiator valves begins. */
export function InstallTRV() {
  const hasGroups = useSelector(getTRVGroupItems).length > 0;
  const numberOfZones = useSelector(getTrvCompatibleHeatingZones).length;
  useRoutedJourney(valves, { hasGroups, numberOfZones });
  return <Intro />;
}

interface StepProps {
  icon: IconType;
  title: MessageDescriptor;
  text: MessageDescriptor;
}

const Step = ({ icon, title, text }: StepProps) => (
  <View role="listitem" style={styles.step}>
    <View style={styles.icon}>
      <Icon type={icon} colour={theme.colors.sapphire} size="NORMAL" />
    </View>
    <View style={styles.texts}>
      <TextMedium3>{title}</TextMedium3>
      <TextRegular2>{text}</TextRegular2>
    </View>
  </View>
);

/** Tells what is to come. */
export function Wizard() {
  const send = useSend(valves);
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings qaName="screen.install-trv.wizard">
      <ContentScrollView>
        <TextContent title={wizardMessages.title} body={[wizardMessages.description]} a11yFocusOnTitle />
        <WarningBox text={wizardMessages.warning} isSapphire isSmall noTitle showIconRight icon="CLOCK" />
        <View role="list" style={styles.steps}>
          <Step icon="TRV" title={wizardMessages.step1Title} text={wizardMessages.step1Description} />
          <Step icon="PHONE" title={wizardMessages.step2Title} text={wizardMessages.step2Description} />
          <Step icon="SETTINGS" title={wizardMessages.step3Title} text={wizardMessages.step3Description} />
        </View>
      </ContentScrollView>
      <Actions>
        <Button message={wizardMessages.next} onPress={() => send("NEXT")} hasNoMargin />
      </Actions>
    </InstallScreen>
  );
}

const ICON_CIRCLE = 48;

const styles = StyleSheet.create({
  steps: { gap: size.ss7, paddingVertical: size.ss7 },
  step: { flexDirection: "row", alignItems: "center", gap: size.ss6 },
  icon: {
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
    width: ICON_CIRCLE,
    height: ICON_CIRCLE,
    borderRadius: ICON_CIRCLE / 2,
    backgroundColor: theme.colors.chalk,
  },
  texts: { flex: 1, minWidth: 0 },
});
