/*
 * Leads the user through fitting, pairing and naming a radiator valve, then through its zone,
 * position and group to the calibration. The chart holds the pages and the ways between them, and
 * the context carries the user's choices, the valves found and what the home offers, by which
 * guards skip pages that don't apply. The pages send events: a transition updates the context,
 * moves the screen stack and changes the state together. The search spans three pages and ends
 * when the user leaves them. The choices are saved on reaching CONNECTED_TO_CORVEL, from where the
 * journey can start over for another valve.
 */
import mapValues from "lodash/mapValues";
import { screenIds } from "@/navigation/screen-ids";
import { type JourneyContext, type JourneyEvent, update } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import type { RoutedChart } from "@/state/journeys/routed-chart";
import { nameByState } from "@/state/valves/tracking";
import * as actions from "./actions";
import { setUpActions } from "./set-up-actions";

/**
 * `newValveIds` is replaced by each completed search, while `valveIds` only grows, so that the
 * calibration still knows the valves set up earlier.
 */
interface Context extends JourneyContext, actions.TrvSetupChoices {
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

/** What each page is given. */
type Choices = Pick<Context, "selectedZoneId" | "selectedAutoboost" | "selectedGroupId" | "valveIds">;

/**
 * Used both for the journey and for `getAnalyticsScreenName`, so that the two agree:
 * CONNECTED_TO_CORVEL becomes "trv.install.connected-to-corvel".
 */
const NAMESPACE = "trv.install.";
/** The name under which analytics knows a page of the journey. */
export const getAnalyticsScreenName = (state: string) => `${NAMESPACE}${nameByState(state)}`;

/**
 * Pairs the next state with the matching move of the screen stack. If one changed without the
 * other, the screen shown would no longer belong to the state.
 */
const to = (target: string) => ({ target, actions: "navigatePush" });
const backTo = (target: string) => ({ target, actions: "navigatePop" });
/**
 * Ends the journey. `way` names the navigation action, which decides how far back the screens go.
 */
const leave = (way: string) => ({ target: "END_INSTALLATION", actions: way });

const hasZone = ({ numberOfZones }: Context) => numberOfZones > 0;
/**
 * One zone leaves nothing to choose: with `numberOfZones` at 1, `hasZone` holds and this does not,
 * so SET_ZONE is skipped but heat on demand is still offered. Where both guards stand in one list
 * this one comes first, as `hasZone` also holds for two zones.
 */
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

/**
 * Two pages open the same help, so the one that asked is noted before the push, and BACK can
 * return to it.
 */
const helpWithReset = (from: string) => ({
  target: "RESET_RADIATOR_VALVE_HELP",
  actions: [update<Context>(() => ({ resetHelpFrom: from })), "navigatePush"],
});

/**
 * A valve found twice is kept once, in the order of its first appearance: ["attic"] and then
 * ["attic", "cellar"] give ["attic", "cellar"]. An event without ids empties `newValveIds` and
 * leaves `valveIds` as it was.
 */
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
/**
 * Has to name each state that uses `pairing` and the exit below. If one were missing here, moving
 * to it would stop the search that it should keep running.
 */
const pairingStates: readonly string[] = [
  "PAIRING_WITH_HUB",
  "HUB_PAIRING_HELP",
  "RESET_RADIATOR_VALVE_HELP",
];
const exit = "endPairing";

/**
 * Transitions in a list are tried in order, so the one without a guard comes last as the fallback.
 * The ways back repeat the guards of the ways forward, so that a page skipped on the way in is
 * skipped on the way out too. The events at the top level are open to every page, as they leave
 * the state as it is.
 */
const chart: RoutedChart<Context, Choices> = {
  id: "installTRV",
  initial: "INTRO",
  context: { dispatch: null, hasGroups: false, numberOfZones: 0, newValveIds: [], valveIds: [] },
  on: {
    TRACK: { actions: "trackUserAction" },
    OPEN_URL: { actions: "openURL" },
    UPDATE_CONTEXT: { actions: update<Context>((_, { payload }) => payload) },
  },
  states: {
    INTRO: {
      screen: screenIds.installTRVIntro,
      entry: ["beginInstallation", entry],
      on: { NEXT: to("WIZARD"), BACK: leave("navigatePop") },
    },
    WIZARD: { screen: screenIds.installTRVWizard, entry, on: { NEXT: to("FITTING"), BACK: backTo("INTRO") } },
    FITTING: {
      screen: screenIds.installTRVFitting,
      entry,
      on: { NEXT: to("ENTER_MOUNTING_MODE"), BACK: backTo("WIZARD") },
    },
    ENTER_MOUNTING_MODE: {
      screen: screenIds.installTRVEnterMountingMode,
      entry,
      on: { NEXT: to("PAIRING_WITH_HUB"), HELP: to("MOUNTING_MODE_HELP"), BACK: backTo("FITTING") },
    },
    MOUNTING_MODE_HELP: {
      screen: screenIds.installTRVMountingModeHelp,
      entry,
      on: { NEXT: helpWithReset("MOUNTING_MODE_HELP"), BACK: backTo("ENTER_MOUNTING_MODE") },
    },
    RESET_RADIATOR_VALVE_HELP: {
      screen: screenIds.installTRVResetRadiatorValveHelp,
      entry,
      exit,
      on: {
        ...pairing,
        BACK: [
          {
            ...backTo("HUB_PAIRING_HELP"),
            // Anything else falls through to MOUNTING_MODE_HELP, the only other page that opens
            // this help.
            guard: ({ resetHelpFrom }) => resetHelpFrom === "HUB_PAIRING_HELP",
          },
          backTo("MOUNTING_MODE_HELP"),
        ],
      },
    },
    PAIRING_WITH_HUB: {
      screen: screenIds.installTRVPairingWithHub,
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
      screen: screenIds.installTRVHubPairingHelp,
      entry,
      exit,
      on: { ...pairing, HELP: helpWithReset("HUB_PAIRING_HELP"), BACK: backTo("PAIRING_WITH_HUB") },
    },
    SET_VALVE_NAME: {
      screen: screenIds.installTRVSetValveName,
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
    SET_ZONE: {
      screen: screenIds.installTRVSetZone,
      entry,
      on: { NEXT: to("SET_HEAT_ON_DEMAND"), BACK: backTo("SET_VALVE_NAME") },
    },
    SET_HEAT_ON_DEMAND: {
      screen: screenIds.installTRVSetHeatOnDemand,
      entry,
      on: {
        NEXT: to("SET_VALVE_POSITION"),
        CONTINUE: to("SET_VALVE_POSITION"),
        BACK: [{ ...backTo("SET_ZONE"), guard: hasZones }, backTo("SET_VALVE_NAME")],
      },
    },
    SET_VALVE_POSITION: {
      screen: screenIds.installTRVSetValvePosition,
      entry,
      on: {
        NEXT: [{ ...to("SET_GROUP"), guard: ({ hasGroups }) => hasGroups }, to("CONNECTED_TO_CORVEL")],
        BACK: [{ ...backTo("SET_HEAT_ON_DEMAND"), guard: hasZone }, backTo("SET_VALVE_NAME")],
      },
    },
    SET_GROUP: {
      screen: screenIds.installTRVSetGroup,
      entry,
      on: {
        NEXT: to("CONNECTED_TO_CORVEL"),
        CONTINUE: to("CONNECTED_TO_CORVEL"),
        BACK: backTo("SET_VALVE_POSITION"),
      },
    },
    // From here on the valve is on its radiator, and is to heat.
    CONNECTED_TO_CORVEL: {
      screen: screenIds.installTRVConnectedToCorvel,
      entry: ["endMounting", "saveChoices", entry],
      on: { NEXT: to("CALIBRATION"), POP_BACK: ANOTHER, TRY_AGAIN: { actions: "endMounting" } },
    },
    CALIBRATION: {
      screen: screenIds.installTRVCalibration,
      entry,
      on: {
        NEXT: to("CALIBRATION_SELECT"),
        HELP: to("CALIBRATION_HELP"),
        BACK: leave("navigatePopToInstallAnother"),
      },
    },
    CALIBRATION_HELP: {
      screen: screenIds.installTRVCalibrationHelp,
      entry,
      on: { BACK: backTo("CALIBRATION") },
    },
    CALIBRATION_SELECT: {
      screen: screenIds.installTRVCalibrationSelect,
      entry,
      on: {
        NEXT: to("CALIBRATION_START"),
        CONTINUE: leave("navigatePopToRoot"),
        POP_BACK: ANOTHER,
        BACK: backTo("CALIBRATION"),
      },
    },
    CALIBRATION_START: {
      screen: screenIds.installTRVCalibrationStart,
      entry,
      on: { NEXT: leave("navigatePopToRoot") },
    },
    END_INSTALLATION: { type: "final", entry: "endInstallation" },
  },
};

/**
 * Gives each state its analytics name from its key, so that a renamed state is also tracked under
 * a new name.
 */
const states = mapValues(chart.states, (state, name) => ({ ...state, trackedAs: nameByState(name) }));

/** Sets up a new radiator valve, and the next ones. */
export const valves = defineJourney<Context, Choices>(
  { ...chart, states },
  {
    entry: screenIds.installTRVIntro,
    namespace: NAMESPACE,
    // The pages see only these four values. What guides the journey, such as `numberOfZones` or
    // `resetHelpFrom`, is not passed on.
    getProps: ({ selectedZoneId, selectedAutoboost, selectedGroupId, valveIds }) => ({
      selectedZoneId,
      selectedAutoboost,
      selectedGroupId,
      valveIds,
    }),
    actions: {
      ...setUpActions,
      // Runs on entry to CONNECTED_TO_CORVEL, and so before POP_BACK can clear the choices for the
      // next valve.
      saveChoices: ({ dispatch, selectedZoneId, selectedAutoboost, selectedGroupId }) =>
        dispatch?.(actions.saveChoices({ selectedZoneId, selectedAutoboost, selectedGroupId })),
      // The callbacks come with the event, so the page that starts the search is the one to hear
      // of its outcome.
      startDiscovery: ({ dispatch }, { resolve, reject }) =>
        dispatch?.(actions.startDiscovery(resolve, reject)),
      // Runs on leaving any pairing page, where `state` is the one being entered. From
      // PAIRING_WITH_HUB to HUB_PAIRING_HELP it returns at once and the search goes on; to
      // SET_VALVE_NAME or out of the journey it stops both the search for devices and the one for
      // controls.
      endPairing({ dispatch }, _, { state }) {
        if (pairingStates.includes(state)) return;
        dispatch?.(actions.stopDiscovery());
        dispatch?.(actions.stopSearchForTrvControls());
      },
    },
  },
);
