/*
 * Lays out the pages of the guided set-up as a graph of states, from the introduction to the
 * closing pages, with the search itself left to the journey. Four groups are merged into one
 * record, and the journey adds the entry and exit effects to each page in it. What the user
 * answers is noted in the shared context, and later pages read it from there: the way back from
 * the batteries depends on the fitting, and the way on from the radiator on the valves found.
 * Targets are plain strings, so a renamed page has to be renamed in every transition that leads to
 * it.
 */
import { screenIds } from "@/navigation/screen-ids";
import { update } from "@/state/journeys/chart";
import { trackingScreenNames as names } from "@/state/valves/tracking";
import { choose, fittingNames, fittingPages } from "./guided-fittings";
import {
  backTo,
  type Context,
  hasValves,
  hasZone,
  hasZones,
  INFORM,
  isAnswer,
  leave,
  noteAnswer,
  nothingFound,
  type Page,
  to,
  type Ways,
} from "./guided-ways";

// The pages of the guided set-up, and what the user can do on each. Several may show one screen, each with a way back of its own.

const toModal = (target: string) => ({ target, actions: "navigateShowModal" });
/**
 * Counterpart of `toModal`. A page that was shown as a modal has to be dismissed, not popped, so
 * the two help pages of the pin check close this way, while the help for the old control is pushed
 * and closes with `backTo`.
 */
const closeTo = (target: string) => ({ target, actions: "navigateDismissModal" });

/** For a radiator that takes none of the adaptors. */
const otherValveTypes = (before: string): Ways => ({
  MORE_INFO: INFORM,
  EXIT: leave("navigatePopToInstallAnother"),
  BACK: backTo(before),
});

/** Until the old control is off the radiator. */
const preparation: Record<string, Page> = {
  INTRO: { trackedAs: names.INSTALL_INTRO, on: { NEXT: to("IN_THE_BOX"), BACK: leave("navigatePop") } },
  NOT_SUPPORTED: { trackedAs: names.INSTALL_NOT_SUPPORTED, on: { BACK: leave("navigatePop") } },
  IN_THE_BOX: {
    screen: screenIds.installTrvInTheBox,
    on: { NEXT: to("BEFORE_YOU_START"), BACK: backTo("INTRO") },
  },
  BEFORE_YOU_START: {
    screen: screenIds.installTrvBeforeYouStart,
    trackedAs: names.INSTALL_BEFORE_YOU_START,
    on: { NEXT: to("REMOVE_OLD_CONTROL"), MORE_INFO: INFORM, BACK: backTo("IN_THE_BOX") },
  },
  REMOVE_OLD_CONTROL: {
    screen: screenIds.installTrvRemoveOldControl,
    trackedAs: names.INSTALL_PREPARE_VALVE,
    on: {
      NEXT: to("VALVE_PIN_CHECK"),
      HELP: to("REMOVE_OLD_CONTROL_HELP"),
      BACK: backTo("BEFORE_YOU_START"),
    },
  },
  REMOVE_OLD_CONTROL_HELP: {
    screen: screenIds.installTrvRemoveOldControlHelp,
    trackedAs: names.INSTALL_PREPARE_VALVE_MORE,
    on: { MORE_INFO: INFORM, CLOSE: backTo("REMOVE_OLD_CONTROL") },
  },
  VALVE_PIN_CHECK: {
    screen: screenIds.installTrvValvePinCheck,
    on: {
      NEXT: to("VALVE_SHAPE"),
      MORE_INFO: toModal("VALVE_PIN_CHECK_MORE_INFO"),
      IS_STUCK: toModal("VALVE_PIN_CHECK_STUCK_HELP"),
      BACK: backTo("REMOVE_OLD_CONTROL"),
    },
  },
  VALVE_PIN_CHECK_MORE_INFO: {
    screen: screenIds.installTrvValvePinCheckMoreInfo,
    on: { CLOSE: closeTo("VALVE_PIN_CHECK") },
  },
  VALVE_PIN_CHECK_STUCK_HELP: {
    screen: screenIds.installTrvValvePinCheckStuckHelp,
    on: { MORE_INFO: INFORM, CLOSE: closeTo("VALVE_PIN_CHECK") },
  },
};

