import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  dashboardHeatingControl: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-control")).HeatingControl,
  },
  heatingSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-settings")).HeatingSettings,
  },
  heatingAutoboostSetting: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-autoboost-setting")).HeatingAutoboostSetting,
  },
  offline: { isOpenToLinks: true, load: async () => (await import("./device-offline")).DeviceOffline },
  secondarySettings: {
    isOpenToLinks: true,
    load: async () => (await import("./trv-autoboost-setting")).TrvAutoboostSetting,
  },
});
