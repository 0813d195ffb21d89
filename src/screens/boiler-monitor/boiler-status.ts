/*
 * Turns the faults of a boiler monitor into what the screens show: one status for the boiler as a
 * whole, and one log line for each fault. getBoilerStatus reads the store and picks a single fault
 * to speak for the boiler, while toEvent works on the one fault it is given. Both take their
 * wording from the same messages and treat a possible fault more mildly than any other.
 */
import { STATUS_TYPES } from "@/components/status/status-types";
import type { IconType } from "@/icons/glyphs";
import {
  heatSageFullStatusTypes,
  heatSageFullTreatmentTypes,
  heatSageStatusTypes,
} from "@/nodes/boiler-monitor/vocabulary";
import type { Fault } from "@/state/boiler-monitor/faults";
import { heatSageStatusMessages } from "@/state/boiler-monitor/messages";
import {
  getAreFaultsRead,
  getIsHSGFailing,
  getIsInSystemCheck,
  getMonitor,
  getOpenFaults,
} from "@/state/boiler-monitor/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { fullEditionMessages as messages } from "./messages";

/**
 * These values come from the vocabulary and are compared with fault.state, so they have to match
 * what the state stores.
 */
const { CLOSED, BOOKED, SYSTEMS_CHECK } = heatSageFullStatusTypes;

interface BoilerStatus {
  status: string;
  title: MessageDescriptor;
  statusMessage: MessageDescriptor;
  /** What the status is about. */
  fault?: Fault;
  isLoading: boolean;
}

/**
 * Copies the descriptor instead of writing to it, because the messages are shared and one fault's
 * name would otherwise leak into the next.
 */
const withName = (message: MessageDescriptor, { name }: Fault) => ({ ...message, values: { name } });

/** The newest open fault tells how the boiler is. Without the faults it is known from the monitor itself. */
export function getBoilerStatus(state: RootState, id: string): BoilerStatus {
  const [fault] = getOpenFaults(state, { id });
  // Once the faults have been read this stays false, even if the monitor is loading them again, so
  // a known status isn't replaced by a loading one.
  const isLoading = !getAreFaultsRead(state, { id }) && getMonitor(state, { id }).isLoadingFaults;
  if (!fault) {
    const { statusOkTitle, statusOkText, statusFailureTitle, statusFailureText } = heatSageStatusMessages;
    // The monitor's own failure flag counts only until the faults are read. After that, an empty
    // list of open faults means that all is well, whatever the flag says.
    return !getAreFaultsRead(state, { id }) && getIsHSGFailing(state, id)
      ? {
          status: STATUS_TYPES.FAILURE,
          title: statusFailureTitle,
          statusMessage: statusFailureText,
          isLoading,
        }
      : { status: STATUS_TYPES.NORMAL, title: statusOkTitle, statusMessage: statusOkText, isLoading };
  }
  // The check of another fault must not hide this one.
  if (fault.state === SYSTEMS_CHECK && getIsInSystemCheck(state, { id })) {
    const { systemCheck: title, systemCheckText: statusMessage } = messages;
    return { status: heatSageStatusTypes.SYSTEM_CHECK, title, statusMessage, fault, isLoading };
  }
  // A fault still in SYSTEMS_CHECK after the check has ended also arrives here: with treatment
  // POSSIBLE it becomes a WARNING that invites a tap. Any other treatment, or none, gives FAILURE.
  const isPossible = fault.treatment === heatSageFullTreatmentTypes.POSSIBLE;
  return {
    status: isPossible ? STATUS_TYPES.WARNING : STATUS_TYPES.FAILURE,
    title: withName(messages.faultNameIssueDetected, fault),
    statusMessage: fault.state === BOOKED ? messages.engineerBooked : messages.tapForMoreInfo,
    fault,
    isLoading,
  };
}

/** A line of the event log. */
export interface BoilerEvent {
  /** In milliseconds. */
  timestamp: number;
  title: MessageDescriptor | string;
  subtitle?: MessageDescriptor | string;
  icon: IconType;
  iconColor?: string;
  /** Whether it is about a fault that isn't mended yet. */
  alertOpen?: boolean;
  treatment?: string;
  onPress?: () => void;
}

function getEventColour({ state, treatment }: Fault): string {
  // Closed comes first, so a mended fault is grey whatever its treatment was.
  if (state === CLOSED) return theme.colors.stone;
  return treatment === heatSageFullTreatmentTypes.POSSIBLE ? theme.colors.amber : theme.colors.cranberry;
}

/**
 * States without an entry, such as open and booked, get the exclamation mark in toEvent.
 */
const eventIcons: Record<string, IconType | undefined> = {
  [CLOSED]: "TICK_SIMPLE",
  [SYSTEMS_CHECK]: "SEARCH",
};

/**
 * Leaves onPress unset, so a caller that wants the line to lead somewhere has to add it. A booked,
 * possible fault gives an amber exclamation mark, its name in the title and the engineer text
 * below.
 */
export function toEvent(fault: Fault): BoilerEvent {
  const { state, timestamp, treatment } = fault;
  const look = { timestamp, icon: eventIcons[state] ?? "EXCLAMATION", iconColor: getEventColour(fault) };
  if (state === CLOSED) {
    const subtitle = withName(messages.faultNameIssue, fault);
    return { ...look, title: messages.issueResolved, subtitle, alertOpen: false, treatment };
  }
  const subtitle = state === BOOKED ? messages.engineerBooked : messages.tapForMoreInfo;
  const title = withName(messages.faultNameIssueDetected, fault);
  return { ...look, title, subtitle, alertOpen: true, treatment };
}
