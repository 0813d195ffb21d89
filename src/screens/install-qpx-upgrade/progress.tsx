import { useEffect } from "react";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Screen } from "@/components/screen/screen";
import { LoadingActivity } from "@/components/status/loading-activity";
import { InstallScreen } from "@/parts/install/install-screen";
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
    <InstallScreen backAction={() => send("BACK")} hideSettings qaName="screen.upgradeQpx.discovery">
      <LoadingActivity message={messages.searchingText} isOverlay={false} />
    </InstallScreen>
  );
}

export const Upgrading = () => (
  <Screen hideBackButton hideSettings qaName="screen.upgradeQpx.upgrading-system">
    <Alert />
    <LoadingActivity message={messages.upgradingText} isOverlay={false} />
  </Screen>
);
