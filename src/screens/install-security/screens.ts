import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

const screens = defineScreens({
  // It can only be closed as a modal, as can all of these.
  installKeepward: closedToLinks(async () => (await import("./keepward/install-keepward")).InstallKeepward),
  installSecurity: closedToLinks(async () => (await import("./install-security")).InstallSecurity),
  // It takes what a list has to offer.
  installSecurityDevices: closedToLinks(
    withWorkflows(
      "install-security",
      async () => (await import("./install-security-devices")).InstallSecurityDevices,
    ),
  ),
  // Both tell the page that has opened them how they end.
  installSecurityTavik1ToTavik2: closedToLinks(
    withWorkflows(
      "hub-migration",
      async () => (await import("./hubs/install-security-tavik1-to-tavik2")).InstallSecurityTavik1ToTavik2,
    ),
  ),
  installSecurityTavik2: closedToLinks(
    withWorkflows(
      "install-hub",
      async () => (await import("./hubs/install-security-tavik2")).InstallSecurityTavik2,
    ),
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
