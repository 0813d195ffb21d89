import { FeatureAttributeUpdate, FeatureContainer } from "./feature-container";
import { enumeration, message, oneof } from "./message";
import { Timestamp } from "./shared-types";

const PingType = enumeration("REQUEST", "RESPONSE");
const LocalControlPing = message("schemas.LocalControlPing", { type: [1, PingType] }, { Type: PingType });

// To the hub.

const ClientInformation = message("schemas.ClientInformation", {
  type: [1, "string"],
  version: [2, "string"],
});

const SupportedAttributes = message("schemas.SupportedAttributes", {
  attributes: [1, "string", "list"],
});

const AllEndpointSubscription = message("schemas.AllEndpointSubscription", {
  subscriptionId: [1, "string"],
  subscriptionEnd: [2, Timestamp],
  updatesSince: [3, Timestamp],
  supportedAttributes: [4, SupportedAttributes, "map"],
});

const SubscriptionRenewal = message("schemas.SubscriptionRenewal", { subscriptionEnd: [1, Timestamp] });

const FeatureSetAttributes = message("schemas.FeatureSetAttributes", {
  updates: [1, FeatureAttributeUpdate, "list"],
  ttl: [2, "int32"],
});

/** Every message that the app publishes. */
export const ToDeviceMessageContainer = message("schemas.ToDeviceMessageContainer", {
  ...oneof("message", {
    featureSetAttributes: [2, FeatureSetAttributes],
    subscriptionRenewal: [7, SubscriptionRenewal],
    allEndpointSubscription: [9, AllEndpointSubscription],
    localControlPing: [10, LocalControlPing],
  }),
  clientInformation: [6, ClientInformation],
  transactionId: [8, "string"],
});

// From the hub.

const SourceType = enumeration("UNKNOWN", "MANUAL", "PLATFORM", "SYNTHETIC_DEVICE");
const PlatformTriggeredChange = message("schemas.AttributeChangedEvent.PlatformTriggeredChange", {
  transactionId: [1, "string"],
});
export const AttributeChangedEvent = message(
  "schemas.AttributeChangedEvent",
  {
    featureContainer: [1, FeatureContainer],
    sequenceId: [2, "string"],
    changeTimestamp: [3, Timestamp],
    sourceType: [4, SourceType],
    ...oneof("sourceDetails", { platform: [7, PlatformTriggeredChange] }),
  },
  { SourceType, PlatformTriggeredChange },
);

const AttributeChangedEventsMessage = message("schemas.AttributeChangedEventsMessage", {
  attributeChangedEvents: [1, AttributeChangedEvent, "list"],
});

const AttributeChangedEvents = message("schemas.AllEndpointState.AttributeChangedEvents", {
  attributeChangedEvents: [1, AttributeChangedEvent, "list"],
});
const AllEndpointState = message(
  "schemas.AllEndpointState",
  {
    messageNumber: [1, "int32"],
    totalMessageNumber: [2, "int32"],
    subscriptionId: [3, "string"],
    endpointEvents: [4, AttributeChangedEvents, "map"],
  },
  { AttributeChangedEvents },
);

const SubscriptionAcknowledged = message("schemas.SubscriptionAcknowledged", {
  requestStatus: [1, enumeration("FAILED", "SUCCEEDED")],
  errorMessage: [2, "string"],
  timeout: [3, Timestamp],
});

const RequestStatus = enumeration("INVALID", "VALID", "TTL_EXPIRED", "NOT_AUTHORIZED", "OFFLINE");
const FeatureSetAttributesAcknowledged = message(
  "schemas.FeatureSetAttributesAcknowledged",
  {
    timestamp: [1, Timestamp],
    transactionID: [2, "string"],
    ttl: [3, "int32"],
    features: [4, FeatureContainer, "list"],
    requestStatus: [5, RequestStatus],
    validationFailures: [6, "string", "list"],
  },
  { RequestStatus },
);

const FailedToProcessRequest = message("schemas.FailedToProcessRequest", { errorMessage: [1, "string"] });

/** Every message that the app receives. */
export const FromDeviceMessageContainer = message("schemas.FromDeviceMessageContainer", {
  ...oneof("message", {
    attributeChangedEventsMessage: [1, AttributeChangedEventsMessage],
    featureSetAttributesAcknowledged: [2, FeatureSetAttributesAcknowledged],
    subscriptionAcknowledged: [3, SubscriptionAcknowledged],
    failedToProcessRequest: [5, FailedToProcessRequest],
    allEndpointState: [9, AllEndpointState],
    localControlPing: [10, LocalControlPing],
  }),
  transactionId: [7, "string"],
});
