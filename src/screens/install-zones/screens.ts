import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/** A link may open the journey, but only at its beginning. */
const screens = defineScreens({
  installZones: openToLinks(
    withWorkflows("install-zones", async () => (await import("./start")).InstallZones),
  ),
  installZonesOverview: closedToLinks(async () => (await import("./start")).Overview),
  installZonesDiscovery: closedToLinks(async () => (await import("./discovery")).ZonesDiscovery),
  installZonesNotFound: closedToLinks(async () => (await import("./problems")).NotFound),
  installZonesErrorLimit: closedToLinks(async () => (await import("./problems")).ErrorLimit),
  installZonesReceiverLimit: closedToLinks(async () => (await import("./receiver-limit")).ReceiverLimit),
  installZonesWrongProduct: closedToLinks(async () => (await import("./contact")).InstallZoneWrongProduct),
  installZonesFirmwareUpdate: closedToLinks(
    async () => (await import("./contact")).InstallZoneFirmwareUpdate,
  ),
  installZonesRename: closedToLinks(async () => (await import("./rename")).RenameZones),
  installZonesSuccess: closedToLinks(async () => (await import("./success")).Success),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
