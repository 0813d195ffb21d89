import { defineScreens } from "@/navigation/screen-table";

const ofJourney = { isOpenToLinks: false };

/** A link may open the journey, but only at its beginning. */
export default defineScreens({
  installZones: { isOpenToLinks: true, load: async () => (await import("./start")).InstallZones },
  installZonesOverview: { ...ofJourney, load: async () => (await import("./start")).Overview },
  installZonesDiscovery: { ...ofJourney, load: async () => (await import("./discovery")).ZonesDiscovery },
  installZonesNotFound: { ...ofJourney, load: async () => (await import("./problems")).NotFound },
  installZonesErrorLimit: { ...ofJourney, load: async () => (await import("./problems")).ErrorLimit },
  installZonesReceiverLimit: {
    ...ofJourney,
    load: async () => (await import("./receiver-limit")).ReceiverLimit,
  },
  installZonesWrongProduct: {
    ...ofJourney,
    load: async () => (await import("./contact")).InstallZoneWrongProduct,
  },
  installZonesFirmwareUpdate: {
    ...ofJourney,
    load: async () => (await import("./contact")).InstallZoneFirmwareUpdate,
  },
  installZonesRename: { ...ofJourney, load: async () => (await import("./rename")).RenameZones },
  installZonesSuccess: { ...ofJourney, load: async () => (await import("./success")).Success },
});
