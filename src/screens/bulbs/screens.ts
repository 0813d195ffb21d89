import { defineScreens } from "@/navigation/screen-table";

/** A link names no light. */
export default defineScreens({
  dashboardBulbs: { isOpenToLinks: false, load: async () => (await import("./bulbs")).Bulbs },
});
