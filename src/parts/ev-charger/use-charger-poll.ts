import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { pollEVChargerStart, pollEVChargerStop } from "@/state/ev-charger/actions";

/** Keeps the status of a charger fresh for as long as its screen is in front. */
export function useChargerPoll(id: string): void {
  const dispatch = useDispatch();
  const isVisible = useIsScreenVisible();
  useEffect(() => {
    if (!isVisible) return;
    dispatch(pollEVChargerStart({ id }));
    return () => void dispatch(pollEVChargerStop({ id }));
  }, [dispatch, id, isVisible]);
}
