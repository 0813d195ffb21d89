import type { Device } from "../device";

export const hubDevices = (hubId: string): Device[] => [
  {
    id: hubId,
    name: "Hub",
    productType: "HUB",
    nodeClass: "hub",
    attributes: {
      "physical_device_v1.model": "TAVIK2",
      "physical_device_v1.hardwareVersion": "TAVIK2",
      "physical_device_v1.softwareVersion": "1.0.0-5465-14.0",
      "physical_device_v1.powerSupply": "AC",
    },
  },
];
