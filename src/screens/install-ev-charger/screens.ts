/*
 * Registers the charger pages as screens, of which only the first is open to links and has its
 * workflows attached.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/**
 * Every screen loads the same module, which is evaluated once, so the later pages reuse what the
 * first one fetched.
 */
const loadPages = () => import("./pages");

/** A page that only the one before it leads to. */
const screens = defineScreens({
  installEVCharger: openToLinks(
    withWorkflows("install-ev-charger", async () => (await loadPages()).InstallEVCharger),
  ),
  installEVChargerAcceptTSCS: closedToLinks(async () => (await loadPages()).AcceptTsCs),
  installEVChargerEnterId: closedToLinks(async () => (await loadPages()).EnterChargerId),
  installEVChargerEnterPin: closedToLinks(async () => (await loadPages()).EnterPin),
  installEVChargerSetupFailure: closedToLinks(async () => (await loadPages()).SetupFailure),
  installEVChargerPairingComplete: closedToLinks(async () => (await loadPages()).PairingComplete),
});

export default screens;

/**
 * Adds the props of these screens to the shared ScreenProps.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
