import { defineScreens } from "@/navigation/screen-table";

/** A link names no hub. */
export default defineScreens({
  dashboardQuenta: {
    isOpenToLinks: false,
    load: async () => (await import("./audio-hub")).AudioHub,
  },
});
