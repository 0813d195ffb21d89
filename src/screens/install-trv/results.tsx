import { useState } from "react";
import { useSelector } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import type { TrvSetupChoices } from "@/state/install-trv/actions";
import { valves } from "@/state/install-trv/journey";
import { useSaveTrvSetupChoices } from "@/state/install-trv/operations";
import { getFirstInstalledTRVName } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { calibrationStartMessages } from "./calibration-messages";
import { connectedMessages } from "./choice-messages";
import { SetUpDrawing } from "./drawings";
import { useUnfinished } from "./use-unfinished";

// From what has been done there is no way back.

/** Tells that a valve belongs to the home, as soon as it has what was chosen for it. */
export function ConnectedToCorvel({ selectedZoneId, selectedAutoboost, selectedGroupId }: TrvSetupChoices) {
  const send = useSend(valves);
  // The next valve takes its place while this page still shows.
  const [name] = useState(useSelector(getFirstInstalledTRVName));
  const saving = useSaveTrvSetupChoices({ selectedZoneId, selectedAutoboost, selectedGroupId });
  const unlessUnfinished = useUnfinished({ name, ...saving, endMounting: () => send("TRY_AGAIN") });
  return (
    <StepPage
      qaName="screen.install-trv.connected-to-corvel"
      picture={<SetUpDrawing name="connected" />}
      {...unlessUnfinished({
        title: { ...connectedMessages.title, values: { name } },
        body: [connectedMessages.description],
        buttons: [
          { text: connectedMessages.next, onPress: () => send("NEXT") },
          { text: connectedMessages.secondaryButton, onPress: () => send("POP_BACK"), isSecondary: true },
        ],
      })}
    />
  );
}

/** Tells that valves are learning how far to open. */
export function CalibrationStart() {
  const send = useSend(valves);
  return (
    <StepPage
      qaName="screen.install-trv.calibration-start"
      picture={<SetUpDrawing name="calibrating" />}
      status="SUCCESS"
      title={calibrationStartMessages.title}
      buttons={[{ text: calibrationStartMessages.next, onPress: () => send("NEXT") }]}
    />
  );
}
