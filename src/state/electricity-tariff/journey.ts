import type { UnknownAction } from "@reduxjs/toolkit";
import { TARIFFS } from "@/api/energy-tariffs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { GET_SUPPLIERS, putElectricityTariff } from "@/state/energy-tariffs/actions";
import type { ElectricityTariffEntry } from "@/state/energy-tariffs/tariff-body";
import {
  byWorkflow,
  type Effect,
  type JourneyContext,
  type Transitions,
  update,
} from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { namesOf } from "@/state/journeys/names";
import type { RoutedChart, RoutedState } from "@/state/journeys/routed-chart";
import type { Periods } from "./periods";

export const transitions = namesOf(
  "NEXT",
  "NEXT_WITHOUT_NAVIGATION",
  "BACK",
  "SINGLE_RATE",
  "MULTI_RATE",
  "AGILE_RATE",
  "OFFPEAK",
  "PEAK",
  "RETRY",
);

export interface TariffContext extends JourneyContext, Partial<ElectricityTariffEntry>, Partial<Periods> {
  /** Begins with the supplier. */
  skipLanding?: boolean;
  /** The charger is being set up, and that goes on afterwards. */
  isOnboarding?: boolean;
  /** Of the charger, if there is one. */
  id?: string;
  /** The supplier has a tariff whose price changes all the time. */
  isAgileRateEnabled?: boolean;
}
export const initialContext: TariffContext = { dispatch: () => undefined, offPeakPeriods: [] };

/** A service that the workflow of an action carries out. */
export const dispatchReduxActionAsService = (type: string) =>
  byWorkflow<TariffContext>(({ resolve, reject }): UnknownAction => ({ type, resolve, reject }));

type Ways = Readonly<Record<string, Transitions<TariffContext>>>;
interface PageProps {
  context: TariffContext;
}
type State = RoutedState<TariffContext, PageProps>;

/** What the user has entered on a page. */
const take = update<TariffContext>((_, { type: _type, ...entries }) => entries as Partial<TariffContext>);
const choose = (tariffType: string) =>
  update<TariffContext>(() => ({ tariffType, contractExpiry: undefined }));

/** To a page that may be open already, further down. It shows what has been entered by now. */
const to = (target: string) => ({ target, actions: [take, "navigatePushOrPop", "showEntries"] });
const OUT = { target: "FINISHED", actions: "leave" };
const skipsLanding = ({ skipLanding }: TariffContext) => skipLanding === true;
const isMulti = ({ tariffType }: TariffContext) => tariffType === TARIFFS.MULTI;

const ID = "evTariffEntryMachine";
/** Without a landing page, the page on which the journey begins shows the suppliers. */
const FIRST_SUPPLIER = `#${ID}.SUPPLIER_ENTRY.ON_FIRST_PAGE`;

const page = (back: string, on: Ways): State => ({ on: { BACK: to(back), ...on } });

