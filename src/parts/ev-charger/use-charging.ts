import type { ChargerSettings } from "@/state/ev-charger/actions";
import { getIsSmartCharging } from "@/state/ev-charger/selectors";
import { fromSettings, placeOfCharging, toSchedule } from "@/state/ev-charger/settings";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";

/** When a car is to charge, given what the charger has told. */
export function useCharging(id: string, settings: ChargerSettings) {
  const held = { ...fromSettings(settings), isSmart: useStored(getIsSmartCharging, { id }) };
  const { isSmart, ...schedule } = useWanted(placeOfCharging(id), held);
  return { ...toSchedule(schedule), isSmart };
}
