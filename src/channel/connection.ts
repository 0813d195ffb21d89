import { v4 as uuid } from "uuid";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { featureTypeOf } from "@/nodes/features";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { realNow } from "@/phone/clock";
import { isNetworkOnline } from "@/phone/network";
import { FromDeviceMessageContainer } from "@/protocol/containers";
import { supportedAttributes } from "@/protocol/feature-container";
import { readMessage } from "@/protocol/values";
import { connectToBroker, WebsocketClientError } from "./broker-client";
import type { ChannelConfig, ChannelStatus } from "./config";
import { MAX_RESTARTS, TIMES, UPDATE_TTL } from "./constants";
import { HomeNodes } from "./home-nodes";
import {
  AckTimeoutError,
  type FromDeviceMessage,
  type HubRequest,
  HubRequests,
  SilentHubError,
} from "./hub-requests";
import { handleMessageArrived } from "./incoming";
import { isMarkedOffline } from "./offline-mark";
import { isReusable, refreshAuthToken } from "./permission-token";
import { brokerOf, constructHubSubscriptionTopic, getConnectionUrl, getNodeIDFromTopic } from "./topics";

/** The hub goes by the type of a feature, never by its name. */
const withFeatureType = (update: FeatureUpdate): FeatureUpdate => ({
  ...update,
  featureType: update.featureType ?? featureTypeOf(update.featureName),
});

const INITIAL_STATUS: ChannelStatus = { isConnected: false, isDisabled: false, isOffline: false };

/** The real-time channel to the hub of one home at a time. */
export class Connection {
  private config?: ChannelConfig;
  private status = INITIAL_STATUS;
  private requests?: HubRequests;
  /** What belongs to a connection ends with it; what comes too late is dropped. */
  private lifetime = new AbortController();
  private connectionRetries = 0;
  private subscriptionTimer?: ReturnType<typeof setTimeout>;
  private unfollowPhone?: () => void;
  private authToken?: string;
  private readonly nodes: HomeNodes;

  constructor(private readonly times = TIMES) {
    this.nodes = new HomeNodes(() => this.config, times);
  }

  /** Starts the channel, in place of any connection that there is. */
  async init(config: ChannelConfig): Promise<void> {
    this.resetConnection();
    this.config = config;
    this.unfollowPhone ??= this.followPhone();
    const isOffline = config.getNodes().some(isMarkedOffline);
    this.report({ isDisabled: false, isOffline, hubId: config.hubNode.id });
    const { signal } = this.lifetime;
    try {
      const token = isReusable(this.authToken) ? this.authToken : await refreshAuthToken();
      signal.throwIfAborted();
      if (!token) return this.disable();
      this.authToken = token;
      await this.connect(config, token, signal);
    } catch (error) {
      if (signal.aborted) return;
      log.event(createEvent(error));
      return this.restart();
    }
    await this.subscribe();
  }

  /** Closes the channel until the app or the network comes back. A silent end also forgets the home that it ran for. */
  disable(isSilent = false): void {
    log.info("Websocket connection disabled");
    // HTTP tells from now on which devices are online.
    if (this.status.isOffline) this.markNodesOnline();
    this.resetConnection();
    this.nodes.leaveItems();
    this.connectionRetries = 0;
    if (!isSilent) {
      this.report({ isDisabled: true });
      this.config?.refreshNodes();
      return;
    }
    this.status = INITIAL_STATUS;
    this.report({});
    this.config = undefined;
    this.authToken = undefined;
    this.unfollowPhone?.();
    this.unfollowPhone = undefined;
  }

  /** Changes a node and resolves once the hub has accepted the change. */
  async updateNode(node: Node, updates: readonly FeatureUpdate[]): Promise<void> {
    const featureSetAttributes = { updates: updates.map(withFeatureType), ttl: UPDATE_TTL };
    await this.sendChange({ featureSetAttributes }, brokerOf(node).inboundTopic);
  }

  /** Lets the hub create a node and gives the id that it will have. */
  async createNode(nodeType: string, updates: readonly FeatureUpdate[]): Promise<string> {
    const managementCreateSyntheticDevice = {
      // Lets the hub recognise a request that was sent twice.
      requestId: uuid(),
      nodeType,
      updates: updates.map(withFeatureType),
    };
    const answer = await this.sendChange({ managementCreateSyntheticDevice });
    return answer.managementCreateSyntheticDeviceAcknowledged?.caretakerId ?? "";
  }

  /** A silent hub gets no changes: it may wake up long after the user has given them up. */
  private async sendChange(request: HubRequest, topic?: string): Promise<FromDeviceMessage> {
    if (this.status.isOffline) throw new SilentHubError("The hub is silent");
    return this.send(request, topic);
  }

  private async connect({ hubNode, isLocal }: ChannelConfig, token: string, signal: AbortSignal) {
    const clientId = uuid();
    const query = new URLSearchParams({
      "x-amz-customauthorizer-name": "permission-authorizer",
      permissionjwt: token,
    });
    const client = await connectToBroker(`${getConnectionUrl(hubNode, isLocal)}?${query}`, clientId, signal);
    client.on("message", (topic, payload) => {
      if (!signal.aborted) this.receive(topic, payload);
    });
    client.on("close", () => {
      if (signal.aborted) return;
      log.event(createEvent(new WebsocketClientError("Websocket connection lost")));
      this.restart();
    });
    const { inboundTopic, outboundTopic } = brokerOf(hubNode);
    client.subscribe(constructHubSubscriptionTopic(outboundTopic));
    this.requests = new HubRequests(client, inboundTopic, this.times, signal);
    this.report({ isConnected: true, clientId });
  }

