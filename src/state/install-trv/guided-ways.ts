import pick from "lodash/pick";
import { type ChartState, type JourneyContext, type JourneyEvent, update } from "@/state/journeys/chart";
import type { Adaptor } from "./actions";
import type { State } from "./guided-pages";

export interface Answers {
  /** What the radiator has. A screw thread takes more questions until the adaptor is known. */
  valveShape?: Exclude<Adaptor, "M28">;
  /** How far the M30 adaptor goes on to the screw thread. */
  valvePosition?: "ON_TOP_OF_SCREW_THREAD" | "OVER_SCREW_THREAD";
  valveFit?: "TIGHT" | "LOOSE";
}

interface Fitting {
  adaptor: Adaptor;
  /** The page on which it is chosen. */
  from: State;
  /** Whether the adaptor comes with the valve. */
  isIncluded?: boolean;
}
/** The ways to fit a valve. The M30 adaptor has two. */
const fittings = {
  M30: { adaptor: "M30", from: "ADAPTOR_GUIDE_POSITION", isIncluded: true },
  ANGLED_M30: { adaptor: "M30", from: "ADAPTOR_GUIDE_FIT", isIncluded: true },
  M28: { adaptor: "M28", from: "ADAPTOR_GUIDE_FIT" },
  RA: { adaptor: "RA", from: "VALVE_SHAPE", isIncluded: true },
  GIACOMINI: { adaptor: "GIACOMINI", from: "VALVE_SHAPE" },
  CALEFFI: { adaptor: "CALEFFI", from: "VALVE_SHAPE" },
} as const satisfies Record<string, Fitting>;
type FittingName = keyof typeof fittings;
const fittingNames = Object.keys(fittings) as FittingName[];

export interface Context extends JourneyContext, Answers {
  /** The first generation of hubs knows no valves. */
  isHubTavik1: boolean;
  /** Whether there is a choice of zones that the valve could call for heat. */
  hasMultipleZones: boolean;
  canEnableHeatOnDemand: boolean;
  adaptor?: Adaptor;
  fitting?: FittingName;
  numberOfTRVs: number;
  numberOfOtherDevices: number;
  /** The valves among what was found. */
  newValveIds: readonly string[];
}

/** How every search begins. */
export const nothingFound = { numberOfTRVs: 0, numberOfOtherDevices: 0, newValveIds: [] };
const nothingChosen = {
  valveShape: undefined,
  valvePosition: undefined,
  valveFit: undefined,
  adaptor: undefined,
  fitting: undefined,
};

export const to = (target: State) => ({ target, actions: "navigatePush" });
export const backTo = (target: State) => ({ target, actions: "navigatePop" });
const toModal = (target: State) => ({ target, actions: "navigateShowModal" });
const closeTo = (target: State) => ({ target, actions: "navigateDismissModal" });
const leave = (way: string) => ({ target: "END_INSTALLATION", actions: way });
/** Opens a web page, or lets analytics know of a press that leads to no other page. */
const INFORM = { actions: ["openURL", "trackPress"] };

/** Crash reports tell the answers by which the adaptor was chosen. */
const noteAnswer = update<Context>((_, event) =>
  pick(event as Answers, ["valveShape", "valvePosition", "valveFit"]),
);
const isAnswer = (answer: Answers) => (_: Context, event: JourneyEvent) =>
  Object.entries(answer).every(([question, value]) => event[question] === value);

/** Leads to what the user needs for the radiator, once that is known. */
const choose = (fitting: FittingName, answer: Answers) => {
  const { adaptor, isIncluded = false }: Fitting = fittings[fitting];
  return {
    target: isIncluded ? `${fitting}_OVERVIEW` : `${fitting}_NOT_INCLUDED`,
    guard: isAnswer(answer),
    actions: [noteAnswer, update<Context>(() => ({ adaptor, fitting })), "setAdaptor", "navigatePush"],
  };
};

type Ways = NonNullable<ChartState<Context>["on"]>;

export const hasValves = ({ numberOfTRVs }: Context) => numberOfTRVs > 0;

