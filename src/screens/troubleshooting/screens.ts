import { defineScreens } from "@/navigation/screen-table";

/** All but the first only show what they are given. */
export default defineScreens({
  troubleshootingHeatingOrHubOffline: {
    isOpenToLinks: true,
    load: async () => (await import("./offline/offline")).TroubleshootHeatingOffline,
  },
  imagePreview: {
    isOpenToLinks: false,
    load: async () => (await import("@/parts/chat/image-preview")).ImagePreview,
  },
  troubleshootingHeatingFailure: {
    isOpenToLinks: false,
    load: async () => (await import("./heating-failure/heating-failure")).Troubleshooting,
  },
  evChargerTroubleshooting: {
    isOpenToLinks: false,
    load: async () => (await import("./ev-charger/intro")).Intro,
  },
  troubleshootingLeakSensor: {
    isOpenToLinks: false,
    load: async () => (await import("./leak/leak")).Troubleshooting,
  },
});
