import { useDispatch } from "react-redux";
import { CardCell } from "@/components/cell/card-cell";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { Insights } from "@/state/heating-costs/constants";
import { getInsights } from "@/state/heating-costs/selectors";
import {
  TRACK_COST_TRACKER_SAVING_TIPS_CARD_SHOWN,
  TRACKING_SCREEN_NAME,
} from "@/state/heating-costs/tracking";
import { useStored } from "@/state/use-stored";
import { useShown } from "../use-shown";
import { CardCellBox } from "./card-box";
import { insightMessages as messages } from "./messages";

const cards = {
  [Insights.HIGH_TARGET_TEMPERATURE]: {
    text: messages.reduceTemperatureText,
    subtext: messages.reduceTemperatureSubtext,
    icon: "GENERIC_TEMP",
    screen: screenIds.heatingReduceTempTips,
  },
  [Insights.NO_HEATING_SCHEDULE]: {
    text: messages.setScheduleText,
    subtext: messages.setScheduleSubtext,
    icon: "SCHEDULE",
    screen: screenIds.heatingSetScheduleTips,
  },
} as const;
type KnownInsight = keyof typeof cards;
const isKnown = (type: string): type is KnownInsight => type in cards;

interface InsightsCardsProps {
  /** The heating product. */
  id: string;
  isVisible: boolean;
}

function InsightCard({ id, tipName, isVisible }: InsightsCardsProps & { tipName: KnownInsight }) {
  const dispatch = useDispatch();
  const { text, subtext, icon, screen } = cards[tipName];
  useShown(isVisible, () => {
    const eventAttributes = { tipName };
    dispatch(
      trackAction(TRACKING_SCREEN_NAME, TRACK_COST_TRACKER_SAVING_TIPS_CARD_SHOWN, { eventAttributes }),
    );
  });
  return (
    <CardCellBox>
      <CardCell
        text={text}
        subtext={subtext}
        iconLeft={icon}
        onPress={() => void corvelNavigate.push(screen, { id, tipName })}
      />
    </CardCellBox>
  );
}

/** Ways to save that suit the home. */
export function InsightsCards(props: InsightsCardsProps) {
  const types = useStored(getInsights).map(({ type }) => type);
  return types.filter(isKnown).map((type) => <InsightCard key={type} {...props} tipName={type} />);
}
