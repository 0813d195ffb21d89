import { memo, useCallback, useState, useSyncExternalStore } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { costTrackerBarMessages } from "@/parts/heating/cost-messages";
import { useZone } from "@/parts/heating-costs/use-zone";
import { windowSize } from "@/phone/window";
import { requestAlert } from "@/state/alerts/actions";
import { getInsights, getSavingsTargets } from "@/state/heating-costs/actions";
import { INSIGHTS_SOURCE } from "@/state/heating-costs/constants";
import { fromMonthKey, getStartOfMonth } from "@/state/heating-costs/months";
import { getHaveSavingsTargetsFailed, getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import { TRACKING_SCREEN_NAME } from "@/state/heating-costs/tracking";
import { getHomeZone } from "@/state/hub/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { Budget } from "./budget";
import { BudgetPicker } from "./budget-picker";
import { Figures } from "./figures";
import { PageCarousel } from "./page-carousel";
import { listPages } from "./tracker-pages";
import { useBreakdownFigures } from "./use-breakdown-figures";

/** The budget that the user chooses. Each time the choice starts anew. */
function useBudgetChoice() {
  const { getState, dispatch } = useStore<RootState>();
  const [choice, setChoice] = useState({ month: 0, turn: 0, isOpen: false });
  const open = useCallback(
    (month: number) => {
      const reason = getMissingRight(getState());
      if (reason) dispatch(requestAlert({ text: reason }));
      else setChoice(({ turn }) => ({ month, turn: turn + 1, isOpen: true }));
    },
    [getState, dispatch],
  );
  const close = () => setChoice((before) => ({ ...before, isOpen: false }));
  return { choice, open, close };
}

interface MonthsProps {
  /** The heating product. */
  id: string;
  timezone: string;
  /** The month to begin with, as "2024-11", if it has a page. */
  first?: string;
}

/** A page for each month. */
function Months({ id, timezone, first }: MonthsProps) {
  const pages = listPages(useSelector(getHeatingCostsMonths), timezone);
  const [chosen, setChosen] = useState(() => first && fromMonthKey(first, timezone));
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const { choice, open, close } = useBudgetChoice();
  const shown = pages.find((page) => page === chosen) ?? getStartOfMonth(timezone);
  const wayTo = (page?: number) => (page === undefined ? undefined : () => setChosen(page));
  return (
    <>
      <PageCarousel
        pages={pages}
        shown={shown}
        onShow={setChosen}
        width={width}
        render={(page) => {
          const place = pages.indexOf(page);
          const [before, after] = [pages[place - 1], pages[place + 1]];
          return (
            <Budget
              // Where a page has got a neighbour, it gets a way there.
              key={`${before} ${after}`}
              id={id}
              currentMonth={page}
              screenWidth={width}
              onBudgetPress={open}
              onLeftArrowPress={wayTo(before)}
              onRightArrowPress={wayTo(after)}
            />
          );
        }}
      />
      {choice.turn > 0 && (
        <BudgetPicker
          key={choice.turn}
          month={choice.month}
          timezone={timezone}
          isOpen={choice.isOpen}
          onClose={close}
        />
      )}
    </>
  );
}

const openSettings = () => void corvelNavigate.push(screenIds.heatingCostTrackerSettings);

interface HeatingCostTrackerProps {
  /** The heating product. */
  id?: string;
  /** The month to open, as "2024-11". */
  month?: string;
  /** When that was asked for. Whoever asks again gets there again, whatever was looked at meanwhile. */
  askedAt?: number;
}

/** What heating costs the home, month by month, against its budgets. */
export const HeatingCostTracker = memo(function HeatingCostTracker(props: HeatingCostTrackerProps) {
  const { month, askedAt } = props;
  const dispatch = useDispatch();
  const id = useZone(props.id);
  const timezone = useSelector(getHomeZone);
  useTrackView(TRACKING_SCREEN_NAME);
  useBreakdownFigures(id);
  const read = () => {
    dispatch(getSavingsTargets());
    dispatch(getInsights({ source: INSIGHTS_SOURCE }));
  };
  useFresh(read, { failure: useSelector(getHaveSavingsTargetsFailed) });
  return (
    <Container>
      <Header
        title={costTrackerBarMessages.heatingCostTracker}
        a11yFocusOnTitle
        onOpenSettingsOverride={openSettings}
      />
      <Alert />
      <Figures id={id}>
        <Months key={`${month} ${askedAt}`} id={id} timezone={timezone} first={month} />
      </Figures>
      <Toaster />
    </Container>
  );
});
