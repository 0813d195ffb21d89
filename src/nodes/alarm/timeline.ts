import type { ActivityEvent } from "./alarm-event";
import type { AlexaGuardEvent, SecurityMode } from "./security-state";

export const SECURITY_EVENT_TYPE = { report: "report", modeChange: "modeChange" } as const;

/** One entry of the alarm's history. */
export type TimelineEvent = {
  /** In milliseconds. */
  timestamp: number;
} & (
  | {
      type: typeof SECURITY_EVENT_TYPE.report;
      /** The mode in which the alarm went off. */
      mode: SecurityMode;
      /** Missing while it goes on. */
      end?: number;
      securityCycleId?: string;
      /** What happened, in the form in which the home reports it. */
      events?: ActivityEvent[];
    }
  | {
      type: typeof SECURITY_EVENT_TYPE.modeChange;
      mode: SecurityMode;
      /** Who chose it, where that is known. */
      name?: string;
    }
  | { type: AlexaGuardEvent }
);
export type TimelineReport = Extract<TimelineEvent, { type: typeof SECURITY_EVENT_TYPE.report }>;
