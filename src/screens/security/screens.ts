import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  security: { isOpenToLinks: true, load: async () => (await import("./dashboard")).SecurityDashboard },
  addNewLocation: {
    isOpenToLinks: false,
    load: async () => (await import("./add-location")).AddLocation,
  },
  securitySettings: {
    isOpenToLinks: true,
    load: async () => (await import("./security-settings")).SecuritySettings,
  },
  sirenTamperDetectionSettings: {
    isOpenToLinks: false,
    load: async () => (await import("./siren/tamper-detection-settings")).TamperDetectionSettings,
  },
});
