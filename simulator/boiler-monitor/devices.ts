import type { Device } from "../device";

/** The monitors have hung on their boilers for so long. */
const fittedSince = () => Date.now() - 430 * 24 * 3_600_000;

/** The lite edition: what watches the boiler looks like a thermostat, and the device itself stands above it. */
export const boilerMonitorDevices = (hubId: string): Device[] => [
  {
    id: "boiler-monitor-device",
    since: fittedSince(),
    name: "Boiler monitor",
    nodeClass: "connected.boiler.device",
    parentNodeId: hubId,
    attributes: {
      "physical_device_v1.model": "RB03",
      "physical_device_v1.softwareVersion": "00030200",
      "physical_device_v1.nativeIdentifier": "RB03-000128",
      "physical_device_v1.powerSupply": "AC",
    },
  },
  {
    id: "boiler-monitor",
    since: fittedSince(),
    name: "Boiler monitor",
    nodeClass: "thermostat",
    parentNodeId: "boiler-monitor-device",
    attributes: {
      "device_management_v1.supportedFeatures": [
        "connected_boiler_configuration_v1",
        "connected_boiler_status_v1",
        "failure_alert_v1",
      ],
      "connected_boiler_status_v1.connectedBoilerStatus": "NORMAL",
      "failure_alert_v1.failureStatus": "NORMAL",
    },
  },
];

const monitor = (id: string, name: string, model: string, isHubless: boolean): Device => ({
  id,
  since: fittedSince(),
  name,
  productType: "HEAT_SAGE",
  nodeClass: "connected.boiler",
  isHubless,
  attributes: {
    "physical_device_v1.model": model,
    "physical_device_v1.softwareVersion": "00030200",
    "physical_device_v1.nativeIdentifier": `${model}-000212`,
    "physical_device_v1.powerSupply": "AC",
    "connected_boiler_status_v1.connectedBoilerStatus": "NORMAL",
    "failure_alert_v1.failureStatus": "NORMAL",
  },
});

/** The full edition, and the one that has a Wi-Fi connection of its own. */
export const otherBoilerMonitors = (hubId: string): Device[] => [
  { ...monitor("full-boiler-monitor", "Boiler", "RB02", false), parentNodeId: hubId },
  monitor("wifi-boiler-monitor", "Annexe boiler", "PYE006", true),
];
