import type { Dispatch, UnknownAction } from "@reduxjs/toolkit";
import type { Registry } from "@/nodes/decoder";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import { reported } from "@/nodes/test-home";
import type { DeviceItem, Node, ProductItem } from "@/nodes/types";
import { receiveNodesData } from "@/state/hub/actions";
import { restoreNodes } from "./nodes-api";

interface Items {
  products?: ProductItem[];
  devices?: DeviceItem[];
}

const readItem = ({ featureAttributes }: Node, kind: keyof Items) =>
  featureAttributes.find(({ featureName, attribute }) => featureName === "test" && attribute === kind)
    ?.value as ProductItem;

/** Has nodes that carry an item tell just that. */
function teach(registry: Registry, kind: keyof Items): void {
  (registry as Registry[number][]).unshift({
    profile: (node) => readItem(node, kind) !== undefined,
    decode: {
      typeName: (node) => readItem(node, kind).type,
      sortOrder: (node) => readItem(node, kind).sortOrder,
      decode: (node) => readItem(node, kind),
    },
  });
}
teach(productRegistry, "products");
teach(deviceRegistry, "devices");

/** What is dispatched when a home tells of these products and devices, whatever nodes they would be made of. */
export function homeTells({ products = [], devices = [] }: Items, homeId = "home"): UnknownAction[] {
  const items = new Map([...devices, ...products].map((item) => [item.id, item]));
  const data = [...items.values()].map(({ id, parent, props }): Node => {
    const values = {
      "physical_device_v1.presence": props.online === false ? "ABSENT" : "PRESENT",
      "test.products": products.find((product) => product.id === id),
      "test.devices": devices.find((device) => device.id === id),
    };
    return { id, nodeType: "", parentNodeId: parent, featureAttributes: reported(values) };
  });
  const query = { endpointName: "getNodes66ForHome", originalArgs: homeId, data };
  return [
    restoreNodes({ queries: { [`getNodes66ForHome("${homeId}")`]: query } }),
    receiveNodesData({ products, devices, homeId }),
  ];
}

export function tell({ dispatch }: { dispatch: Dispatch }, items: Items): void {
  for (const action of homeTells(items)) dispatch(action);
}
