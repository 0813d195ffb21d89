import type { Middleware } from "@reduxjs/toolkit";
import { analytics } from "@/log/analytics";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import type { RootState } from "@/state/root-reducer";

// biome-ignore lint/suspicious/noExplicitAny: each kind of action has a payload of its own
type Payload = any;

export interface TrackedValues {
  screenId?: string;
  eventId?: string;
  [name: string]: unknown;
}

export interface Tracker {
  /** Without one every action counts. */
  condition?: (payload: Payload, state: RootState) => boolean;
  values?: (payload: Payload, state: RootState) => TrackedValues;
  /** Reports the view of a screen in place of an event. */
  trackView?: boolean;
}
export type TrackerTable = Record<string, Tracker[]>;

const UNKNOWN: TrackedValues = { screenId: "screen-does-not-exist", eventId: "event-does-not-exist" };

const trackers = new Map<string, Tracker[]>();

/** A later table's trackers for an action replace the earlier ones. */
export function registerTrackers(tables: readonly TrackerTable[]): Map<string, Tracker[]> {
  for (const table of tables) {
    for (const [type, list] of Object.entries(table)) trackers.set(type, list);
  }
  return trackers;
}

export const resetTrackers = () => trackers.clear();

function report({ condition, values, trackView }: Tracker, payload: Payload, state: RootState): void {
  if (condition && !condition(payload, state)) return;
  const tracked = values?.(payload, state) ?? UNKNOWN;
  const data = {
    ...tracked,
    locale: state.application.locale,
    screenReader: getIsAccessibilityEnabled(state),
  };
  if (trackView) analytics.trackState(tracked.screenId ?? "", data);
  else analytics.trackAction(tracked.eventId ?? "", data);
}

/** Reports what users do, with the state from before they did it. It never holds an action up. */
export const trackActions: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { type, payload } = action as { type: string; payload?: Payload };
    for (const tracker of trackers.get(type) ?? []) {
      try {
        report(tracker, payload, getState());
      } catch {
        // An action matters more than its report.
      }
    }
    return next(action);
  };
