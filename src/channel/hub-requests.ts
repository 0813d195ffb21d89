import isEqual from "lodash/isEqual";
import type { MqttClient } from "mqtt";
import { v4 as uuid } from "uuid";
import { FORBIDDEN, MALFORMED_REQUEST } from "@/api/platform-errors";
import { isInTime, notePress } from "@/api/press";
import { APIError, UnansweredError } from "@/api/request";
import type { FeatureUpdate } from "@/nodes/types";
import { type FromDeviceMessageContainer, ToDeviceMessageContainer } from "@/protocol/containers";
import { readAttributes } from "@/protocol/feature-container";
import { type MessageValues, writeMessage } from "@/protocol/values";
import { clientInformation, type Times } from "./constants";

export type FromDeviceMessage = MessageValues<typeof FromDeviceMessageContainer.fields>;
/** One member of the container, by its name. */
export type HubRequest = { [N in keyof typeof ToDeviceMessageContainer.fields]?: object };

/** The hub is there, but doesn't answer the request. */
export class AckTimeoutError extends UnansweredError {}
/** The hub gives no sign of life. */
export class SilentHubError extends UnansweredError {}

/** What a hub has sent, and the node that it sent it for. */
type IsAwaited = (message: FromDeviceMessage, nodeId?: string) => boolean;

interface Waiting {
  isAwaited: IsAwaited;
  resolve(message: FromDeviceMessage): void;
  reject(reason: unknown): void;
}

const delay = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time));

/** Gives the answer of a hub that has accepted the request, and fails with the reason of one that hasn't. */
function handleAckMessage(answer: FromDeviceMessage): FromDeviceMessage {
  const {
    subscriptionAcknowledged: subscription,
    featureSetAttributesAcknowledged: change,
    managementCreateSyntheticDeviceAcknowledged: creation,
    failedToProcessRequest: failure,
  } = answer;
  const isAccepted =
    subscription?.requestStatus === "SUCCEEDED" ||
    change?.requestStatus === "VALID" ||
    creation?.creationStatus === "SUCCEEDED" ||
    answer.attributeChangedEventsMessage !== undefined;
  if (isAccepted) return answer;
  const reason =
    subscription?.errorMessage ??
    change?.validationFailures[0] ??
    creation?.errorText ??
    failure?.errorMessage;
  // A failure shows an alert as it arrives. The code says, as HTTP does, that an answer has come.
  const code = change?.requestStatus === "NOT_AUTHORIZED" ? FORBIDDEN.status : MALFORMED_REQUEST.status;
  throw new APIError({ alertRequested: failure !== undefined, code }, reason ?? "");
}

/**
 * Recognises the report of a change whose answer may have got lost: it names the request, or the node has told all of the
 * wanted values since. To send that again could undo what somebody else has pressed meanwhile.
 */
export function isReportOf(node: string, wanted: readonly FeatureUpdate[], request: string): IsAwaited {
  let missing = wanted;
  return ({ attributeChangedEventsMessage }, nodeId) => {
    const events = attributeChangedEventsMessage?.attributeChangedEvents ?? [];
    if (events.some(({ platform }) => platform?.transactionId === request)) return true;
    if (nodeId !== node || events.length === 0) return false;
    const told = events.flatMap(
      ({ featureContainer }) => featureContainer && readAttributes(featureContainer),
    );
    missing = missing.filter(
      ({ featureType, attribute, value }) =>
        !told.some(
          (other) =>
            other?.featureType === featureType &&
            other?.attribute === attribute &&
            isEqual(other?.value, value),
        ),
    );
    return missing.length === 0;
  };
}

/** Sends requests over one connection and finds their answers among the messages that arrive. */
export class HubRequests {
  private readonly waiting = new Set<Waiting>();

  constructor(
    private readonly client: MqttClient,
    private readonly hubTopic: string,
    private readonly times: Times,
    signal: AbortSignal,
  ) {
    signal.addEventListener("abort", () => {
      for (const { reject } of this.waiting) reject(signal.reason);
    });
  }

  /** Without an answer it is sent once more, in case the hub has missed it, but nothing is created twice. */
  async send(
    request: HubRequest,
    transactionId: string,
    topic = this.hubTopic,
    isReport: IsAwaited = () => false,
  ): Promise<FromDeviceMessage> {
    const answer = this.next(
      (message, nodeId) => message.transactionId === transactionId || isReport(message, nodeId),
    );
    const { FIRST_DOUBT, HUB_RESPONSE_TIMEOUT } = this.times;
    const attempts = request.managementCreateSyntheticDevice ? 1 : 2;
    const press = notePress();
    for (let attempt = 1; attempt <= attempts && isInTime(press); attempt += 1) {
      this.publish(topic, { ...request, transactionId });
      for (const pause of [FIRST_DOUBT, HUB_RESPONSE_TIMEOUT]) {
        const message =
          (await Promise.race([answer, delay(pause)])) ??
          (await Promise.race([answer, this.checkForHubOffline()]));
        if (message) return handleAckMessage(message);
      }
    }
    throw new AckTimeoutError("The hub doesn't answer the request");
  }

  /** Shows a message to all that waits for one. */
  receive(message: FromDeviceMessage, nodeId?: string): void {
    for (const waiting of this.waiting) {
      if (!waiting.isAwaited(message, nodeId)) continue;
      this.waiting.delete(waiting);
      waiting.resolve(message);
    }
  }

  /** Any message at all shows that the hub is there. */
  async checkForHubOffline(): Promise<undefined> {
    const sign = this.next(() => true);
    this.publish(this.hubTopic, { localControlPing: {}, transactionId: uuid() });
    if (!(await Promise.race([sign, delay(this.times.HUB_PONG_TIMEOUT)]))) {
      throw new SilentHubError("The hub is silent");
    }
  }

  private publish(topic: string, message: object): void {
    const payload = writeMessage(ToDeviceMessageContainer, { ...message, clientInformation });
    this.client.publish(topic, payload as Buffer);
    // The library would gather until later, which a page that ends doesn't reach.
    this.client.stream.uncork();
  }

  private next(isAwaited: IsAwaited): Promise<FromDeviceMessage> {
    return new Promise((resolve, reject) => this.waiting.add({ isAwaited, resolve, reject }));
  }
}
