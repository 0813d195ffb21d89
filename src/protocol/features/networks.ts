import { enumeration, message } from "../message";
import { Timestamp } from "../shared-types";

export const EthernetDevice = message("schemas.Node_feature_ethernet_device_v1", {
  internalIPAddress: [1, "string"],
  macAddress: [2, "string"],
});

export const IpDevice = message("schemas.Node_feature_ip_device_v1", {
  ipAddress: [1, "string"],
  port: [2, "int32"],
});

export const AwsIotConnectedDevice = message("schemas.Node_feature_aws_iot_connected_device_v1", {
  lastShadowDeltaSubscription: [1, "string"],
});

export const RadioDevice = message("schemas.Node_feature_radio_device_v1", {
  signalStrength: [1, "double"],
});

export const WifiDevice = message("schemas.Node_feature_wifi_device_v1", {
  lastSignalStrength: [1, "int32"],
  averageSignalStrength: [2, "int32"],
  rxBytes: [3, "int64"],
  txBytes: [4, "int64"],
  rxPackets: [5, "int32"],
  txPackets: [6, "int32"],
  rxBitrate: [7, "int32"],
  txBitrate: [8, "int32"],
  txRetries: [9, "int32"],
  txFailed: [10, "int32"],
});

const ZigbeeBinding = message("Attribute_zigbee_binding_table_v1.Attribute_zigbee_binding_table_v1", {
  sourceAddress: [1, "string"],
  sourceEndpoint: [2, "int32"],
  cluster: [3, "int32"],
  destinationAddress: [4, "string"],
  destinationEndpoint: [5, "int32"],
  destinationGroup: [6, "int32"],
});
export const ZigbeeDevice = message("schemas.Node_feature_zigbee_device_v1", {
  lastKnownLQI: [1, "int32"],
  lastKnownRSSI: [2, "int32"],
  averageLQI: [3, "int32"],
  averageRSSI: [4, "int32"],
  eui64: [5, "string"],
  zigBeeBindingTable: [6, ZigbeeBinding, "list"],
});

const DeviceType = enumeration("COORDINATOR", "ROUTER", "DEVICE", "UNKNOWN");
const Relationship = enumeration("CHILD", "NONE", "PARENT", "SIBLING", "PREVIOUS_CHILD");
const ZigbeeNeighbour = message(
  "Attribute_zigbee_neighbour_table_v1.Attribute_zigbee_neighbour_table_v1",
  {
    neighbourAddress: [1, "string"],
    deviceType: [2, DeviceType],
    relationship: [3, Relationship],
    LQI: [4, "int32"],
  },
  { DeviceType, Relationship },
);
const ZigbeeRoute = message("Attribute_zigbee_routing_table_v1.Attribute_zigbee_routing_table_v1", {});
export const ZigbeeRoutingDevice = message("schemas.Node_feature_zigbee_routing_device_v1", {
  zigBeeNeighbourTable: [1, ZigbeeNeighbour, "list"],
  zigBeeRoutingTable: [2, ZigbeeRoute, "list"],
});

export const ZigbeeEnhancedSecurity = message("schemas.Node_feature_zigbee_enhanced_security_v1", {
  zigbee3SecurityEnabled: [1, "bool"],
  legacyJoinEnabled: [2, "bool"],
  deviceEui64: [3, "string"],
  installationCode: [4, "string"],
  joiningExpiration: [5, Timestamp],
});
