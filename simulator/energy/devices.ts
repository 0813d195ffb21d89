/*
 * Describes the devices of a home's energy side as plain data. energyDisplay returns a bridge and
 * two meters that name it as their parent, both made by one helper that fills in what they share.
 * energyDevices hands such a set, together with a car charger, to hubless. The attributes are
 * starting values, and smartMeters later reads prices and budgets from them and reports over them.
 */
import type { Attributes } from "../attributes";
import type { Device } from "../device";
import { hubless } from "../hubless";

/**
 * The given attributes are spread last, so they win over the shared ones. The kind ends up in the
 * node class, by which smartMeters tells the fuel, so it has to be "electricity" or "gas" for the
 * meter to report. Prices are in thousandths of a penny: 24_500 means 24.5 pence a kWh.
 */
const meter = (
  parentNodeId: string,
  id: string,
  name: string,
  kind: string,
  attributes: Attributes,
): Device => ({
  id,
  name,
  nodeClass: `smart.meter.${kind}`,
  parentNodeId,
  attributes: {
    "physical_device_v1.manufacturer": "Corvel",
    "smart_meter_v1.tariffName": "Standard",
    "smart_meter_v1.billingMode": 0,
    "smart_meter_v1.supplyStatus": 2,
    "smart_meter_v1.statusType": 0,
    "smart_meter_v1.errorCode": 0,
    ...attributes,
  },
});

/** The bridge, and the two meters that it reads. */
export const energyDisplay = (
  id: string,
  macAddress: string,
  [electricityId, gasId]: [string, string],
  electricity: Attributes = {},
): Device[] => [
  {
    id,
    name: "Energy display",
    nodeClass: "cad",
    attributes: {
      "physical_device_v1.model": "CAD001",
      "physical_device_v1.manufacturer": "Corvel",
      "physical_device_v1.powerSupply": "AC",
      "ethernet_device_v1.macAddress": macAddress,
    },
  },
  meter(id, electricityId, "Electricity", "electricity", {
    "smart_meter_v1.siteId": "1200012345678",
    "smart_meter_v1.activeTariffPrice": 24_500,
    "smart_meter_v1.standingCharge": 53_000,
    "smart_meter_v1.activePower": 420,
    "smart_meter_v1.powerThresholdLowMedium": 500,
    "smart_meter_v1.powerThresholdMediumHigh": 1500,
    "smart_meter_v1.powerThresholdHigh": 3000,
    "electricity_meter_v1.currentSummationEnergyImport": 18_452_300,
    "electricity_meter_v1.currentSummationEnergyExport": 0,
    ...electricity,
  }),
  meter(id, gasId, "Gas", "gas", {
    "smart_meter_v1.siteId": "7412345600",
    "smart_meter_v1.activeTariffPrice": 6200,
    "smart_meter_v1.standingCharge": 31_000,
    "smart_meter_v1.activePower": 0,
    "smart_meter_v1.powerThresholdLowMedium": 2000,
    "smart_meter_v1.powerThresholdMediumHigh": 6000,
    "gas_meter_v1.currentSummationImportWh": 92_104_000,
    "gas_meter_v1.currentSummationImportM3": 8231.4,
    "gas_meter_v1.calorificValue": 39.5,
    "gas_meter_v1.conversionFactor": 1.02264,
  }),
];

/**
 * The electricity meter starts with a valid budget and no target, so settleBudget leaves it as it
 * is and judge can colour the spending at once: 1100 pounds a year allow about 3.01 a day. The gas
 * meter has none and reports no colours until one is set.
 */
export const energyDevices = hubless(
  ...energyDisplay("energy-display", "00:1C:2B:00:04:11", ["electricity-meter", "gas-meter"], {
    "smart_meter_v1.yearlyBudget": {
      budgetToC: 1_717_200_000,
      costAmountGBP: 1100,
      elementValidity: "VALID",
      lastUpdated: 1_717_200_000,
    },
  }),
  {
    id: "car-charger",
    name: "Car charger",
    productType: "EV_CHARGER",
    nodeClass: "ev.charger",
    attributes: {
      "physical_device_v1.model": "EVC001",
      "physical_device_v1.hardwareIdentifier": "EH100200",
      "physical_device_v1.manufacturer": "Corvel",
      "physical_device_v1.softwareVersion": "2.1.0",
      "physical_device_v1.powerSupply": "AC",
      "ev_charger_v1.plugged": false,
      "ev_charger_v1.status": "AVAILABLE",
      "ev_charger_v1.chargingRate": 0,
      "ev_charger_v1.totalEnergy": 0,
      "ev_charger_v1.milesAdded": 0,
      "ev_charger_v1.authorizationMode": "PLUG_AND_CHARGE",
      "ev_charger_v1.hasEfficiencySettings": true,
    },
  },
);
