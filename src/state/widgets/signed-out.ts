import {
  ActionsWidget,
  type ConfigResponse,
  InformationWidget,
  SecurityWidget,
  WidgetChecker,
  type WidgetResponse,
} from "@/phone/widgets";

/** What an information widget shows while nobody is signed in. */
export const NOBODY: WidgetResponse = {
  isLoggedIn: false,
  isHolidayMode: false,
  pmzCount: 0,
  isRequestedPmzAvailable: false,
  insideTempDisplayValue: "",
  targetTempDisplayValue: "",
  outsideTempDisplayValue: "",
  targetReachedStatus: "off",
  postCodeDisplayValue: "PC",
  weatherTypeDisplayValue: "weather_not_available",
};

/** Which zones there are, nobody knows without a user. */
export const NO_CHOICE: ConfigResponse = { isLoggedIn: false, areWidgetsSupported: true, zones: [] };

/** Has every widget say that nobody is signed in. */
export async function showSignedOut(): Promise<void> {
  if (!(await WidgetChecker.hasWidgets())) return;
  const ids = Object.keys(await InformationWidget.getWidgets());
  await Promise.all([
    ...ids.map((id) => InformationWidget.update(id, NOBODY)),
    ActionsWidget.loggedOut(),
    SecurityWidget.showUserNotLoggedIn(),
  ]);
}
