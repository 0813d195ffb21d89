import { defineScreens } from "@/navigation/screen-table";

/** All of them are about a product, which a link doesn't name. */
export default defineScreens({
  dashboardHotWaterControl: {
    isOpenToLinks: false,
    load: async () => (await import("./hot-water-control")).HotWaterControl,
  },
});
