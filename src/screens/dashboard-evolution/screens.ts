import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  dashboardEvolution: {
    isOpenToLinks: false,
    load: async () => (await import("./dashboard-evolution")).DashboardEvolution,
  },
});
