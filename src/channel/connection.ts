import { v4 as uuid } from "uuid";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { featureTypeOf } from "@/nodes/features";
import { isOfHub } from "@/nodes/lookups";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { realNow } from "@/phone/clock";
import { isNetworkOnline } from "@/phone/network";
import { FromDeviceMessageContainer } from "@/protocol/containers";
import { supportedAttributes } from "@/protocol/feature-container";
import { readMessage } from "@/protocol/values";
import { connectToBroker } from "./broker-client";
import type { ChannelConfig, ChannelStatus } from "./config";
import { MAX_RESTARTS, TIMES, UPDATE_TTL } from "./constants";
import { debounce } from "./debounce";
import {
  AckTimeoutError,
  type FromDeviceMessage,
  type HubRequest,
  HubRequests,
  SilentHubError,
} from "./hub-requests";
import { handleMessageArrived, type NodesChange } from "./incoming";
import { isMarkedOffline, markOffline, unmarkOffline } from "./offline-mark";
import { refreshAuthToken } from "./permission-token";
import { brokerOf, constructHubSubscriptionTopic, getConnectionUrl, getNodeIDFromTopic } from "./topics";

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
  private readonly updateProductDevices: () => void;

  constructor(private readonly times = TIMES) {
    const nodesChanged = () => this.config?.nodesChanged();
    this.updateProductDevices = debounce(nodesChanged, times.CHANGES_PAUSE, times.LONGEST_CHANGES_WAIT);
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
      const token = await refreshAuthToken();
      signal.throwIfAborted();
      if (!token) return this.disable();
      await this.connect(config, token, signal);
    } catch (error) {
      if (signal.aborted) return;
      log.event(createEvent(error));
      return this.restart();
    }
    await this.subscribe();
  }

  /** Gives up until the app or the network comes back. A silent end is final: nothing of the home is kept. */
  disable(isSilent = false): void {
    log.info("Websocket connection disabled");
    this.resetConnection();
    this.connectionRetries = 0;
    if (!isSilent) {
      this.report({ isDisabled: true });
      this.config?.refreshNodes();
      return;
    }
    this.status = INITIAL_STATUS;
    this.report({});
    this.config = undefined;
    this.unfollowPhone?.();
    this.unfollowPhone = undefined;
  }

  /** Changes a node and resolves once the hub has accepted the change. */
  async updateNode(node: Node, updates: FeatureUpdate[]): Promise<void> {
    if (this.status.isOffline) throw new SilentHubError("The hub is silent");
    const featureSetAttributes = {
      updates: updates.map((update) => ({
        ...update,
        featureType: update.featureType ?? featureTypeOf(update.featureName),
      })),
      ttl: UPDATE_TTL,
    };
    await this.send({ featureSetAttributes }, brokerOf(node).inboundTopic);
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
      log.event(createEvent(new Error("Websocket connection lost")));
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
      if (this.status.isOffline) this.markNodesOnline();
      this.requests?.receive(message);
      const change = handleMessageArrived(getNodeIDFromTopic(topic) ?? "", message);
      if (change) this.updateState(change);
      if (message.failedToProcessRequest) this.reportFailure(message.failedToProcessRequest.errorMessage);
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

  private updateState({ ids, change }: NodesChange): void {
    this.config?.updateCachedData(ids, change);
    this.updateProductDevices();
  }

  private markNodesOffline(): void {
    log.info("Marking hub as offline");
    this.report({ isOffline: true });
    this.changeNodesOfHub(markOffline);
    this.startSubscriptionTimer(() => this.subscribe(), this.times.SILENT_HUB_PAUSE);
  }

  private markNodesOnline(): void {
    this.report({ isOffline: false });
    this.changeNodesOfHub(unmarkOffline);
  }

  private changeNodesOfHub(change: (node: Node) => Node): void {
    const { hubId = "" } = this.status;
    const nodes = this.config?.getNodes().filter((node) => isOfHub(hubId, node)) ?? [];
    this.updateState({ ids: nodes.map(({ id }) => id), change });
  }
}

export const connection = new Connection();
