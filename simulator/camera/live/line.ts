import type { MediaStreamTrack, RTCIceCandidateInit } from "werift";
import { PictureEncoder, PROFILE } from "../picture/encoder";
import type { Picture } from "../picture/picture";
import { toPackets } from "./packets";
import { isLoud, SAMPLES_PER_SECOND, soundFrom } from "./sounds";

/** What the camera has for its line, and what it learns over it. */
export interface LineEnds {
  /** The picture of the moment; nothing as long as the camera shows nothing. It is silent then, too. */
  look(): Picture | undefined;
  /** The name of the sound that it plays. */
  listen(): string | undefined;
  /** The phone's microphone is heard. */
  onHeard(): void;
  onClosed(): void;
}

/** A line to one phone. */
export interface Line {
  /** How the camera would talk. */
  answer: string;
  /** The ways to it. */
  candidates: readonly RTCIceCandidateInit[];
  addCandidate(candidate: RTCIceCandidateInit): void;
  close(): void;
}

/** Telephones send sound in pieces of this length, in milliseconds. There is a picture with every fifth. */
const PIECE = 20;
const PIECES_PER_PICTURE = 5;
const SAMPLES = (SAMPLES_PER_SECOND * PIECE) / 1000;
/** Pictures are timed in these steps. */
const STEPS_PER_PIECE = 90 * PIECE;

/** Answers a phone's offer. The library is large, and loads with the first one. */
export async function openLine(offer: string, ends: LineEnds): Promise<Line> {
  const werift = await import("werift");
  const connection = new werift.RTCPeerConnection({
    // Phone and camera are in one network, if not on one machine that has none.
    iceServers: [],
    iceAdditionalHostAddresses: ["127.0.0.1"],
    codecs: {
      video: [
        new werift.RTCRtpCodecParameters({
          mimeType: "video/H264",
          clockRate: 90_000,
          rtcpFeedback: [{ type: "nack" }, { type: "nack", parameter: "pli" }],
          parameters: `level-asymmetry-allowed=1;packetization-mode=1;profile-level-id=${PROFILE}`,
        }),
      ],
      audio: [
        new werift.RTCRtpCodecParameters({
          mimeType: "audio/PCMU",
          clockRate: SAMPLES_PER_SECOND,
          channels: 1,
          payloadType: 0,
        }),
      ],
    },
  });
  const picture = new werift.MediaStreamTrack({ kind: "video" });
  const sound = new werift.MediaStreamTrack({ kind: "audio" });
  const number = new Map<MediaStreamTrack, number>();
  function send(track: MediaStreamTrack, payload: Buffer, timestamp: number, marker: boolean): void {
    const sequenceNumber = ((number.get(track) ?? 0) + 1) % 0x10000;
    number.set(track, sequenceNumber);
    const header = new werift.RtpHeader({ sequenceNumber, timestamp: timestamp % 2 ** 32, marker });
    track.writeRtp(new werift.RtpPacket(header, payload));
  }

  const encoder = new PictureEncoder();
  let isKeyWanted = true;
  let piece = 0;
  function sendPicture(): boolean {
    const seen = ends.look();
    if (!seen) {
      isKeyWanted = true;
      return false;
    }
    const packets = toPackets(encoder.encode(seen, isKeyWanted));
    for (const [place, packet] of packets.entries()) {
      send(picture, packet, piece * STEPS_PER_PIECE, place === packets.length - 1);
    }
    isKeyWanted = false;
    return true;
  }

  let isShowing = false;
  function sendPiece(): void {
    if (piece % PIECES_PER_PICTURE === 0) isShowing = sendPicture();
    if (isShowing) send(sound, soundFrom(ends.listen(), piece * SAMPLES, SAMPLES), piece * SAMPLES, false);
    piece += 1;
  }

  let timer: NodeJS.Timeout | undefined;
  /** A timer that comes late has missed some pieces. */
  function beginToSend(): void {
    const start = performance.now();
    timer ??= setInterval(() => {
      while (piece * PIECE <= performance.now() - start) sendPiece();
    }, PIECE);
  }

  let isClosed = false;
  function close(): void {
    if (isClosed) return;
    isClosed = true;
    clearInterval(timer);
    void connection.close();
    ends.onClosed();
  }

  const candidates: RTCIceCandidateInit[] = [];
  connection.onIceCandidate.subscribe((candidate) => {
    if (candidate) candidates.push(candidate.toJSON());
  });
  connection.connectionStateChange.subscribe((state) => {
    if (state === "connected") beginToSend();
    if (state === "closed" || state === "failed") close();
  });
  connection.onTrack.subscribe((track) => {
    if (track.kind !== "audio") return;
    track.onReceiveRtp.subscribe(({ payload }) => {
      if (isLoud(payload)) ends.onHeard();
    });
  });

  await connection.setRemoteDescription({ type: "offer", sdp: offer });
  for (const transceiver of connection.getTransceivers()) {
    const isPicture = transceiver.kind === "video";
    await transceiver.sender.replaceTrack(isPicture ? picture : sound);
    transceiver.setDirection(isPicture ? "sendonly" : "sendrecv");
    transceiver.sender.onPictureLossIndication.subscribe(() => {
      isKeyWanted = true;
    });
  }
  await connection.setLocalDescription(await connection.createAnswer());
  return {
    answer: connection.localDescription?.sdp ?? "",
    candidates,
    addCandidate: (candidate) => void connection.addIceCandidate(candidate).catch(() => undefined),
    close,
  };
}
