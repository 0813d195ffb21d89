import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  hctCarbonSavings: {
    isOpenToLinks: true,
    load: async () => (await import("./carbon-savings")).CarbonSavings,
  },
});
