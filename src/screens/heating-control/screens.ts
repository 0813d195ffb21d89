import { defineScreens } from "@/navigation/screen-table";

/** All of them are about a product, which a link doesn't name. */
export default defineScreens({
  dashboardHeatingControl: {
    isOpenToLinks: false,
    load: async () => (await import("./heating-control")).HeatingControl,
  },
  heatingAutoboostSetting: {
    isOpenToLinks: false,
    load: async () => (await import("./heating-autoboost-setting")).HeatingAutoboostSetting,
  },
  offline: { isOpenToLinks: false, load: async () => (await import("./device-offline")).DeviceOffline },
});
