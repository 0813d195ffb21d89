import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { Discovery } from "@/parts/install/discovery";
import { now } from "@/phone/clock";
import { shieldPresses } from "@/phone/press-shield";
import {
  finishInstallDevices,
  startAcquireDevices,
  stopAcquireDevices,
} from "@/state/install-devices/actions";
import {
  getDevicesWithoutHub,
  getFinishedAcquiring,
  getInstallInProgress,
  getPollExpiry,
  getSearchFailure,
} from "@/state/install-devices/selectors";
import { switchOffSecurityMode } from "@/state/security/actions";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { getUserCountry } from "@/state/user/selectors";
import { GetStarted } from "./get-started";
import { RenameDevice } from "./rename-device";

/** Whether the search of the given number has run for as long as it may. */
function useIsExpired(search: number): boolean {
  const expiry = useSelector(getPollExpiry);
  const [expired, setExpired] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setExpired(search), expiry);
    return () => clearTimeout(timer);
  }, [search, expiry]);
  return search > 0 && expired === search;
}

async function goHome(hasBooster: boolean) {
  await corvelNavigate.pushOrPopToRoute(screenIds.postAuth);
  if (hasBooster) await corvelNavigate.push(screenIds.installDevicePlacement);
}

/** Adds what pairs with the hub: starts the search, shows what it finds, and asks for names. */
export function InstallDevices() {
  const dispatch = useDispatch();
  const [stage, setStage] = useState<"GET_STARTED" | "DISCOVERY" | "RENAME">("GET_STARTED");
  const countryCode = useSelector(getUserCountry);
  const devices = useSelector(getDevicesWithoutHub);
  const isStopped = useSelector(getFinishedAcquiring);
  const failure = useSelector(getSearchFailure);
  const isSaving = useSelector(getInstallInProgress);
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  // What an earlier search has found is still to be named.
  const [openedAt] = useState(now);
  const [search, setSearch] = useState(0);
  const isExpired = useIsExpired(search);
  useEffect(() => () => void dispatch(stopAcquireDevices()), [dispatch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second tap isn't meant for the next page
  useEffect(() => shieldPresses(), [stage]);

  const start = () => {
    dispatch(startAcquireDevices(openedAt));
    setSearch(search + 1);
    setStage("DISCOVERY");
  };
  const stop = (next: typeof stage) => {
    dispatch(stopAcquireDevices());
    setStage(next);
  };
  const leave = () => {
    // What has been found is in the home, be it named or not. Before a search, the list is that of an earlier one.
    if (search > 0 && devices.length > 0) dispatch(finishInstallDevices({}));
    void corvelNavigate.dismissModal();
  };
  const finish = () => {
    dispatch(finishInstallDevices({}));
    if (hasAlarm) dispatch(switchOffSecurityMode());
    void goHome(devices.some(({ type }) => type === typeNames.SIGNAL_BOOSTER));
  };

  switch (stage) {
    case "GET_STARTED":
      return (
        <GetStarted navigateToInstallDevices={leave} progressInstallStage={start} countryCode={countryCode} />
      );
    case "DISCOVERY":
      return (
        <Discovery
          countryCode={countryCode}
          devices={devices}
          finishedAcquiring={isStopped || isExpired}
          failure={failure}
          startAcquireDevices={start}
          progressInstallStage={() => stop("RENAME")}
          cancelDiscovery={() => stop("GET_STARTED")}
          openTroubleshooting={() =>
            void corvelNavigate.push(screenIds.installDevicesTroubleshooting, { tryAgain: start })
          }
        />
      );
    case "RENAME":
      return <RenameDevice devices={devices} onDone={finish} countryCode={countryCode} isSaving={isSaving} />;
  }
}
