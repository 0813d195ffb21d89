import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch } from "react-redux";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getIsMonitoringAll, toggleMonitoringAll } from "./monitoring";
import { useForCustomers } from "./use-for-customers";

/** Whether an audio hub listens, and the switch for it. */
export function useMonitoring(id: string) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const isMonitoring = useStored(getIsMonitoringAll, { id });
  const forCustomers = useForCustomers();
  const toggle = () =>
    forCustomers(() => void dispatch(toggleMonitoringAll({ productId: id, isMonitoring })));
  return { isMonitoring, toggle };
}
