import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { WarningBox } from "@/components/warning-box/warning-box";
import { ValveDrawing } from "@/parts/valves/drawings";
import { getTRVGroupItems } from "@/state/groups/selectors";
import { getTrvCompatibleHeatingZones } from "@/state/heating-control/selectors";
import { valves } from "@/state/install-trv/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { IconSteps } from "./icon-steps";
import { introMessages, wizardMessages } from "./messages";
import { Page } from "./page";
import { useOpenPage } from "./use-open-page";

function Intro() {
  const send = useSend(valves);
  const learnMore = useOpenPage("help:trvUserGuideLink");
  return (
    <Page
      name="intro"
      back={() => send("BACK")}
      picture={<ValveDrawing name="vertical" size={200} />}
      title={introMessages.title}
      body={[introMessages.description, introMessages.description2]}
      buttons={
        <>
          <Button message={introMessages.next} onPress={() => send("NEXT")} hasNoMargin />
          <Button.Secondary message={introMessages.secondaryButton} onPress={learnMore} hasNoMargin />
        </>
      }
    />
  );
}

/** Where the set-up of radiator valves begins. */
export function InstallTRV() {
  const hasGroups = useSelector(getTRVGroupItems).length > 0;
  const numberOfZones = useSelector(getTrvCompatibleHeatingZones).length;
  useRoutedJourney(valves, { hasGroups, numberOfZones });
  return <Intro />;
}

const steps = [
  { icon: "TRV", title: wizardMessages.step1Title, text: wizardMessages.step1Description },
  { icon: "PHONE", title: wizardMessages.step2Title, text: wizardMessages.step2Description },
  { icon: "SETTINGS", title: wizardMessages.step3Title, text: wizardMessages.step3Description },
] as const;

/** Tells what is to come. */
export function Wizard() {
  const send = useSend(valves);
  return (
    <Page
      name="wizard"
      back={() => send("BACK")}
      title={wizardMessages.title}
      body={[wizardMessages.description]}
      buttons={<Button message={wizardMessages.next} onPress={() => send("NEXT")} hasNoMargin />}
    >
      <WarningBox text={wizardMessages.warning} isSapphire isSmall noTitle showIconRight icon="CLOCK" />
      <IconSteps steps={steps} />
    </Page>
  );
}
