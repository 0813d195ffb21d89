import { dayKeyOf } from "@/state/event-logs/days";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";

/** The key of the present day in that zone. A page may stay open for longer than a day. */
export const useToday = (zone: string) =>
  useStored((state) => dayKeyOf(getCurrentTimeWithTimezone(state).setZone(zone)));
