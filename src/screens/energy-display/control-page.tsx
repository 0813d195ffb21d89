/*
 * Decides which page an energy display gets and runs the one with its meters. `readKind` sorts the
 * display from the store, and `EnergyDisplay` turns the result into the page for removal, the
 * offline page or `Meters`. `Meters` holds the chosen meter, period and unit and a count of
 * refreshes, and passes them down to the status, the budget and the history. A change of meter or
 * period gives `History` a new key and so a fresh start, while a change of unit leaves it in
 * place.
 */
import isEqual from "lodash/isEqual";
import { DateTime } from "luxon";
import { useContext, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Switch } from "@/components/switch/switch";
import { TopTabBar } from "@/components/tabs/top-tab-bar";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds as screens } from "@/navigation/screen-ids";
import { CIRCUMSTANCE_VALUES } from "@/nodes/energy/energy-display";
import { landscapeHorizontalMargin, portraitHorizontalMargin } from "@/parts/history/chart-geometry";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { DeviceOffline } from "@/parts/support/device-offline";
import { trackAction } from "@/state/analytics/actions";
import { getConfigText } from "@/state/config/selectors";
import {
  CAD_METER_TYPES,
  eventIds,
  type MeterType,
  Periods,
  screenIds,
  timeSelectorViewTypes,
  typeSelectorViewTypes,
  typeViewTypes,
} from "@/state/energy-display/constants";
import { getMeterId, getMeterRAGStatus, isMeterInvalid } from "@/state/energy-display/selectors";
import { getCADBudgetEnabled } from "@/state/feature-flags/selectors";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { useNodePoll } from "@/state/nodes/use-node-poll";
import { getIsOpen } from "@/state/permissions/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatLongDate } from "@/texts/dates";
import { TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";
import { BudgetStatus } from "./budget-status";
import { CADMovedOut } from "./cad-moved-out";
import { History } from "./history";
import { pageMessages as messages } from "./messages";
import { MovedOut } from "./moved-out";
import { SetBudgetCard } from "./set-budget-card";
import { Status } from "./status";

const titles = { ELECTRICITY: messages.electricity, GAS: messages.gas };
/** How often a meter is read while it shows, in milliseconds. */
const intervals: Record<MeterType, number> = { ELECTRICITY: 10_000, GAS: 60_000 };
/**
 * Matched by position with `timeSelectorViewTypes`, so the order of both has to be the same.
 */
const periodNames = [messages.day, messages.week, messages.month, messages.year];
const periodEvents = {
  DAY: eventIds.tapDayView,
  WEEK: eventIds.tapWeekView,
  MONTH: eventIds.tapMonthView,
  YEAR: eventIds.tapYearView,
};

/** Of the switch between pounds and kWh, on the smallest phones. */
const LEAST_WIDTH = 96;

/** Budgets are a part of the app only where the service knows them. */
function Budget({ id, type, period }: { id: string; type: MeterType; period: keyof typeof Periods }) {
  const isOn = useSelector(getCADBudgetEnabled);
  const ragStatus = useStored(getMeterRAGStatus, type);
  // Nobody is invited to do what they may not do.
  const isInvited = useStored(getIsOpen, HOME_DEVICE_SETTINGS);
  // The hook has to stay on the left of `&&`. On the right it would be skipped whenever the rating
  // isn't valid, and React needs the same hooks in each render.
  const hasBudget = !useStored(isMeterInvalid, type) && ragStatus.elementValidity === "VALID";
  return (
    <>
      {isOn && hasBudget && <BudgetStatus ragStatus={ragStatus} currentTimeView={period} />}
      {isInvited && <SetBudgetCard id={id} isGas={type === CAD_METER_TYPES.GAS} />}
    </>
  );
}

/**
 * In the order of `CAD_METER_TYPES`, which is also the order of the tabs. A type without a meter
 * id is left out.
 */
const getMeterTypes = (state: RootState): MeterType[] =>
  Object.values(CAD_METER_TYPES).filter((type) => getMeterId(state, type) !== undefined);

interface MetersProps {
  /** Of the energy display. */
  id: string;
  /** Until when the history of a household that has moved can be seen. */
  historyAvailableUntil?: string;
}

/** What the meters measure now, and what they have measured. */
function Meters({ id, historyAvailableUntil }: MetersProps) {
  const dispatch = useDispatch();
  const types = useStored(getMeterTypes);
  const [chosen, setChosen] = useState<MeterType>();
  // A choice counts only as long as its meter is there; otherwise the first one is shown. With
  // only GAS left, a chosen ELECTRICITY gives GAS. Without meters it is ELECTRICITY, so that the
  // status and titles still have a type to go by.
  const type = (chosen && types.includes(chosen) ? chosen : types[0]) ?? CAD_METER_TYPES.ELECTRICITY;
  const meterId = useStored(getMeterId, type);
  const [period, setPeriod] = useState<keyof typeof Periods>(Periods.DAY);
  const [unit, setUnit] = useState<keyof typeof typeViewTypes>(typeViewTypes.GBP);
  // Only its change matters: each pull passes a new number to `History`.
  const [refreshes, setRefreshes] = useState(0);
  const isSideways = useIsSideways();
  const textOffset = useContext(TextSizeOffset);
  const movingHelp = useStored(getConfigText, "help:movingHome");
  // Hooks can't be skipped, so this runs before a meter is known, too. The interval follows the
  // meter in view: 10 seconds for electricity, 60 for gas.
  useNodePoll(meterId ?? "", intervals[type]);

  const choosePeriod = (index: number) => {
    // An index without an entry keeps the present period. The event is looked up by `next`,
    // because `period` holds the old value until the next render.
    const next = timeSelectorViewTypes[index]?.value ?? period;
    setPeriod(next);
    dispatch(trackAction(screenIds[type], periodEvents[next]));
  };
  const chooseUnit = (index: number) => {
    const next = typeSelectorViewTypes[index]?.value ?? unit;
    setUnit(next);
    dispatch(trackAction(screenIds[type], next === "GBP" ? eventIds.tapCostView : eventIds.tapKwhView));
  };
  // The settings are those of the display, so they get its id and not the meter's.
  const openSettings = () => void corvelNavigate.push(screens.cadSettings, { deviceId: id });
  const paddingHorizontal = isSideways ? landscapeHorizontalMargin : portraitHorizontalMargin;
  return (
    <ViewTracker name={screenIds[type]}>
      <Container>
        <Header
          title={messages.title}
          showLastUpdated
          a11yFocusOnTitle
          onOpenSettingsOverride={openSettings}
        />
        <Alert />
        {types.length > 1 && (
          <TopTabBar
            selectedIndex={types.indexOf(type)}
            tabItems={types.map((name) => ({ title: titles[name] }))}
            onChangeTab={(index) => setChosen(types[index])}
            qaName="cad"
          />
        )}
        <PullToRefresh onRefresh={() => setRefreshes(refreshes + 1)}>
          <WidthContainer style={[styles.page, { paddingHorizontal }]}>
            {historyAvailableUntil ? (
              <MovedOut historyAvailableUntil={historyAvailableUntil} url={movingHelp} type={type} />
            ) : (
              <>
                <Status type={type} />
                <Budget id={id} type={type} period={period} />
              </>
            )}
            {/* The meters can come some time after the display. */}
            {meterId && (
              <>
                <View style={styles.selectors}>
                  <View style={styles.periods}>
                    <Switch
                      tabs={timeSelectorViewTypes.map(({ label }) => label)}
                      a11yLabels={periodNames}
                      selectedIndex={timeSelectorViewTypes.findIndex(({ value }) => value === period)}
                      onTabChange={choosePeriod}
                    />
                  </View>
                  <View style={[styles.units, { minWidth: LEAST_WIDTH + 5 * textOffset }]}>
                    <Switch
                      tabs={typeSelectorViewTypes.map(({ label }) => label)}
                      a11yLabels={[messages.cost, [messages.usage, "kWh"]]}
                      selectedIndex={typeSelectorViewTypes.findIndex(({ value }) => value === unit)}
                      onTabChange={chooseUnit}
                    />
                  </View>
                </View>
                <History
                  key={`${meterId} ${period}`}
                  id={meterId}
                  type={type}
                  period={period}
                  unit={unit}
                  refreshes={refreshes}
                />
              </>
            )}
          </WidthContainer>
        </PullToRefresh>
      </Container>
    </ViewTracker>
  );
}

/**
 * With neither flag set the meters are shown. `hasMoved` with `until` means that the history can
 * still be seen, and without it that only removal is left.
 */
interface Kind {
  isOffline?: boolean;
  hasMoved?: boolean;
  /** When the history of a household that has moved ends. */
  until?: number;
}

/** The first that applies. A display whose household has moved counts as offline, too. */
function readKind(state: RootState, id: string): Kind | undefined {
  const display = getProductItemById(state, { id });
  // The display isn't in the store, which is not the same as offline; `EnergyDisplay` then keeps
  // to the last kind it knew.
  if (!display) return undefined;
  const { circumstance, historyAvailableUntil, online } = display.props;
  // Only an explicit false is offline. A display that hasn't reported `online` yet gets its normal
  // page.
  if (circumstance !== CIRCUMSTANCE_VALUES.CHANGE_OF_TENANCY) return { isOffline: online === false };
  const now = getCurrentTimeWithTimezone(state);
  // A missing date is read as 0, the start of 1970, and so has passed already.
  const end = DateTime.fromMillis(new Date(historyAvailableUntil ?? 0).getTime(), { zone: now.zone });
  // An end that has passed is dropped here, so whoever reads `until` needn't compare it with the
  // clock again. Milliseconds also keep the object plain for the comparison by `isEqual`.
  return { hasMoved: true, until: end > now ? end.toMillis() : undefined };
}

/** The page of the energy display. */
export function EnergyDisplay({ id }: { id: string }) {
  const present = useStored(readKind, id);
  // The page on which the user removes the display leads on by itself once that has gone.
  const [last, setLast] = useState(present);
  // State is set during the render, which React answers with another render at once. `readKind`
  // builds a new object each time, so a comparison by identity would never settle; `isEqual` ends
  // the loop. An absent display doesn't overwrite what was known.
  if (present && !isEqual(present, last)) setLast(present);
  // The empty object is for a display that was never found; it leads on to `Meters`.
  const { isOffline, hasMoved, until } = present ?? last ?? {};
  const zone = useStored((state) => getCurrentTimeWithTimezone(state).zoneName ?? "");
  // A household that has moved but whose history can still be seen passes both checks and reaches
  // `Meters` with a date.
  if (hasMoved && until === undefined) return <CADMovedOut id={id} />;
  if (isOffline) return <DeviceOffline id={id} />;
  // Written as a date in the home's time zone. If it stays undefined, `Meters` shows the status
  // and the budget in place of the notice about the move.
  const historyAvailableUntil =
    until === undefined ? undefined : formatLongDate(DateTime.fromMillis(until, { zone }));
  return <Meters id={id} historyAvailableUntil={historyAvailableUntil} />;
}

/**
 * With a basis of 0 the two switches share the row by 66 to 30, whatever their labels take. In a
 * row of 300 the gap is 12, and 288 would be split into 198 and 90; the least width then raises
 * the units to 96 and leaves 192 for the periods.
 */
const styles = StyleSheet.create({
  page: { gap: size.ss6, paddingVertical: size.ss8 },
  selectors: { flexDirection: "row", gap: "4%" },
  periods: { flexGrow: 66, flexBasis: 0 },
  units: { flexGrow: 30, flexBasis: 0 },
});
