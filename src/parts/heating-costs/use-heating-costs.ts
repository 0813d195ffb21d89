import { useDispatch, useSelector } from "react-redux";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { getHeatingCostsFailure } from "@/state/heating-costs/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useFresh } from "@/state/use-fresh";

/** Keeps what heating costs the home fresh, and answers what reads it at any time. */
export function useHeatingCosts(): () => void {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const read = () => void dispatch(requestAllHeatingCosts(timezone));
  useFresh(read, { subject: timezone, failure: useSelector(getHeatingCostsFailure) });
  return read;
}
