/*
 * Serves one connected app across the hubs that its user may use. The caller passes in topics:
 * listen opens a hub's messages to the app, and receive takes a request, which is recorded, put
 * through any fault, carried out for the session's user and answered through the client. Events of
 * the home come in through report and go out only for the hub of the running subscription. Both
 * ways end in send, which drops whatever belongs to a hub that the app hasn't listened to, so
 * listening has to come first.
 */
import { setTimeout as wait } from "node:timers/promises";
import type { Client } from "aedes";
import { isOfHub } from "@/nodes/lookups";
import type { FeatureAttribute, FeatureUpdate } from "@/nodes/types";
import { ToDeviceMessageContainer } from "@/protocol/containers";
import { type MessageValues, readMessage } from "@/protocol/values";
import type { Cause, GraphEvent } from "./home-graph";
import { type HubMessage, nameOfFeature, refusalOf, toChangeEvent, writeHubMessage } from "./hub-messages";
import type { nodeCreator } from "./node-creator";
import type { HomeAccess } from "./types";

/**
 * Milliseconds, the unit of Date.now().
 */
const LONGEST_SUBSCRIPTION = 60_000;
/**
 * Counts nodes, not events: a node's events stay together in one message, however many they are.
 */
const NODES_A_MESSAGE = 20;

type Request = MessageValues<typeof ToDeviceMessageContainer.fields>;
type Update = NonNullable<Request["featureSetAttributes"]>["updates"][number];

interface Subscription {
  /**
   * A session follows one hub at a time. Subscribing at a second hub ends the reports of the
   * first.
   */
  hubId: string;
  subscriptionId: string;
  /** In real time. */
  end: number;
  /**
   * Maps a feature name to the attributes that the app can read. See toEvents for what happens to
   * a feature without an entry.
   */
  supported: Record<string, { attributes: string[] }>;
}

/**
 * Undefined stands for bytes that aren't a valid container. The caller treats them like a
 * container without a message.
 */
function readRequest(payload: Uint8Array): Request | undefined {
  try {
    return readMessage(ToDeviceMessageContainer, payload);
  } catch {
    return undefined;
  }
}

/** The hub goes by the feature's type and has its own names. */
const toOwnNames = (updates: Update[]): FeatureUpdate[] =>
  updates.map((update) => ({ ...update, featureName: nameOfFeature(update.featureType) }));

const failure = (errorMessage: string): HubMessage => ({ failedToProcessRequest: { errorMessage } });

/** What the hubs do for one connected app. */
export class HubSession {
  /** The hubs whose messages the app reads. */
  private readonly heardHubIds = new Set<string>();
  /**
   * Lives and ends with this session. Its end is checked when it is used, as no timer clears it.
   */
  private subscription?: Subscription;

  constructor(
    private readonly home: HomeAccess,
    private readonly client: Client,
    private readonly user: { userId: string; hubIds: string[] },
    private readonly createNode: ReturnType<typeof nodeCreator>,
  ) {}

  /** Lets the app read the messages of a hub, if it may. */
  listen(topic: string): boolean {
    // Matches only the wildcard over all nodes of one hub: "hub/h1/+/out" gives h1, while
    // "hub/h1/n7/out" doesn't match.
    const hubId = /^hub\/([^/]+)\/\+\/out$/.exec(topic)?.[1] ?? "";
    if (!this.user.hubIds.includes(hubId)) return false;
    this.heardHubIds.add(hubId);
    return true;
  }

  /** Takes a message to a hub, if the app may write to it. */
  receive(topic: string, payload: Uint8Array): boolean {
    // "hub/h1/n7/in" gives the hub h1 and the node n7. The node isn't checked here, but where a
    // request needs it.
    const [, hubId = "", nodeId = ""] = /^hub\/([^/]+)\/([^/]+)\/in$/.exec(topic) ?? [];
    if (!this.user.hubIds.includes(hubId)) return false;
    // True says only that the app may write there. The handling goes on by itself, and its outcome
    // reaches the app as a published message.
    void this.handle(hubId, nodeId, payload);
    return true;
  }

