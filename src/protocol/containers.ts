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
  /** In seconds. */
  ttl: [2, "int32"],
});

const ManagementCreateSyntheticDevice = message("schemas.ManagementCreateSyntheticDevice", {
  requestId: [1, "string"],
  nodeType: [2, "string"],
  updates: [3, FeatureAttributeUpdate, "list"],
});

const RequestedChanges = enumeration(
  "LAST_CHANGE",
  "LAST_CHANGE_AND_ALL_SUBSEQUENT_CHANGES",
  "ALL_SUBSEQUENT_CHANGES",
  "ALL_CHANGES",
);
const ManagementSynchroniseMessage = message(
  "schemas.ManagementSynchroniseMessage",
  {
    requestedChanges: [1, RequestedChanges],
    subscriptionId: [2, "string"],
    features: [3, "string", "list"],
    start: [4, Timestamp],
    end: [5, Timestamp],
  },
  { RequestedChanges },
);

const FutureEventsSubscription = message("schemas.FutureAttributeChangedEventsSubscriptionRequest", {});
const HistoricalEventsRequest = message("schemas.HistoricalAttributeChangedEventsRequest", {});

/** Every message that the app publishes. */
export const ToDeviceMessageContainer = message("schemas.ToDeviceMessageContainer", {
  ...oneof("message", {
    managementSynchroniseMessage: [1, ManagementSynchroniseMessage],
    featureSetAttributes: [2, FeatureSetAttributes],
    futureEventsSubscriptionRequest: [3, FutureEventsSubscription],
    historicalEventsRequest: [4, HistoricalEventsRequest],
    managementCreateSyntheticDevice: [5, ManagementCreateSyntheticDevice],
    subscriptionRenewal: [7, SubscriptionRenewal],
    allEndpointSubscription: [9, AllEndpointSubscription],
    localControlPing: [10, LocalControlPing],
  }),
  clientInformation: [6, ClientInformation],
  transactionId: [8, "string"],
});

// From the hub.

const SourceType = enumeration("UNKNOWN", "MANUAL", "PLATFORM", "SYNTHETIC_DEVICE");
const ChangeReason = enumeration("ACQUISITION_VALUE", "RECOVERY_VALUE", "CHANGE_DETECTED");
const UnknownTriggeredChange = message("schemas.AttributeChangedEvent.UnknownTriggeredChange", {
  changeReason: [1, ChangeReason],
});
const PlatformTriggeredChange = message("schemas.AttributeChangedEvent.PlatformTriggeredChange", {
  transactionId: [1, "string"],
});
const SyntheticDeviceTriggeredChange = message(
  "schemas.AttributeChangedEvent.SyntheticDeviceTriggeredChange",
  {},
);
const ManuallyTriggeredChange = message("schemas.AttributeChangedEvent.ManuallyTriggeredChange", {
  userId: [1, "string"],
});
export const AttributeChangedEvent = message(
  "schemas.AttributeChangedEvent",
  {
    featureContainer: [1, FeatureContainer],
    sequenceId: [2, "string"],
    changeTimestamp: [3, Timestamp],
    sourceType: [4, SourceType],
    previousSequenceId: [5, "string"],
    ...oneof("sourceDetails", {
      unknown: [6, UnknownTriggeredChange],
      platform: [7, PlatformTriggeredChange],
      synthetic: [8, SyntheticDeviceTriggeredChange],
      manual: [9, ManuallyTriggeredChange],
    }),
  },
  {
    SourceType,
    ChangeReason,
    UnknownTriggeredChange,
    PlatformTriggeredChange,
    SyntheticDeviceTriggeredChange,
    ManuallyTriggeredChange,
  },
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
    /** By the id of their node. */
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

const ManagementCreateSyntheticDeviceAcknowledged = message(
  "schemas.ManagementCreateSyntheticDeviceAcknowledged",
  {
    creationStatus: [1, enumeration("FAILED", "SUCCEEDED", "CONFLICT")],
    errorText: [2, "string"],
    /** The id of the new node. */
    caretakerId: [3, "string"],
  },
);

const FailedToProcessRequest = message("schemas.FailedToProcessRequest", { errorMessage: [1, "string"] });

const DeviceDiscovered = message("schemas.DeviceDiscovered", {
  nodeId: [1, "string"],
  nodeType: [2, "string"],
  fromDeviceTopic: [3, "string"],
  toDeviceTopic: [4, "string"],
});

const DeviceRemoved = message("schemas.DeviceRemoved", { nodeId: [1, "string"], nodeType: [2, "string"] });

/** Every message that the app receives. */
export const FromDeviceMessageContainer = message("schemas.FromDeviceMessageContainer", {
  ...oneof("message", {
    attributeChangedEventsMessage: [1, AttributeChangedEventsMessage],
    featureSetAttributesAcknowledged: [2, FeatureSetAttributesAcknowledged],
    subscriptionAcknowledged: [3, SubscriptionAcknowledged],
    managementCreateSyntheticDeviceAcknowledged: [4, ManagementCreateSyntheticDeviceAcknowledged],
    failedToProcessRequest: [5, FailedToProcessRequest],
    deviceDiscovered: [6, DeviceDiscovered],
    deviceRemoved: [8, DeviceRemoved],
    allEndpointState: [9, AllEndpointState],
    localControlPing: [10, LocalControlPing],
  }),
  transactionId: [7, "string"],
});
