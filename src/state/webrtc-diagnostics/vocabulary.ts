// How far a live session has got, in the words that the diagnostics show.

export const SignallingStatus = {
  CLOSED: "WebSocket closed",
  OPEN: "WebSocket open",
  TURN_CONFIG_REQUEST_SENT: "TURN config request sent",
  TURN_CONFIG_RESPONSE_RECEIVED: "TURN config response received",
  SDP_OFFER_SENT: "SDP offer sent",
  SDP_ANSWER_RECEIVED: "SDP answer received",
  LOCAL_CANDIDATE_SENT: "Local ICE candidate sent",
  REMOTE_CANDIDATE_RECEIVED: "Remote ICE candidate received",
} as const;
export type SignallingStatus = (typeof SignallingStatus)[keyof typeof SignallingStatus];

export const PcStatus = {
  CLOSED: "Peer Connection closed",
  OPEN: "Peer Connection open",
  LOCAL_DESCRIPTION_SET: "Local description set",
  REMOTE_DESCRIPTION_SET: "Remote description set",
  REMOTE_STREAM_ADDED: "Remote stream added",
  PC_ESTABLISHED: "Peer Connection established",
} as const;
export type PcStatus = (typeof PcStatus)[keyof typeof PcStatus];
