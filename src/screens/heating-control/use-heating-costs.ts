import { useCallback, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appState } from "@/phone/app-state";
import { getIsHeatingCostCalculatorOn } from "@/state/feature-flags/selectors";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { getHomeZone } from "@/state/hub/selectors";

/** Has the costs read again on each return to the app, and answers what does so at any time. */
export function useHeatingCosts() {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const isOn = useSelector(getIsHeatingCostCalculatorOn);
  const refresh = useCallback(() => {
    if (isOn) dispatch(requestAllHeatingCosts(timezone));
  }, [dispatch, timezone, isOn]);
  useEffect(() => appState.subscribe((state) => state === "active" && refresh()), [refresh]);
  return refresh;
}
