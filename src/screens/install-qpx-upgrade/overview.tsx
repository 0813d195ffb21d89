/*
 * Shows the first page of the thermostat replacement in one of two forms. The store tells whether
 * an earlier replacement was left unfinished; that one value selects the text, the button's label
 * and whether the list of preparations appears.
 */
import { useSelector } from "react-redux";
import { OrderedList } from "@/components/list/ordered-list";
import { StepPage } from "@/parts/install/step-page";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { getUnfinishedUpgrade } from "@/state/install-qpx-upgrade/selectors";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { messages } from "./messages";

const steps = [
  { title: messages.upgradeLabel1, subtitle: messages.upgradeInstruction1 },
  { title: messages.upgradeLabel2, subtitle: messages.upgradeInstruction2 },
];

export function Overview() {
  const send = useSend(upgrade);
  const unfinished = useSelector(getUnfinishedUpgrade);
  // With an unfinished upgrade for the zone "Hall", the body is one sentence that names Hall, and
  // the preparations are left out. With undefined, both introductory texts and the list appear.
  const body = unfinished
    ? [{ ...messages.unfinishedText, values: { zone: unfinished.zoneName } }]
    : [messages.upgradeText1, messages.upgradeText2];
  return (
    <StepPage
      title={messages.upgradeTitle}
      body={body}
      buttons={[
        {
          text: unfinished ? messages.resumeButton : messages.upgradeButton,
          // The same event serves both forms, so the flag has to tell the journey whether this is
          // a fresh start or a continuation.
          onPress: () => send("NEXT", { isUnfinished: unfinished !== undefined }),
        },
      ]}
      backAction={() => send("BACK")}
      qaName="screen.upgradeQPX.overview"
    >
      {!unfinished && <OrderedList items={steps} isLight />}
    </StepPage>
  );
}

/** Where the replacement of a thermostat begins, or goes on after it was interrupted. */
export function InstallQPXUpgrade() {
  useRoutedJourney(upgrade);
  return <Overview />;
}
