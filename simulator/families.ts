import { alarm } from "./alarm/alarm";
import { keypad, siren } from "./alarm/behaviour";
import { alarmDevices } from "./alarm/devices";
import { audioHub, softwareSensor } from "./audio-hub/behaviour";
import { audioHubDevices } from "./audio-hub/devices";
import type { Behaviour } from "./behaviour";
import { boilerMonitorDevices, otherBoilerMonitors } from "./boiler-monitor/devices";
import { camera } from "./camera/behaviour";
import { cameraDevices } from "./camera/devices";
import type { Device } from "./device";
import { energyDevices } from "./energy/devices";
import { heatingBehaviours } from "./heating/behaviour";
import { heatingDevices } from "./heating/devices";
import { daylight, hub } from "./hub/behaviour";
import { hubDevices } from "./hub/devices";
import { lightBehaviours } from "./lights/behaviour";
import { lightDevices } from "./lights/devices";
import { plugBehaviours } from "./plugs/behaviour";
import { plugDevices } from "./plugs/devices";
import { contactSensor, leakSensor, motionSensor } from "./sensors/behaviour";
import { sensorDevices } from "./sensors/devices";

/** The devices of a home that has every kind. */
export const everyKindOfDevice = (hubId: string): Device[] => [
  ...hubDevices(hubId),
  ...heatingDevices(hubId),
  ...plugDevices(hubId),
  ...lightDevices(hubId),
  ...sensorDevices(hubId),
  ...alarmDevices(hubId),
  ...audioHubDevices(hubId),
  ...boilerMonitorDevices(hubId),
  ...cameraDevices,
  ...energyDevices,
];

/** One heating zone at a hub. Its ids are no other home's. */
export const fewDevices = (hubId: string): Device[] =>
  everyKindOfDevice(hubId)
    .filter(({ id }) => id === hubId || id.startsWith("downstairs-"))
    .map((device) => {
      if (device.id === hubId) return device;
      const { id, parentNodeId } = device;
      const isAtHub = !parentNodeId || parentNodeId === hubId;
      return {
        ...device,
        id: `${hubId}-${id}`,
        parentNodeId: isAtHub ? parentNodeId : `${hubId}-${parentNodeId}`,
      };
    });

export const harbourDevices = (hubId: string): Device[] => [
  ...fewDevices(hubId),
  ...otherBoilerMonitors(hubId),
];

/** How devices live, by their product type. Those without an entry keep what they are given. */
export const behaviours: Record<string, Behaviour> = {
  ...heatingBehaviours,
  ...lightBehaviours,
  ...plugBehaviours,
  CORVEL_CAMERA: camera,
  HUB: hub,
  DAYLIGHT_SD: daylight,
  SECURITY_SERVICE: alarm,
  CONTACT_SENSOR: contactSensor,
  MOTION_SENSOR: motionSensor,
  LEAK_DETECTOR: leakSensor,
  SIREN: siren,
  KEYPAD: keypad,
  QUENTA: audioHub,
  QUENTA_SENSOR: softwareSensor,
};
