import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { hasBluetooth } from "@/phone/has-bluetooth";
import { withWorkflows } from "@/state/install/with-workflows";

const screen = closedToLinks(
  withWorkflows("install-quenta", async () => (await import("./install-quenta")).InstallQuenta),
);
const screens = defineScreens({ installQuenta: screen, wifiUpdateQuenta: screen });

/** Their doors stay shut on a phone that can't reach the hub. */
export default hasBluetooth ? screens : {};

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
