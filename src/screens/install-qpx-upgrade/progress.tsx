import { useEffect } from "react";
import { useSelector } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import { HUB_OFFLINE_ALERT_ID } from "@/state/alerts/ids";
import { getAcquiredThermostatId, getFinishedAcquiring } from "@/state/install-devices/selectors";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { getFreeThermostatId } from "@/state/install-qpx-upgrade/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { messages } from "./messages";

/** Waits until the hub has found a new thermostat. */
export function Discovery() {
  const send = useSend(upgrade);
  const acquiredId = useSelector(getAcquiredThermostatId);
  const thermostatId = useSelector(getFreeThermostatId) ?? acquiredId;
  const isStopped = useSelector(getFinishedAcquiring);
  useEffect(() => {
    if (thermostatId) send("DISCOVERY_COMPLETE");
    else if (isStopped) send("DISCOVERY_FAILED");
  }, [thermostatId, isStopped, send]);
  return (
    <StepPage
      status="LOADING"
      title={messages.searchingText}
      backAction={() => send("BACK")}
      includedAlerts={[HUB_OFFLINE_ALERT_ID]}
      qaName="screen.upgradeQpx.discovery"
    />
  );
}

export const Upgrading = () => (
  <StepPage
    status="LOADING"
    title={messages.upgradingText}
    includedAlerts={[HUB_OFFLINE_ALERT_ID]}
    qaName="screen.upgradeQpx.upgrading-system"
  />
);
