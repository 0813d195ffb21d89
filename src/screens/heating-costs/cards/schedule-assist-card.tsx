import { useDispatch } from "react-redux";
import { Canvas } from "@/icons/canvas";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { trackingEvents } from "@/state/schedule-assist/tracking";
import { theme } from "@/theme/theme";
import { CardCellBox } from "./card-box";
import { InfoActionCard } from "./info-action-card";
import { scheduleAssistCardMessages as messages } from "./messages";

const { sapphire, emerald, white } = theme.colors;

/** A week with a tick. */
const Badge = () => (
  <Canvas size={48} viewBox="0 0 48 48">
    <circle cx={24} cy={24} r={24} fill={sapphire} />
    <path d="M13 17a3 3 0 0 1 3-3h16a3 3 0 0 1 3 3v3H13z" fill={emerald} />
    <path
      d="M13 22h22v10a3 3 0 0 1-3 3H16a3 3 0 0 1-3-3zM18 11v5M30 11v5"
      fill={white}
      stroke={white}
      strokeWidth={2}
    />
    <path d="M19 28l4 4 7-7" fill="none" stroke={sapphire} strokeWidth={2.5} strokeLinecap="round" />
  </Canvas>
);

interface ScheduleAssistCardProps {
  /** Of the heating product. */
  id: string;
  /** For the analytics: the screen that shows the card. */
  screenName: string;
}

/** Leads to the help with a thriftier schedule. */
export function ScheduleAssistCard({ id, screenName }: ScheduleAssistCardProps) {
  const dispatch = useDispatch();
  const open = () => {
    dispatch(trackAction(screenName, trackingEvents.TAP_SCHEDULE_ASSIST_CARD));
    void corvelNavigate.push(screenIds.heatingScheduleAssistIntro, { id });
  };
  return (
    <CardCellBox>
      <InfoActionCard
        title={messages.notStartedTitle}
        body={messages.notStartedBody}
        badgeLeft={<Badge />}
        // Whoever speaks to the phone says what stands on the card.
        a11yLabel={[messages.notStartedTitle, messages.notStartedBody]}
        iconRight="FORWARD"
        onCardPress={open}
      />
    </CardCellBox>
  );
}
