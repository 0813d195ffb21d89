import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { AdvanceCell, cellScheduleStates } from "@/parts/heating/cell-schedule-info";
import { requestAlert } from "@/state/alerts/actions";
import { HEATING_ADVANCE_SUCCESS_ALERT_ID } from "@/state/alerts/ids";
import { useAdvanceHotWater } from "@/state/heating-control/hot-water-operations";
import { hotWaterMessages } from "@/state/heating-control/messages";
import { getIsHotWaterAdvanced, getNextHotWaterEvent } from "@/state/heating-control/readers";
import { getTimeTextWithoutDayCount } from "@/state/schedules/times";
import { useStored } from "@/state/use-stored";
import { TextRegular3Center } from "@/theme/text";

const advanced = {
  id: HEATING_ADVANCE_SUCCESS_ALERT_ID,
  type: "SUCCESS",
  text: hotWaterMessages.advanced,
} as const;

interface HotWaterAdvanceProps {
  productId: string;
  isFollowingSchedule: boolean;
}

/** Shows the next event of the hot-water schedule, and lets it begin now. */
export function HotWaterAdvance({ productId, isFollowingSchedule }: HotWaterAdvanceProps) {
  const dispatch = useDispatch();
  const next = useStored(getNextHotWaterEvent, productId);
  const isAdvanced = useStored(getIsHotWaterAdvanced, productId);
  const { advance, isLoading } = useAdvanceHotWater(productId);
  if (!next) return null;
  const { nextEventOn, nextEventOff } = hotWaterMessages;
  const text = {
    ...(next.event.value.status === "ON" ? nextEventOn : nextEventOff),
    values: {
      nextStartTime: getTimeTextWithoutDayCount(next.relativeStart),
      nextEndTime: getTimeTextWithoutDayCount(next.relativeEnd),
    },
  };
  const start = async () => {
    if (await advance()) dispatch(requestAlert(advanced));
  };
  const canAdvance = isFollowingSchedule && !isAdvanced && !isLoading;
  return (
    <AdvanceCell
      advance={() => void start()}
      state={canAdvance ? cellScheduleStates.NORMAL : cellScheduleStates.INACTIVE}
      label={text}
    >
      <TextRegular3Center style={styles.text}>{text}</TextRegular3Center>
    </AdvanceCell>
  );
}

const styles = StyleSheet.create({
  /** Where it takes two lines, the times stay together. */
  text: { flexShrink: 1, textWrap: "balance" },
});
