/*
 * Maps the screens of the thermostat replacement to loaders that import a page's module when it is
 * needed. Pages from the same module, such as Discovery and Upgrading, share one import, so the
 * second costs no further load. Only the entry screen goes through withWorkflows.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/** A link may open the journey, but only at its beginning. */
const screens = defineScreens({
  installQPXUpgrade: openToLinks(
    withWorkflows("install-qpx-upgrade", async () => (await import("./overview")).InstallQPXUpgrade),
  ),
  installQPXUpgradeDiscovery: closedToLinks(async () => (await import("./progress")).Discovery),
  installQPXUpgradeNotFound: closedToLinks(async () => (await import("./results")).NotFound),
  installQPXUpgradeReplace: closedToLinks(async () => (await import("./replace")).Replace),
  installQPXUpgradeUpgrading: closedToLinks(async () => (await import("./progress")).Upgrading),
  installQPXUpgradeFailure: closedToLinks(async () => (await import("./results")).Failure),
  installQPXUpgradeSuccess: closedToLinks(async () => (await import("./results")).Success),
});

export default screens;

/**
 * Typed from the table itself, so adding or removing a row also changes the screens known to the
 * rest of the app.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
