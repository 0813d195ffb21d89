import { readDeviceProps } from "@/nodes/device-props";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { withAttributes } from "@/nodes/nodes-adapter";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { largeHome } from "../../simulator/large-home";

const DECODED_NODES = 40_000;
const HEATING = "downstairs-heating";

const createDecoders = () => [
  createHomeDecoder(productRegistry),
  createHomeDecoder(deviceRegistry, readDeviceProps),
];

/** The mean time that each node of a home takes until all products and devices are there. */
function measureNode(home: readonly Node[]): number {
  const rounds = Math.ceil(DECODED_NODES / home.length);
  const start = performance.now();
  for (let round = 0; round < rounds; round += 1) {
    const nodes = [...home];
    for (const decodeHome of createDecoders()) decodeHome(nodes);
  }
  return ((performance.now() - start) / rounds / home.length) * 1000;
}

/** The number of items that are made anew when a zone reports another target. */
function countRemade(home: readonly Node[]): number {
  const warmer = reported({ "heating_thermostat_v1.targetHeatTemperature": 30 }, 2000);
  const next = home.map((node) => (node.id === HEATING ? withAttributes(node, warmer) : node));
  return createDecoders().reduce((count, decodeHome) => {
    const before = new Set(decodeHome(home));
    return count + decodeHome(next).filter((item) => !before.has(item)).length;
  }, 0);
}

const [small, large] = [largeHome(100), largeHome(2000)];
// The first run only warms the engine up.
measureNode(small);
Object.assign(window, {
  result: {
    small: measureNode(small),
    large: measureNode(large),
    remadeInSmall: countRemade(small),
    remadeInLarge: countRemade(large),
  },
});
