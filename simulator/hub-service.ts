/*
 * Answers the requests that reach the nodes of one simulated hub and publishes what happens to
 * them. A request is read, recorded, delayed or lost if a fault is set for it, then carried out
 * against the home and answered under the same node. Changes in the home take the opposite way and
 * go out as reports while a subscription runs. The subscription, the kept answers and the turns
 * belong to the hub and not to a sender, so they outlast a single connection.
 */
import { setTimeout as wait } from "node:timers/promises";
import { isOfHub } from "@/nodes/lookups";
import type { FeatureAttribute, FeatureUpdate } from "@/nodes/types";
import { ToDeviceMessageContainer } from "@/protocol/containers";
import { type MessageValues, readMessage } from "@/protocol/values";
import type { Cause, GraphEvent } from "./home-graph";
import { isAway } from "./hub/absence";
import { type HubMessage, nameOfFeature, refusalOf, toChangeEvent, writeHubMessage } from "./hub-messages";
import type { nodeCreator } from "./node-creator";
import type { HomeAccess } from "./types";

/**
 * In milliseconds, as it is added to Date.now(): an app has to renew within a minute.
 */
const LONGEST_SUBSCRIPTION = 60_000;
const NODES_A_MESSAGE = 20;

type Request = MessageValues<typeof ToDeviceMessageContainer.fields>;
type Update = NonNullable<Request["featureSetAttributes"]>["updates"][number];

interface Subscription {
  subscriptionId: string;
  /** In real time. */
  end: number;
  /**
   * By feature name. The key "generic_attributes_v1" also lets through the features that have no
   * entry of their own.
   */
  supported: Record<string, { attributes: string[] }>;
}

/**
 * Turns bytes that can't be decoded into undefined, so that receive can answer them instead of
 * failing.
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

/** The app that has sent a request. */
export interface Sender {
  userId: string;
  disconnect(): void;
}

/**
 * A hub behind its broker. It speaks to all apps of its home at once: each hears what the others have asked for, and
 * reports go on until the last subscription ends.
 */
export class HubService {
  /**
   * An ended one stays here until the next replaces it, so ask runningSubscription() whether
   * reports are due.
   */
  private subscription?: Subscription;
  /** What it has answered to the changes that it has made: one that comes twice isn't made again. */
  private readonly answers = new Map<string, HubMessage>();
  /** A slow hub makes the changes of a node in their order all the same. */
  private readonly turns = new Map<string, Promise<unknown>>();

  constructor(
    private readonly home: HomeAccess,
    private readonly hubId: string,
    private readonly publish: (topic: string, payload: Buffer) => void,
    private readonly createNode: ReturnType<typeof nodeCreator>,
  ) {}

  /** Reports what has happened in the home. */
  report(event: GraphEvent): void {
    const { node } = event;
    // What happens without a subscription isn't queued. An app catches up through the updatesSince
    // of its next subscription.
    if (!this.runningSubscription() || !isOfHub(this.hubId, node)) return;
    if (event.type === "changed") {
      const attributeChangedEvents = this.toEvents(event.attributes, event.cause);
      if (attributeChangedEvents.length === 0) return;
      // Not awaited, so a report that a fault delays holds up neither the home nor later reports,
      // which may overtake it.
      void this.tell(node.id, "attributeChangedEventsMessage", { attributeChangedEvents });
      return;
    }
    const { id: nodeId, nodeType, brokers } = node;
    if (event.type === "removed") {
      void this.tell(nodeId, "deviceRemoved", { nodeId, nodeType });
      return;
    }
    // The names swap sides: what is inbound for the node is the topic to the device for the app.
    // Without a remote broker both stay undefined.
    const { inboundTopic: toDeviceTopic, outboundTopic: fromDeviceTopic } = brokers?.REMOTE ?? {};
    void this.tell(nodeId, "deviceDiscovered", { nodeId, nodeType, fromDeviceTopic, toDeviceTopic });
  }

