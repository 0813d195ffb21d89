import { useState } from "react";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { WarningBox } from "@/components/warning-box/warning-box";
import { JOIN_ZONE_FAILURE_ALERT_ID } from "@/state/alerts/ids";
import { valves } from "@/state/install-trv/journey";
import { getFirstInstalledTRVName, getLinkableHeatingZones } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { trackingEvents } from "@/state/valves/tracking";
import { setHeatOnDemandMessages, setZoneMessages } from "./choice-messages";
import { SetUpDrawing } from "./drawings";
import { Page } from "./page";
import { RadioChoice } from "./radio-choice";
import { useOpenPage } from "./use-open-page";

/** Asks which zone a new valve belongs to. */
export function SetZone() {
  const send = useSend(valves);
  const name = useSelector(getFirstInstalledTRVName);
  const zones = useSelector(getLinkableHeatingZones);
  const [selectedZoneId, setSelectedZoneId] = useState<string>();
  const assign = () => {
    send("UPDATE_CONTEXT", { payload: { selectedZoneId } });
    send("NEXT");
  };
  return (
    <Page
      name="set-zone"
      back={() => send("BACK")}
      title={{ ...setZoneMessages.title, values: { name } }}
      body={[setZoneMessages.description]}
      includedAlerts={[JOIN_ZONE_FAILURE_ALERT_ID]}
      buttons={
        <Button
          message={setZoneMessages.next}
          a11yHint={a11yMessages.a11yContinue}
          isDisabled={!selectedZoneId}
          onPress={assign}
          hasNoMargin
        />
      }
    >
      <RadioChoice
        icon="THERMOSTAT_QPX3"
        items={zones}
        chosenId={selectedZoneId}
        onChoose={setSelectedZoneId}
      />
    </Page>
  );
}

/** Asks whether a new valve may have its zone heat. */
export function SetHeatOnDemand() {
  const send = useSend(valves);
  const name = useSelector(getFirstInstalledTRVName);
  const learnMore = useOpenPage("trvInstallLinks:enableHoDLearnMore");
  const choose = (selectedAutoboost: boolean) => {
    const trackingEvent = selectedAutoboost ? trackingEvents.TAP_HOD_ENABLE : trackingEvents.TAP_HOD_LATER;
    send("UPDATE_CONTEXT", { payload: { selectedAutoboost } });
    send("TRACK", { trackingEvent });
    send(selectedAutoboost ? "NEXT" : "CONTINUE");
  };
  const { next, skip, secondaryButton } = setHeatOnDemandMessages;
  return (
    <Page
      name="set-heat-on-demand"
      back={() => send("BACK")}
      picture={<SetUpDrawing name="heatOnDemand" />}
      title={{ ...setHeatOnDemandMessages.title, values: { name } }}
      body={[setHeatOnDemandMessages.description]}
      buttons={
        <>
          <Button.Secondary message={next} onPress={() => choose(true)} isXtraSmall hasNoMargin />
          <Button.Secondary message={skip} onPress={() => choose(false)} isXtraSmall hasNoMargin />
          <Button.Secondary
            message={secondaryButton}
            icon="INFO"
            onPress={learnMore}
            isXtraSmall
            hasNoMargin
          />
        </>
      }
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
    </Page>
  );
}