  /** Reports what has happened in the home, as long as the app's subscription runs. */
  report(event: GraphEvent): void {
    const { node } = event;
    // Without a running subscription there is no hub id, and the event is dropped for good.
    const hubId = this.runningSubscription()?.hubId;
    if (!hubId || !isOfHub(hubId, node)) return;
    if (event.type === "changed") {
      const attributeChangedEvents = this.toEvents(event.attributes, event.cause);
      // Happens when the app supports none of the changed attributes, or the protocol has no way
      // to carry them.
      if (attributeChangedEvents.length === 0) return;
      void this.tell(hubId, node.id, "attributeChangedEventsMessage", { attributeChangedEvents });
      return;
    }
    const { id: nodeId, nodeType, brokers } = node;
    if (event.type === "removed") {
      void this.tell(hubId, nodeId, "deviceRemoved", { nodeId, nodeType });
      return;
    }
    // Named from the other side: the node's inbound topic is the one that leads to the device.
    const { inboundTopic: toDeviceTopic, outboundTopic: fromDeviceTopic } = brokers?.REMOTE ?? {};
    void this.tell(hubId, nodeId, "deviceDiscovered", { nodeId, nodeType, fromDeviceTopic, toDeviceTopic });
  }

  private async handle(hubId: string, nodeId: string, payload: Uint8Array): Promise<void> {
    // The clock of the ttl starts here, ahead of a delay that a fault may add, so a long delay can
    // make a change expire.
    const arrivedAt = Date.now();
    const request = readRequest(payload);
    if (!request?.message) {
      this.send(hubId, nodeId, failure("The request can't be read"));
      return;
    }
    const { message: name, transactionId, allEndpointSubscription } = request;
    // Recorded before the fault is met, so lost and refused requests appear as well.
    this.home.record({ on: "channel", name, nodeId, body: request[name] });

    const fault = await this.meetFault(name, nodeId);
    if (fault.isLost) return;
    const answer = fault.refusal
      ? refusalOf(name, fault.refusal)
      : this.answer(hubId, nodeId, request, arrivedAt);
    // The id goes in last and on every kind of answer, refusals included, so that the app can
    // match it to its request.
    this.send(hubId, nodeId, { ...answer, transactionId });
    // The state follows the acknowledgement. It is left out after a refusal, which skips subscribe
    // and so stores no subscription.
    if (allEndpointSubscription && !fault.refusal)
      this.reportAll(hubId, allEndpointSubscription.updatesSince);
  }

  /** Lets the fault act that somebody has set for a message, in either direction. */
  private async meetFault(
    name: string,
    nodeId: string,
  ): Promise<{ isLost: boolean; refusal?: string | true }> {
    const fault = this.home.takeFault("channel", name, `${name}/${nodeId}`);
    if (fault?.delayMs) await wait(fault.delayMs);
    // Closes this app's connection, for a request and for a report alike.
    if (fault?.drop) this.client.close();
    return { isLost: Boolean(fault?.drop || fault?.silent), refusal: fault?.refuse || undefined };
  }

  /**
   * Catches what fulfil throws. As handle isn't awaited, an error that passed through here would
   * become an unhandled rejection.
   */
  private answer(...request: Parameters<typeof this.fulfil>): HubMessage {
    try {
      return this.fulfil(...request);
    } catch (error) {
      return failure(String(error));
    }
  }

  private fulfil(hubId: string, nodeId: string, request: Request, arrivedAt: number): HubMessage {
    switch (request.message) {
      case "localControlPing":
        return { localControlPing: { type: "RESPONSE" } };
      case "featureSetAttributes":
        return { featureSetAttributesAcknowledged: this.setAttributes(hubId, nodeId, request, arrivedAt) };
      case "managementCreateSyntheticDevice":
        return { managementCreateSyntheticDeviceAcknowledged: this.create(hubId, request) };
      case "allEndpointSubscription":
      case "subscriptionRenewal":
        return { subscriptionAcknowledged: this.subscribe(hubId, request) };
      default:
        return failure(`The hub doesn't know ${request.message}`);
    }
  }

  /** Grants what is asked for, but not for long. What has ended can't be renewed. */
  private subscribe(hubId: string, { allEndpointSubscription, subscriptionRenewal }: Request) {
    const running = this.runningSubscription();
    // Only a new subscription carries a list. A renewal borrows it from the running one and is
    // refused if there is none.
    const supported = allEndpointSubscription?.supportedAttributes ?? running?.supported;
    if (!supported) return { requestStatus: "FAILED", errorMessage: "The subscription has ended" };
    const wanted = (allEndpointSubscription ?? subscriptionRenewal)?.subscriptionEnd ?? 0;
    // The requested end is capped at a minute from now. One that asks for less gets what it asked
    // for.
    const end = Math.min(wanted, Date.now() + LONGEST_SUBSCRIPTION);
    const subscriptionId = allEndpointSubscription?.subscriptionId ?? running?.subscriptionId ?? "";
    // Replaces the old end even with an earlier one: with 50 seconds left, a renewal that asks for
    // 20 ends after 20. No other app depends on this subscription.
    this.subscription = { hubId, subscriptionId, end, supported };
    return { requestStatus: "SUCCEEDED", timeout: end };
  }

