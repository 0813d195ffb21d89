/*
 * Begins the set-up with an intro, which also links to the user guide, and a page that outlines
 * the steps to come. InstallTRV reads the TRV groups and the compatible heating zones from the
 * store and hands the journey what it needs to know of them. The pages themselves only send NEXT
 * and BACK and leave it to the journey where these lead.
 */
import { useSelector } from "react-redux";
import { WarningBox } from "@/components/warning-box/warning-box";
import { StepPage } from "@/parts/install/step-page";
import { ValveDrawing } from "@/parts/valves/drawings";
import { getTRVGroupItems } from "@/state/groups/selectors";
import { getTrvCompatibleHeatingZones } from "@/state/heating-control/selectors";
import { valves } from "@/state/install-trv/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { IconSteps } from "./icon-steps";
import { introMessages, wizardMessages } from "./messages";
import { useOpenPage } from "./use-open-page";

function Intro() {
  const send = useSend(valves);
  const learnMore = useOpenPage("help:trvUserGuideLink");
  return (
    <StepPage
      qaName="screen.install-trv.intro"
      backAction={() => send("BACK")}
      picture={<ValveDrawing name="vertical" size={200} />}
      title={introMessages.title}
      body={[introMessages.description, introMessages.description2]}
      buttons={[
        { text: introMessages.next, onPress: () => send("NEXT") },
        { text: introMessages.secondaryButton, onPress: learnMore, isSecondary: true },
      ]}
    />
  );
}

/** Where the set-up of radiator valves begins. */
export function InstallTRV() {
  // Only whether there are groups is passed on, but of the zones their number: two groups and one
  // zone give hasGroups true and numberOfZones 1. Both are read again on each render, so the hook
  // gets the present values.
  const hasGroups = useSelector(getTRVGroupItems).length > 0;
  const numberOfZones = useSelector(getTrvCompatibleHeatingZones).length;
  useRoutedJourney(valves, { hasGroups, numberOfZones });
  return <Intro />;
}

/**
 * With as const each icon keeps its literal type, such as "TRV"; otherwise it would widen to
 * string and no longer fit a prop that takes only known icon names.
 */
const steps = [
  { icon: "TRV", title: wizardMessages.step1Title, text: wizardMessages.step1Description },
  { icon: "PHONE", title: wizardMessages.step2Title, text: wizardMessages.step2Description },
  { icon: "SETTINGS", title: wizardMessages.step3Title, text: wizardMessages.step3Description },
] as const;

/** Tells what is to come. */
export function Wizard() {
  const send = useSend(valves);
  return (
    <StepPage
      qaName="screen.install-trv.wizard"
      backAction={() => send("BACK")}
      title={wizardMessages.title}
      body={[wizardMessages.description]}
      buttons={[{ text: wizardMessages.next, onPress: () => send("NEXT") }]}
    >
      <WarningBox text={wizardMessages.warning} isSapphire isSmall noTitle showIconRight icon="CLOCK" />
      <IconSteps steps={steps} />
    </StepPage>
  );
}