  private restart(): void {
    if (this.config && this.connectionRetries < MAX_RESTARTS) {
      this.connectionRetries += 1;
      void this.init(this.config);
    } else {
      this.disable();
    }
  }

  private resetConnection(): void {
    this.lifetime.abort(new Error("The connection has ended"));
    this.lifetime = new AbortController();
    clearTimeout(this.subscriptionTimer);
    this.requests = undefined;
    this.nodes.flush();
    this.report({ isConnected: false });
  }

  /** The channel rests while the app is in the background or the phone has no network. */
  private followPhone(): () => void {
    const follow = (isUsable: boolean) => {
      if (!isUsable) this.resetConnection();
      else if (this.config && !this.status.isConnected && appState.get() === "active") {
        this.connectionRetries = 0;
        void this.init(this.config);
      }
    };
    const unfollowApp = appState.subscribe((state) => follow(state === "active"));
    const unfollowNetwork = isNetworkOnline.subscribe(follow);
    return () => {
      unfollowApp();
      unfollowNetwork();
    };
  }

  private report(change: Partial<ChannelStatus>): void {
    this.status = { ...this.status, ...change };
    this.config?.reportStatus(this.status);
  }

  /** Asks the hub for all that the app doesn't know yet, and for what changes from now on. */
  private subscribe(): Promise<void> {
    return this.requestSubscription({
      allEndpointSubscription: {
        subscriptionId: uuid(),
        subscriptionEnd: realNow() + this.times.SUBSCRIPTION_DURATION,
        updatesSince: this.config?.getLastChange() || undefined,
        supportedAttributes,
      },
    });
  }

  private renewSubscription(): Promise<void> {
    const subscriptionEnd = realNow() + this.times.SUBSCRIPTION_DURATION;
    return this.requestSubscription({ subscriptionRenewal: { subscriptionEnd } });
  }

  private async requestSubscription(request: HubRequest): Promise<void> {
    const { signal } = this.lifetime;
    try {
      const { subscriptionAcknowledged } = await this.send(request);
      const end = subscriptionAcknowledged?.timeout ?? 0;
      const pause = end - this.times.SUBSCRIPTION_HEAD_START - realNow();
      this.startSubscriptionTimer(
        () => this.renewSubscription(),
        Math.max(pause, this.times.SHORTEST_RENEWAL_PAUSE),
      );
    } catch (error) {
      // A silent hub is asked again by itself.
      if (signal.aborted || error instanceof SilentHubError) return;
      if (error instanceof AckTimeoutError && request.allEndpointSubscription) this.disable();
      else this.restart();
    }
  }

  private startSubscriptionTimer(step: () => void, pause: number): void {
    clearTimeout(this.subscriptionTimer);
    this.subscriptionTimer = setTimeout(step, pause);
  }

  /** Sends a request to the hub itself, or to the topic of one of its nodes. */
  private async send(request: HubRequest, topic?: string): Promise<FromDeviceMessage> {
    if (!this.requests) throw new Error("The channel isn't connected");
    const { signal } = this.lifetime;
    try {
      return await this.requests.send(request, topic);
    } catch (error) {
      if (error instanceof SilentHubError) this.markNodesOffline();
      else if (!signal.aborted) log.event(createEvent(error));
      throw error;
    }
  }

  private receive(topic: string, payload: Uint8Array): void {
    try {
      const message = readMessage(FromDeviceMessageContainer, payload);
      if (this.status.isOffline) this.welcomeHubBack(message);
      this.requests?.receive(message);
      const { deviceRemoved, failedToProcessRequest } = message;
      if (deviceRemoved) this.config?.removeProducts([deviceRemoved.nodeId]);
      if (failedToProcessRequest) this.reportFailure(failedToProcessRequest.errorMessage);
      const { homeId = "" } = this.config ?? {};
      this.nodes.updateState(handleMessageArrived(getNodeIDFromTopic(topic), homeId, message));
    } catch (error) {
      log.event(createEvent(error, { topic }));
    }
  }

  private reportFailure(reason: string): void {
    captureException(new Error(reason), {
      tags: { ws_connection_node_interaction: "Failed to process request." },
    });
    this.config?.alertFailedRequest();
  }

  private markNodesOffline(): void {
    log.info("Marking hub as offline");
    this.report({ isOffline: true });
    this.nodes.markOffline();
    this.startSubscriptionTimer(() => this.subscribe(), this.times.SILENT_HUB_PAUSE);
  }

  private markNodesOnline(): void {
    this.report({ isOffline: false });
    this.nodes.markOnline();
  }

  /** Asks for missed changes before the new message is stored: its time would make the missed ones look known. */
  private welcomeHubBack({ subscriptionAcknowledged }: FromDeviceMessage): void {
    this.markNodesOnline();
    if (!subscriptionAcknowledged) void this.subscribe();
  }
}

export const connection = new Connection();
