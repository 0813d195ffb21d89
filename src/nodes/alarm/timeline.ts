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
    }
  | {
      type: typeof SECURITY_EVENT_TYPE.modeChange;
      mode: SecurityMode;
      /** Who chose it, where that is known. */
      name?: string;
    }
  | { type: AlexaGuardEvent }
);
