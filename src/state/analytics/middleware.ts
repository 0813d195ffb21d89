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

interface Moment {
  type: string;
  payload?: Payload;
  state: RootState;
}
const MOST_EARLY = 50;
/** What happened before the trackers were there. It is reported as soon as they are. */
let early: Moment[] = [];

/** A later table's trackers for an action replace the earlier ones. */
export function registerTrackers(tables: readonly TrackerTable[]): Map<string, Tracker[]> {
  for (const table of tables) {
    for (const [type, list] of Object.entries(table)) trackers.set(type, list);
  }
  for (const moment of early) track(moment);
  early = [];
  return trackers;
}

export function resetTrackers(): void {
  trackers.clear();
  early = [];
}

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

function track({ type, payload, state }: Moment): void {
  for (const tracker of trackers.get(type) ?? []) {
    try {
      report(tracker, payload, state);
    } catch {
      // A tracker that fails must not stop the action.
    }
  }
}

/** Reports what users do, with the state from before they did it. It never holds an action up. */
export const trackActions: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { type, payload } = action as { type: string; payload?: Payload };
    const moment = { type, payload, state: getState() };
    if (trackers.size > 0) track(moment);
    else early = [...early, moment].slice(-MOST_EARLY);
    return next(action);
  };
