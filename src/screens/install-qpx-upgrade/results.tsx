/*
 * Holds the pages on which the replacement ends or halts: nothing found, exchange failed, and
 * done. The first two share one troubleshooting component and offer BACK and RETRY; the last
 * offers only FINISH.
 */
import { useSelector } from "react-redux";
import { ThermostatComplete } from "@/parts/install/thermostat-complete";
import { getThermostatImage } from "@/parts/install/thermostat-image";
import { thermostatMessages } from "@/parts/install/thermostat-messages";
import { ThermostatTroubleshooting } from "@/parts/install/thermostat-troubleshooting";
import { getSearchFailure } from "@/state/install-devices/selectors";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { useSend } from "@/state/journeys/use-journey";
import { getUserCountry } from "@/state/user/selectors";
import { messages } from "./messages";

/**
 * Passes no failure, unlike Failure below, as there is just the fact that the search found
 * nothing.
 */
export function NotFound() {
  const send = useSend(upgrade);
  return (
    <ThermostatTroubleshooting
      title={thermostatMessages.noThermostatTitle}
      backAction={() => send("BACK")}
      retryAction={() => send("RETRY")}
    />
  );
}

export function Failure() {
  const send = useSend(upgrade);
  // The reason comes from the device search's part of the store, not from the upgrade's own state.
  const failure = useSelector(getSearchFailure);
  return (
    <ThermostatTroubleshooting
      title={messages.upgradeErrorTitle}
      failure={failure}
      backIcon="CLOSE"
      backAction={() => send("BACK")}
      retryAction={() => send("RETRY")}
    />
  );
}

/**
 * Gives no way back: by now the exchange is complete, and finishing is the one event it sends.
 */
export function Success() {
  const send = useSend(upgrade);
  const country = useSelector(getUserCountry);
  return <ThermostatComplete picture={getThermostatImage(country)} onFinish={() => send("FINISH")} />;
}