/** From the adaptor to the batteries. */
function fittingWays(fitting: FittingName): Partial<Record<State, Ways>> {
  const { from, isIncluded = false }: Fitting = fittings[fitting];
  const overview: State = `${fitting}_OVERVIEW`;
  const fit: State = `FIT_${fitting}`;
  const notIncluded = `${fitting}_NOT_INCLUDED` as State;
  return {
    ...(!isIncluded && { [notIncluded]: { NEXT: to(overview), MORE_INFO: INFORM, BACK: backTo(from) } }),
    [overview]: { NEXT: to(fit), BACK: backTo(isIncluded ? from : notIncluded) },
    [fit]: {
      NEXT: to("INSERT_BATTERIES"),
      BACK: backTo(overview),
      ...(fitting === "M28" && { HELP: to("M28_WONT_ATTACH") }),
    },
  };
}

/** For a radiator that takes none of the adaptors. */
const otherValveTypes = (before: State): Ways => ({
  MORE_INFO: INFORM,
  EXIT: leave("navigatePopToInstallAnother"),
  BACK: backTo(before),
});

/** Until the old control is off the radiator. */
const preparation: Partial<Record<State, Ways>> = {
  INTRO: { NEXT: to("IN_THE_BOX"), BACK: leave("navigatePop") },
  NOT_SUPPORTED: { BACK: leave("navigatePop") },
  IN_THE_BOX: { NEXT: to("BEFORE_YOU_START"), BACK: backTo("INTRO") },
  BEFORE_YOU_START: { NEXT: to("REMOVE_OLD_CONTROL"), MORE_INFO: INFORM, BACK: backTo("IN_THE_BOX") },
  REMOVE_OLD_CONTROL: {
    NEXT: to("VALVE_PIN_CHECK"),
    HELP: to("REMOVE_OLD_CONTROL_HELP"),
    BACK: backTo("BEFORE_YOU_START"),
  },
  REMOVE_OLD_CONTROL_HELP: { MORE_INFO: INFORM, CLOSE: backTo("REMOVE_OLD_CONTROL") },
  VALVE_PIN_CHECK: {
    NEXT: to("VALVE_SHAPE"),
    MORE_INFO: toModal("VALVE_PIN_CHECK_MORE_INFO"),
    IS_STUCK: toModal("VALVE_PIN_CHECK_STUCK_HELP"),
    BACK: backTo("REMOVE_OLD_CONTROL"),
  },
  VALVE_PIN_CHECK_MORE_INFO: { CLOSE: closeTo("VALVE_PIN_CHECK") },
  VALVE_PIN_CHECK_STUCK_HELP: { MORE_INFO: INFORM, CLOSE: closeTo("VALVE_PIN_CHECK") },
};

const adaptorChoice: Partial<Record<State, Ways>> = {
  VALVE_SHAPE: {
    NEXT: [
      {
        target: "ADAPTOR_GUIDE_SCREW_THREAD",
        guard: isAnswer({ valveShape: "M30" }),
        actions: [noteAnswer, "navigatePush"],
      },
      choose("RA", { valveShape: "RA" }),
      choose("GIACOMINI", { valveShape: "GIACOMINI" }),
      choose("CALEFFI", { valveShape: "CALEFFI" }),
    ],
    HELP: to("OTHER_VALVE_TYPES"),
    BACK: backTo("VALVE_PIN_CHECK"),
  },
  OTHER_VALVE_TYPES: otherValveTypes("VALVE_SHAPE"),
  ADAPTOR_GUIDE_SCREW_THREAD: {
    NEXT: to("ADAPTOR_GUIDE_POSITION"),
    IS_STUCK: { target: "NO_SCREW_THREAD", actions: [noteAnswer, "navigatePush"] },
    BACK: backTo("VALVE_SHAPE"),
  },
  NO_SCREW_THREAD: otherValveTypes("ADAPTOR_GUIDE_SCREW_THREAD"),
  ADAPTOR_GUIDE_POSITION: {
    NEXT: [
      choose("M30", { valvePosition: "ON_TOP_OF_SCREW_THREAD" }),
      { target: "ADAPTOR_GUIDE_FIT", actions: [noteAnswer, "navigatePush"] },
    ],
    BACK: backTo("ADAPTOR_GUIDE_SCREW_THREAD"),
  },
  ADAPTOR_GUIDE_FIT: {
    NEXT: [choose("ANGLED_M30", { valveFit: "TIGHT" }), choose("M28", { valveFit: "LOOSE" })],
    BACK: backTo("ADAPTOR_GUIDE_POSITION"),
  },
  ...Object.assign({}, ...fittingNames.map(fittingWays)),
  M28_WONT_ATTACH: otherValveTypes("FIT_M28"),
};

