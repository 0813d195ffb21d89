import { shallowEqual, useSelector } from "react-redux";
import { CellAdvance } from "@/components/base-cell/advance-cell";
import { useAdvanceHotWater } from "@/state/heating-control/hot-water-operations";
import { hotWaterMessages } from "@/state/heating-control/messages";
import { getNextHotWaterEvent } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import { getTimeTextWithoutDayCount } from "@/state/schedules/times";
import { formatMessage } from "@/texts/format-message";

interface HotWaterAdvanceProps {
  productId: string;
  isFollowingSchedule: boolean;
}

/** Shows the next event of the hot-water schedule, and lets it begin now. */
export function HotWaterAdvance({ productId, isFollowingSchedule }: HotWaterAdvanceProps) {
  const next = useSelector((state: RootState) => getNextHotWaterEvent(state, productId), shallowEqual);
  const { advance, isLoading } = useAdvanceHotWater(productId);
  if (!next) return null;
  const canAdvance = isFollowingSchedule && !isLoading;
  const { nextEventOn, nextEventOff } = hotWaterMessages;
  const text = formatMessage(next.event.value.status === "ON" ? nextEventOn : nextEventOff, {
    nextStartTime: getTimeTextWithoutDayCount(next.relativeStart),
    nextEndTime: getTimeTextWithoutDayCount(next.relativeEnd),
  });
  return (
    <CellAdvance
      text={text}
      active={canAdvance}
      onPress={canAdvance ? () => void advance() : undefined}
      keyline="BLANK"
    />
  );
}
