import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** All of them are about a product, which a link doesn't name. */
const screens = defineScreens({
  dashboardHotWaterControl: closedToLinks(async () => (await import("./hot-water-control")).HotWaterControl),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
