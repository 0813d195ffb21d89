import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  dashboardEvolution: closedToLinks(async () => (await import("./dashboard-evolution")).DashboardEvolution),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