  private runningSubscription(): Subscription | undefined {
    return this.subscription && this.subscription.end > Date.now() ? this.subscription : undefined;
  }

  private setAttributes(
    hubId: string,
    nodeId: string,
    { featureSetAttributes, transactionId }: Request,
    arrivedAt: number,
  ) {
    const { updates = [], ttl = 0 } = featureSetAttributes ?? {};
    // Converts the ttl from seconds: 2 allows up to 2,000 ms after arrival, that moment included.
    // A missing ttl allows none.
    if (Date.now() > arrivedAt + ttl * 1000) return { requestStatus: "TTL_EXPIRED" };
    const node = this.home.graph.get(nodeId);
    // Keeps an app from reaching a node of one hub through the topic of another.
    if (!node || !isOfHub(hubId, node)) {
      return { requestStatus: "INVALID", validationFailures: [`The hub has no node ${nodeId}`] };
    }
    const { userId } = this.user;
    // The user comes from the session, not from the message, so a request can't name somebody
    // else.
    const outcome = this.home.request(nodeId, toOwnNames(updates), { userId, transactionId });
    return {
      requestStatus: outcome.status,
      validationFailures: "errorText" in outcome ? [outcome.errorText] : [],
    };
  }

  /** Whoever may change the hub may add nodes to it. */
  private create(hubId: string, { managementCreateSyntheticDevice: request }: Request) {
    const hub = this.home.graph.get(hubId);
    // The empty list makes this a mere question of permission, whose status decides whether the
    // node is created.
    const permission = this.home.request(hubId, [], { userId: this.user.userId });
    if (!hub || !request || permission.status !== "VALID") {
      return { creationStatus: "FAILED", errorText: "errorText" in permission ? permission.errorText : "" };
    }
    return this.createNode(hub, { ...request, updates: toOwnNames(request.updates) });
  }

  /** Reports all that has changed since the given time. */
  private reportAll(hubId: string, since: number | null): void {
    // Gives one pair of node id and events for each node with something to tell, ready for
    // Object.fromEntries. Nodes without any take no place in a message.
    const changed = this.home.graph.all().flatMap((node) => {
      const newer = node.featureAttributes.filter(({ timestamp }) => Number(timestamp) >= (since ?? 0));
      const attributeChangedEvents = isOfHub(hubId, node) ? this.toEvents(newer) : [];
      return attributeChangedEvents.length > 0 ? [[node.id, { attributeChangedEvents }]] : [];
    });
    const totalMessageNumber = Math.ceil(changed.length / NODES_A_MESSAGE);
    // Counts from 1, so that the last message has the number of the total. For 41 nodes that is 3,
    // and the third message holds one node.
    for (let messageNumber = 1; messageNumber <= totalMessageNumber; messageNumber += 1) {
      const end = messageNumber * NODES_A_MESSAGE;
      void this.tell(hubId, hubId, "allEndpointState", {
        messageNumber,
        totalMessageNumber,
        subscriptionId: this.subscription?.subscriptionId,
        endpointEvents: Object.fromEntries(changed.slice(end - NODES_A_MESSAGE, end)),
      });
    }
  }

  /** Only what the app has said that it understands. */
  private toEvents(attributes: FeatureAttribute[], cause?: Cause): object[] {
    const supported = this.subscription?.supported ?? {};
    return attributes.flatMap((changed) => {
      const names = supported[changed.featureName ?? ""]?.attributes;
      // With an entry for the feature, only the attributes named there pass. Without one, the
      // generic key decides.
      const isSupported = names ? names.includes(changed.attribute) : "generic_attributes_v1" in supported;
      return isSupported ? toChangeEvent(changed, cause) : [];
    });
  }

  /** Sends what the app hasn't asked for. */
  private async tell(hubId: string, nodeId: string, name: keyof HubMessage, body: object): Promise<void> {
    // Reports can meet faults too, under their own message name. A lost one isn't sent again.
    if (!(await this.meetFault(name, nodeId)).isLost) this.send(hubId, nodeId, { [name]: body });
  }

  private send(hubId: string, nodeId: string, message: HubMessage): void {
    // Applies to answers as well: the request is still carried out, but the app doesn't hear of
    // it.
    if (!this.heardHubIds.has(hubId)) return;
    const topic = `hub/${hubId}/${nodeId}/out`;
    const payload = writeHubMessage(message);
    // Sent at most once and not retained, so an app that connects later doesn't receive old
    // reports. The callback ignores the result.
    this.client.publish(
      { cmd: "publish", topic, payload, qos: 0, retain: false, dup: false },
      () => undefined,
    );
  }
}
