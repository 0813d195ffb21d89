import { v4 as uuid } from "uuid";
import { ConnectionLostError } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { createEvent, log } from "@/log/log";
import { featureTypeOf } from "@/nodes/features";
import { changesOfMembers } from "@/nodes/lights/group-members";
import { productGroup } from "@/nodes/lights/groups";
import { requestedAttributes } from "@/nodes/nodes-adapter";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { now, platformNow } from "@/phone/clock";
import { isNetworkOnline } from "@/phone/network";
import { FromDeviceMessageContainer } from "@/protocol/containers";
import { supportedAttributes } from "@/protocol/feature-container";
import { readMessage } from "@/protocol/values";
import { connectToBroker, WebsocketClientError } from "./broker-client";
import { type ChannelConfig, type ChannelStatus, INITIAL_STATUS } from "./config";
import { MAX_RESTARTS, TIMES, UPDATE_TTL } from "./constants";
import { HomeNodes } from "./home-nodes";
import {
  AckTimeoutError,
  type FromDeviceMessage,
  type HubRequest,
  HubRequests,
  isReportOf,
  SilentHubError,
} from "./hub-requests";
import { handleMessageArrived } from "./incoming";
import { isMarkedOffline } from "./offline-mark";
import { OwnRequests } from "./own-requests";
import { isReusable, refreshAuthToken } from "./permission-token";
import { brokerOf, constructHubSubscriptionTopic, getConnectionUrl, getNodeIDFromTopic } from "./topics";

/** The hub goes by the type of a feature, never by its name. */
const withFeatureType = (update: FeatureUpdate): FeatureUpdate => ({
  ...update,
  featureType: update.featureType ?? featureTypeOf(update.featureName),
});

/** The real-time channel to the hub of one home at a time. */
export class Connection {
  private config?: ChannelConfig;
  private status = INITIAL_STATUS;
  private requests?: HubRequests;
  /** What belongs to a connection ends with it; what comes too late is dropped. */
  private lifetime = new AbortController();
  private connectionRetries = 0;
  /** How often the channel has given up since a connection has lasted. */
  private failures = 0;
  /** For what the channel does next by itself. */
  private timer?: ReturnType<typeof setTimeout>;
  private unfollowPhone?: () => void;
  private permission?: string;
  private ownRequests = new OwnRequests();
  /** When the hub's latest change was, by its own clock. */
  private latestChange = Number.POSITIVE_INFINITY;
  /** When the hub was last asked for the state of all nodes. */
  private stateAskedAt = 0;
  private readonly nodes: HomeNodes;

  constructor(private readonly times = TIMES) {
    this.nodes = new HomeNodes(() => this.config, times);
  }

  /** Starts the channel, in place of any connection that there is. */
  init(config: ChannelConfig): Promise<void> {
    this.resetConnection();
    this.config = config;
    this.connectionRetries = 0;
    this.failures = 0;
    this.unfollowPhone ??= this.followPhone();
    const isOffline = config.getNodes().some(isMarkedOffline);
    this.report({ isDisabled: false, isOffline, hubId: config.hubNode.id });
    return this.start(config);
  }

  private async start(config: ChannelConfig): Promise<void> {
    this.resetConnection();
    const { signal } = this.lifetime;
    try {
      const isKnown = this.permission && isReusable(this.permission);
      const permission = isKnown ? this.permission : await refreshAuthToken();
      signal.throwIfAborted();
      if (!permission) return this.disable();
      this.permission = permission;
      await this.connect(config, permission, signal);
    } catch (error) {
      if (signal.aborted) return;
      log.event(createEvent(error));
      return this.restart();
    }
    await this.subscribe();
  }

