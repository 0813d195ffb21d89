import { expect, it, vi } from "vitest";
import type { NewNode } from "@/nodes/types";
import { toAttributes } from "../../simulator/attributes";
import { connection } from "./connection";
import { sendNodeCreation } from "./node-writes";

const NAME = "device_management_v1.deviceName";
const PARENT = "device_management_v1.parentNodeId";

it.each<[Omit<NewNode, "nodeType">, Record<string, unknown>]>([
  [{ parentNodeId: "", features: {} }, {}],
  [
    { name: "Lamps", parentNodeId: "hub" },
    { [NAME]: "Lamps", [PARENT]: "hub" },
  ],
  [
    {
      parentNodeId: "hub",
      features: {
        device_management_v1: { parentNodeId: { targetValue: "lamp" } },
        enable_actions_v1: { enabled: { targetValue: false } },
      },
    },
    { [PARENT]: "lamp", "enable_actions_v1.enabled": false },
  ],
])("sends all of %j with a creation", async (node, values) => {
  const createNode = vi.spyOn(connection, "createNode").mockResolvedValue("id");
  expect(await sendNodeCreation({ nodeType: "rule", ...node })).toBe("id");
  const [, updates = []] = createNode.mock.lastCall ?? [];
  expect(toAttributes(updates)).toEqual(values);
});
