import type { ChargingSchedule, WireChargerSettings } from "@/api/ev-charger";
import type { ChargerSettings } from "./actions";
import { EMPTY_READY_BY } from "./constants";

// Where it is kept how a charger is set.
export const placeOfAlerts = (homeId: string) => `charger alerts ${homeId}`;
export const placeOfCharging = (id: string) => `charging ${id}`;
export const placeOfApproval = (id: string) => `approval of charges ${id}`;

export const toSchedule = ({ type: schedule, startSeconds, endSeconds, ...readyBy }: ChargingSchedule) => ({
  schedule,
  schedulePeriod: { startSeconds, endSeconds },
  readyByTimeScheduler: readyBy,
});

/** The other way round. */
export const fromSettings = (settings: ChargerSettings): ChargingSchedule => ({
  type: settings.schedule,
  ...settings.schedulePeriod,
  ...EMPTY_READY_BY,
  ...settings.readyByTimeScheduler,
});

/** The settings as the app keeps them; nothing of an answer that doesn't say when the car charges. */
export function toSettings(id: string, answer: WireChargerSettings | null): ChargerSettings | undefined {
  if (!answer?.chargingSchedule) return undefined;
  const { secureChargingEnabled = false, rfidSupported, chargerId, chargingSchedule } = answer;
  return { id, chargerId, rfidSupported, secureChargingEnabled, ...toSchedule(chargingSchedule) };
}
