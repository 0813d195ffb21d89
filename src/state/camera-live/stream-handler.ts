import { openMicrophone, type PeerConnection } from "@/phone/peer-connection";
import * as diagnostics from "@/state/webrtc-diagnostics/actions";
import { diagnosticsAction } from "@/state/webrtc-diagnostics/report";
import { PcStatus, SignallingStatus } from "@/state/webrtc-diagnostics/vocabulary";
import { PeerConnectionMonitor } from "./connection-monitor";
import * as signalling from "./signalling";
import { ErrorStates, IceConnectionStates } from "./vocabulary";

export interface StreamConfiguration extends signalling.Caller {
  /** The domain of the cameras' services. */
  corvelCameraPlatformURL: string;
  /** Whether the camera is to hear the phone's microphone. */
  twoWayAudio: boolean;
  onErrorCallback: (error: typeof ErrorStates.FAILED) => void;
}

/** A connection that was interrupted comes back by itself within this time, or not at all. */
const LONGEST_INTERRUPTION = 5000;

const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error));
const reportSignalling = (status: SignallingStatus) =>
  diagnosticsAction(diagnostics.setSignallingStatus({ status }));
const reportConnection = (status: PcStatus) =>
  diagnosticsAction(diagnostics.setPeerConnectionStatus({ status }));

function createPromise<Value>() {
  let resolve: (value: Value) => void = () => undefined;
  const promise = new Promise<Value>((settle) => {
    resolve = settle;
  });
  return { promise, resolve };
}

/** One live view of one camera, from the first word with its service to the last. It is never used again. */
export class StreamHandler {
  private websocket?: WebSocket;
  /** There once the service has named its relay. */
  private peerConnection?: PeerConnection;
  private pcMonitor?: PeerConnectionMonitor;
  private disconnectTimeoutId?: ReturnType<typeof setTimeout>;
  /** The phone's microphone. */
  private localStream?: MediaStream;
  private readonly video = createPromise<string>();
  private readonly connection = createPromise<void>();
  private readonly answer = createPromise<void>();
  private isClosed = false;

  constructor(private readonly config: StreamConfiguration) {
    this.createWebSocket();
    diagnosticsAction(diagnostics.clearDiagnostics());
  }

  /** The address of the camera's picture and sound, once they come. */
  getVideoURL(): Promise<string> {
    return this.video.promise;
  }

  /** Resolves once phone and camera have found a way to each other. */
  getConnection(): Promise<void> {
    return this.connection.promise;
  }

  /** Ends the session and all that belongs to it: for a failure, or for the reason of an orderly end. */
  close(error?: string | null, stopReason?: string): void {
    this.isClosed = true;
    this.pcMonitor?.stop();
    clearTimeout(this.disconnectTimeoutId);
    this.closeWebSocket();
    for (const track of this.localStream?.getTracks() ?? []) track.stop();
    this.localStream = undefined;
    this.peerConnection?.close();
    this.peerConnection = undefined;
    if (stopReason) diagnosticsAction(diagnostics.setError({ error: stopReason }));
    if (!error) return;
    diagnosticsAction(diagnostics.setError({ error }));
    this.config.onErrorCallback(ErrorStates.FAILED);
  }

  /** Whether the camera could hear the phone. A session that began without the microphone never can. */
  hasMicrophone(): boolean {
    return this.getMicrophone() !== undefined;
  }

  async setMicrophoneEnabled(isEnabled: boolean): Promise<void> {
    const track = this.getMicrophone();
    if (track) track.enabled = isEnabled;
  }

  private getMicrophone(): MediaStreamTrack | undefined {
    return this.localStream?.getAudioTracks().at(-1);
  }

  private createWebSocket(): void {
    const websocket = signalling.getWebSocketConnection(this.config.corvelCameraPlatformURL, this.config);
    this.websocket = websocket;
    websocket.onopen = () => {
      reportSignalling(SignallingStatus.OPEN);
      websocket.send(signalling.buildTurnConfigRequest(this.config));
      reportSignalling(SignallingStatus.TURN_CONFIG_REQUEST_SENT);
    };
    websocket.onerror = () => this.close("WebSocket onError called");
    websocket.onclose = () => this.close("WebSocket onClose called");
    websocket.onmessage = ({ data }) => this.receive(data);
  }

  /** Nothing counts that the socket still tells. */
  private closeWebSocket(): void {
    const { websocket } = this;
    if (!websocket) return;
    this.websocket = undefined;
    websocket.onopen = websocket.onmessage = websocket.onerror = websocket.onclose = null;
    websocket.close();
  }

  private receive(data: unknown): void {
    const { messageType, payload } = signalling.readMessage(data) ?? {};
    if (messageType === "turnConfigResponse") this.setUpPeerConnection(payload);
    else if (messageType === "iceGatheringDone") this.closeWebSocket();
    else if (!this.peerConnection) return;
    else if (messageType === "processSdpAnswer") void this.applyAnswer(this.peerConnection, payload);
    else if (messageType === "onIceCandidate") void this.addRemoteCandidate(this.peerConnection, payload);
  }

