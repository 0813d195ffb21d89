import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  heatingHistory: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-history")).HeatingHistory,
  },
  heatingHistoryMultizone: {
    isOpenToLinks: true,
    load: async () => (await import("./multizone/heating-history-multizone")).HeatingHistoryMultizone,
  },
});
