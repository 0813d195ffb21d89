import { expect, it } from "vitest";
import { FeatureContainer, readAttributes, writeAttribute } from "./feature-container";
import { SecurityLiteConfiguration } from "./features/security";
import { readMessage, writeMessage } from "./values";

const action = { actionType: "a", featureType: "f", attribute: "mode", value: "ON" };
const week = {
  name: "Heating",
  setpointOverridden: false,
  maxNumSetpointsPerDay: 6,
  setpoints: [{ dayIndex: 1, time: "06:30", actions: [action, { ...action, value: 20.5 }] }],
};
const changes = [
  ...["ON", false, 20, 20.5].map((value) => ({ featureType: "f", field: "mode", value })),
  { featureType: "f", field: "previous", actions: [action] },
];

it.each([
  ["heating_thermostat_v1", "operatingMode", "SCHEDULE"],
  ["heating_thermostat_v1", "heatSchedule", week],
  ["heating_thermostat_v1", "previousConfiguration", [action, { ...action, value: null }]],
  ["device_management_v1", "supportedFeatures", ["a", "b"]],
  ["transient_mode_v1", "isEnabled", false],
  ["transient_mode_v1", "startDatetime", "2026-01-31T23:59:59.125Z", Date.UTC(2026, 0, 31, 23, 59, 59, 125)],
  ["ev_charger_v1", "timeFromStart", 300],
  ["relationship_v1", "relationships", { boundNodes: { name: [{ type: "NODE", id: "a" }] } }],
  [
    "rule_action_v1",
    "action",
    { parallelAction: { actions: [{ modifyAction: { bindingGroup: "g", changes } }] } },
  ],
  ["standby_v1", "schedule", { isActive: [true, 0, ""] }],
])("%s.%s arrives as it is over HTTP", (featureName, attribute, value, expected: unknown = value) => {
  const container = writeAttribute({ featureName, attribute, value });
  const read = readMessage(FeatureContainer, writeMessage(FeatureContainer, container ?? {}));
  expect(readAttributes(read)).toMatchObject([{ featureName, attribute, value: expected }]);
});

it("reports what the mask lists, also where a default was left out", () => {
  const heatingThermostatV1 = { targetHeatTemperature: 20 };
  const read = readMessage(
    FeatureContainer,
    writeMessage(FeatureContainer, { fieldMask: [4, 7, 99], heatingThermostatV1 }),
  );
  expect(readAttributes(read)).toEqual([
    { featureName: "heating_thermostat_v1", attribute: "operatingMode", value: "SCHEDULE" },
    { featureName: "heating_thermostat_v1", attribute: "heatSchedule", value: null },
  ]);
});

it("drops an attribute that can't be read, and keeps the others", () => {
  const setpoints = [{ dayIndex: 1, time: "06:30", actions: [{ ...action, value: "{" }] }];
  const attributes = ["{", "5"].map((value) => ({ featureName: "f", attribute: value, value }));
  const unknownState = new SecurityLiteConfiguration({ mode: "AWAY", securitySystemState: 9 });
  const containers = [
    { fieldMask: [1, 2], securityLiteConfigurationV1: unknownState },
    { fieldMask: [3, 7], heatingThermostatV1: { targetHeatTemperature: 20, heatSchedule: { setpoints } } },
    { fieldMask: [1], genericAttributesV1: { attributes } },
  ].map((container) => FeatureContainer.encode(FeatureContainer.fromObject(container)).finish());
  const read = containers.flatMap((bytes) => readAttributes(readMessage(FeatureContainer, bytes)));
  expect(read).toMatchObject([
    { attribute: "mode", value: "AWAY" },
    { attribute: "targetHeatTemperature", value: 20 },
    { attribute: "5", value: 5 },
  ]);
});

it("leaves to HTTP what has no field", () => {
  const latest = { featureName: "physical_device_v1", attribute: "latestSoftwareVersion", value: "2" };
  expect(writeAttribute(latest)).toBeUndefined();
});

it("knows a feature by its type, whatever its name", () => {
  const featureType = "https://schema.example/feature/node.feature.trv_error_diagnostics.v1.json#";
  const value = [{ errorCode: "E1" }];
  const reported = { featureName: "trv_error_state_v1", featureType, attribute: "trvErrorStates", value };
  expect(writeAttribute(reported)).toEqual({
    fieldMask: [1],
    trvErrorDiagnosticsV1: { trvErrorStates: value },
  });
});

it("takes no limit of a schedule for none given", () => {
  const bytes = writeMessage(FeatureContainer, { scheduleV1: { schedule: { name: "Lamp" } } });
  expect(readMessage(FeatureContainer, bytes).scheduleV1?.schedule).toEqual({
    name: "Lamp",
    setpointOverridden: false,
    setpoints: [],
  });
});
