import { asAction, onOffEncoders } from "@/nodes/encoders";
import { nodeClassType } from "@/nodes/features";
import { type Device, linkAs } from "../device";

const setpoint = (dayIndex: number, time: string, mode: string) => ({
  dayIndex,
  time,
  actions: [asAction(onOffEncoders.mode(mode))],
});

/** The hub, and what it does beside its devices. */
export const hubDevices = (hubId: string): Device[] => [
  {
    id: hubId,
    name: "Hub",
    productType: "HUB",
    nodeClass: "hub",
    attributes: {
      "physical_device_v1.model": "QUENTA",
      "physical_device_v1.hardwareVersion": "QUENTA",
      "physical_device_v1.softwareVersion": "1.0.0-5465-14.0",
      "physical_device_v1.powerSupply": "AC",
      "ethernet_device_v1.internalIPAddress": "192.168.1.20",
      "ethernet_device_v1.macAddress": "00:1C:2B:01:02:03",
      "corvel_hub_v1.connection": "WIFI",
      "corvel_hub_v1.devicesState": "UP",
      "corvel_hub_v1.operationalMode": "NORMAL",
      "corvel_hub_v1.uptime": 86_400,
      "corvel_hub_v1.capabilities": ["homeKit", "actions2.0", "trvFastCommand", "cameraSiren"],
      "corvel_hub_v1.supportedSyntheticDevices": [
        nodeClassType("synthetic.philips.hue.bridge"),
        nodeClassType("synthetic.group"),
        nodeClassType("synthetic.security.device"),
      ],
      "homekit_integration_v1.enabled": false,
      "homekit_integration_v1.paired": false,
      "homekit_integration_v1.status": "DISABLED",
    },
  },
  {
    id: `${hubId}-daylight`,
    name: "Daylight",
    productType: "DAYLIGHT_SD",
    nodeClass: "synthetic.daylight",
    parentNodeId: hubId,
    attributes: { "synthetic_device_daylight_state_v1.daylightState": "LIGHT" },
  },
  {
    id: `${hubId}-mimic-mode`,
    name: "Mimic mode",
    productType: "MIMIC_MODE",
    nodeClass: "synthetic.fake.occupancy",
    parentNodeId: hubId,
    attributes: {
      "enable_actions_v1.enabled": false,
      "links_v1.links": ["living-room-light"].map(linkAs("CONSUMER")),
      "fake_occupancy_v1.schedule": {
        setpoints: [1, 2, 3, 4, 5, 6, 7].flatMap((day) => [
          setpoint(day, "18:30", "ON"),
          setpoint(day, "22:00", "OFF"),
        ]),
      },
    },
  },
];

/** A hub with a cable, in place of the audio hub. */
const wired = (devices: readonly Device[], hubId: string, model: string, capabilities: string[]): Device[] =>
  devices.map((device) => {
    if (device.id !== hubId) return device;
    const attributes = {
      ...device.attributes,
      "physical_device_v1.model": model,
      "physical_device_v1.hardwareVersion": model,
      "corvel_hub_v1.connection": "ETHERNET",
      "corvel_hub_v1.capabilities": capabilities,
    };
    return { ...device, attributes };
  });

const SYNTHETIC = "corvel_hub_v1.supportedSyntheticDevices";
const ALARM = nodeClassType("synthetic.security.device");

/** The same devices at a hub of the first generation, which can't run an alarm and which another one can replace. */
export const withFirstHub = (hubId: string, devices: readonly Device[]): Device[] =>
  wired(devices, hubId, "TAVIK1", ["migrationSource"]).map((device) => {
    const { [SYNTHETIC]: supported, ...attributes } = device.attributes;
    if (!supported) return device;
    const others = (supported as string[]).filter((type) => type !== ALARM);
    return { ...device, attributes: { ...attributes, [SYNTHETIC]: others } };
  });

/** What comes in the box of a hub with a Hub ID. */
export const boxedHubDevices = (hubId: string): Device[] =>
  wired(hubDevices(hubId), hubId, "TAVIK2", ["actions2.0", "trvFastCommand"]);
