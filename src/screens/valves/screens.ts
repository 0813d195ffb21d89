import { defineScreens } from "@/navigation/screen-table";

const loadControl = async () => (await import("./valve-control")).TRVControl;
const loadBatteryPages = () => import("./battery-pages");

/** All of them are about a valve, which a link doesn't name. */
export default defineScreens({
  dashboardTRV: { isOpenToLinks: false, load: loadControl },
  // The valve's page helps with one that is offline, too, until there are questions and answers for that.
  trvTroubleshooting: { isOpenToLinks: false, isStandIn: true, load: loadControl },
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
