import { StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { TextContent } from "@/components/hero/text-content";
import { OrderedList } from "@/components/list/ordered-list";
import { Spacer } from "@/components/screen/spacer";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { getUnfinishedUpgrade } from "@/state/install-qpx-upgrade/selectors";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { size } from "@/theme/theme";
import { messages } from "./messages";

const steps = [
  { title: messages.upgradeLabel1, subtitle: messages.upgradeInstruction1 },
  { title: messages.upgradeLabel2, subtitle: messages.upgradeInstruction2 },
];

export function Overview() {
  const send = useSend(upgrade);
  const unfinished = useSelector(getUnfinishedUpgrade);
  const body = unfinished
    ? [{ ...messages.unfinishedText, values: { zone: unfinished.zoneName } }]
    : [messages.upgradeText1, messages.upgradeText2];
  return (
    <InstallScreen
      backAction={() => send("BACK")}
      hideSettings
      collapseTop
      qaName="screen.upgradeQPX.overview"
    >
      <ContentScrollView>
        <TextContent title={messages.upgradeTitle} body={body} />
        {!unfinished && <OrderedList items={steps} isLight />}
        <Spacer size={12} />
      </ContentScrollView>
      <ButtonGradientOverlay>
        <Actions style={styles.actions}>
          <Button
            message={unfinished ? messages.resumeButton : messages.upgradeButton}
            onPress={() => send("NEXT", { isUnfinished: unfinished !== undefined })}
            hasNoMargin
          />
        </Actions>
      </ButtonGradientOverlay>
    </InstallScreen>
  );
}

/** Where the replacement of a thermostat begins, or goes on after it was interrupted. */
export function InstallQPXUpgrade() {
  useRoutedJourney(upgrade);
  return <Overview />;
}

const styles = StyleSheet.create({ actions: { paddingHorizontal: size.ss8 } });
