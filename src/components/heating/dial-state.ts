export interface DialState {
  /** What the dial shows. */
  value?: number;
  /** What the home holds, as far as the caller knows. */
  callerValue?: number;
  /** The selection that is sent when the user has settled on it. Each selection is an object of its own. */
  waiting?: { value: number };
  motion: "still" | "saving" | "saved";
}

type DialEvent =
  | { type: "selected"; value: number }
  | { type: "received"; value?: number }
  | { type: "cancelled" | "sent" | "saved" | "failed" };

/** The dial never rests on a value that neither the home holds nor is on its way there. */
export function nextDialState(state: DialState, event: DialEvent): DialState {
  const returned = { ...state, value: state.callerValue, waiting: undefined, motion: "still" } as const;
  switch (event.type) {
    case "selected":
      return { ...state, value: event.value, waiting: { value: event.value }, motion: "saving" };
    case "received":
      return { ...state, value: event.value, callerValue: event.value };
    case "cancelled":
      return state.waiting ? returned : { ...state, motion: "still" };
    case "sent":
      return { ...state, waiting: undefined };
    case "saved":
      return { ...state, motion: "saved" };
    case "failed":
      return state.waiting ? state : returned;
  }
}
