import { useEffect, useEffectEvent, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { getDeviceById } from "@/state/devices/selectors";
import { valves as journey } from "@/state/install-trv/journey";
import {
  getDiscoveredTRVs,
  getHasFoundAllTRVControls,
  getIsSearchingForTRVControls,
} from "@/state/install-trv/selectors";
import type { RootState } from "@/state/root-reducer";

type Status = "LOADING" | "SUCCESS" | "ERROR";

/** For a valve and its control together, in milliseconds. */
const PAIRING_TIME = 180_000;

/**
 * Finds a valve through the hub, and waits until the home has made its control. Help may cover the page meanwhile: the
 * journey hears of a valve, or of the end of the time, all the same.
 */
export function usePairingWithHub() {
  const { getState } = useStore<RootState>();
  const [status, setStatus] = useState<Status>("LOADING");
  const valves = useSelector(getDiscoveredTRVs);
  const isSearching = useSelector(getIsSearchingForTRVControls);
  const isComplete = useSelector(getHasFoundAllTRVControls) && !isSearching;

  /** A valve that the home has already needn't be found again. */
  const begin = useEffectEvent((reject: () => void) => {
    const isKnown = valves.length > 0 && valves.every((valve) => getDeviceById(getState(), valve));
    if (isKnown) journey.send("CONTINUE");
    else journey.send("START_DISCOVERY", { resolve: () => undefined, reject });
  });
  useEffect(() => {
    if (status === "ERROR") journey.send("STOP_DISCOVERY");
    if (status !== "LOADING") return;
    let isOver = false;
    const fail = () => {
      if (!isOver) setStatus("ERROR");
    };
    begin(fail);
    const timer = setTimeout(fail, PAIRING_TIME);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [status]);

  useEffect(() => {
    if (valves.length === 0) return;
    journey.send("STOP_DISCOVERY");
    journey.send("CONTINUE");
  }, [valves]);

  const complete = useEffectEvent(() => {
    journey.send("DISCOVERY_COMPLETE", { deviceIds: valves.map(({ id }) => id) });
    setStatus("SUCCESS");
  });
  useEffect(() => {
    if (isComplete) complete();
  }, [isComplete]);

  return { status, setLoading: () => setStatus("LOADING") };
}
