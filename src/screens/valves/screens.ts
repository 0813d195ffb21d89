import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const loadBatteryPages = () => import("./battery-pages");

/** All of them are about a valve, which a link doesn't name. */
const screens = defineScreens({
  dashboardTRV: closedToLinks(async () => (await import("./valve-control")).TRVControl),
  trvTroubleshooting: closedToLinks(
    async () => (await import("./offline/trv-troubleshooting")).TRVTroubleshooting,
  ),
  trvReplacingBatteries: closedToLinks(async () => (await loadBatteryPages()).BatteriesReplacingHelpPage),
  trvCheckingBatteries: closedToLinks(async () => (await loadBatteryPages()).CheckingBatteriesPage),
  trvReplacedBatteries: closedToLinks(async () => (await loadBatteryPages()).ReplacedBatteriesPage),
  trvNotFoundBatteries: closedToLinks(async () => (await loadBatteryPages()).NotFoundBatteriesPage),
  trvCalibrationTroubleshooting: closedToLinks(
    async () => (await import("./calibration/troubleshooting/troubleshooting")).TrvCalibrationTroubleshooting,
  ),
  trvAboutCalibration: closedToLinks(
    async () => (await import("./calibration/about-calibration")).AboutCalibrationModalScreen,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
