import { enumeration, message } from "./message";
import { Timestamp } from "./shared-types";

// What the protocol declares about devices and no other message carries.

const EventType = enumeration(
  "MOTION_DETECTED",
  "CONTACT_OPEN",
  "CONTACT_CLOSED",
  "MOTION_STARTED",
  "MOTION_ENDED",
  "SMOKE_CO_ALARM",
  "SMOKE_ALARM",
  "CO_ALARM",
  "GLASS_BREAK",
);
const PrincipalType = enumeration("USER", "SERVICE");
export const DeviceActivityEvent = message(
  "Attribute_device_activity_event_v1.Attribute_device_activity_event_v1",
  {
    timestamp: [1, Timestamp],
    deviceNodeID: [2, "string"],
    eventType: [3, EventType],
    deviceName: [4, "string"],
    deviceNodeType: [5, "string"],
    deviceNodeAddress: [6, "string"],
    deviceZone: [7, "string"],
    principalId: [8, "string"],
    principalType: [9, PrincipalType],
    mode: [10, "string"],
  },
  { EventType, PrincipalType },
);

export const ThirdPartyDriver = message("schemas.ThirdPartyDriver", {
  fileName: [1, "string"],
  description: [2, "string"],
  addedTime: [3, Timestamp],
});

export const PlainDeviceAction = message("schemas.Configuration_device_action", {
  actionType: [1, "string"],
});

export const DeviceWiring = message("schemas.Configuration_device_wiring_v1", {
  wire: [1, "string"],
  isConnected: [2, "bool"],
});

export const VersionedCapability = message(
  "Attribute_versioned_capability_v1.Attribute_versioned_capability_v1",
  { name: [1, "string"], version: [2, "int32"] },
);

export const RelationshipLink = message("Attribute_relationship_link_v1.Attribute_relationship_link_v1", {
  bindingGroupId: [1, "string"],
  boundNode: [2, "string"],
});

const BoilerMessage = message("schemas.MordellSequencedData.BoilerMessage", {});
export const BoilerMessages = message(
  "schemas.MordellSequencedData",
  { messages: [1, BoilerMessage, "list"] },
  { BoilerMessage },
);

export const DevicesState = enumeration("UNKNOWN", "DISCOVERING", "UP", "MISSING");

export const EthernetConnectionState = enumeration(
  "UNKNOWN",
  "UNPLUGGED",
  "CONNECTING",
  "CONNECTED",
  "FAILED",
);

export const ServerConnectionState = enumeration("UNKNOWN", "CONNECTING", "CONNECTED", "FAILED");

export const OperationalMode = enumeration(
  "ONBOARDING",
  "DEPLOYED",
  "UPGRADE_IN_PROGRESS",
  "UPGRADE_COMPLETE",
  "MIGRATING",
  "INVALID",
  "DECOMMISSIONED",
);

export const SoftwareInstallationState = enumeration(
  "IDLE",
  "WAITING",
  "IN_PROGRESS",
  "FAILED",
  "COMPLETE",
  "UPGRADE_IN_PROGRESS",
  "UPGRADE_FAILED",
  "UPGRADE_COMPLETE",
  "INSTALL_IN_PROGRESS",
  "INSTALL_FAILED",
  "INSTALL_COMPLETE",
  "REMOVE_IN_PROGRESS",
  "REMOVE_FAILED",
  "REMOVE_COMPLETE",
  "REVERT_IN_PROGRESS",
  "REVERT_FAILED",
  "REVERT_COMPLETE",
  "UPDATE_FS_IN_PROGRESS",
  "UPDATE_FS_FAILED",
  "UPDATE_FS_COMPLETE",
  "UPDATE_KERNEL_IN_PROGRESS",
  "UPDATE_KERNEL_FAILED",
  "UPDATE_KERNEL_COMPLETE",
  "RECOVER_IN_PROGRESS",
  "RECOVER_FAILED",
  "RECOVER_COMPLETE",
);

export const TemperatureControlMode = enumeration("AUTO", "HEAT", "COOL");