/**
 * Questions that narrow down the adaptor. The shape "M30" only says that there is a screw thread,
 * so it leads to more pages: "ON_TOP_OF_SCREW_THREAD" settles on M30, while another position is
 * noted and leads to the fit, where "TIGHT" gives ANGLED_M30 and "LOOSE" gives M28. The transition
 * without a guard has to stay last in its list, or it would take every answer. `fittingPages` has
 * to contain FIT_M28, to which the last page here goes back.
 */
const adaptorChoice: Record<string, Page> = {
  VALVE_SHAPE: {
    screen: screenIds.installTrvValveShape,
    on: {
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
  },
  OTHER_VALVE_TYPES: {
    screen: screenIds.installTrvOtherValveTypes,
    trackedAs: names.INSTALL_VALVE_SHAPE_OTHER,
    on: otherValveTypes("VALVE_SHAPE"),
  },
  ADAPTOR_GUIDE_SCREW_THREAD: {
    screen: screenIds.installTrvAdaptorGuideScrewThread,
    trackedAs: names.INSTALL_SCREWTHREAD_ADAPTOR_GUIDE,
    on: {
      NEXT: to("ADAPTOR_GUIDE_POSITION"),
      IS_STUCK: { target: "NO_SCREW_THREAD", actions: [noteAnswer, "navigatePush"] },
      BACK: backTo("VALVE_SHAPE"),
    },
  },
  NO_SCREW_THREAD: {
    screen: screenIds.installTrvOtherValveTypes,
    trackedAs: names.INSTALL_VALVE_SHAPE_OTHER,
    on: otherValveTypes("ADAPTOR_GUIDE_SCREW_THREAD"),
  },
  ADAPTOR_GUIDE_POSITION: {
    screen: screenIds.installTrvAdaptorGuidePosition,
    trackedAs: names.INSTALL_SCREWTHREAD_ADAPTOR_GUIDE,
    on: {
      NEXT: [
        choose("M30", { valvePosition: "ON_TOP_OF_SCREW_THREAD" }),
        { target: "ADAPTOR_GUIDE_FIT", actions: [noteAnswer, "navigatePush"] },
      ],
      BACK: backTo("ADAPTOR_GUIDE_SCREW_THREAD"),
    },
  },
  ADAPTOR_GUIDE_FIT: {
    screen: screenIds.installTrvAdaptorGuideFit,
    trackedAs: names.INSTALL_SCREWTHREAD_ADAPTOR_GUIDE,
    on: {
      NEXT: [choose("ANGLED_M30", { valveFit: "TIGHT" }), choose("M28", { valveFit: "LOOSE" })],
      BACK: backTo("ADAPTOR_GUIDE_POSITION"),
    },
  },
  ...fittingPages,
  M28_WONT_ATTACH: {
    screen: screenIds.installTrvOtherValveTypes,
    trackedAs: names.INSTALL_ADAPTOR_M28_WONT_ATTACH,
    on: otherValveTypes("FIT_M28"),
  },
};

/**
 * From the batteries to the valve on its radiator. The reset help empties what was found because
 * FIT_ONTO_RADIATOR decides by it: with `numberOfTRVs` still at 1 the user would go straight to
 * FINDING_CONTROLS, and with 0 the search for the valve starts again.
 */
const power: Record<string, Page> = {
  INSERT_BATTERIES: {
    screen: screenIds.installTrvInsertBatteries,
    trackedAs: names.INSTALL_POWER_INSERT_BATTERIES,
    on: {
      NEXT: to("CHECK_THE_SCREEN"),
      BACK: fittingNames.map((name) => ({
        ...backTo(`FIT_${name}`),
        // Every fitting page leads here, so the way back is one transition for each fitting name,
        // and the context picks among them. With `fitting` at "M28" only the one to FIT_M28
        // passes. While `fitting` is undefined none passes, as there is no fallback.
        guard: ({ fitting }) => fitting === name,
      })),
    },
  },
  CHECK_THE_SCREEN: {
    screen: screenIds.installTrvCheckTheScreen,
    trackedAs: names.INSTALL_POWER_CHECK_SCREEN,
    on: {
      NEXT: to("FIT_ONTO_RADIATOR"),
      // A valve that was reset joins anew.
      HELP: { target: "RESET_INSTRUCTIONS", actions: [update<Context>(() => nothingFound), "navigatePush"] },
      BACK: backTo("INSERT_BATTERIES"),
    },
  },
  RESET_INSTRUCTIONS: {
    screen: screenIds.installTrvCheckTheScreenResetInstructions,
    trackedAs: names.INSTALL_POWER_CHECK_SCREEN_RESET_VALVE,
    on: { BACK: backTo("CHECK_THE_SCREEN") },
  },
  FIT_ONTO_RADIATOR: {
    screen: screenIds.installTrvFitOntoRadiator,
    trackedAs: names.INSTALL_ADAPTOR_ATTACH_AND_CONNECT,
    on: {
      // The hub doesn't find a valve again that has joined already, and only needs its control.
      NEXT: [{ ...to("FINDING_CONTROLS"), guard: hasValves }, to("DISCOVERY")],
      BACK: backTo("CHECK_THE_SCREEN"),
    },
  },
};

/**
 * The keys are spelled out as undefined because an update changes only the keys it returns. One
 * left out would keep its value from the radiator before: `noteAnswer` picks just the answers that
 * an event carries, so an old `valveFit` would stay beside the new `valveShape`.
 */
const nothingChosen = {
  valveShape: undefined,
  valvePosition: undefined,
  valveFit: undefined,
  adaptor: undefined,
  fitting: undefined,
};
/**
 * Shared by both pages that end a set-up with something found. The next valve starts at
 * BEFORE_YOU_START, past the introduction, and needs both resets: the answers belong to the last
 * radiator, and a count left above 0 would make FIT_ONTO_RADIATOR skip the search.
 */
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

/**
 * Where the search ends, with or without a valve. "Try again" pops back to DISCOVERY, whose entry
 * clears the counts before the search runs anew. ENABLE_HEAT_ON_DEMAND goes back only if there is
 * a choice of zones, because otherwise the user came straight from the search and SELECT_ZONE was
 * never opened. SELECT_ZONE and COMPLETE have no way back at all. TRY_AGAIN on COMPLETE has no
 * target, so it repeats `endMounting` while the page stays.
 */
const closing: Record<string, Page> = {
  NO_DEVICE_FOUND: {
    screen: screenIds.installTrvNoDeviceFound,
    trackedAs: names.INSTALL_PAIRING_NO_DEVICE,
    on: {
      NEXT: { target: "DISCOVERY", actions: "navigatePop" },
      HELP: to("CHECK_THE_SCREEN_AGAIN"),
      MORE_INFO: INFORM,
      // The page before is the search, to which "Try again" leads.
      BACK: { target: "FIT_ONTO_RADIATOR", actions: "navigatePopTo" },
    },
  },
  CHECK_THE_SCREEN_AGAIN: {
    screen: screenIds.installTrvCheckTheScreenAgain,
    trackedAs: names.INSTALL_POWER_CHECK_SCREEN_NO_M,
    on: {
      NEXT: backTo("NO_DEVICE_FOUND"),
      HELP: to("RESET_INSTRUCTIONS_AGAIN"),
      BACK: backTo("NO_DEVICE_FOUND"),
    },
  },
  RESET_INSTRUCTIONS_AGAIN: {
    screen: screenIds.installTrvCheckTheScreenResetInstructions,
    trackedAs: names.INSTALL_POWER_CHECK_SCREEN_RESET_VALVE,
    on: { BACK: backTo("CHECK_THE_SCREEN_AGAIN") },
  },
  SELECT_ZONE: {
    screen: screenIds.installTrvSelectZone,
    on: {
      NEXT: [{ ...to("ENABLE_HEAT_ON_DEMAND"), guard: hasZone }, to("COMPLETE")],
      // A valve without a zone has nothing to call for heat.
      CONTINUE: to("COMPLETE"),
    },
  },
  ENABLE_HEAT_ON_DEMAND: {
    screen: screenIds.installTrvEnableHeatOnDemand,
    trackedAs: names.INSTALL_HOD,
    on: {
      NEXT: to("COMPLETE"),
      MORE_INFO: INFORM,
      BACK: { ...backTo("SELECT_ZONE"), guard: hasZones },
    },
  },
  COMPLETE: {
    screen: screenIds.installTrvComplete,
    trackedAs: names.INSTALL_COMPLETE_FINISH,
    on: {
      ...COMPLETION,
      TRY_AGAIN: { actions: "endMounting" },
      TRACK_MAC_VALVE_TYPE: { actions: "trackValveType" },
    },
  },
  COMPLETE_OTHER_DEVICES: { screen: screenIds.installTrvCompleteOtherDevices, on: COMPLETION },
};

/** All but the search for the valve. */
export const pages: Record<string, Page> = { ...preparation, ...adaptorChoice, ...power, ...closing };
