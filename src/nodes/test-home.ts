import { asAction, heatingThermostatEncoders } from "./encoders";
import { featureTypeOf, nodeClassType } from "./features";
import type { FeatureAttribute, Node } from "./types";
import { encodeWeekly, weekOf } from "./weekly";

/** Attributes by "<feature>.<attribute>", as a home reported them at the given time. */
export const reported = (values: Record<string, unknown>, timestamp = 1000): FeatureAttribute[] =>
  Object.entries(values).map(([name, value]) => {
    const [featureName = "", attribute = ""] = name.split(".");
    return { featureType: featureTypeOf(featureName) ?? "", featureName, attribute, value, timestamp };
  });

const NODE_CLASSES = {
  HUB: "hub",
  BOILER_MODULE: "thermostat",
  THERMOSTAT_UI: "thermostatui",
  HEATING: "thermostat",
  HOT_WATER: "thermostat",
};

function node(id: string, productType: keyof typeof NODE_CLASSES, parentNodeId?: string, values = {}): Node {
  const name = { "device_management_v1.deviceName": id, "device_management_v1.productType": productType };
  return {
    id,
    nodeType: nodeClassType(NODE_CLASSES[productType]),
    parentNodeId,
    brokers: { REMOTE: { inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
    featureAttributes: reported({ ...name, "physical_device_v1.presence": "PRESENT", ...values }),
  };
}

/** 18° all day, every day. */
const evenWeek = encodeWeekly(
  weekOf(() => [{ start: 0, value: 18 }]),
  6,
  (target) => [asAction(heatingThermostatEncoders.targetHeatTemperature(target))],
);

/** A home of one hub, with a receiver, a thermostat, heating and hot water in each zone. */
export const testHome = (zones = 1): Node[] => [
  node("hub", "HUB"),
  ...Array.from({ length: zones }, (_, index) => `zone${index + 1}`).flatMap((zone) => [
    node(zone, "BOILER_MODULE", "hub"),
    node(`${zone}-thermostat`, "THERMOSTAT_UI", zone, { "temperature_sensor_v1.temperature": 19.5 }),
    node(`${zone}-heating`, "HEATING", zone, {
      "on_off_device_v1.mode": "ON",
      "heating_thermostat_v1.operatingMode": "MANUAL",
      "heating_thermostat_v1.temporaryOperatingModeOverride": "NONE",
      "heating_thermostat_v1.targetHeatTemperature": 20,
      "heating_thermostat_v1.heatSchedule": evenWeek,
    }),
    node(`${zone}-hot-water`, "HOT_WATER", zone, { "water_heater_v1.operatingMode": "ON" }),
  ]),
];
