/*
 * Describes the journey through a suspected leak as a state chart, built from tables of questions.
 * START picks the drip or the flow region by the event type; each region merges the shared
 * questions with its own, and toRegion turns them into states with a chat item and transitions.
 * Answers record a status in the context on the way, and both regions meet in the common DONE
 * state. There the answers are saved first and the sensor is told second, and a failure leads back
 * to DONE for another try.
 */
import {
  LEAK_STATUS_FIXED,
  LEAK_STATUS_USER_INTENDED_USAGE,
  LEAK_STATUS_USER_OVERRIDE_HIGH,
  LEAK_STATUS_USER_OVERRIDE_LOW,
} from "@/nodes/sensors/leak-statuses";
import { LEAK_DETECTED } from "@/state/event-logs/event-types";
import {
  type Chart,
  type ChartState,
  type JourneyContext,
  type Transitions,
  update,
} from "@/state/journeys/chart";
import type { ChatItem } from "@/state/troubleshooting/chat-items";
import { READING_TIME } from "@/state/troubleshooting/constants";
import type { MessageDescriptor } from "@/texts/messages";
import { actions, type StateName, states, type TransitionName, transitions } from "./constants";
import { messages } from "./messages";

export interface LeakContext extends JourneyContext {
  /**
   * The sensor that gets the status, and under which the answers are saved.
   */
  deviceId: string;
  eventId: string;
  /** LEAK_DETECTED for a drip, FLOW_DETECTED for a constant flow. */
  eventType: string;
  /** As ISO 8601. */
  eventTime: string;
  /** Whether the country has plumbers to call. */
  hasPlumbers: boolean;
  /** What the user has found out. */
  status?: string;
  /** The sensor is being told. */
  isSaving: boolean;
}

/**
 * Serves as the chart's id and as the prefix in targetOf, so that "#leak.DONE" keeps pointing at
 * this chart if the id changes.
 */
const CHART = "leak";
/**
 * Makes an action that replaces the status. If the user goes back and answers differently, the
 * later answer wins.
 */
const setStatus = (status: string) => update<LeakContext>(() => ({ status }));
/**
 * Anything other than LEAK_DETECTED counts as a flow, both here and in START, where the second
 * transition has no guard.
 */
const isDrip = ({ eventType }: LeakContext) => eventType === LEAK_DETECTED;

/** What an answer says, tells the journey and leads to, and what the user has found out with it. */
type Answer = [message: MessageDescriptor, event: TransitionName, target: StateName, status?: string];
/**
 * One row of the tables below. The answers are offered in the order in which they are listed.
 */
interface Question {
  text: MessageDescriptor;
  answers: readonly Answer[];
}

/**
 * These names also serve as shorthand keys under `on` in toRegion, where the name is the event and
 * its value the target. Renaming one of them here would rename the event as well.
 */
const { USED_WATER, WHAT_IT_WAS, OTHER, FIX_IT_YOURSELF, WATER_TANKS, VALVE_DRIPPING } = states;
const { CALL_PLUMBER_TO_INVESTIGATE, CALL_PLUMBER, CALL_LOCAL_PLUMBER, DONE } = states;
const { COMMON_TRIGGER_HIGH_FLOWS, COMMON_TRIGGER_LOW_FLOWS, TAP_DRIPPING } = states;

/** What drips and flows have in common, with the status for those who do nothing about it. */
function commonQuestions(override: string): Partial<Record<StateName, Question>> {
  // Applies to both kinds of leak, since water that was used on purpose is neither low nor high.
  // The override differs, which is why it is a parameter.
  const intended = LEAK_STATUS_USER_INTENDED_USAGE;
  // Each answer that leads on to DONE, OTHER or CALL_PLUMBER has a status, while those that lead
  // to another question have none. Keep to this when adding answers: without a status, the last
  // step leaves the page and tells the sensor nothing. "Fix it myself" counts as fixed, whereas
  // calling a plumber gets the override just as ignoring does.
  return {
    [WHAT_IT_WAS]: {
      text: messages.whatItWas,
      answers: [
        [messages.shower, "USER_INTENDED_USAGE", DONE, intended],
        [messages.gardening, "USER_INTENDED_USAGE", DONE, intended],
        [messages.washingMachine, "USER_INTENDED_USAGE", DONE, intended],
        [messages.other, "OTHER", OTHER, intended],
      ],
    },
    [WATER_TANKS]: {
      text: messages.waterTanks,
      answers: [
        [messages.yes, "WATER_TANK", VALVE_DRIPPING],
        [messages.no, "NO", CALL_PLUMBER_TO_INVESTIGATE],
      ],
    },
    [VALVE_DRIPPING]: {
      text: messages.valveDripping,
      answers: [
        [messages.yes, "VALVE_DRIPPING", FIX_IT_YOURSELF],
        [messages.no, "NO", CALL_PLUMBER_TO_INVESTIGATE],
      ],
    },
    [FIX_IT_YOURSELF]: {
      text: messages.fixYourself,
      answers: [
        [messages.fixMyself, "FIX_IT_YOURSELF", DONE, LEAK_STATUS_FIXED],
        [messages.callPlumber, "CALL_PLUMBER", CALL_PLUMBER, override],
        [messages.ignore, "IGNORE", DONE, override],
      ],
    },
    [CALL_PLUMBER_TO_INVESTIGATE]: {
      text: messages.callPlumberToInvestigate,
      answers: [
        [messages.yes, "YES", CALL_PLUMBER, override],
        [messages.no, "NO", DONE, override],
      ],
    },
  };
}

