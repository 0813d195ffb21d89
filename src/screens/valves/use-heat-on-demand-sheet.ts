import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { buildCookieKey } from "@/state/cookies/selectors";
import { getAutoBoost, getHeatingTarget, getTemperature } from "@/state/heating-control/readers";
import { getVisibleSheetIds } from "@/state/modal-action-sheet/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUserId } from "@/state/user/selectors";
import { getIsZoneOnlineByDeviceId } from "@/state/valves/readers";
import { CookieStore } from "@/storage/cookie-store";

/** The page comes first. */
const PAUSE_MS = 500;

/** Whether the valve has its thermostat turned up now. */
const getIsAutoboosting = (state: RootState, productId: string, deviceId: string) =>
  getIsZoneOnlineByDeviceId(state, deviceId) && getAutoBoost(state, productId)?.active === true;

function getIsTooCold(state: RootState, productId: string): boolean {
  const inside = getTemperature(state, productId);
  const target = getHeatingTarget(state, productId);
  return inside !== undefined && target !== undefined && inside < target;
}

/**
 * The sheet about heat on demand opens when that is at work, or begins, while the user looks at a valve. Once it has been
 * closed, the user has seen it on this phone for good.
 */
export function useHeatOnDemandSheet(productId: string, deviceId: string) {
  const seenKey = buildCookieKey(useStored(getUserId), "hasSeenHeatOnDemandPopup");
  const isAutoboosting = useStored(getIsAutoboosting, productId, deviceId);
  const isTooCold = useStored(getIsTooCold, productId);
  const [isDue, setIsDue] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const isCovered = useSelector(getVisibleSheetIds).length > 0;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const openIfDue = useEffectEvent(() => {
    if (!isAutoboosting || !isTooCold || CookieStore.get(seenKey) === "true") return;
    timer.current = setTimeout(setIsDue, PAUSE_MS, true);
  });
  useEffect(() => {
    if (isAutoboosting) openIfDue();
    // What it says is over.
    else {
      setIsDue(false);
      setIsOpen(false);
    }
    return () => clearTimeout(timer.current);
  }, [isAutoboosting]);

  // Sheets come one after the other.
  useEffect(() => {
    if (isDue && !isCovered) setIsOpen(true);
  }, [isDue, isCovered]);

  const close = () => {
    setIsDue(false);
    setIsOpen(false);
    CookieStore.set(seenKey, "true");
  };
  return { isOpen, close, cancel: () => clearTimeout(timer.current) };
}
