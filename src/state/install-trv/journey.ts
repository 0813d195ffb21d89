import { screenIds } from "@/navigation/screen-ids";
import { type Chart, type JourneyContext, type JourneyEvent, update } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import * as actions from "./actions";
import type { TrvSetupChoices } from "./operations";
import { setUpActions } from "./set-up-actions";

interface Context extends JourneyContext, TrvSetupChoices {
  /** Whether the home has groups that the valve could join. */
  hasGroups: boolean;
  /** How many zones the valve could call for heat. */
  numberOfZones: number;
  /** What the last search has found. */
  newValveIds: readonly string[];
  /** Every valve that was set up since the journey was opened. */
  valveIds: readonly string[];
  /** The page from which the user asked how to reset a valve. */
  resetHelpFrom?: string;
}

const routeMap = {
  INTRO: screenIds.installTRVIntro,
  WIZARD: screenIds.installTRVWizard,
  FITTING: screenIds.installTRVFitting,
  ENTER_MOUNTING_MODE: screenIds.installTRVEnterMountingMode,
  MOUNTING_MODE_HELP: screenIds.installTRVMountingModeHelp,
  RESET_RADIATOR_VALVE_HELP: screenIds.installTRVResetRadiatorValveHelp,
  PAIRING_WITH_HUB: screenIds.installTRVPairingWithHub,
  HUB_PAIRING_HELP: screenIds.installTRVHubPairingHelp,
  SET_VALVE_NAME: screenIds.installTRVSetValveName,
  SET_ZONE: screenIds.installTRVSetZone,
  SET_HEAT_ON_DEMAND: screenIds.installTRVSetHeatOnDemand,
  SET_VALVE_POSITION: screenIds.installTRVSetValvePosition,
  SET_GROUP: screenIds.installTRVSetGroup,
  CONNECTED_TO_CORVEL: screenIds.installTRVConnectedToCorvel,
  CALIBRATION: screenIds.installTRVCalibration,
  CALIBRATION_HELP: screenIds.installTRVCalibrationHelp,
  CALIBRATION_SELECT: screenIds.installTRVCalibrationSelect,
  CALIBRATION_START: screenIds.installTRVCalibrationStart,
} as const;
type State = keyof typeof routeMap;

const NAMESPACE = "trv.install.";
const nameInAnalytics = (state: string) => state.toLowerCase().replaceAll("_", "-");
/** The name under which analytics knows a page of the journey. */
export const getAnalyticsScreenName = (state: string) => `${NAMESPACE}${nameInAnalytics(state)}`;

const to = (target: State) => ({ target, actions: "navigatePush" });
const backTo = (target: State) => ({ target, actions: "navigatePop" });
const leave = (way: string) => ({ target: "END_INSTALLATION", actions: way });

const hasZone = ({ numberOfZones }: Context) => numberOfZones > 0;
const hasZones = ({ numberOfZones }: Context) => numberOfZones > 1;
const entry = "trackScreenView";

/** Leads to the next valve, for which nothing is chosen yet. */
const ANOTHER = {
  target: "FITTING",
  actions: [
    update<Context>(() => ({
      newValveIds: [],
      selectedZoneId: undefined,
      selectedAutoboost: undefined,
      selectedGroupId: undefined,
    })),
    "beginInstallation",
    "navigatePopTo",
  ],
};

const helpWithReset = (from: State) => ({
  target: "RESET_RADIATOR_VALVE_HELP",
  actions: [update<Context>(() => ({ resetHelpFrom: from })), "navigatePush"],
});

const rememberValves = ({ valveIds }: Context, { deviceIds = [] }: JourneyEvent) => ({
  newValveIds: deviceIds as string[],
  valveIds: [...new Set([...valveIds, ...(deviceIds as string[])])],
});

/** The search for a valve goes on while the user reads what may help it. */
const pairing = {
  START_DISCOVERY: { actions: "startDiscovery" },
  STOP_DISCOVERY: { actions: "stopDiscovery" },
  CONTINUE: { actions: "searchForControls" },
  DISCOVERY_COMPLETE: { actions: update<Context>(rememberValves) },
};
const pairingStates: readonly string[] = [
  "PAIRING_WITH_HUB",
  "HUB_PAIRING_HELP",
  "RESET_RADIATOR_VALVE_HELP",
] satisfies State[];
const exit = "endPairing";

