import type { ChargingSchedule, WireChargerSettings } from "@/api/ev-charger";
import type { ChargerSettings } from "./actions";

export const toSchedule = ({ type: schedule, startSeconds, endSeconds, ...readyBy }: ChargingSchedule) => ({
  schedule,
  schedulePeriod: { startSeconds, endSeconds },
  readyByTimeScheduler: readyBy,
});

/** The settings as the app keeps them; nothing of an answer that doesn't say when the car charges. */
export function toSettings(id: string, answer: WireChargerSettings | null): ChargerSettings | undefined {
  if (!answer?.chargingSchedule) return undefined;
  const { secureChargingEnabled = false, rfidSupported, chargerId, chargingSchedule } = answer;
  return { id, chargerId, rfidSupported, secureChargingEnabled, ...toSchedule(chargingSchedule) };
}
