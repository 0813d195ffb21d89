import { useState } from "react";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { valves } from "@/state/install-trv/journey";
import { type TrvSetupChoices, useSaveTrvSetupChoices } from "@/state/install-trv/operations";
import { getFirstInstalledTRVName } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { calibrationStartMessages } from "./calibration-messages";
import { connectedMessages } from "./choice-messages";
import { SetUpDrawing } from "./drawings";
import { Page } from "./page";

// From what has been done there is no way back.

/** Tells that a valve belongs to the home, and saves what was chosen for it. */
export function ConnectedToCorvel({ selectedZoneId, selectedAutoboost, selectedGroupId }: TrvSetupChoices) {
  const send = useSend(valves);
  // The next valve takes its place while this page still shows.
  const [name] = useState(useSelector(getFirstInstalledTRVName));
  useSaveTrvSetupChoices({ selectedZoneId, selectedAutoboost, selectedGroupId });
  return (
    <Page
      name="connected-to-corvel"
      picture={<SetUpDrawing name="connected" />}
      status="SUCCESS"
      title={{ ...connectedMessages.title, values: { name } }}
      body={[connectedMessages.description]}
      buttons={
        <>
          <Button message={connectedMessages.next} onPress={() => send("NEXT")} hasNoMargin />
          <Button.Secondary
            message={connectedMessages.secondaryButton}
            onPress={() => send("POP_BACK")}
            hasNoMargin
          />
        </>
      }
    />
  );
}

/** Tells that valves are learning how far to open. */
export function CalibrationStart() {
  const send = useSend(valves);
  return (
    <Page
      name="calibration-start"
      picture={<SetUpDrawing name="calibrating" />}
      status="SUCCESS"
      title={calibrationStartMessages.title}
      buttons={<Button message={calibrationStartMessages.next} onPress={() => send("NEXT")} hasNoMargin />}
    />
  );
}