  /** Answers a request for one of its nodes. */
  async receive(nodeId: string, payload: Uint8Array, sender: Sender): Promise<void> {
    if (this.isAway()) return;
    // Taken before any wait, so that a delay counts against the time to live of the request.
    const arrivedAt = Date.now();
    const request = readRequest(payload);
    // Also true for bytes that decode but hold no known message. Their transactionId, if there is
    // one, still goes back with the failure.
    if (!request?.message) {
      const transactionId = request?.transactionId;
      this.send(nodeId, { ...failure("The request can't be read"), transactionId });
      return;
    }
    const { message: name, transactionId, allEndpointSubscription } = request;
    // Comes before the fault, so a request that gets lost is on record too.
    this.home.record({ on: "channel", name, nodeId, body: request[name] });

    // The turn has to be read and replaced without an await in between, or two changes could wait
    // for the same predecessor. The delay starts at once and runs beside the wait: if the first
    // change is delayed by 500 ms and the second, sent right after it, by 100 ms, the second is
    // made after about 500 ms, not 600. Requests of other kinds don't queue.
    const turn = name === "featureSetAttributes" ? this.turns.get(nodeId) : undefined;
    const meeting = this.meetFault(name, nodeId, sender);
    const own = Promise.all([meeting, turn]);
    if (name === "featureSetAttributes") this.turns.set(nodeId, own);
    const [fault] = await own;
    if (fault.isLost) return;
    const answer = fault.refusal
      ? refusalOf(name, fault.refusal)
      : this.answerOnce(nodeId, request, sender.userId, arrivedAt);
    // By now the change is made and its answer kept, so a repeat with the same transactionId gets
    // that answer without a second change.
    if (fault.isAnswerLost) return;
    this.send(nodeId, { ...answer, transactionId });
    // Follows the acknowledgement, and needs the subscription that the answer has just stored,
    // because toEvents filters by it.
    if (allEndpointSubscription && !fault.refusal) this.reportAll(allEndpointSubscription.updatesSince);
  }

  /** Lets the fault act that somebody has set for a message, in either direction. */
  private async meetFault(
    name: string,
    nodeId: string,
    sender?: Sender,
  ): Promise<{ isLost: boolean; isAnswerLost: boolean; refusal?: string | true }> {
    // Offers two keys, the name of the message alone and the name with its node, so a fault can be
    // set for either.
    const fault = this.home.takeFault("channel", name, `${name}/${nodeId}`);
    if (fault?.delayMs) await wait(fault.delayMs);
    // A report has no sender. There a drop only loses the message and leaves the connections open.
    if (fault?.drop) sender?.disconnect();
    return {
      isLost: Boolean(fault?.drop || fault?.silent),
      isAnswerLost: fault?.loseAnswer ?? false,
      refusal: fault?.refuse || undefined,
    };
  }

  /**
   * Keeps only VALID answers to changes that carry a transactionId. A change that was turned down
   * is tried afresh when it is repeated, and may then succeed.
   */
  private answerOnce(...given: Parameters<typeof this.fulfil>): HubMessage {
    const [, { message, transactionId }] = given;
    if (message !== "featureSetAttributes" || !transactionId) return this.answer(...given);
    const answer = this.answers.get(transactionId) ?? this.answer(...given);
    const { requestStatus } = (answer.featureSetAttributesAcknowledged ?? {}) as { requestStatus?: string };
    if (requestStatus === "VALID") this.answers.set(transactionId, answer);
    return answer;
  }

  /**
   * An error thrown while a request is carried out becomes a failure message, so the sender gets a
   * reply rather than silence.
   */
  private answer(...request: Parameters<typeof this.fulfil>): HubMessage {
    try {
      return this.fulfil(...request);
    } catch (error) {
      return failure(String(error));
    }
  }

  private fulfil(nodeId: string, request: Request, userId: string, arrivedAt: number): HubMessage {
    switch (request.message) {
      case "localControlPing":
        return { localControlPing: { type: "RESPONSE" } };
      case "featureSetAttributes":
        return { featureSetAttributesAcknowledged: this.setAttributes(nodeId, request, userId, arrivedAt) };
      case "managementCreateSyntheticDevice":
        return { managementCreateSyntheticDeviceAcknowledged: this.create(request, userId) };
      case "allEndpointSubscription":
      case "subscriptionRenewal":
        return { subscriptionAcknowledged: this.subscribe(request) };
      default:
        return failure(`The hub doesn't know ${request.message}`);
    }
  }

  /** Grants what is asked for, but not for long. What has ended can't be renewed. */
  private subscribe({ allEndpointSubscription, subscriptionRenewal }: Request) {
    const running = this.runningSubscription();
    // A new subscription brings its own list. A renewal has none and takes over that of the
    // running one, which is why it fails once that has ended.
    const supported = allEndpointSubscription?.supportedAttributes ?? running?.supported;
    if (!supported) return { requestStatus: "FAILED", errorMessage: "The subscription has ended" };
    const wanted = (allEndpointSubscription ?? subscriptionRenewal)?.subscriptionEnd ?? 0;
    // An app that asks for ten minutes gets one. The result is a point in time in milliseconds,
    // not a duration.
    const end = Math.min(wanted, Date.now() + LONGEST_SUBSCRIPTION);
    const subscriptionId = allEndpointSubscription?.subscriptionId ?? running?.subscriptionId ?? "";
    // The later end wins, since other apps may rely on it: with 50 seconds left, a request for 20
    // leaves the hub reporting for 50, though the answer names the 20.
    this.subscription = { subscriptionId, end: Math.max(end, running?.end ?? 0), supported };
    return { requestStatus: "SUCCEEDED", timeout: end };
  }

