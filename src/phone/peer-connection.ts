/** A way on which phone and camera may reach one another. */
export interface IceCandidate {
  candidate: string;
  sdpMid: string | null;
  sdpMLineIndex: number | null;
}

export interface PeerConfiguration {
  iceTransportPolicy: "all";
  /** What helps to find a way. Each has one address. */
  iceServers: readonly { url: string; username?: string; credential?: string }[];
}

/** What has arrived by now. */
export interface StreamStatistics {
  framesDecoded?: number;
  framesPerSecond?: number;
  frameWidth?: number;
  frameHeight?: number;
  bytesReceived?: number;
  packetsLost?: number;
  jitter?: number;
}

export interface PeerEvents {
  /** Null once there are no more. */
  onLocalCandidate(candidate: IceCandidate | null): void;
  onSignallingState(state: string): void;
  onIceGatheringState(state: string): void;
  onIceConnectionState(state: string): void;
  /** The other's picture and sound are coming. A picture's place knows them by this address. */
  onStream(url: string): void;
}

/** A line between the phone and another device, on which picture and sound go. */
export interface PeerConnection {
  addStream(stream: MediaStream): void;
  /** Answers how the phone would talk, and begins to look for ways. */
  createOffer(): Promise<string>;
  applyAnswer(description: string): Promise<void>;
  addCandidate(candidate: IceCandidate): Promise<void>;
  readStatistics(): Promise<StreamStatistics>;
  /** Tells nothing any more. */
  close(): void;
}

const streams = new Map<string, MediaStream>();
/** Browsers have no addresses for what is live. */
export const findStream = (url: string): MediaStream | undefined => streams.get(url);

const KINDS = ["video", "audio"] as const;
const STATISTICS = [
  "framesDecoded",
  "framesPerSecond",
  "frameWidth",
  "frameHeight",
  "bytesReceived",
  "packetsLost",
  "jitter",
] as const;

export function openPeerConnection(
  { iceTransportPolicy, iceServers }: PeerConfiguration,
  events: PeerEvents,
): PeerConnection {
  const connection = new RTCPeerConnection({
    iceTransportPolicy,
    iceServers: iceServers.map(({ url, ...access }) => ({ urls: url, ...access })),
  });
  const stream = new MediaStream();
  const url = `live:${stream.id}`;
  connection.onicecandidate = ({ candidate }) => {
    // An empty one ends those of one kind. The end of all follows.
    if (candidate?.candidate !== "") events.onLocalCandidate(candidate);
  };
  connection.onsignalingstatechange = () => events.onSignallingState(connection.signalingState);
  connection.onicegatheringstatechange = () => events.onIceGatheringState(connection.iceGatheringState);
  connection.oniceconnectionstatechange = () => events.onIceConnectionState(connection.iceConnectionState);
  connection.ontrack = ({ track }) => {
    stream.addTrack(track);
    if (streams.has(url)) return;
    streams.set(url, stream);
    events.onStream(url);
  };

  return {
    addStream(own) {
      for (const track of own.getTracks()) connection.addTrack(track, own);
    },
    async createOffer() {
      const sent = connection.getSenders().map(({ track }) => track?.kind);
      for (const kind of KINDS) {
        if (!sent.includes(kind)) connection.addTransceiver(kind, { direction: "recvonly" });
      }
      await connection.setLocalDescription();
      return connection.localDescription?.sdp ?? "";
    },
    applyAnswer: (sdp) => connection.setRemoteDescription({ type: "answer", sdp }),
    addCandidate: (candidate) => connection.addIceCandidate(candidate),
    async readStatistics() {
      const reports: Record<string, unknown>[] = [];
      for (const report of (await connection.getStats()).values()) reports.push(report);
      const picture = reports.find(({ type, kind }) => type === "inbound-rtp" && kind === "video");
      return Object.fromEntries(STATISTICS.map((name) => [name, picture?.[name]]));
    },
    close() {
      connection.onicecandidate = null;
      connection.onsignalingstatechange = null;
      connection.onicegatheringstatechange = null;
      connection.oniceconnectionstatechange = null;
      connection.ontrack = null;
      connection.close();
      streams.delete(url);
    },
  };
}

/** What the phone hears. Asks the user if the phone hasn't yet. */
export const openMicrophone = (): Promise<MediaStream> =>
  navigator.mediaDevices.getUserMedia({ audio: true });
