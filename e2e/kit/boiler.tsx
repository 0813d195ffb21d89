/*
 * Shows the burn durations of a boiler with invented insights, which an effect puts into the
 * surrounding store under the same id that the component reads.
 */
import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { BurnDurations } from "@/parts/boiler-monitor/burn-durations";
import { receiveInsights } from "@/state/boiler-monitor/actions";
import { DEVICE_INSTALLED, INCOMPLETE_DATA } from "@/state/boiler-monitor/constants";
import { Sample } from "./sample";

const id = "boiler-monitor";
/**
 * Newest first. The month of January is the sum of its days: 7,260 + 29,400 + 0 = 36,660. Two days
 * carry a status, so those cases are drawn too.
 */
const insightsData = {
  day: [
    { date: "20260105", value: 7260 },
    { date: "20260104", value: 29_400, status: INCOMPLETE_DATA },
    { date: "20260103", value: 0, status: DEVICE_INSTALLED },
  ],
  week: [{ date: "20262", value: 7260 }],
  month: [
    { date: "202601", value: 36_660 },
    { date: "202512", value: 590_400 },
  ],
  total: 1_200_000,
};

/** What no page shows yet. */
export function BoilerMonitorSection() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(receiveInsights({ id, insightsData, insightsDataTimestamp: Date.now() }));
  }, [dispatch]);
  return (
    <Sample of={BurnDurations}>
      <BurnDurations id={id} />
    </Sample>
  );
}
