import { defineScreens } from "@/navigation/screen-table";

/** All of them only show what they are given. */
export default defineScreens({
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
