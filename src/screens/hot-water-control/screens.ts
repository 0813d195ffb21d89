import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  dashboardHotWaterControl: {
    isOpenToLinks: true,
    load: async () => (await import("./hot-water-control")).HotWaterControl,
  },
});
