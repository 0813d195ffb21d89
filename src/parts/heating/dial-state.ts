export interface DialState {
  /** What the dial shows. */
  value?: number;
  /** What the home holds, as far as the caller knows. */
  callerValue?: number;
  /** The selection that is sent when the user has settled on it. Each selection is an object of its own. */
  waiting?: { value: number };
  /** How many selections are on their way to the home. */
  writes: number;
  motion: "still" | "saving" | "saved";
}

type DialEvent =
  | { type: "selected"; value: number }
  | { type: "received"; value?: number }
  | { type: "cancelled" | "sent" | "saved" | "failed" };

/** What the dial shows after an event: a selection until the home has answered it, else what the home holds. */
export function nextDialState(state: DialState, event: DialEvent): DialState {
  const returned = { ...state, value: state.callerValue, waiting: undefined, motion: "still" } as const;
  switch (event.type) {
    case "selected":
      return { ...state, value: event.value, waiting: { value: event.value }, motion: "saving" };
    case "received": {
      const told = { ...state, callerValue: event.value };
      // This value comes from an earlier write. The user has selected another one since, which goes on showing.
      if (state.waiting && state.writes > 0) return told;
      return { ...told, value: event.value, ...(state.waiting && { waiting: undefined, motion: "still" }) };
    }
    case "cancelled":
      return state.waiting ? returned : { ...state, motion: "still" };
    case "sent":
      return { ...state, waiting: undefined, writes: state.writes + 1 };
    case "saved":
      return { ...state, writes: state.writes - 1, motion: "saved" };
    case "failed":
      return { ...(state.waiting ? state : returned), writes: state.writes - 1 };
  }
}
