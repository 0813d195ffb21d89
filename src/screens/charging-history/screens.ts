import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** They are about one charger, which a link doesn't name. */
const screens = defineScreens({
  evChargerHistory: closedToLinks(async () => (await import("./charging-history")).EVChargerHistory),
  evChargerTransaction: closedToLinks(async () => (await import("./transaction-detail")).TransactionDetail),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
