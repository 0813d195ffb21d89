import { getProductNextScheduleEvent } from "@/state/products/schedule-selectors";
import { getModeForProduct } from "@/state/products/selectors";
import type { NextEvent } from "@/state/schedules/next-event";
import { getTimeText } from "@/state/schedules/times";
import { MINUTES_IN_DAY } from "@/state/schedules/variations";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { BaseSchedule } from "./base-schedule";
import { messages } from "./messages";

interface NextScheduleProps {
  /** Of a light, a group of lights or a plug. */
  id: string;
  isOn: boolean;
}

/** Nothing for what lasts a day or longer: a week may hold the same for each day. */
const describeEnd = ({ relativeStart, relativeEnd }: NextEvent<unknown>) =>
  relativeEnd !== undefined && relativeEnd - relativeStart < MINUTES_IN_DAY ? getTimeText(relativeEnd) : "";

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
      nextStartTime={getTimeText(next.relativeStart)}
      nextEndTime={describeEnd(next)}
    />
  );
}
