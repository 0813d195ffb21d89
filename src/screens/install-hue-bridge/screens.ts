import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

const loadSteps = () => import("./steps");

/** A link may open the journey, but only at its beginning. */
const screens = defineScreens({
  installPhilipsHue: openToLinks(
    withWorkflows("install-hue-bridge", async () => (await import("./intro")).InstallHueBridge),
  ),
  installHueBridgeIntro: closedToLinks(async () => (await import("./intro")).BridgeIntro),
  installHueBridgeConnecting: closedToLinks(async () => (await loadSteps()).BridgeConnecting),
  installHueBridgeSearching: closedToLinks(async () => (await loadSteps()).BridgeSearching),
  installHueBridgeAuthRequired: closedToLinks(async () => (await loadSteps()).AuthenticationRequired),
  installHueBridgeNotAuthenticated: closedToLinks(async () => (await loadSteps()).BridgeNotAuthenticated),
  installHueBridgeNotFound: closedToLinks(async () => (await loadSteps()).BridgeNotFound),
  installHueBridgeInstalled: closedToLinks(async () => (await loadSteps()).BridgeInstalled),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