  /**
   * Closes the channel, and tries it again after a pause or when the app or the network comes back. Until it is live,
   * changes go over HTTP. A silent end lasts, and also forgets the home that the channel ran for.
   */
  disable(isSilent = false): void {
    log.info("Websocket connection disabled");
    // HTTP tells from now on which devices are online.
    if (this.status.isOffline) this.markNodesOnline();
    this.resetConnection();
    this.nodes.leaveChangesUntold();
    this.connectionRetries = 0;
    if (!isSilent) {
      if (!this.status.isDisabled) this.config?.refreshNodes();
      this.report({ isDisabled: true });
      this.startLater();
      return;
    }
    this.status = INITIAL_STATUS;
    this.report({});
    this.config = undefined;
    this.permission = undefined;
    this.ownRequests = new OwnRequests();
    this.latestChange = Number.POSITIVE_INFINITY;
    this.unfollowPhone?.();
    this.unfollowPhone = undefined;
  }

  /** Changes a node and resolves once the hub has accepted the change. */
  async updateNode(node: Node, updates: readonly FeatureUpdate[]): Promise<void> {
    const wanted = updates.map(withFeatureType);
    const featureSetAttributes = { updates: wanted, ttl: UPDATE_TTL };
    const transactionId = uuid();
    this.ownRequests.addChange(transactionId, node.id, requestedAttributes(node, updates));
    // What the lights of a group still report of their own earlier changes is late now, too.
    const nodes = this.config?.getNodes() ?? [];
    const members = productGroup.isProfile(node) ? changesOfMembers(node, updates, nodes) : [];
    for (const { id, updates: ofMember } of members) {
      this.ownRequests.addChange(transactionId, id, requestedAttributes(node, ofMember));
    }
    try {
      const isReport = isReportOf(node.id, wanted, transactionId);
      await this.sendChange({ featureSetAttributes }, brokerOf(node).inboundTopic, transactionId, isReport);
    } catch (error) {
      this.ownRequests.dropChange(transactionId);
      throw error;
    }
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
  private async sendChange(...request: Parameters<typeof this.send>): Promise<FromDeviceMessage> {
    if (!this.status.isConnected) throw new ConnectionLostError("The channel isn't live");
    return this.send(...request);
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
    this.report({ clientId });
  }

  private restart(): void {
    if (this.config && !this.status.isDisabled && this.connectionRetries < MAX_RESTARTS) {
      this.connectionRetries += 1;
      void this.start(this.config);
    } else {
      this.disable();
    }
  }

  /** The pauses differ, so that not all phones come at once when a broker is back. */
  private startLater(): void {
    const { config } = this;
    if (!config) return;
    const pause = Math.min(this.times.FIRST_PAUSE * 2 ** this.failures, this.times.LONGEST_PAUSE);
    this.failures += 1;
    this.doLater(() => this.start(config), pause * (0.5 + Math.random() / 2));
  }

  private resetConnection(): void {
    this.lifetime.abort(new ConnectionLostError("The connection has ended"));
    this.lifetime = new AbortController();
    clearTimeout(this.timer);
    this.requests = undefined;
    this.nodes.flush();
    this.report({ isConnected: false });
  }

  /** The channel rests while the app is in the background or the phone has no network. */
  private followPhone(): () => void {
    const follow = (isUsable: boolean) => {
      if (!isUsable) this.resetConnection();
      else if (this.config && !this.status.isConnected && appState.get() === "active") {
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
    // A clock that has gone back makes times that were known before useless.
    const updatesSince = Math.min(this.config?.getLastChange() ?? 0, this.latestChange);
    this.stateAskedAt = now();
    return this.requestSubscription({
      allEndpointSubscription: {
        subscriptionId: uuid(),
        subscriptionEnd: platformNow() + this.times.SUBSCRIPTION_DURATION,
        updatesSince: updatesSince || undefined,
        supportedAttributes,
      },
    });
  }

  private async renewSubscription(): Promise<void> {
    const subscriptionEnd = platformNow() + this.times.SUBSCRIPTION_DURATION;
    await this.requestSubscription({ subscriptionRenewal: { subscriptionEnd } });
  }

  private async requestSubscription(request: HubRequest): Promise<void> {
    const { signal } = this.lifetime;
    const { isOffline, isDisabled } = this.status;
    try {
      const { subscriptionAcknowledged } = await this.send(request);
      if (isDisabled) this.report({ isDisabled: false });
      if (request.subscriptionRenewal) this.failures = 0;
      const end = subscriptionAcknowledged?.timeout ?? 0;
      const { SHORTEST_RENEWAL_PAUSE, SUBSCRIPTION_DURATION, SUBSCRIPTION_HEAD_START } = this.times;
      // By the clock of a hub that is fast, it would run for longer than was asked for.
      const pause = Math.min(end - platformNow(), SUBSCRIPTION_DURATION) - SUBSCRIPTION_HEAD_START;
      this.doLater(() => this.renewSubscription(), Math.max(pause, SHORTEST_RENEWAL_PAUSE));
    } catch (error) {
      if (signal.aborted) return;
      if (error instanceof SilentHubError && !isOffline && !isDisabled) await this.judgeHub();
      else if (error instanceof AckTimeoutError && request.allEndpointSubscription) this.disable();
      else this.restart();
    }
  }

  /** A hub that is silent on a fresh connection, too, counts as offline if the platform doesn't reach it either. */
  private async judgeHub(): Promise<void> {
    const { signal } = this.lifetime;
    const isAway = await this.config?.isHubAway();
    if (signal.aborted) return;
    if (this.status.isConnected) await this.subscribe();
    else if (isAway) this.markNodesOffline();
    else this.disable();
  }

  private doLater(step: () => Promise<void>, pause: number): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(step, pause);
  }

  /** Sends a request to the hub itself, or to the topic of one of its nodes. */
  private async send(
    request: HubRequest,
    topic?: string,
    transactionId = uuid(),
    isReport?: ReturnType<typeof isReportOf>,
  ): Promise<FromDeviceMessage> {
    if (!this.requests) throw new ConnectionLostError("The channel isn't connected");
    const { signal } = this.lifetime;
    this.ownRequests.add(transactionId);
    try {
      return await this.requests.send(request, transactionId, topic, isReport);
    } catch (error) {
      if (error instanceof SilentHubError) {
        // The connection may be dead, and the hub well.
        if (this.status.isConnected && !signal.aborted) this.restart();
        throw signal.aborted ? signal.reason : error;
      }
      if (!signal.aborted) log.event(createEvent(error));
      throw error;
    }
  }

  private receive(topic: string, payload: Uint8Array): void {
    try {
      const message = readMessage(FromDeviceMessageContainer, payload);
      if (!this.status.isConnected) this.report({ isConnected: true });
      if (this.status.isOffline) this.welcomeHubBack(message);
      const nodeId = getNodeIDFromTopic(topic);
      this.requests?.receive(message, nodeId);
      const { deviceRemoved, failedToProcessRequest, attributeChangedEventsMessage } = message;
      if (deviceRemoved) this.config?.removeProducts([deviceRemoved.nodeId]);
      if (failedToProcessRequest && (!message.transactionId || this.isOwn(message))) {
        this.reportFailure(failedToProcessRequest.errorMessage);
      }
      const [latest] = attributeChangedEventsMessage?.attributeChangedEvents ?? [];
      this.latestChange = latest?.changeTimestamp || this.latestChange;
      const { homeId = "" } = this.config ?? {};
      this.nodes.updateState(
        handleMessageArrived(nodeId, homeId, message, this.ownRequests, this.stateAskedAt),
      );
    } catch (error) {
      log.event(createEvent(error, { topic }));
    }
  }

  private isOwn = ({ transactionId }: FromDeviceMessage) => this.ownRequests.has(transactionId);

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
    this.doLater(() => this.tryHubAgain(), this.times.SILENT_HUB_PAUSE);
  }

  /** Its answer brings it back, as any message does. Without one the connection may be dead, and the hub well. */
  private async tryHubAgain(): Promise<void> {
    const { signal } = this.lifetime;
    try {
      await this.requests?.checkForHubOffline();
    } catch {
      if (!signal.aborted) this.restart();
    }
  }

  private markNodesOnline(): void {
    this.report({ isOffline: false });
    this.nodes.markOnline();
  }

  /** Asks for missed changes before the new message is stored: its time would make the missed ones look known. */
  private welcomeHubBack(message: FromDeviceMessage): void {
    this.markNodesOnline();
    if (!message.subscriptionAcknowledged || !this.isOwn(message)) void this.subscribe();
  }
}

export const connection = new Connection();