/**
 * Targets such as WHAT_IT_WAS and WATER_TANKS are missing here and come from the shared questions,
 * so this table works only when merged with them. Four of the five causes lead to FIX_IT_YOURSELF,
 * and "None of the above" goes on to the tanks.
 */
const flowQuestions: Partial<Record<StateName, Question>> = {
  [USED_WATER]: {
    text: messages.usedWater,
    answers: [
      [messages.yes, "WHAT_IT_WAS", WHAT_IT_WAS],
      [messages.no, "COMMON_TRIGGER_HIGH_FLOWS", COMMON_TRIGGER_HIGH_FLOWS],
    ],
  },
  [COMMON_TRIGGER_HIGH_FLOWS]: {
    text: messages.commonTriggerHighFlows,
    answers: [
      [messages.tap, "FIX_IT_YOURSELF", FIX_IT_YOURSELF],
      [messages.waterSoftener, "FIX_IT_YOURSELF", FIX_IT_YOURSELF],
      [messages.dryer, "FIX_IT_YOURSELF", FIX_IT_YOURSELF],
      [messages.brokenToilet, "FIX_IT_YOURSELF", FIX_IT_YOURSELF],
      [messages.none, "NONE", WATER_TANKS],
    ],
  },
};

/**
 * Asks about a dripping tap before the common causes, which the flow table does not. Three
 * refusals, "No", "No" and "None of the above", lead through TAP_DRIPPING and
 * COMMON_TRIGGER_LOW_FLOWS to the shared WATER_TANKS.
 */
const dripQuestions: Partial<Record<StateName, Question>> = {
  [USED_WATER]: {
    text: messages.usedWater,
    answers: [
      [messages.yes, "WHAT_IT_WAS", WHAT_IT_WAS],
      [messages.no, "NO", TAP_DRIPPING],
    ],
  },
  [TAP_DRIPPING]: {
    text: messages.tapDripping,
    answers: [
      [messages.yes, "FIX_IT_YOURSELF", FIX_IT_YOURSELF],
      [messages.no, "COMMON_TRIGGER_LOW_FLOWS", COMMON_TRIGGER_LOW_FLOWS],
    ],
  },
  [COMMON_TRIGGER_LOW_FLOWS]: {
    text: messages.commonTriggerLowFlows,
    answers: [
      [messages.leakingAppliance, "FIX_IT_YOURSELF", FIX_IT_YOURSELF],
      [messages.none, "NONE", WATER_TANKS],
    ],
  },
};

/** What the region's own states lead to by their names; all others stand above it. */
const targetOf = (state: StateName) => (state === DONE ? `#${CHART}.${DONE}` : state);

/**
 * Turns one answer into what its event does. Its message and event name are skipped here, as
 * toRegion uses them for the button and the key.
 */
function toTransitions([, , target, status]: Answer): Transitions<LeakContext> {
  const does = status === undefined ? undefined : setStatus(status);
  const way = { target: targetOf(target), actions: does };
  // A plumber is the one target that depends on the country. The transitions are tried in order:
  // the first needs hasPlumbers, and the second has no guard and catches the rest. Both keep the
  // status, so "Call a plumber" records the override either way.
  if (target !== CALL_PLUMBER) return way;
  return [
    { ...way, guard: ({ hasPlumbers }) => hasPlumbers },
    { ...way, target: CALL_LOCAL_PLUMBER },
  ];
}

/**
 * These names are also the keys in machineStates and the targets of START, and all three have to
 * agree.
 */
type Region = "lowFlow" | "highFlow";