  private runningSubscription(): Subscription | undefined {
    return this.subscription && this.subscription.end > Date.now() ? this.subscription : undefined;
  }

  private setAttributes(
    nodeId: string,
    { featureSetAttributes, transactionId }: Request,
    userId: string,
    arrivedAt: number,
  ) {
    const { updates = [], ttl = 0 } = featureSetAttributes ?? {};
    // The ttl is in seconds. With a ttl of 5, a request that arrived at 1,000 ms is still carried
    // out at 6,000 ms and has expired at 6,001. Without a ttl it is 0, so any measurable delay is
    // too long.
    if (Date.now() > arrivedAt + ttl * 1000) return { requestStatus: "TTL_EXPIRED" };
    const node = this.home.graph.get(nodeId);
    // A node of another hub gets the same answer as one that doesn't exist.
    if (!node || !isOfHub(this.hubId, node)) {
      return { requestStatus: "INVALID", validationFailures: [`The hub has no node ${nodeId}`] };
    }
    const outcome = this.home.request(nodeId, toOwnNames(updates), { userId, transactionId });
    return {
      requestStatus: outcome.status,
      validationFailures: "errorText" in outcome ? [outcome.errorText] : [],
    };
  }

  /** Whoever may change the hub may add nodes to it. */
  private create({ managementCreateSyntheticDevice: request }: Request, userId: string) {
    const hub = this.home.graph.get(this.hubId);
    // A request without updates changes no attribute and serves to ask whether this user may
    // change the hub.
    const permission = this.home.request(this.hubId, [], { userId });
    if (!hub || !request || permission.status !== "VALID") {
      return { creationStatus: "FAILED", errorText: "errorText" in permission ? permission.errorText : "" };
    }
    return this.createNode(hub, { ...request, updates: toOwnNames(request.updates) });
  }

  /** Reports all that has changed since the given time. */
  private reportAll(since: number | null): void {
    const changed = this.home.graph.all().flatMap((node) => {
      // The given time itself is included. Null counts as 0.
      const newer = node.featureAttributes.filter(({ timestamp }) => Number(timestamp) >= (since ?? 0));
      const attributeChangedEvents = isOfHub(this.hubId, node) ? this.toEvents(newer) : [];
      return attributeChangedEvents.length > 0 ? [[node.id, { attributeChangedEvents }]] : [];
    });
    // 45 changed nodes make three messages of 20, 20 and 5. With nothing to report the total is 0
    // and no message is sent.
    const totalMessageNumber = Math.ceil(changed.length / NODES_A_MESSAGE);
    for (let messageNumber = 1; messageNumber <= totalMessageNumber; messageNumber += 1) {
      // The end of the slice: message 2 takes the entries from 20 up to, but not including, 40.
      const end = messageNumber * NODES_A_MESSAGE;
      void this.tell(this.hubId, "allEndpointState", {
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
      // A feature's own list decides alone: an attribute missing from it is left out even if the
      // generic key is there.
      const isSupported = names ? names.includes(changed.attribute) : "generic_attributes_v1" in supported;
      return isSupported ? toChangeEvent(changed, cause) : [];
    });
  }

  /** Sends what the app hasn't asked for. */
  private async tell(nodeId: string, name: keyof HubMessage, body: object): Promise<void> {
    if (!(await this.meetFault(name, nodeId)).isLost) this.send(nodeId, { [name]: body });
  }

  /** One that is away hears nothing and says nothing. */
  private isAway(): boolean {
    // A hub that the graph doesn't hold counts as present, so its requests still get an answer.
    const hub = this.home.graph.get(this.hubId);
    return hub !== undefined && isAway(hub);
  }

  private send(nodeId: string, message: HubMessage): void {
    // Checked again here, because the hub may have gone away during a delay, after receive or
    // report let the message pass.
    if (!this.isAway()) this.publish(`hub/${this.hubId}/${nodeId}/out`, writeHubMessage(message));
  }
}