const power: Partial<Record<State, Ways>> = {
  INSERT_BATTERIES: {
    NEXT: to("CHECK_THE_SCREEN"),
    BACK: fittingNames.map((name) => ({
      ...backTo(`FIT_${name}`),
      guard: ({ fitting }) => fitting === name,
    })),
  },
  CHECK_THE_SCREEN: {
    NEXT: to("FIT_ONTO_RADIATOR"),
    // A valve that was reset joins anew.
    HELP: { target: "RESET_INSTRUCTIONS", actions: [update<Context>(() => nothingFound), "navigatePush"] },
    BACK: backTo("INSERT_BATTERIES"),
  },
  RESET_INSTRUCTIONS: { BACK: backTo("CHECK_THE_SCREEN") },
  FIT_ONTO_RADIATOR: {
    // The hub doesn't find a valve again that has joined already, and only needs its control.
    NEXT: [{ ...to("FINDING_CONTROLS"), guard: hasValves }, to("DISCOVERY")],
    BACK: backTo("CHECK_THE_SCREEN"),
  },
};

export const isFound = (context: Context) => hasValves(context) || context.numberOfOtherDevices > 0;
export const hasZones = ({ hasMultipleZones }: Context) => hasMultipleZones;
export const hasZone = ({ canEnableHeatOnDemand }: Context) => canEnableHeatOnDemand;

const COMPLETION: Ways = {
  EXIT: leave("navigatePopToRoot"),
  INSTALL_ANOTHER: {
    target: "BEFORE_YOU_START",
    actions: [
      update<Context>(() => ({ ...nothingChosen, ...nothingFound })),
      "beginInstallation",
      "navigatePopTo",
    ],
  },
};

const closing: Partial<Record<State, Ways>> = {
  NO_DEVICE_FOUND: {
    NEXT: { target: "DISCOVERY", actions: "navigatePop" },
    HELP: to("CHECK_THE_SCREEN_AGAIN"),
    MORE_INFO: INFORM,
    // The page before is the search, to which "Try again" leads.
    BACK: { target: "FIT_ONTO_RADIATOR", actions: "navigatePopTo" },
  },
  CHECK_THE_SCREEN_AGAIN: {
    NEXT: backTo("NO_DEVICE_FOUND"),
    HELP: to("RESET_INSTRUCTIONS_AGAIN"),
    BACK: backTo("NO_DEVICE_FOUND"),
  },
  RESET_INSTRUCTIONS_AGAIN: { BACK: backTo("CHECK_THE_SCREEN_AGAIN") },
  SELECT_ZONE: {
    NEXT: [{ ...to("ENABLE_HEAT_ON_DEMAND"), guard: hasZone }, to("COMPLETE")],
    // A valve without a zone has nothing to call for heat.
    CONTINUE: to("COMPLETE"),
  },
  ENABLE_HEAT_ON_DEMAND: {
    NEXT: to("COMPLETE"),
    MORE_INFO: INFORM,
    BACK: { ...backTo("SELECT_ZONE"), guard: hasZones },
  },
  COMPLETE: {
    ...COMPLETION,
    TRACK_MAC_VALVE_TYPE: { actions: "trackValveType" },
  },
  COMPLETE_OTHER_DEVICES: COMPLETION,
};

/** What the user can do on each page, besides the search for the valve. */
export const ways = { ...preparation, ...adaptorChoice, ...power, ...closing };
