import { DateTime } from "luxon";
import { useMemo } from "react";
import { useSelector } from "react-redux";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { getNameForProduct, getProductCreatedTimestamp } from "@/state/products/selectors";
import { getBoilerModuleIdFromProductId } from "@/state/products/zone-selectors";
import { useStored } from "@/state/use-stored";

/** Where the history begins of a zone that doesn't say since when it is there. */
const YEARS_WITHOUT_START = 2;

export interface Zones {
  /** The receivers, by which what was measured goes. */
  receivers: readonly string[];
  names: readonly string[];
  timezone: string;
  /** The beginning of the day. */
  today: number;
  /** When the first of the zones was set up. */
  historyStart: number;
}

/** What the views need to know of the zones that they are about, which are given by their products. */
export function useZones(ids: readonly string[]): Zones {
  const timezone = useSelector(getHomeZone);
  const today = useStored((state) => getStartOfTodayMoment(state).toMillis());
  const zones = useStored((state) =>
    ids.map((id) => ({
      receiver: getBoilerModuleIdFromProductId(state, { id }) ?? id,
      name: getNameForProduct(state, { id }) ?? "",
      created: getProductCreatedTimestamp(state, { id }),
    })),
  );
  return useMemo(() => {
    const standIn = DateTime.fromMillis(today, { zone: timezone })
      .minus({ years: YEARS_WITHOUT_START })
      .toMillis();
    return {
      receivers: zones.map(({ receiver }) => receiver),
      names: zones.map(({ name }) => name),
      timezone,
      today,
      historyStart: Math.min(today, ...zones.map(({ created }) => created || standIn)),
    };
  }, [zones, timezone, today]);
}