  private setUpPeerConnection(payload: unknown): void {
    if (this.peerConnection) return;
    reportSignalling(SignallingStatus.TURN_CONFIG_RESPONSE_RECEIVED);
    const relay = signalling.readTurnDetails(payload);
    if (!relay) {
      this.close("Could not parse turnConfigResponse payload");
      return;
    }
    const { corvelCameraPlatformURL } = this.config;
    try {
      this.peerConnection = signalling.createPeerConnection(corvelCameraPlatformURL, relay, {
        onLocalCandidate: (candidate) => {
          diagnosticsAction(diagnostics.addLocalIceCandidate({ candidate: candidate?.candidate ?? null }));
          if (candidate) this.websocket?.send(signalling.buildOnIceCandidate(candidate, this.config));
        },
        onSignallingState: (status) => diagnosticsAction(diagnostics.setNativeSignallingState({ status })),
        onIceGatheringState: (status) =>
          diagnosticsAction(diagnostics.setNativeIceGatheringState({ status })),
        onIceConnectionState: (state) => this.followConnection(state),
        onStream: (url) => {
          reportConnection(PcStatus.REMOTE_STREAM_ADDED);
          diagnosticsAction(diagnostics.setStreamUrl({ url }));
          this.video.resolve(url);
        },
      });
    } catch (error) {
      // A browser may have no live pictures, as where its user has switched them off.
      this.fail(`Error opening the peer connection: ${textOf(error)}`);
      return;
    }
    reportConnection(PcStatus.OPEN);
    void this.sendInitialSdpOffer(this.peerConnection);
  }

  private async sendInitialSdpOffer(connection: PeerConnection): Promise<void> {
    try {
      if (this.config.twoWayAudio) await this.addMicrophone(connection);
      if (this.isClosed) return;
      const offer = await signalling.createSDPOffer(connection, this.config);
      if (this.isClosed) return;
      this.websocket?.send(offer);
      reportSignalling(SignallingStatus.SDP_OFFER_SENT);
    } catch (error) {
      this.fail(`Error creating initial SDP offer: ${textOf(error)}`);
    }
  }

  /** It begins muted. A camera can be watched without one, too. */
  private async addMicrophone(connection: PeerConnection): Promise<void> {
    this.localStream = await openMicrophone().catch(() => undefined);
    // The user may have gone while the phone was asked.
    if (this.isClosed) return this.close();
    await this.setMicrophoneEnabled(false);
    if (this.localStream) connection.addStream(this.localStream);
  }

  private async applyAnswer(connection: PeerConnection, payload: unknown): Promise<void> {
    reportSignalling(SignallingStatus.SDP_ANSWER_RECEIVED);
    try {
      const applied = connection.applyAnswer(String(payload));
      this.websocket?.send(signalling.buildGatherCandidates(this.config));
      await applied;
      this.answer.resolve();
    } catch (error) {
      this.fail(`Error setting remote description: ${textOf(error)}`);
    }
  }

  /** A way to the camera is of no use before its answer, which says what it is for. */
  private async addRemoteCandidate(connection: PeerConnection, payload: unknown): Promise<void> {
    const candidate = signalling.readCandidate(payload);
    if (!candidate) return;
    diagnosticsAction(diagnostics.addRemoteIceCandidate(candidate));
    await this.answer.promise;
    // One that the phone can't use leaves the others.
    await connection.addCandidate(candidate).catch(() => undefined);
  }

  private followConnection(state: string): void {
    diagnosticsAction(diagnostics.setNativeIceState({ status: state }));
    if (state === IceConnectionStates.FAILED) this.close("ICE connection status changed to FAILED");
    if (state === IceConnectionStates.DISCONNECTED) {
      clearTimeout(this.disconnectTimeoutId);
      this.disconnectTimeoutId = setTimeout(
        () => this.close("ICE connection status changed to DISCONNECTED"),
        LONGEST_INTERRUPTION,
      );
    }
    if (state === IceConnectionStates.CONNECTED || state === IceConnectionStates.COMPLETED) {
      clearTimeout(this.disconnectTimeoutId);
      this.establish();
    }
  }

  /** The connection stands. It may have stood before, and been interrupted. */
  private establish(): void {
    if (this.pcMonitor || !this.peerConnection) return;
    reportConnection(PcStatus.PC_ESTABLISHED);
    this.pcMonitor = new PeerConnectionMonitor(this.peerConnection, (error) => this.close(error));
    this.connection.resolve();
  }

  /** What still fails once the session has ended is its own doing. */
  private fail(error: string): void {
    if (!this.isClosed) this.close(error);
  }
}
