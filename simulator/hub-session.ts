import { setTimeout as wait } from "node:timers/promises";
import type { Client } from "aedes";
import { isOfHub } from "@/nodes/lookups";
import type { FeatureAttribute, Node } from "@/nodes/types";
import { ToDeviceMessageContainer } from "@/protocol/containers";
import { type MessageValues, readMessage } from "@/protocol/values";
import type { Cause } from "./home-graph";
import { type HubMessage, toChangeEvent, writeHubMessage } from "./hub-messages";
import type { SimulatedHome } from "./types";

const LONGEST_SUBSCRIPTION = 60_000;
const NODES_A_MESSAGE = 20;

type Request = MessageValues<typeof ToDeviceMessageContainer.fields>;

interface Subscription {
  hubId: string;
  /** In real time. */
  end: number;
  supported: Record<string, { attributes: string[] }>;
}

function refuse({ message }: Request, refusal: string | true): HubMessage {
  const errorMessage = "Refused";
  if (refusal === "failedToProcessRequest") return { failedToProcessRequest: { errorMessage } };
  if (message !== "featureSetAttributes") {
    return { subscriptionAcknowledged: { requestStatus: "FAILED", errorMessage } };
  }
  const requestStatus = refusal === true ? "INVALID" : refusal;
  return { featureSetAttributesAcknowledged: { requestStatus, validationFailures: [errorMessage] } };
}

function readRequest(payload: Uint8Array): Request | undefined {
  try {
    return readMessage(ToDeviceMessageContainer, payload);
  } catch {
    return undefined;
  }
}

/** What the hubs do for one connected app. */
export class HubSession {
  /** The hubs whose messages the app reads. */
  private readonly heardHubIds = new Set<string>();
  private subscription?: Subscription;

  constructor(
    private readonly home: SimulatedHome,
    private readonly client: Client,
    private readonly user: { userId: string; hubIds: string[] },
  ) {}

  /** Lets the app read the messages of a hub, if it may. */
  listen(topic: string): boolean {
    const hubId = /^hub\/([^/]+)\/\+\/out$/.exec(topic)?.[1] ?? "";
    if (!this.user.hubIds.includes(hubId)) return false;
    this.heardHubIds.add(hubId);
    return true;
  }

  /** Takes a message to a hub, if the app may write to it. */
  receive(topic: string, payload: Uint8Array): boolean {
    const [, hubId = "", nodeId = ""] = /^hub\/([^/]+)\/([^/]+)\/in$/.exec(topic) ?? [];
    if (!this.user.hubIds.includes(hubId)) return false;
    this.handle(hubId, nodeId, payload).catch((error: unknown) => {
      this.send(hubId, nodeId, { failedToProcessRequest: { errorMessage: String(error) } });
    });
    return true;
  }

  private async handle(hubId: string, nodeId: string, payload: Uint8Array): Promise<void> {
    const arrivedAt = Date.now();
    const request = readRequest(payload);
    if (!request?.message) {
      this.send(hubId, nodeId, { failedToProcessRequest: { errorMessage: "The request can't be read" } });
      return;
    }
    const { message: name, transactionId } = request;
    this.home.record({ on: "channel", name, nodeId, body: request[name] });

    const fault = this.home.takeFault("channel", name, `${name}/${nodeId}`);
    if (fault?.delayMs) await wait(fault.delayMs);
    if (fault?.drop) this.client.close();
    if (fault?.drop || fault?.silent) return;
    if (fault?.refuse) {
      this.send(hubId, nodeId, { ...refuse(request, fault.refuse), transactionId });
      return;
    }
    this.send(hubId, nodeId, { ...this.answer(hubId, nodeId, request, arrivedAt), transactionId });
    const { allEndpointSubscription } = request;
    if (allEndpointSubscription) this.reportAll(hubId, allEndpointSubscription.updatesSince ?? 0);
  }

