/*
 * Two question pages that write their answer into the valves journey and then move it on. Both
 * name the first installed valve in the title and send their events through the same journey. The
 * zone page holds the choice in local state until the button is pressed, whereas the
 * heat-on-demand page has no state of its own and answers as soon as a button is tapped. In both,
 * the answer is sent with UPDATE_CONTEXT before the event that leaves the step.
 */
import { useState } from "react";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { WarningBox } from "@/components/warning-box/warning-box";
import { StepPage } from "@/parts/install/step-page";
import { valves } from "@/state/install-trv/journey";
import { getFirstInstalledTRVName, getLinkableHeatingZones } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { trackingEvents } from "@/state/valves/tracking";
import { setHeatOnDemandMessages, setZoneMessages } from "./choice-messages";
import { SetUpDrawing } from "./drawings";
import { RadioChoice } from "./radio-choice";
import { useOpenPage } from "./use-open-page";

/** Asks which zone a new valve belongs to. */
export function SetZone() {
  const send = useSend(valves);
  const name = useSelector(getFirstInstalledTRVName);
  const zones = useSelector(getLinkableHeatingZones);
  // Undefined until a radio item is chosen, which keeps the button disabled. With no zones to
  // list, nothing can be chosen and back is the way out.
  const [selectedZoneId, setSelectedZoneId] = useState<string>();
  const assign = () => {
    // Goes before NEXT so that the zone is already in the journey's context when the step changes.
    // The id can't be undefined here, because the button is disabled without one.
    send("UPDATE_CONTEXT", { payload: { selectedZoneId } });
    send("NEXT");
  };
  return (
    <StepPage
      qaName="screen.install-trv.set-zone"
      backAction={() => send("BACK")}
      title={{ ...setZoneMessages.title, values: { name } }}
      body={[setZoneMessages.description]}
      buttons={[
        {
          text: setZoneMessages.next,
          hint: a11yMessages.a11yContinue,
          isDisabled: !selectedZoneId,
          onPress: assign,
        },
      ]}
    >
      <RadioChoice
        icon="THERMOSTAT_QPX3"
        items={zones}
        chosenId={selectedZoneId}
        onChoose={setSelectedZoneId}
      />
    </StepPage>
  );
}

/** Asks whether a new valve may have its zone heat. */
export function SetHeatOnDemand() {
  const send = useSend(valves);
  const name = useSelector(getFirstInstalledTRVName);
  const learnMore = useOpenPage("trvInstallLinks:enableHoDLearnMore");
  // Both answers take this one path. choose(true) stores true, tracks TAP_HOD_ENABLE and sends
  // NEXT; choose(false) stores false, tracks TAP_HOD_LATER and sends CONTINUE.
  const choose = (selectedAutoboost: boolean) => {
    const trackingEvent = selectedAutoboost ? trackingEvents.TAP_HOD_ENABLE : trackingEvents.TAP_HOD_LATER;
    // A refusal is stored as an explicit false, so it differs from a question that was never
    // answered.
    send("UPDATE_CONTEXT", { payload: { selectedAutoboost } });
    send("TRACK", { trackingEvent });
    // The two event names let the journey take a different route for each answer, so they aren't
    // interchangeable.
    send(selectedAutoboost ? "NEXT" : "CONTINUE");
  };
  // Here next is the label for yes and skip the label for no; secondaryButton opens the page with
  // more information and sends nothing to the journey.
  const { next, skip, secondaryButton } = setHeatOnDemandMessages;
  return (
    <StepPage
      qaName="screen.install-trv.set-heat-on-demand"
      backAction={() => send("BACK")}
      picture={<SetUpDrawing name="heatOnDemand" />}
      title={{ ...setHeatOnDemandMessages.title, values: { name } }}
      body={[setHeatOnDemandMessages.description]}
      buttons={[
        { text: next, onPress: () => choose(true), isSecondary: true },
        { text: skip, onPress: () => choose(false), isSecondary: true },
        { text: secondaryButton, icon: "INFO", onPress: learnMore, isSecondary: true },
      ]}
    >
      <WarningBox
        text={setHeatOnDemandMessages.info}
        isTip
        isSapphire
        isMedium
        noTitle
        showIconRight
        icon="IDEA"
      />
    </StepPage>
  );
}
