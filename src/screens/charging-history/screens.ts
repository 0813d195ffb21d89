import { defineScreens, type Screen } from "@/navigation/screen-table";

/** They are about one charger, which a link doesn't name. */
const page = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });

export default defineScreens({
  evChargerHistory: page(async () => (await import("./charging-history")).EVChargerHistory),
  evChargerTransaction: page(async () => (await import("./transaction-detail")).TransactionDetail),
});
