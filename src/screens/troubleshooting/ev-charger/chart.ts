import { corvelNavigate } from "@/navigation/corvel-navigate";
import { openLink } from "@/phone/open-link";
import { chargerStatuses } from "@/state/ev-charger/constants";
import type { Chart, ChartState, Effect, JourneyContext, Transitions } from "@/state/journeys/chart";
import type { ChatItem } from "@/state/troubleshooting/chat-items";
import { READING_TIME } from "@/state/troubleshooting/constants";
import type { MessageDescriptor } from "@/texts/messages";
import { actions, id, type StateName, states, transitions } from "./constants";
import { IMG_FUSEBOX } from "./fusebox";
import { messages } from "./messages";

export interface ChargerContext extends JourneyContext {
  /** When the journey began. */
  chargerStatus: string;
  startFromHelp: boolean;
}
export const initialContext: ChargerContext = {
  dispatch: () => undefined,
  chargerStatus: chargerStatuses.UNKNOWN,
  startFromHelp: false,
};

const isFaulted = ({ chargerStatus }: ChargerContext) => chargerStatus === chargerStatuses.FAULTED;

/** What an answer says and tells the journey, and where it leads. */
type Answer = [
  message: MessageDescriptor,
  event: keyof typeof transitions,
  target?: Transitions<ChargerContext>,
];
interface Step extends Pick<ChatItem, "tooltip" | "showProgress"> {
  text: MessageDescriptor;
  answers?: readonly Answer[];
  /** The next step comes by itself. */
  after?: [time: number, target: StateName];
}

const yesOrNo = (yes: Answer[2], no: Answer[2]): Answer[] => [
  [messages.yes, "YES", yes],
  [messages.no, "NO", no],
];
const next = (message: MessageDescriptor, target: StateName): Answer[] => [
  [message, "NEXT_WITHOUT_NAVIGATION", target],
];
/** Ends the journey in every state. */
const close: Answer = [messages.close, "EXIT"];
const contactOrClose: Answer[] = [[messages.contactUs, "NEXT_AND_TRACK", states.CUSTOMER_SERVICE], close];

const fusebox = { image: IMG_FUSEBOX(), isFullScreen: true };
const SECOND = 1000;

/** How long the charger is left alone. */
export const waits: Partial<Record<string, number>> = {
  [states.WAIT_30S]: 30 * SECOND,
  [states.WAIT_5M]: 300 * SECOND,
};
const wait = (state: StateName, target: StateName): Pick<Step, "after" | "showProgress"> => ({
  after: [waits[state] ?? 0, target],
  showProgress: true,
});

