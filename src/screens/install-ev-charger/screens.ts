import { defineScreens, type Screen } from "@/navigation/screen-table";

const loadPages = () => import("./pages");
/** A page that only the one before it leads to. */
const step = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });

export default defineScreens({
  installEVCharger: { isOpenToLinks: true, load: async () => (await loadPages()).InstallEVCharger },
  installEVChargerAcceptTSCS: step(async () => (await loadPages()).AcceptTsCs),
  installEVChargerEnterId: step(async () => (await loadPages()).EnterChargerId),
  installEVChargerEnterPin: step(async () => (await loadPages()).EnterPin),
  installEVChargerSetupFailure: step(async () => (await loadPages()).SetupFailure),
  installEVChargerPairingComplete: step(async () => (await loadPages()).PairingComplete),
});
