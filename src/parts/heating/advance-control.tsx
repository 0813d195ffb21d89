import { useDispatch } from "react-redux";
import { requestAlert } from "@/state/alerts/actions";
import { HEATING_ADVANCE_SUCCESS_ALERT_ID } from "@/state/alerts/ids";
import { FROST_VALUE, trackingEvents } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import { useSetHeatingTarget } from "@/state/heating-control/operations";
import { getIsAdvanced, getNextScheduleEvent } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { CellScheduleInfo, cellScheduleStates } from "./cell-schedule-info";

const advanced = {
  id: HEATING_ADVANCE_SUCCESS_ALERT_ID,
  type: "SUCCESS",
  text: messages.advanced,
} as const;

interface AdvanceControlProps {
  productId: string;
  isFollowingSchedule: boolean;
  /** Told before the next event begins. */
  onAdvance: () => void;
  track: (event: string) => void;
}

/** Shows the next event of a zone's or valve's schedule, and lets it begin now. */
export function AdvanceControl(props: AdvanceControlProps) {
  const { productId, isFollowingSchedule, onAdvance, track } = props;
  const dispatch = useDispatch();
  const nextEvent = useStored(getNextScheduleEvent, productId);
  const { setHeatingTarget, isLoading } = useSetHeatingTarget(productId);
  const isAdvanced = useStored(getIsAdvanced, productId);
  const canAdvance = isFollowingSchedule && nextEvent !== undefined && !isAdvanced && !isLoading;
  const advance = async () => {
    onAdvance();
    track(trackingEvents.NEXT_SCHEDULE_EVENT);
    const isDone = await setHeatingTarget(nextEvent?.event.value.target ?? FROST_VALUE);
    if (isDone) dispatch(requestAlert(advanced));
  };
  return (
    <CellScheduleInfo
      advance={() => void advance()}
      nextEvent={nextEvent}
      state={canAdvance ? cellScheduleStates.NORMAL : cellScheduleStates.INACTIVE}
    />
  );
}
