import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  security: { isOpenToLinks: true, load: async () => (await import("./dashboard")).SecurityDashboard },
  securitySettings: {
    isOpenToLinks: true,
    load: async () => (await import("./security-settings")).SecuritySettings,
  },
});
