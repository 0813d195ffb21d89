import { defineScreens } from "@/navigation/screen-table";

/** A link names no plug. */
export default defineScreens({
  dashboardActivePlugControl: {
    isOpenToLinks: false,
    load: async () => (await import("./active-plug")).ActivePlug,
  },
});
