import { expect, it, onTestFinished, vi } from "vitest";
import { platformNow } from "@/phone/clock";
import { getAlertItems } from "@/state/alerts/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import { upgradeMessages } from "./messages";
import { getUnfinishedUpgrade } from "./selectors";
import { qpxUpgradeSagas } from "./workflows";

const joined: actions.Upgrade = {
  homeId: "home",
  begunAt: platformNow(),
  thermostatId: "old-thermostat",
  zone: "upstairs-receiver",
  zoneName: "Loft",
  heating: {},
  hotWater: {},
  quickActions: [],
  isDeleted: true,
  wasReset: true,
  hasJoined: true,
};

it.each([
  [200, "Loft", []],
  [400, "Upstairs", [upgradeMessages.updateNameError]],
])("gives a new thermostat the name of the old one, or says so: %d", async (status, name, told) => {
  const store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  void store.runWorkflow(startWatcherLists, [qpxUpgradeSagas]);
  store.platform.writeNode.mockImplementation(async () => Response.json({ nodes: [] }, { status }));
  store.dispatch(actions.qpxUpgradeBegun(joined));
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const [resolve, reject] = [vi.fn(), vi.fn()];
  store.dispatch(actions.qpxUpgradeStart(resolve, reject));
  await vi.advanceTimersByTimeAsync(30_000);
  expect([resolve.mock.calls.length, reject.mock.calls]).toEqual([1, []]);
  expect(getDeviceById(store.getState(), { id: "upstairs-thermostat" })?.state.name).toBe(name);
  expect(getAlertItems(store.getState()).map(({ text }) => text)).toEqual(told);
  expect(getUnfinishedUpgrade(store.getState())).toBeUndefined();
});

it("leaves it to the page of a failure to tell of an old thermostat that can't be removed", async () => {
  const store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  void store.runWorkflow(startWatcherLists, [qpxUpgradeSagas]);
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  const thermostatId = "upstairs-thermostat";
  store.dispatch(actions.qpxUpgradeBegun({ ...joined, thermostatId, isDeleted: false }));
  const reject = vi.fn();
  store.dispatch(actions.qpxUpgradeStart(vi.fn(), reject));
  await vi.waitUntil(() => reject.mock.calls.length > 0, 20_000);
  expect(getAlertItems(store.getState())).toEqual([]);
}, 30_000);
