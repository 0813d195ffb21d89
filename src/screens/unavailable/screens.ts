import { defineScreens, type ScreenList } from "@/navigation/screen-table";

const unavailablePage = {
  isOpenToLinks: true,
  isStandIn: true,
  load: async () => (await import("./unavailable-page")).UnavailablePage,
};

/** Other screens lead to these, which the app doesn't have yet. */
const toCome = ["dashboardMixergy"] as const satisfies (keyof ScreenList)[];

export default defineScreens(Object.fromEntries(toCome.map((name) => [name, unavailablePage])));
