// The words for how a live view stands.

/** What a live view may fail with. */
export const ErrorStates = {
  FAILED: "failed",
  UNREACHABLE: "unreachable",
  STREAM_FROZEN: "stream_frozen",
} as const;
export type ErrorState = (typeof ErrorStates)[keyof typeof ErrorStates];
/** The phone has no network. */
export const NO_NETWORK = "No connection";

/** How the way between phone and camera stands, in the words that phones have for it. */
export const IceConnectionStates = {
  NEW: "new",
  CHECKING: "checking",
  CONNECTED: "connected",
  DISCONNECTED: "disconnected",
  COMPLETED: "completed",
  CLOSED: "closed",
  FAILED: "failed",
} as const;

/** What the picture's place shows. */
export const overlayStages = {
  /** No camera was chosen. */
  EMPTY: "EMPTY",
  OFFLINE: "OFFLINE",
  UNARMED: "UNARMED",
  READY_TO_GO_LIVE: "READY_TO_GO_LIVE",
  LOADING: "LOADING",
  LIVE: "LIVE",
  ERROR: "ERROR",
  LOST_CONNECTION: "LOST_CONNECTION",
  UNREACHABLE: "UNREACHABLE",
} as const;
export type OverlayStage = keyof typeof overlayStages;
