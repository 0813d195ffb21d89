/*
 * Joins the registries of the device families into two ordered lists, one for decoding nodes as
 * products and one for decoding them as devices. The families' own lists are spread in whole, so
 * the order within each of them counts as well.
 */
import { alarmDevices } from "./alarm/registry";
import { audioHubProducts } from "./audio-hub/registry";
import { boilerMonitorDevices, boilerMonitorProducts } from "./boiler-monitor/registry";
import { cameras } from "./camera/registry";
import type { Registry } from "./decoder";
import { energyDevices, energyProducts } from "./energy/registry";
import { heatingDevices, heatingProducts } from "./heating/registry";
import { hubDevices } from "./hub/registry";
import { lightDevices, lightProducts } from "./lights/registry";
import { plugDevices, plugProducts } from "./plugs/registry";
import { sensorDevices, sensorProducts } from "./sensors/registry";

// Where two kinds of node can't be told apart by themselves, the one further up wins.

export const productRegistry: Registry = [
  ...boilerMonitorProducts,
  ...heatingProducts,
  ...plugProducts,
  ...lightProducts,
  ...audioHubProducts,
  ...cameras,
  ...sensorProducts,
  ...energyProducts,
];

/**
 * Hub and alarm entries stand in this list alone, audio hub entries in the other alone, while
 * cameras use the same entries in both.
 */
export const deviceRegistry: Registry = [
  ...boilerMonitorDevices,
  ...heatingDevices,
  ...hubDevices,
  ...plugDevices,
  ...lightDevices,
  ...cameras,
  ...sensorDevices,
  ...alarmDevices,
  ...energyDevices,
];
