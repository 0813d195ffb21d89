import { defineScreens } from "@/navigation/screen-table";

const loadBatteryPages = () => import("./battery-pages");

/** All of them are about a valve, which a link doesn't name. */
export default defineScreens({
  dashboardTRV: { isOpenToLinks: false, load: async () => (await import("./valve-control")).TRVControl },
  trvTroubleshooting: {
    isOpenToLinks: false,
    load: async () => (await import("./offline/trv-troubleshooting")).TRVTroubleshooting,
  },
  trvReplacingBatteries: {
    isOpenToLinks: false,
    load: async () => (await loadBatteryPages()).BatteriesReplacingHelpPage,
  },
  trvCheckingBatteries: {
    isOpenToLinks: false,
    load: async () => (await loadBatteryPages()).CheckingBatteriesPage,
  },
  trvReplacedBatteries: {
    isOpenToLinks: false,
    load: async () => (await loadBatteryPages()).ReplacedBatteriesPage,
  },
  trvNotFoundBatteries: {
    isOpenToLinks: false,
    load: async () => (await loadBatteryPages()).NotFoundBatteriesPage,
  },
  trvCalibrationTroubleshooting: {
    isOpenToLinks: false,
    load: async () =>
      (await import("./calibration/troubleshooting/troubleshooting")).TrvCalibrationTroubleshooting,
  },
  trvAboutCalibration: {
    isOpenToLinks: false,
    load: async () => (await import("./calibration/about-calibration")).AboutCalibrationModalScreen,
  },
});