const steps: Partial<Record<StateName, Step>> = {
  INTRO: { text: messages.intro, after: [READING_TIME, "ARE_YOU_HOME"] },
  INTRO_FROM_HELP: { text: messages.introFromHelp, after: [READING_TIME, "ARE_YOU_HOME"] },
  ARE_YOU_HOME: { text: messages.areYouHome, answers: yesOrNo("CHECK_POWER_HOME", "ABLE_NOW") },
  ABLE_NOW: { text: messages.ableNow, answers: yesOrNo("CHECK_POWER_HOME", "NEED_TO_BE_HOME") },
  NEED_TO_BE_HOME: { text: messages.needToBeHome, answers: [close] },
  CHECK_POWER_HOME: {
    text: messages.checkPowerHome,
    answers: yesOrNo(
      [{ guard: isFaulted, target: "UNPLUG_CABLE" }, { target: "CHECK_POWER_1" }],
      "NO_POWER_AT_HOME",
    ),
  },
  NO_POWER_AT_HOME: { text: messages.noPowerAtHome, answers: [close] },

  // The charger reports a fault.
  UNPLUG_CABLE: { text: messages.unplugCable, answers: next(messages.done, "WAIT_30S") },
  WAIT_30S: { text: messages.wait30s, ...wait("WAIT_30S", "UNPLUG_CABLE_DONE") },
  UNPLUG_CABLE_DONE: { text: messages.unplugCableDone, answers: yesOrNo("HELP_SUCCESS", "REBOOT_CHARGER") },
  REBOOT_CHARGER: { text: messages.rebootCharger, answers: next(messages.ok, "GO_TO_FUSEBOX_IMG") },
  GO_TO_FUSEBOX_IMG: {
    text: messages.goToFuseboxImg,
    tooltip: fusebox,
    answers: next(messages.done, "WAIT_5M"),
  },
  WAIT_5M: { text: messages.wait5m, ...wait("WAIT_5M", "CUSTOMER_SERVICE_FAULT") },
  CUSTOMER_SERVICE_FAULT: { text: messages.customerServiceFault, answers: contactOrClose },

  // It can't be reached.
  CHECK_POWER_1: { text: messages.checkPower1, answers: yesOrNo("HAS_POWER_1", "GO_TO_FUSEBOX_1") },
  GO_TO_FUSEBOX_1: {
    text: messages.goToFusebox1,
    tooltip: fusebox,
    answers: next(messages.done, "CHECK_POWER_2"),
  },
  CHECK_POWER_2: { text: messages.checkPower2, answers: yesOrNo("HAS_POWER_2", "GO_TO_FUSEBOX_2") },
  GO_TO_FUSEBOX_2: { text: messages.goToFusebox2, answers: next(messages.done, "CHECK_POWER_3") },
  CHECK_POWER_3: { text: messages.checkPower2, answers: yesOrNo("HAS_POWER_3", "CUSTOMER_SERVICE_COPY") },
  HAS_POWER_1: { text: messages.hasPower, answers: yesOrNo("HELP_SUCCESS", "CUSTOMER_SERVICE_COPY") },
  HAS_POWER_2: { text: messages.hasPower, answers: yesOrNo("HELP_SUCCESS", "CUSTOMER_SERVICE_COPY") },
  HAS_POWER_3: { text: messages.hasPower, answers: yesOrNo("HELP_SUCCESS", "CUSTOMER_SERVICE_COPY") },
  CUSTOMER_SERVICE_COPY: { text: messages.customerServiceCopy, answers: contactOrClose },

  HELP_SUCCESS: { text: messages.helpSuccess, answers: [close] },
};

function toState([value, step]: [string, Step]): [string, ChartState<ChargerContext>] {
  const { answers, after, ...shown } = step;
  const meta: ChatItem = {
    value,
    ...shown,
    answers: answers?.map(([message, transition]) => ({ message, transition })),
  };
  const ways = answers?.flatMap(([, event, target]) => (target ? [[event, target] as const] : []));
  return [value, { meta, on: Object.fromEntries(ways ?? []), after: after && { [after[0]]: after[1] } }];
}

export const machineStates: Record<string, ChartState<ChargerContext>> = {
  INIT: {
    on: {
      YES: [{ guard: ({ startFromHelp }) => startFromHelp, target: "INTRO_FROM_HELP" }, { target: "INTRO" }],
    },
  },
  ...Object.fromEntries(Object.entries(steps).map(toState)),
  /** The ways to it are offered. Whoever closes them can have them again. */
  CUSTOMER_SERVICE: {
    on: { NO: [{ guard: isFaulted, target: "CUSTOMER_SERVICE_FAULT" }, { target: "CUSTOMER_SERVICE_COPY" }] },
  },
  FINISH: { type: "final" },
};

export const machineActions: Record<string, Effect<ChargerContext>> = {
  [actions.OPEN_URL]: (_, { url }) => void openLink(url),
  [actions.NAVIGATE_POP]: () => void corvelNavigate.pop(),
};

export const evTroubleshootingMachine: Chart<ChargerContext> = {
  id,
  initial: states.INIT,
  context: initialContext,
  on: { [transitions.EXIT]: { target: `.${states.FINISH}`, actions: actions.NAVIGATE_POP } },
  states: machineStates,
};
