import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { CardCell } from "@/components/cell/card-cell";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { leadTo } from "@/navigation/lead-to";
import { screenIds } from "@/navigation/screen-ids";
import { isBuilt } from "@/parts/navigation-menu/menu-item";
import { now } from "@/phone/clock";
import { trackAction } from "@/state/analytics/actions";
import { getConfigJS } from "@/state/config/selectors";
import { getIsHeatingCostCalculatorOn } from "@/state/feature-flags/selectors";
import { getIsCurrentMonth, toMonthKey } from "@/state/heating-costs/months";
import { getHeatingEfficiency } from "@/state/heating-history/actions";
import { hfmEventActions, hfmEventScreens } from "@/state/heating-history/constants";
import { getHeatingEfficiencyPeriod } from "@/state/heating-history/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { size, theme } from "@/theme/theme";
import { cardMessages as messages } from "./messages";

interface CardProps {
  /** Of a heating product. */
  id: string;
  /** The page that the card stands on. */
  currentPeriod: number;
}

/** Leads to the month of the page in the cost tracker. */
export function CostCalcCard({ id, currentPeriod }: CardProps) {
  const timezone = useSelector(getHomeZone);
  const isOn = useSelector(getIsHeatingCostCalculatorOn);
  if (!isOn || !isBuilt({ screen: screenIds.heatingCostTracker })) return null;
  // Without one the tracker shows the present month, and moves on with it.
  const month = getIsCurrentMonth(currentPeriod, timezone) ? undefined : toMonthKey(currentPeriod, timezone);
  return (
    <CardCell
      text={messages.cardCellText}
      subtext={messages.cardCellSubtext}
      iconLeft="SAVINGS"
      a11yLabel={[messages.cardCellText, messages.cardCellSubtext, messages.heatingCostTracker]}
      a11yHint={messages.heatingCostTrackerHint}
      onPress={() => void leadTo(screenIds.heatingCostTracker, { id, month, askedAt: now() })}
    />
  );
}

interface HeatingEfficiencyCardProps extends CardProps {
  isToday: boolean;
}

/** Leads to how soon the zone got warm the last time. */
export function HeatingEfficiencyCard({ id, currentPeriod, isToday }: HeatingEfficiencyCardProps) {
  const dispatch = useDispatch();
  const isOn = useStored(getConfigJS, "features:hfmStatus");
  const { period, failure } = useSelector((state: RootState) => getHeatingEfficiencyPeriod(state, { id }));
  useTrackView(hfmEventScreens.HFM_STATUS);
  const read = () => {
    if (isToday) dispatch(getHeatingEfficiency({ id }));
  };
  useFresh(read, { subject: `${id} ${currentPeriod} ${isToday}`, failure });
  if (!isToday || !isOn || !period || failure) return null;
  const open = () => {
    dispatch(trackAction(hfmEventScreens.HFM_STATUS, hfmEventActions.TAP_HEATING_EFFICIENCY));
    void corvelNavigate.push(screenIds.hfmInfo, { id, currentPeriod });
  };
  return (
    <View style={styles.card}>
      <CardCell
        text={messages.efficiencyText}
        subtext={messages.efficiencySubtext}
        iconLeft="TICK_GREEN"
        backgroundColor={theme.colors.chalk}
        onPress={open}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { paddingTop: size.ss8 } });
