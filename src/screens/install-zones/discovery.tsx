import { useEffect } from "react";
import { useSelector } from "react-redux";
import { Discovery } from "@/parts/install/discovery";
import { getConfig } from "@/state/config/selectors";
import { trackingEvents, zones } from "@/state/install-zones/journey";
import * as selectors from "@/state/install-zones/selectors";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";

type Word = [event: string, payload?: object];

/** What the journey is to hear of the search, if anything. */
function findWord(state: RootState): Word | undefined {
  if (selectors.getIsWrongProduct(state)) return ["WRONG_PRODUCT"];
  if (selectors.getHasReceiverLimit(state)) return ["RECEIVER_LIMIT"];
  if (selectors.getNeedsFirmwareUpdate(state)) return ["FIRMWARE_UPDATE"];
  const { length, 0: error } = selectors.getErrors(state);
  const isAt = (name: string) => length === getConfig(state, `installZones:${name}`);
  if (isAt("attemptsBeforeTroubleshooting")) {
    return ["ERROR_LIMIT", { trackingEvent: trackingEvents.ERROR_LIMIT, error }];
  }
  if (isAt("attemptsBeforeWarning")) {
    return ["ERROR_WARNING", { trackingEvent: trackingEvents.ERROR_WARNING, error }];
  }
  return undefined;
}

/** The list of what has been found, while the hub searches for a thermostat and its receiver. */
export function ZonesDiscovery() {
  const send = useSend(zones);
  const devices = useSelector(selectors.getInstalledZoneDevices);
  const countryCode = useSelector(getUserCountry);
  const word = useStored(findWord);
  useEffect(() => {
    if (word) send(...word);
  }, [word, send]);
  return (
    <Discovery
      devices={devices}
      countryCode={countryCode}
      finishedAcquiring={devices.length > 0}
      cancelDiscovery={() => send("BACK")}
      progressInstallStage={() => send("NEXT")}
    />
  );
}
