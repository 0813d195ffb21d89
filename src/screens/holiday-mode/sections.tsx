import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { Selection } from "@/components/cell/selection-rows";
import { getConfig } from "@/state/config/selectors";
import {
  getHeatingProductIds,
  getHotWaterProductIds,
  getTRVProductIds,
} from "@/state/heating-control/selectors";
import { holidayModeMessages as messages } from "@/state/holiday-mode/messages";
import { getHolidaySchedule, getIsActive } from "@/state/holiday-mode/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { nameDay, nameShortDay, nameTime } from "./format-day";
import { DAY_SHARES } from "./product-control-date-picker";
import { HeatingZone, HotWater } from "./rows";

const NO_IDS: string[] = [];
const getValveIds = (state: RootState) =>
  getConfig(state, "features:trvHolidayMode") ? getTRVProductIds(state) : NO_IDS;

interface FactProps {
  label: MessageDescriptor;
  value: string;
  shortValue?: string;
}

const Fact = ({ label, value, shortValue }: FactProps) => (
  <Selection
    label={label}
    value={value}
    shortValue={shortValue}
    a11yMessage={[label, value]}
    hasKeyline={false}
    truncated={shortValue && DAY_SHARES}
  />
);

/** Every product with what it does, while the household is away or after that. */
function Products({ isLeaving = false }) {
  const heating = useSelector(getHeatingProductIds);
  const water = useSelector(getHotWaterProductIds);
  const valves = useSelector(getValveIds);
  const isMixed = heating.length > 0 && water.length > 0;
  return (
    <>
      {heating.length + water.length > 0 && (
        <View style={styles.section}>
          {valves.length > 0 && <CellSectionTitle>{messages.heatingSectionTitle}</CellSectionTitle>}
          {heating.map((id) => (
            <HeatingZone
              key={id}
              id={id}
              isLeaving={isLeaving}
              hasOfflineTopKeyline={heating.length > 1 || isMixed}
            />
          ))}
          {water.map((id) => (
            <HotWater
              key={id}
              id={id}
              isLeaving={isLeaving}
              hasOfflineTopKeyline={water.length > 1 || isMixed}
            />
          ))}
        </View>
      )}
      {valves.length > 0 && (
        <View style={styles.section}>
          <CellSectionTitle>{messages.trvSectionTitle}</CellSectionTitle>
          {valves.map((id) => (
            <HeatingZone key={id} id={id} isLeaving={isLeaving} hasOfflineTopKeyline={valves.length > 1} />
          ))}
        </View>
      )}
    </>
  );
}

interface MomentProps {
  /** As the home writes it. */
  moment?: string;
  dateLabel: MessageDescriptor;
  timeLabel: MessageDescriptor;
}

function Moment({ moment, dateLabel, timeLabel }: MomentProps) {
  if (!moment) return null;
  const date = new Date(moment);
  return (
    <>
      <Fact label={dateLabel} value={nameDay(date)} shortValue={nameShortDay(date)} />
      <Fact label={timeLabel} value={nameTime(date)} />
    </>
  );
}

const Start = () => (
  <Moment
    moment={useSelector(getHolidaySchedule)?.startDateTime}
    dateLabel={messages.startDate}
    timeLabel={messages.startTime}
  />
);

const End = () => (
  <Moment
    moment={useSelector(getHolidaySchedule)?.endDateTime}
    dateLabel={messages.endDate}
    timeLabel={messages.endTime}
  />
);

/** When the household leaves, or once it has left when it comes back, and what holds meanwhile. */
export function Leaving() {
  return (
    <>
      {useSelector(getIsActive) ? <End /> : <Start />}
      <Products isLeaving />
    </>
  );
}

/** When it comes back, and what each product goes back to. */
export function Returning() {
  return (
    <View style={styles.offsetBottom}>
      <End />
      <Products />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
  /** Room for the bar that lies over the end of the list. */
  offsetBottom: { marginBottom: 100 },
});
