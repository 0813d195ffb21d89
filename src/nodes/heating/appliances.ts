import { decimal, text } from "@/api/shapes";
import { mixergyHotWaterTank } from "../features";
import { nodeAndBoundNodes } from "../lookups";
import { type Profile, sortOrders } from "../profile";
import { readAll } from "../read-all";
import { readersOf } from "../readers";
import { heatPump, hotWaterTank } from "./classes";

// Appliances of other makers. Their accounts tell and take most of what can be done with them.

/** A heat pump shows only what every item has. */
export const nodeToProductProfile = () => ({ props: {} });

export const heatPumpDeviceProfile: Profile = {
  typeName: () => heatPump.TYPE_NAME,
  sortOrder: () => sortOrders.HEAT_PUMP,
  decode: nodeToProductProfile,
};

export const heatPumpProductProfile: Profile = {
  ...heatPumpDeviceProfile,
  sortOrder: () => sortOrders.OTHER,
};

const stateReaders = readersOf(mixergyHotWaterTank, {
  volume: decimal,
  charge: decimal,
  targetCharge: decimal,
  targetChargeSource: text,
});
const temperatureReaders = readersOf(mixergyHotWaterTank, {
  topTemperature: decimal,
  bottomTemperature: decimal,
});

export const tankProductProfile: Profile = {
  typeName: () => hotWaterTank.TYPE_NAME,
  sortOrder: () => sortOrders.HOTWATER,
  decode: ({ featureAttributes }) => ({
    props: readAll(temperatureReaders, featureAttributes),
    state: readAll(stateReaders, featureAttributes),
  }),
  relevantNodes: nodeAndBoundNodes,
};
