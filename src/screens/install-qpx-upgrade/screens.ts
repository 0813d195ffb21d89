import { defineScreens } from "@/navigation/screen-table";

const ofJourney = { isOpenToLinks: false };

/** A link may open the journey, but only at its beginning. */
export default defineScreens({
  installQPXUpgrade: {
    isOpenToLinks: true,
    load: async () => (await import("./overview")).InstallQPXUpgrade,
  },
  installQPXUpgradeDiscovery: { ...ofJourney, load: async () => (await import("./progress")).Discovery },
  installQPXUpgradeNotFound: { ...ofJourney, load: async () => (await import("./results")).NotFound },
  installQPXUpgradeReplace: { ...ofJourney, load: async () => (await import("./replace")).Replace },
  installQPXUpgradeUpgrading: { ...ofJourney, load: async () => (await import("./progress")).Upgrading },
  installQPXUpgradeFailure: { ...ofJourney, load: async () => (await import("./results")).Failure },
  installQPXUpgradeSuccess: { ...ofJourney, load: async () => (await import("./results")).Success },
});
