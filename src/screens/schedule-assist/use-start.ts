import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { startHeatingCostScheduleCostCalculation } from "@/state/schedule-assist/actions";
import { getIsLoadingScheduleCostIntro, getScheduleCostIntro } from "@/state/schedule-assist/selectors";

/** Starts a calculation for a heating zone, and goes on to its progress. */
export function useStart(id: string) {
  const dispatch = useDispatch();
  const isStarting = useSelector(getIsLoadingScheduleCostIntro);
  const hasStarted = useSelector(getScheduleCostIntro) !== null;
  const [isAwaited, setIsAwaited] = useState(false);
  useEffect(() => {
    if (!isAwaited || isStarting) return;
    setIsAwaited(false);
    if (hasStarted) void corvelNavigate.pushOrPopToRoute(screenIds.heatingScheduleAssistCalculating, { id });
  }, [isAwaited, isStarting, hasStarted, id]);
  const start = () => {
    dispatch(startHeatingCostScheduleCostCalculation({ id }));
    setIsAwaited(true);
  };
  return { start, isStarting };
}
