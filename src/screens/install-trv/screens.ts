import { defineScreens } from "@/navigation/screen-table";

const ofJourney = { isOpenToLinks: false };

// Menus offer the set-up once its entry, `installTRVIntro`, is here. That is `InstallTRV`, and follows with the last page.
export default defineScreens({
  installTRVWizard: { ...ofJourney, load: async () => (await import("./start")).Wizard },
  installTRVHubPairingHelp: {
    ...ofJourney,
    load: async () => (await import("./hub-pairing-help")).HubPairingHelp,
  },
  installTRVSetValveName: { ...ofJourney, load: async () => (await import("./set-valve-name")).SetValveName },
});