  /** Reports what a node has changed, as long as the app's subscription runs. */
  report(node: Node, attributes: FeatureAttribute[], cause: Cause): void {
    const hubId = this.runningSubscription()?.hubId;
    if (!hubId || !isOfHub(hubId, node)) return;
    const name = "attributeChangedEventsMessage";
    if (this.home.takeFault("channel", name, `${name}/${node.id}`)?.silent) return;
    const attributeChangedEvents = this.toEvents(attributes, cause);
    if (attributeChangedEvents.length === 0) return;
    this.send(hubId, node.id, { [name]: { attributeChangedEvents } });
  }

  private answer(hubId: string, nodeId: string, request: Request, arrivedAt: number): HubMessage {
    if (request.localControlPing) return { localControlPing: { type: "RESPONSE" } };
    return request.featureSetAttributes
      ? { featureSetAttributesAcknowledged: this.setAttributes(nodeId, request, arrivedAt) }
      : { subscriptionAcknowledged: this.subscribe(hubId, request) };
  }

  /** Grants what is asked for, but not for long. What has ended can't be renewed. */
  private subscribe(hubId: string, { allEndpointSubscription, subscriptionRenewal }: Request) {
    const supported = allEndpointSubscription?.supportedAttributes ?? this.runningSubscription()?.supported;
    if (!supported) return { requestStatus: "FAILED", errorMessage: "The subscription has ended" };
    const wanted = (allEndpointSubscription ?? subscriptionRenewal)?.subscriptionEnd ?? 0;
    const end = Math.min(wanted, Date.now() + LONGEST_SUBSCRIPTION);
    this.subscription = { hubId, end, supported };
    return { requestStatus: "SUCCEEDED", timeout: end };
  }

  private runningSubscription(): Subscription | undefined {
    return this.subscription && this.subscription.end > Date.now() ? this.subscription : undefined;
  }

  private setAttributes(nodeId: string, { featureSetAttributes, transactionId }: Request, arrivedAt: number) {
    const { updates = [], ttl = 0 } = featureSetAttributes ?? {};
    if (Date.now() > arrivedAt + ttl * 1000) return { requestStatus: "TTL_EXPIRED" };
    // The hub goes by the feature's type and has its own names.
    const held = this.home.graph.get(nodeId)?.featureAttributes ?? [];
    const nameOf = (type: string) => held.find(({ featureType }) => featureType === type)?.featureName ?? "";
    const wanted = updates.map((update) => ({ ...update, featureName: nameOf(update.featureType) }));
    const outcome = this.home.request(nodeId, wanted, { userId: this.user.userId, transactionId });
    return {
      requestStatus: outcome.status,
      validationFailures: "errorText" in outcome ? [outcome.errorText] : [],
    };
  }

  /** Reports all that has changed since the given time. */
  private reportAll(hubId: string, since: number): void {
    const changed = this.home.graph.all().flatMap((node) => {
      const newer = node.featureAttributes.filter(({ timestamp }) => Number(timestamp) >= since);
      const attributeChangedEvents = isOfHub(hubId, node) ? this.toEvents(newer) : [];
      return attributeChangedEvents.length > 0 ? [[node.id, { attributeChangedEvents }]] : [];
    });
    for (let start = 0; start < changed.length; start += NODES_A_MESSAGE) {
      const endpointEvents = Object.fromEntries(changed.slice(start, start + NODES_A_MESSAGE));
      this.send(hubId, hubId, { allEndpointState: { endpointEvents } });
    }
  }

  /** Only what the app has said that it understands. */
  private toEvents(attributes: FeatureAttribute[], cause?: Cause): object[] {
    const supported = this.subscription?.supported ?? {};
    return attributes.flatMap((changed) => {
      const names = supported[changed.featureName ?? ""]?.attributes;
      const isSupported = names ? names.includes(changed.attribute) : "generic_attributes_v1" in supported;
      return isSupported ? toChangeEvent(changed, cause) : [];
    });
  }

  private send(hubId: string, nodeId: string, message: HubMessage): void {
    if (!this.heardHubIds.has(hubId)) return;
    const topic = `hub/${hubId}/${nodeId}/out`;
    const payload = writeHubMessage(message);
    this.client.publish(
      { cmd: "publish", topic, payload, qos: 0, retain: false, dup: false },
      () => undefined,
    );
  }
}
