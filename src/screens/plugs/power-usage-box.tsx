import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { createTooltip } from "@/components/guide/tips";
import { BetaBadge } from "@/parts/product-control/beta-badge";
import { TooltipUponTap } from "@/parts/product-control/tooltip-upon-tap";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getOnSince, getPowerConsumption } from "@/state/plugs/selectors";
import { showEstimatedCostModal } from "@/state/power-consumption/actions";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatDayTime, formatTime } from "@/texts/dates";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3Center, TextRegular1Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { describeCost } from "./cost";
import { messages } from "./messages";

/** A time of today, else with its day. */
function describeOnSince(state: RootState, id: string): string | undefined {
  const since = getOnSince(state, id);
  if (since === undefined) return undefined;
  const now = getCurrentTimeWithTimezone(state);
  const time = DateTime.fromMillis(since, { zone: now.zone });
  return time.hasSame(now, "day") ? formatTime(time) : formatDayTime(time);
}

const getAverage = ({ powerConsumption }: RootState) => powerConsumption.average;

interface FigureProps {
  name: MessageDescriptor;
  value: string | MessageDescriptor;
}

const Figure = ({ name, value }: FigureProps) => (
  <View style={styles.figure}>
    <TextRegular1Center style={styles.pale}>{name}</TextRegular1Center>
    <TextMedium3Center>{value}</TextMedium3Center>
  </View>
);

const explanation = createTooltip({
  id: "plug-power-usage",
  title: messages.tooltipTitle,
  content: messages.tooltipContent,
});

const Heading = () => (
  <View style={styles.heading}>
    <TooltipUponTap tooltip={explanation} buttonTitle={messages.tooltipButton}>
      <TextMedium3Center>{messages.powerUsage}</TextMedium3Center>
    </TooltipUponTap>
    <BetaBadge />
  </View>
);

/** What the appliance in a plug draws, since when, and what that costs. */
export function PowerUsageBox({ id }: { id: string }) {
  const dispatch = useDispatch();
  const watts = useStored(getPowerConsumption, id);
  const onSince = useStored(describeOnSince, id);
  const average = useStored(getAverage);
  // Nothing runs while the plug is off.
  if (watts === undefined || onSince === undefined) return null;
  const cost = average === null ? undefined : describeCost(watts, average);
  return (
    <View style={styles.box}>
      <Heading />
      <View style={styles.figures}>
        <Figure name={messages.nowUsing} value={`${watts} W`} />
        <Figure name={messages.onSince} value={onSince} />
        {cost && (
          <Touchable
            a11y={{ label: [messages.estimatedCost, cost], role: "button" }}
            onPress={() => dispatch(showEstimatedCostModal())}
            style={styles.figure}
          >
            <Figure name={messages.estimatedCost} value={cost} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: "100%",
    maxWidth: 400,
    gap: size.ss5,
    padding: size.ss5,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br2,
  },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: size.ss4 },
  figures: { minHeight: 50, flexDirection: "row", alignItems: "flex-end" },
  figure: { flex: 1, minWidth: 0 },
  pale: { color: theme.colors.evening },
});
