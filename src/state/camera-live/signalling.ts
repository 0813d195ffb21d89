import {
  locateCameraService,
  signalingURL,
  signallingConfiguration,
  type TurnDetails,
} from "@/api/camera-addresses";
import { trackingId } from "@/api/camera-request";
import { session } from "@/api/session-access";
import { anything, filledText, record, secret, text, wholeNumber } from "@/api/shapes";
import type { Secret } from "@/log/secret";
import {
  type IceCandidate,
  openPeerConnection,
  type PeerConnection,
  type PeerEvents,
} from "@/phone/peer-connection";
import { phoneId } from "@/phone/phone-id";

// How phone and camera agree on a live view. What they say to one another goes over a socket of the cameras' service.

/** Who asks, for which camera. */
export interface Caller {
  userId: string;
  /** The camera's serial number. */
  cameraId: string;
  authToken: Secret;
}

/**
 * Opens the socket. Browsers let nobody add headers to one, so that the service learns from the offer alone whether the
 * phone wants to talk.
 */
export function getWebSocketConnection(domain: string, { cameraId, authToken }: Caller): WebSocket {
  // Nothing of a visitor leaves the phone.
  if (session().isDemo()) throw new Error("The cameras of the demo show no live picture");
  return new WebSocket(locateCameraService(signalingURL(domain, cameraId, authToken.reveal())));
}

const buildMessage = (
  messageType: string,
  { cameraId, userId, authToken }: Caller,
  payload?: string | IceCandidate,
) => JSON.stringify({ messageType, cameraId, userId, token: authToken.reveal(), payload });

export const buildTurnConfigRequest = ({ cameraId, userId, authToken }: Caller) =>
  JSON.stringify({
    messageType: "turnConfigRequest",
    cameraId,
    userId,
    deviceId: phoneId,
    token: authToken.reveal(),
    trackingId,
  });
export const buildGatherCandidates = (caller: Caller) => buildMessage("gatherIceCandidates", caller);
export const buildOnIceCandidate = ({ candidate, sdpMid, sdpMLineIndex }: IceCandidate, caller: Caller) =>
  buildMessage("onIceCandidate", caller, { candidate, sdpMid, sdpMLineIndex });

/** The phone begins to look for ways to the camera with it. */
export async function createSDPOffer(connection: PeerConnection, caller: Caller): Promise<string> {
  return buildMessage("processSdpOffer", caller, await connection.createOffer());
}

const message = record({ messageType: filledText }, { payload: anything });
const turnDetails = record({ ipAddress: filledText, port: text, username: text, password: secret });
const candidate = record({ candidate: text }, { sdpMid: text, sdpMLineIndex: wholeNumber });

function parse(content: unknown): unknown {
  try {
    return typeof content === "string" ? JSON.parse(content) : undefined;
  } catch {
    return undefined;
  }
}

/** What the service says. Nothing for what can't be read. */
export const readMessage = (content: unknown) => message(parse(content));
/** The relay comes as a text of its own within the message. */
export const readTurnDetails = (payload: unknown): TurnDetails | undefined => turnDetails(parse(payload));
export function readCandidate(payload: unknown): IceCandidate | undefined {
  const found = candidate(payload);
  return found && { sdpMid: null, sdpMLineIndex: null, ...found };
}

export function createPeerConnection(domain: string, relay: TurnDetails, events: PeerEvents): PeerConnection {
  const { iceServers, ...configuration } = signallingConfiguration(domain, relay);
  const opened = iceServers.map(({ credential, ...server }) => ({
    ...server,
    ...(credential && { credential: credential.reveal() }),
  }));
  return openPeerConnection({ ...configuration, iceServers: opened }, events);
}
