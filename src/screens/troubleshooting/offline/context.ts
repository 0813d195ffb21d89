import type { DeviceItem } from "@/nodes/types";
import type { JourneyContext, JourneyEvent } from "@/state/journeys/chart";
import {
  getTranscriptByTemplate,
  hubTranscript,
  rcTranscripts,
  tsTranscripts,
} from "@/state/support/transcripts";
import type { ChatList } from "@/state/troubleshooting/chat-items";
import { type AnalyticEvent, rcAnalyticEvents, tsAnalyticEvents } from "./analytics";
import { DELAYS, RC_STATES, type StepName } from "./constants";

export interface Devices {
  hub?: DeviceItem;
  /** Of the zone that the journey is about. */
  thermostat?: DeviceItem;
  receiver?: DeviceItem;
}

export interface OfflineContext extends JourneyContext, Devices {
  trackAnalyticsAction?: (screenId: string, eventId: string, options?: Record<string, unknown>) => void;
  /** The lights that the user has seen. */
  branch?: string;
  /** The journey is about the hub. */
  isHubOfflineFlow: boolean;
  /** What is reported next. */
  analyticEvent?: AnalyticEvent;
  /** Of the present wait, in milliseconds. */
  waitTimeElapsed: number;
  /** How much of it is over, from 0 to 1. */
  percentage: number;
  /** Where the check leads when the devices don't come back. */
  targetStateUponTimeout: StepName;
  /** For the support desk. */
  salesForceChatTranscript: string;
  /** Where the user was before the devices had to be reset. */
  fromStateToResetRepairState?: StepName;
  error?: unknown;
}

export const initialContext: OfflineContext = {
  dispatch: null,
  isHubOfflineFlow: false,
  waitTimeElapsed: 0,
  percentage: 0,
  targetStateUponTimeout: "UNSUCCESSFUL_PAGE",
  salesForceChatTranscript: "",
};

export type Change = (context: OfflineContext, event: JourneyEvent) => Partial<OfflineContext>;

const devicesIn = ({ data }: JourneyEvent) => (data as { devices?: DeviceItem[] } | undefined)?.devices ?? [];

/** The journey's devices as a new list has them. One that the list lacks stays as it was known. */
export const refreshDevices: Change = ({ hub, thermostat, receiver }, event) => {
  const list = devicesIn(event);
  const refresh = (device?: DeviceItem) => list.find(({ id }) => id === device?.id) ?? device;
  return { hub: refresh(hub), thermostat: refresh(thermostat), receiver: refresh(receiver) };
};

const isOnline = (device?: DeviceItem) => !device || device.props.online === true;

/** Whether all devices of the journey are online, as the event has them. */
export function areDevicesBack(context: OfflineContext, event: JourneyEvent): boolean {
  const { hub, thermostat, receiver } = { ...context, ...refreshDevices(context, event) };
  return [hub, thermostat, receiver].every(isOnline);
}
export const isHubBack = (context: OfflineContext, event: JourneyEvent) =>
  isOnline(refreshDevices(context, event).hub);

const { WAIT_FOR_NODES_MS, WAITING_PERIOD, POLLING_PERIOD, WAIT_FOR_HUB_RECONNECT_2_MINUTES } = DELAYS;
const { LAST_LOOK } = DELAYS;
export const CHECK_TIME = WAITING_PERIOD + POLLING_PERIOD;

const checkFor = (waitTimeElapsed: number) => ({ waitTimeElapsed, percentage: waitTimeElapsed / CHECK_TIME });

export const tickCheck: Change = ({ waitTimeElapsed }) => checkFor(waitTimeElapsed + WAIT_FOR_NODES_MS);
export const addNap: Change = ({ waitTimeElapsed }, { appBeenInactiveForMs = 0 }) =>
  checkFor(waitTimeElapsed + appBeenInactiveForMs);
export const tickWait: Change = ({ waitTimeElapsed, percentage }) => ({
  waitTimeElapsed: waitTimeElapsed + WAIT_FOR_NODES_MS,
  percentage: percentage + WAIT_FOR_NODES_MS / WAIT_FOR_HUB_RECONNECT_2_MINUTES,
});
/** Time away counts, but the home is read once more before the wait is over. */
export const napInWait: Change = ({ waitTimeElapsed }, { appBeenInactiveForMs = 0 }) => {
  const longest = Math.max(waitTimeElapsed, WAIT_FOR_HUB_RECONNECT_2_MINUTES - LAST_LOOK);
  const elapsed = Math.min(waitTimeElapsed + appBeenInactiveForMs, longest);
  return { waitTimeElapsed: elapsed, percentage: elapsed / WAIT_FOR_HUB_RECONNECT_2_MINUTES };
};
export const resetWait: Change = () => ({ waitTimeElapsed: 0, percentage: 0 });

export const isCheckOver = ({ waitTimeElapsed }: OfflineContext) => waitTimeElapsed >= CHECK_TIME;
export const isWaitOver = ({ waitTimeElapsed }: OfflineContext) =>
  waitTimeElapsed >= WAIT_FOR_HUB_RECONNECT_2_MINUTES;

/** What the desk will read after a restart of the home network. */
export const endOfNetworkRestart: Change = (context) => ({
  targetStateUponTimeout: "UNSUCCESSFUL_PAGE",
  salesForceChatTranscript: getTranscriptByTemplate(hubTranscript.H55)(context),
});

const receiverSteps: readonly (StepName | undefined)[] = [
  RC_STATES.R1_CHECK_STATUS_LIGHTS_ZDW1,
  RC_STATES.R1_CHECK_STATUS_LIGHTS_ZDW2,
];

/** A restart or reset has helped so far. What follows if the devices don't stay online? */
export const successActionResetRepair =
  (targetStateUponTimeout: StepName): Change =>
  (context) => {
    const isAboutReceiver = receiverSteps.includes(context.fromStateToResetRepairState);
    const template = isAboutReceiver ? rcTranscripts.R14 : tsTranscripts.Q28;
    return {
      analyticEvent: isAboutReceiver
        ? rcAnalyticEvents.SOLID_AMBER_WHITE_PINK_SUCCESS
        : tsAnalyticEvents.HUB_REBOOT_SUCCESS,
      salesForceChatTranscript: getTranscriptByTemplate(template)(context),
      targetStateUponTimeout,
    };
  };

/** The lights that the user has just chosen, in English for the desk. */
export const noteLights: Change = (_, { answers = [] }) => {
  const { answers: options = [], answer = -1 } = (answers as ChatList).at(-1) ?? {};
  const chosen = options[answer]?.message;
  return { branch: typeof chosen === "object" ? chosen.defaultMessage : chosen };
};
