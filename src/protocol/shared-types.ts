import { message } from "./message";

export const Timestamp = message("google.protobuf.Timestamp", {
  seconds: [1, "int64"],
  nanos: [2, "int32"],
});

/** A wanted value of one attribute, as JSON. */
export const DeviceAction = message("schemas.Configuration_device_action_generic_v1", {
  actionType: [1, "string"],
  featureType: [2, "string"],
  attribute: [3, "string"],
  value: [4, "string"],
});
