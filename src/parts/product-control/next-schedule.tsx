import { getProductNextScheduleEvent } from "@/state/products/schedule-selectors";
import { getModeForProduct } from "@/state/products/selectors";
import { getTimeText } from "@/state/schedules/times";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { BaseSchedule } from "./base-schedule";
import { messages } from "./messages";

interface NextScheduleProps {
  /** Of a light, a group of lights or a plug. */
  id: string;
  isOn: boolean;
}

const toText = (minutes: number | undefined) => (minutes === undefined ? "" : getTimeText(minutes));

/** What a product that follows its week does next. */
export function NextSchedule({ id, isOn }: NextScheduleProps) {
  const next = useStored(getProductNextScheduleEvent, { id });
  const isFollowed = useStored(getModeForProduct, { id }) === "SCHEDULE";
  if (!next || !isFollowed) return null;
  const status = next.event.value.status;
  return (
    <BaseSchedule
      active={isOn}
      nextStatus={status ? formatMessage(status === "ON" ? messages.on : messages.off) : ""}
      nextStartTime={toText(next.relativeStart)}
      nextEndTime={toText(next.relativeEnd)}
    />
  );
}
