import { createApi, fakeBaseQuery } from "@reduxjs/toolkit/query";
import { loadCode } from "@/phone/installed-app";
import type { Point } from "./readings";

/** A time of some zones, which are named by their products. */
export interface ZonesPeriod {
  /** In milliseconds. */
  from: number;
  to: number;
  ids: readonly string[];
}

/** What the zones of a home have done together. Each answer stays by itself. */
export const heatingHistoryMiltizoneApi = createApi({
  reducerPath: "heatingHistoryMiltizoneApi",
  baseQuery: fakeBaseQuery<Error>(),
  endpoints: (build) => ({
    /** For how long the zones have heated in each month, by its beginning. */
    getMultizoneMonthsHeatingHistory: build.query<Point[], ZonesPeriod>({
      queryFn: async (period) => (await loadCode(() => import("./zones-together"))).readMonths(period),
    }),
  }),
});
