import { now } from "@/phone/clock";
import { NEXT_SEEN_UPDATE_TARIFF_CARD } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import type { RootState } from "@/state/root-reducer";

/** Prices change in spring and autumn: by the phone's time, the next 15 April or 15 October after a date. */
export function calculateNextShownTime(date: Date): number {
  const year = date.getFullYear();
  const days = [new Date(year, 3, 15), new Date(year, 9, 15), new Date(year + 1, 3, 15)];
  return Number(days.find((day) => date < day));
}
export const getWhenToShowNextTime = () => calculateNextShownTime(new Date(now()));

/** Whether the user should look whether the gas tariff still holds. */
export const getIsTariffCheckDue = (state: RootState) =>
  getAppSettingsLoaded(state) && !(Number(getAppSetting(state, NEXT_SEEN_UPDATE_TARIFF_CARD)) > now());
