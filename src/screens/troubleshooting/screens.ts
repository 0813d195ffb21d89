import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

/** All but the first only show what they are given. */
const screens = defineScreens({
  troubleshootingHeatingOrHubOffline: openToLinks(
    async () => (await import("./offline/offline")).TroubleshootHeatingOffline,
  ),
  imagePreview: closedToLinks(async () => (await import("@/parts/chat/image-preview")).ImagePreview),
  troubleshootingHeatingFailure: closedToLinks(
    async () => (await import("./heating-failure/heating-failure")).Troubleshooting,
  ),
  evChargerTroubleshooting: closedToLinks(async () => (await import("./ev-charger/intro")).Intro),
  troubleshootingLeakSensor: closedToLinks(async () => (await import("./leak/leak")).Troubleshooting),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
