import { DateTime } from "luxon";
import { useSelector } from "react-redux";
import { end, offline, start, status } from "@/nodes/sensors/motion-sensor";
import { getName, getOnline } from "@/state/dashboard-evolution/device-readers";
import { getTimeMoment } from "@/state/hub/node-selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatShortDay, formatTime, inSentence } from "@/texts/dates";
import { defineMessages } from "@/texts/messages";
import { cardIds } from "../card-ids";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";
import { describeChangeTime } from "./change-time";
import { SensorLine } from "./sensor-line";

const messages = defineMessages({
  activity: { id: "dashboard.motion-card.activity", defaultMessage: "Activity" },
  noActivity: { id: "dashboard.motion-card.no_motion", defaultMessage: "No activity" },
  since: { id: "dashboard.motion-card.since", defaultMessage: "Since {time}" },
  sinceDay: { id: "dashboard.motion-card.since-day", defaultMessage: "Since {day}" },
});

const motionTrackingEventIds = {
  tapMotionSensorCard: "TapMotionSensorCard",
  tapMotionSensorCardResolve: "TapMotionSensorCardResolve",
} as const;

function getMotion(state: RootState, id: string) {
  const node = selectNodeById(state, id);
  return {
    isMoving: node ? status(node) : false,
    since: node && (offline(node) ?? start(node)),
    end: node && end(node),
  };
}

function useTimeLine(id: string) {
  const { since, end: lastEnd } = useStored(getMotion, id);
  const now = useSelector(getTimeMoment);
  if (since !== undefined) {
    const moment = DateTime.fromMillis(since, { zone: now.zone });
    return moment.hasSame(now, "day")
      ? { ...messages.since, values: { time: formatTime(moment) } }
      : { ...messages.sinceDay, values: { day: inSentence(formatShortDay(moment)) } };
  }
  return lastEnd === undefined ? undefined : describeChangeTime(lastEnd, now);
}

export function MotionCard({ id }: { id: string }) {
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id);
  const { isMoving } = useStored(getMotion, id);
  return (
    <StatusCard
      id={id}
      qa={[cardIds.motionCard, name]}
      isOnline={isOnline}
      icon="MOTION_SENSOR"
      {...iconColours({ isOn: isMoving, isOnline }, "sapphire")}
      statusMessage={isMoving ? messages.activity : messages.noActivity}
      trackingEventId={motionTrackingEventIds.tapMotionSensorCard}
      resolveTrackingId={motionTrackingEventIds.tapMotionSensorCardResolve}
    >
      <SensorLine id={id} text={useTimeLine(id)} />
    </StatusCard>
  );
}
