import { expect, it, vi } from "vitest";
import { startAcquireDevices, stopAcquireDevices } from "@/state/install-devices/actions";
import { qpxUpgradeCancel, qpxUpgradeStart } from "./actions";
import { upgrade } from "./journey";

type Word = string | [event: string, payload: object];

it.each<[string, Word[], string, string[]]>([
  [
    "searches again after a search that failed",
    ["NEXT", "DISCOVERY_FAILED", "RETRY"],
    "DISCOVERY",
    [startAcquireDevices.type, stopAcquireDevices.type, startAcquireDevices.type],
  ],
  [
    "replaces the chosen thermostat once a new one was found",
    ["NEXT", "DISCOVERY_COMPLETE", ["NEXT", { thermostatId: "upstairs" }]],
    "UPGRADING",
    [startAcquireDevices.type, stopAcquireDevices.type, qpxUpgradeStart.type],
  ],
  ["goes on without a search", [["NEXT", { isUnfinished: true }]], "UPGRADING", [qpxUpgradeStart.type]],
])("%s", (_, words, state, told) => {
  const dispatch = vi.fn();
  const run = upgrade.create({ dispatch });
  for (const word of words) upgrade.send(...([word].flat() as [string, object?]));
  expect(run.getState().name).toBe(state);
  const actions = dispatch.mock.calls.map(([action]) => action);
  const types = [startAcquireDevices, stopAcquireDevices, qpxUpgradeStart, qpxUpgradeCancel].map(String);
  expect(actions.map(({ type }) => type).filter((type) => types.includes(type))).toEqual(told);
  const start = actions.find(qpxUpgradeStart.match);
  if (state === "UPGRADING" && words.length > 1) expect(start?.payload.thermostatId).toBe("upstairs");
  run.leave();
});