const chart: Chart<Context> = {
  id: "installTRV",
  initial: "INTRO",
  context: { dispatch: null, hasGroups: false, numberOfZones: 0, newValveIds: [], valveIds: [] },
  on: {
    TRACK: { actions: "trackUserAction" },
    OPEN_URL: { actions: "openURL" },
    UPDATE_CONTEXT: { actions: update<Context>((_, { payload }) => payload) },
  },
  states: {
    INTRO: { entry: ["beginInstallation", entry], on: { NEXT: to("WIZARD"), BACK: leave("navigatePop") } },
    WIZARD: { entry, on: { NEXT: to("FITTING"), BACK: backTo("INTRO") } },
    FITTING: { entry, on: { NEXT: to("ENTER_MOUNTING_MODE"), BACK: backTo("WIZARD") } },
    ENTER_MOUNTING_MODE: {
      entry,
      on: { NEXT: to("PAIRING_WITH_HUB"), HELP: to("MOUNTING_MODE_HELP"), BACK: backTo("FITTING") },
    },
    MOUNTING_MODE_HELP: {
      entry,
      on: { NEXT: helpWithReset("MOUNTING_MODE_HELP"), BACK: backTo("ENTER_MOUNTING_MODE") },
    },
    RESET_RADIATOR_VALVE_HELP: {
      entry,
      exit,
      on: {
        ...pairing,
        BACK: [
          {
            ...backTo("HUB_PAIRING_HELP"),
            guard: ({ resetHelpFrom }) => resetHelpFrom === "HUB_PAIRING_HELP",
          },
          backTo("MOUNTING_MODE_HELP"),
        ],
      },
    },
    PAIRING_WITH_HUB: {
      entry,
      exit,
      on: {
        ...pairing,
        NEXT: to("SET_VALVE_NAME"),
        HELP: to("HUB_PAIRING_HELP"),
        BACK: leave("navigatePopToInstallAnother"),
      },
    },
    HUB_PAIRING_HELP: {
      entry,
      exit,
      on: { ...pairing, HELP: helpWithReset("HUB_PAIRING_HELP"), BACK: backTo("PAIRING_WITH_HUB") },
    },
    SET_VALVE_NAME: {
      entry,
      on: {
        NEXT: [
          { ...to("SET_ZONE"), guard: hasZones },
          { ...to("SET_HEAT_ON_DEMAND"), guard: hasZone },
          to("SET_VALVE_POSITION"),
        ],
        BACK: backTo("PAIRING_WITH_HUB"),
      },
    },
    SET_ZONE: { entry, on: { NEXT: to("SET_HEAT_ON_DEMAND"), BACK: backTo("SET_VALVE_NAME") } },
    SET_HEAT_ON_DEMAND: {
      entry,
      on: {
        NEXT: to("SET_VALVE_POSITION"),
        CONTINUE: to("SET_VALVE_POSITION"),
        BACK: [{ ...backTo("SET_ZONE"), guard: hasZones }, backTo("SET_VALVE_NAME")],
      },
    },
    SET_VALVE_POSITION: {
      entry,
      on: {
        NEXT: [{ ...to("SET_GROUP"), guard: ({ hasGroups }) => hasGroups }, to("CONNECTED_TO_CORVEL")],
        BACK: [{ ...backTo("SET_HEAT_ON_DEMAND"), guard: hasZone }, backTo("SET_VALVE_NAME")],
      },
    },
    SET_GROUP: {
      entry,
      on: {
        NEXT: to("CONNECTED_TO_CORVEL"),
        CONTINUE: to("CONNECTED_TO_CORVEL"),
        BACK: backTo("SET_VALVE_POSITION"),
      },
    },
    // From here on the valve is on its radiator, and is to heat.
    CONNECTED_TO_CORVEL: {
      entry: ["endMounting", entry],
      on: { NEXT: to("CALIBRATION"), POP_BACK: ANOTHER },
    },
    CALIBRATION: {
      entry,
      on: {
        NEXT: to("CALIBRATION_SELECT"),
        HELP: to("CALIBRATION_HELP"),
        BACK: leave("navigatePopToInstallAnother"),
      },
    },
    CALIBRATION_HELP: { entry, on: { BACK: backTo("CALIBRATION") } },
    CALIBRATION_SELECT: {
      entry,
      on: {
        NEXT: to("CALIBRATION_START"),
        CONTINUE: leave("navigatePopToRoot"),
        POP_BACK: ANOTHER,
        BACK: backTo("CALIBRATION"),
      },
    },
    CALIBRATION_START: { entry, on: { NEXT: leave("navigatePopToRoot") } },
    END_INSTALLATION: { type: "final", entry: "endInstallation" },
  },
};

type Choices = Pick<Context, "selectedZoneId" | "selectedAutoboost" | "selectedGroupId" | "valveIds">;

/** Sets up a new radiator valve, and the next ones. */
export const valves = defineJourney<Context, Choices>(chart, {
  entry: screenIds.installTRVIntro,
  routeMap,
  namespace: NAMESPACE,
  screenNames: Object.fromEntries(Object.keys(chart.states).map((state) => [state, nameInAnalytics(state)])),
  getProps: ({ selectedZoneId, selectedAutoboost, selectedGroupId, valveIds }) => ({
    selectedZoneId,
    selectedAutoboost,
    selectedGroupId,
    valveIds,
  }),
  actions: {
    ...setUpActions,
    startDiscovery: ({ dispatch }, { resolve, reject }) =>
      dispatch?.(actions.startDiscovery(resolve, reject)),
    endPairing({ dispatch }, _, { state }) {
      if (pairingStates.includes(state)) return;
      dispatch?.(actions.stopDiscovery());
      dispatch?.(actions.stopSearchForTrvControls());
    },
  },
});
