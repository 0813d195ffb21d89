import { nodeClassType } from "@/nodes/features";
import { reported } from "@/nodes/test-home";

/** A camera as the platform knows it. */
export const cameraNode = {
  id: "porch",
  nodeType: nodeClassType("camera"),
  featureAttributes: reported({
    "device_management_v1.productType": "CORVEL_CAMERA",
    "device_management_v1.deviceName": "Porch",
    "physical_device_v1.hardwareIdentifier": "serial",
    "physical_device_v1.presence": "PRESENT",
  }),
};
