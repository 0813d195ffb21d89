import { isDeepStrictEqual } from "node:util";
import * as features from "@/nodes/features";
import type { FeatureAttribute } from "@/nodes/types";
import { FromDeviceMessageContainer } from "@/protocol/containers";
import { FeatureContainer, readAttributes, writeAttribute } from "@/protocol/feature-container";
import { leaveOutDefaults } from "@/protocol/instance";
import { readMessage, writeMessage } from "@/protocol/values";
import type { Cause } from "./home-graph";

/** A message to the app: one member of its container, by name. */
export type HubMessage = { [N in keyof typeof FromDeviceMessageContainer.fields]?: unknown };

export function writeHubMessage(message: HubMessage): Buffer {
  const complete = FromDeviceMessageContainer.decode(writeMessage(FromDeviceMessageContainer, message));
  leaveOutDefaults(complete);
  return Buffer.from(FromDeviceMessageContainer.encode(complete).finish());
}

const namesByType = new Map(
  Object.values(features).flatMap((feature) =>
    typeof feature === "object" ? [[feature.featureType, feature.featureName]] : [],
  ),
);
export const nameOfFeature = (featureType: string) => namesByType.get(featureType) ?? "";

/** The answer of a hub that refuses a request. A text names its status, or that it is none of these. */
export function refusalOf(name: string, refusal: string | true): HubMessage {
  const errorText = "Refused";
  if (refusal !== "failedToProcessRequest") {
    if (name === "featureSetAttributes") {
      const requestStatus = refusal === true ? "INVALID" : refusal;
      return { featureSetAttributesAcknowledged: { requestStatus, validationFailures: [errorText] } };
    }
    if (name === "managementCreateSyntheticDevice") {
      const creationStatus = refusal === true ? "FAILED" : refusal;
      return { managementCreateSyntheticDeviceAcknowledged: { creationStatus, errorText } };
    }
    if (name === "allEndpointSubscription" || name === "subscriptionRenewal") {
      return { subscriptionAcknowledged: { requestStatus: "FAILED", errorMessage: errorText } };
    }
  }
  return { failedToProcessRequest: { errorMessage: errorText } };
}

const TIME = /^\d{4}-\d\d-\d\dT/;

/** Makes values alike that mean the same: times as texts or numbers, defaults written or left out. */
function normalise(value: unknown): unknown {
  const text = JSON.stringify([value], (_, inner) => {
    if (typeof inner === "string" && TIME.test(inner)) return Date.parse(inner);
    return inner || undefined;
  });
  return JSON.parse(text);
}

/** Whether the app reads the same value. */
function isFaithful(container: object, value: unknown): boolean {
  const bytes = writeMessage(FeatureContainer, container);
  const [read] = readAttributes(readMessage(FeatureContainer, bytes));
  return isDeepStrictEqual(normalise(read?.value), normalise(value));
}

/** The report of a changed attribute. Nothing for one that the protocol has no field for. */
export function toChangeEvent(changed: FeatureAttribute, cause?: Cause): object[] {
  const { featureName = "", featureType, attribute, value, timestamp, sequenceId } = changed;
  const featureContainer = writeAttribute({ featureName, featureType, attribute, value });
  if (!featureContainer) return [];
  if (!isFaithful(featureContainer, value)) {
    // What a device doesn't know any more shows over HTTP only. Any other such value is a mistake in the home's data.
    if (value === null) return [];
    throw new Error(`${featureName}.${attribute} can't travel as ${JSON.stringify(value)}`);
  }
  const isAsked = cause?.source === "PLATFORM";
  return [
    {
      featureContainer,
      sequenceId,
      changeTimestamp: timestamp,
      ...(isAsked && { sourceType: "PLATFORM", platform: { transactionId: cause.transactionId } }),
    },
  ];
}
