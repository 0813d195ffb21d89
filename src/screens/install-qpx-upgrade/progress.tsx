/*
 * Holds the two waiting pages of the replacement, one for the search and one for the exchange
 * itself. Both draw a loading page with a picture chosen by the user's country and let the
 * hub-offline alert through. The search page watches the store and reports its outcome to the
 * journey; the other sends nothing.
 */
import { useEffect } from "react";
import { useSelector } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import { getThermostatImage } from "@/parts/install/thermostat-image";
import { HUB_OFFLINE_ALERT_ID } from "@/state/alerts/ids";
import { getAcquiredThermostatId, getFinishedAcquiring } from "@/state/install-devices/selectors";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { getFreeThermostatId } from "@/state/install-qpx-upgrade/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { getUserCountry } from "@/state/user/selectors";
import { messages } from "./messages";

/** Waits until the hub has found a new thermostat. */
export function Discovery() {
  const send = useSend(upgrade);
  const acquiredId = useSelector(getAcquiredThermostatId);
  // A free thermostat comes first; the acquired one counts only when there is none.
  const thermostatId = useSelector(getFreeThermostatId) ?? acquiredId;
  const isStopped = useSelector(getFinishedAcquiring);
  const country = useSelector(getUserCountry);
  // A found thermostat outranks a stopped search: if both are set, DISCOVERY_COMPLETE is sent and
  // not the failure. While neither is set, nothing is sent and the page keeps waiting. The event
  // carries no id.
  useEffect(() => {
    if (thermostatId) send("DISCOVERY_COMPLETE");
    else if (isStopped) send("DISCOVERY_FAILED");
  }, [thermostatId, isStopped, send]);
  return (
    <StepPage
      picture={getThermostatImage(country)}
      status="LOADING"
      title={messages.searchingText}
      backAction={() => send("BACK")}
      includedAlerts={[HUB_OFFLINE_ALERT_ID]}
      qaName="screen.upgradeQpx.discovery"
    />
  );
}

/**
 * Has neither a button nor a back action, so the user can't leave through this page while the
 * exchange runs.
 */
export const Upgrading = () => (
  <StepPage
    picture={getThermostatImage(useSelector(getUserCountry))}
    status="LOADING"
    title={messages.upgradingText}
    includedAlerts={[HUB_OFFLINE_ALERT_ID]}
    qaName="screen.upgradeQpx.upgrading-system"
  />
);