/** The questions about one kind of leak. */
function toRegion(region: Region, questions: Partial<Record<StateName, Question>>): ChartState<LeakContext> {
  // Both regions have states of the same name, so the chat items carry the region too, as in
  // "lowFlow.OTHER" and "highFlow.OTHER".
  const pathTo = (state: string) => `${region}.${state}`;
  // Makes a state of each question: meta is what the chat shows, and `on` is where the answers
  // lead.
  const asked = Object.entries(questions).map(
    ([name, { text, answers }]): [string, ChartState<LeakContext>] => {
      // Each button keeps just its message and the event that it sends; target and status stay in
      // the chart. More than three answers are marked as a list: the five high-flow causes are,
      // the three ways to deal with a leak are not.
      const meta: ChatItem = {
        value: pathTo(name),
        text,
        answers: answers.map(([message, transition]) => ({ message, transition })),
        listAnswers: answers.length > 3,
      };
      // Keyed by event, so answers of one question may share an event only if they also share
      // target and status; otherwise the last would win for all. Shower, gardening and washing
      // machine do so: each sends USER_INTENDED_USAGE and goes to DONE with the same status.
      const on = Object.fromEntries(answers.map((answer) => [answer[1], toTransitions(answer)]));
      return [name, { meta, on }];
    },
  );
  // DONE stands beside the regions and not inside them, so it needs the full path from the chart's
  // id. A bare name would be looked for within the region.
  const toDone = targetOf(DONE);
  // Each region begins with USED_WATER, so a table given to toRegion has to contain that question.
  // The states written out below have no entry in the tables because typed text, a page or a timer
  // takes the place of answers.
  return {
    initial: USED_WATER,
    states: {
      ...Object.fromEntries(asked),
      // Both have pages of their own. The event with the name of the question leads back to it.
      [OTHER]: {
        meta: { value: pathTo(OTHER), text: messages.whatWasUsingWater },
        on: { DONE: toDone, WHAT_IT_WAS },
      },
      [CALL_PLUMBER]: { on: { DONE: toDone, FIX_IT_YOURSELF, CALL_PLUMBER_TO_INVESTIGATE } },
      [CALL_LOCAL_PLUMBER]: {
        meta: { value: pathTo(CALL_LOCAL_PLUMBER), text: messages.callLocalPlumber },
        after: { [READING_TIME]: toDone },
      },
    },
  };
}

/**
 * Sets the mark that endSaving takes away on NOT_SAVED. After a success nothing clears it, as the
 * page is left.
 */
const startSaving = update<LeakContext>(() => ({ isSaving: true }));
const endSaving = update<LeakContext>(() => ({ isSaving: false }));
/**
 * For a user who ignores the leak on the intro, before any answer could set a status. A drip gets
 * the low override and a flow the high one, the same as commonQuestions is given for each region.
 */
const overrideStatus = update<LeakContext>((context) => ({
  status: isDrip(context) ? LEAK_STATUS_USER_OVERRIDE_LOW : LEAK_STATUS_USER_OVERRIDE_HIGH,
}));

/**
 * The order of the actions matters. IGNORE has to set the status before the update reads it, and
 * DONE saves the answers before the update that ends in leaving. IGNORE has no target, so the
 * intro stays put while saving and handles NOT_SAVED itself; DONE moves to the CLOSE state, which
 * leads back on NOT_SAVED. That state is not the CLOSE event, which the chart handles at its top
 * level.
 */
export const machineStates: Record<string, ChartState<LeakContext>> = {
  [states.INTRO]: {
    on: {
      START: [{ guard: isDrip, target: "lowFlow" }, { target: "highFlow" }],
      IGNORE: { actions: [overrideStatus, startSaving, actions.UPDATE_LEAK_STATUS_AND_CLOSE] },
      NOT_SAVED: { actions: endSaving },
    },
  },
  lowFlow: toRegion("lowFlow", { ...commonQuestions(LEAK_STATUS_USER_OVERRIDE_LOW), ...dripQuestions }),
  highFlow: toRegion("highFlow", { ...commonQuestions(LEAK_STATUS_USER_OVERRIDE_HIGH), ...flowQuestions }),
  [DONE]: {
    meta: {
      value: DONE,
      text: messages.thatsIt,
      answers: [{ message: messages.done, transition: transitions.DONE, displaySpinnerUponTap: true }],
    },
    on: {
      DONE: {
        target: states.CLOSE,
        actions: [startSaving, actions.SUBMIT_ANSWERS, actions.UPDATE_LEAK_STATUS_AND_CLOSE],
      },
    },
  },
  /** The sensor is being told. */
  [states.CLOSE]: { on: { NOT_SAVED: { target: DONE, actions: endSaving } } },
};

/**
 * Whoever runs the chart lays the real event, device and dispatch over this context, as the tests
 * do. hasPlumbers starts as false, so without word from the caller an answer leads to the advice
 * to find a local plumber. CLOSE is handled at the top, which lets the user leave from any state
 * and lets the sensor's success end the journey.
 */
export const chart: Chart<LeakContext> = {
  id: CHART,
  initial: states.INTRO,
  context: {
    dispatch: null,
    deviceId: "",
    eventId: "",
    eventType: "",
    eventTime: "",
    hasPlumbers: false,
    isSaving: false,
  },
  on: { CLOSE: { actions: actions.CLOSE } },
  states: machineStates,
};