const states: Record<string, State> = {
  ADD_YOUR_ENERGY_TARIFF: {
    screen: screenIds.evmcTariffConfig,
    on: { NEXT: to("SUPPLIER_ENTRY"), NEXT_WITHOUT_NAVIGATION: FIRST_SUPPLIER, BACK: OUT },
  },
  SUPPLIER_ENTRY: {
    initial: "ON_OWN_PAGE",
    states: {
      ON_OWN_PAGE: { screen: screenIds.evmcTariffConfigSupplierEntry, trackedAs: "SUPPLIER_ENTRY" },
      ON_FIRST_PAGE: { screen: screenIds.evmcTariffConfig, trackedAs: "SUPPLIER_ENTRY" },
    },
    entry: "trackScreenView",
    invoke: { src: "GET_ENERGY_SUPPLIERS" },
    on: {
      NEXT: to("TARIFF_ENTRY"),
      BACK: [{ guard: skipsLanding, ...OUT }, to("ADD_YOUR_ENERGY_TARIFF")],
    },
  },
  TARIFF_ENTRY: {
    screen: screenIds.evmcTariffConfigTariffEntry,
    ...page("SUPPLIER_ENTRY", {
      BACK: [{ guard: skipsLanding, ...to(FIRST_SUPPLIER) }, to("SUPPLIER_ENTRY")],
      SINGLE_RATE: { target: "SINGLE_PRICE", actions: [choose(TARIFFS.SINGLE), "navigatePushOrPop"] },
      MULTI_RATE: { target: "PEAK_PRICE", actions: [choose(TARIFFS.MULTI), "navigatePushOrPop"] },
      AGILE_RATE: { target: "AGILE_TARIFF", actions: [choose(TARIFFS.AGILE), "navigatePushOrPop"] },
    }),
  },

  SINGLE_PRICE: {
    screen: screenIds.evmcTariffConfigSinglePrice,
    ...page("TARIFF_ENTRY", { NEXT: to("EXPIRY_DATE") }),
  },
  TARIFF_SUMMARY: {
    screen: screenIds.evmcTariffConfigSummary,
    ...page("EXPIRY_DATE", { NEXT: to("PUT_TARIFF") }),
  },

  PEAK_PRICE: {
    screen: screenIds.evmcTariffConfigPeakPrice,
    ...page("TARIFF_ENTRY", { NEXT: to("OFF_PEAK_PRICE") }),
  },
  OFF_PEAK_PRICE: {
    screen: screenIds.evmcTariffConfigOffPeakPrice,
    ...page("PEAK_PRICE", { NEXT: to("OFF_PEAK_WHEN") }),
  },
  OFF_PEAK_WHEN: {
    screen: screenIds.evmcTariffConfigOffPeakWhen,
    ...page("OFF_PEAK_PRICE", { NEXT: to("EXPIRY_DATE") }),
  },
  MULTI_RATE_SUMMARY: {
    screen: screenIds.evmcTariffConfigMultiRateSummary,
    ...page("EXPIRY_DATE", {
      PEAK: to("CHANGE_PEAK_PRICE"),
      OFFPEAK: to("CHANGE_OFF_PEAK_PRICE"),
      NEXT: to("SYNC_TO_SCHEDULE_CONFIRMATION"),
    }),
  },
  // The same pages once more, from the summary and back to it.
  CHANGE_PEAK_PRICE: {
    screen: screenIds.evmcTariffConfigPeakPrice,
    ...page("MULTI_RATE_SUMMARY", { NEXT: to("MULTI_RATE_SUMMARY") }),
  },
  CHANGE_OFF_PEAK_PRICE: {
    screen: screenIds.evmcTariffConfigOffPeakPrice,
    ...page("MULTI_RATE_SUMMARY", { NEXT: to("CHANGE_OFF_PEAK_WHEN") }),
  },
  CHANGE_OFF_PEAK_WHEN: {
    screen: screenIds.evmcTariffConfigOffPeakWhen,
    ...page("CHANGE_OFF_PEAK_PRICE", { NEXT: to("MULTI_RATE_SUMMARY") }),
  },
  SYNC_TO_SCHEDULE_CONFIRMATION: {
    screen: screenIds.evmcTariffConfigSyncToScheduleConfirmation,
    ...page("MULTI_RATE_SUMMARY", { NEXT: to("PUT_TARIFF") }),
  },

  EXPIRY_DATE: {
    screen: screenIds.evmcTariffConfigExpiryDate,
    on: {
      NEXT: [{ guard: isMulti, ...to("MULTI_RATE_SUMMARY") }, to("TARIFF_SUMMARY")],
      BACK: [{ guard: isMulti, ...to("OFF_PEAK_WHEN") }, to("SINGLE_PRICE")],
    },
  },
  AGILE_TARIFF: {
    screen: screenIds.evmcTariffConfigAgileTariff,
    ...page("TARIFF_ENTRY", { NEXT: to("PUT_TARIFF") }),
  },

  PUT_TARIFF: {
    screen: screenIds.evmcTariffConfigLoading,
    invoke: {
      src: "PUT_TARIFF",
      onDone: { target: "COMPLETE", actions: "navigatePushOrPop" },
      onError: { target: "ERROR", actions: "navigatePushOrPop" },
    },
  },
  COMPLETE: { screen: screenIds.evmcTariffConfigComplete, on: { NEXT: OUT } },
  ERROR: {
    screen: screenIds.evmcTariffConfigError,
    on: { RETRY: { target: "PUT_TARIFF", actions: "navigatePushOrPop" }, NEXT: OUT },
  },
  FINISHED: { type: "final" },
};

export const evTariffEntryMachine: RoutedChart<TariffContext, PageProps> = {
  id: ID,
  initial: "ADD_YOUR_ENERGY_TARIFF",
  context: initialContext,
  states,
};

const leave: Effect<TariffContext> = ({ isOnboarding }) =>
  void (isOnboarding
    ? corvelNavigate.push(screenIds.evChargerNotifications, {}, { popGesture: false, isDismissable: false })
    : corvelNavigate.pop(screenIds.evmcTariffConfig));

/** A page that is open already was given what had been entered when it opened. */
const showEntries: Effect<TariffContext> = (context, _, { state }) => {
  const id = tariffEntry.routeMap[state];
  if (id && corvelNavigate.isScreenInStack(id)) void corvelNavigate.updateProps(id, { context });
};

/** Has the user enter the electricity tariff of the home, and saves it. */
export const tariffEntry = defineJourney<TariffContext, PageProps>(evTariffEntryMachine, {
  entry: screenIds.evmcTariffConfig,
  getProps: (context) => ({ context }),
  namespace: "ev-tariff-entry.",
  services: {
    GET_ENERGY_SUPPLIERS: dispatchReduxActionAsService(GET_SUPPLIERS),
    PUT_TARIFF: byWorkflow(({ resolve, reject }, context) => {
      const { tariffType = "", supplier = "", peakOrSinglePrice, offPeakPrice } = context;
      const { offPeakPeriods, contractExpiry } = context;
      const entry = { tariffType, supplier, peakOrSinglePrice, offPeakPrice, offPeakPeriods, contractExpiry };
      return putElectricityTariff({ ...entry, resolve, reject });
    }),
  },
  actions: {
    leave,
    showEntries,
  },
});
