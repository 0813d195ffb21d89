import { useDispatch, useSelector } from "react-redux";
import { NotRead } from "@/parts/read-first/not-read";
import { getChargingHistory } from "@/state/charging-history/actions";
import * as selectors from "@/state/charging-history/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { messages } from "./messages";
import { EVChargerUsageCard } from "./usage-card";

interface ById {
  /** Of the charger. */
  id: string;
}

export const getHasHistoryFailed = (state: RootState) =>
  selectors.getHasError(state) && !selectors.getIsLoading(state);

/** Says that the charges couldn't be read, and reads them again. */
export function HistoryNotRead({ id }: ById) {
  const dispatch = useDispatch();
  if (!useSelector(getHasHistoryFailed)) return null;
  return <NotRead text={messages.notRead} onRetry={() => dispatch(getChargingHistory({ id }))} />;
}

const getFigures = (state: RootState, props: ById) =>
  selectors.getIsRead(state, props)
    ? {
        total: selectors.getTotalChargeToday(state, props),
        average: selectors.getAverageCharge(state, props),
      }
    : { total: undefined, average: undefined };

/** What the charger has charged today, and what it charges on other days. */
export const ChargerUsage = ({ id }: ById) => (
  <>
    <EVChargerUsageCard {...useStored(getFigures, { id })} />
    <HistoryNotRead id={id} />
  </>
);
