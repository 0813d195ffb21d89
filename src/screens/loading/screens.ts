import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  loadingData: closedToLinks(async () => (await import("./loading-data")).LoadingDataScreen),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
