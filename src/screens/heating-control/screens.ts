import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** All of them are about a product, which a link doesn't name. */
const screens = defineScreens({
  dashboardHeatingControl: closedToLinks(async () => (await import("./heating-control")).HeatingControl),
  heatingAutoboostSetting: closedToLinks(
    async () => (await import("./heating-autoboost-setting")).HeatingAutoboostSetting,
  ),
  offline: closedToLinks(async () => (await import("./offline-screen")).OfflineScreen),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
