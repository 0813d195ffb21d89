import { defineScreens } from "@/navigation/screen-table";

const ofJourney = { isOpenToLinks: false };
const loadSteps = () => import("./steps");

/** A link may open the journey, but only at its beginning. */
export default defineScreens({
  installPhilipsHue: {
    isOpenToLinks: true,
    load: async () => (await import("./intro")).InstallHueBridge,
  },
  installHueBridgeConnecting: { ...ofJourney, load: async () => (await loadSteps()).BridgeConnecting },
  installHueBridgeSearching: { ...ofJourney, load: async () => (await loadSteps()).BridgeSearching },
  installHueBridgeAuthRequired: {
    ...ofJourney,
    load: async () => (await loadSteps()).AuthenticationRequired,
  },
  installHueBridgeNotAuthenticated: {
    ...ofJourney,
    load: async () => (await loadSteps()).BridgeNotAuthenticated,
  },
  installHueBridgeNotFound: { ...ofJourney, load: async () => (await loadSteps()).BridgeNotFound },
  installHueBridgeInstalled: { ...ofJourney, load: async () => (await loadSteps()).BridgeInstalled },
});
