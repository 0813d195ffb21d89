import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { resetQuickActionStatus } from "@/state/automations/actions";
import { triggerStates } from "@/state/automations/reducer";
import { getAction, quickActionStatus } from "@/state/automations/selectors";
import { useStored } from "@/state/use-stored";

/** So long the user sees how it went. */
const OUTCOME_MS = 3000;

/** A quick action's name, and how far the last tap on it is. */
export function useQuickAction(actionId: string) {
  const dispatch = useDispatch();
  const name = useStored((state) => getAction(state, { actionId })?.name ?? "");
  const { displayState } = useStored(quickActionStatus, { actionId });
  useEffect(() => {
    // A success may turn into an error, which shows as long.
    if (displayState !== triggerStates.SUCCESS && displayState !== triggerStates.ERROR) return;
    const timer = setTimeout(() => dispatch(resetQuickActionStatus(actionId)), OUTCOME_MS);
    return () => clearTimeout(timer);
  }, [dispatch, displayState, actionId]);
  return { name, displayState };
}
