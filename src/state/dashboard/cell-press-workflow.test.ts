import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { DeviceItem } from "@/nodes/types";
import { triggerStates } from "@/state/automations/reducer";
import { quickActionStatus } from "@/state/automations/selectors";
import { loadConfig } from "@/state/config/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { getProductItems } from "@/state/products/selectors";
import { onCellShortPress } from "./actions";
import { onCellPressSaga } from "./cell-press-workflow";
import { openStore, product, settle } from "./test-store";

vi.mock("@/api/user-service");

beforeEach(() => {
  vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  vi.spyOn(console, "info").mockReturnValue();
});
const opened = () => vi.mocked(corvelNavigate.push).mock.calls.map(([screen]) => screen);

const offline = { online: false };
const products = [
  product("plug"),
  product("away", { props: offline }),
  product("valve", { type: "trvcontrol", props: offline }),
];

interface Home {
  type?: "OWNER" | "GUEST";
  isHubOffline?: boolean;
}

/** Opens a home as one of its users, and presses a cell. */
async function press(id: string, { type = "OWNER", isHubOffline = false }: Home) {
  const store = openStore();
  const { dispatch, arrive } = store;
  await arrive();
  const hub = { id: "hub", type: "hub", props: { online: !isHubOffline }, state: {} } as DeviceItem;
  const homes = { homes: [{ id: "home", name: "Home", type }] };
  dispatch(receiveNodesSuccess({ homeId: "home", homes, products, devices: [hub] }));
  dispatch(onCellShortPress({ customisationId: id, deviceType: "" }));
  await settle();
  return store;
}

it.each<[string, Home, string | undefined]>([
  ["plug", {}, screenIds.dashboardActivePlugControl],
  ["plug", { type: "GUEST" }, screenIds.dashboardActivePlugControl],
  ["away", {}, screenIds.dashboardActivePlugControl],
  ["away", { type: "GUEST" }, undefined],
  ["valve", {}, screenIds.trvTroubleshooting],
  ["valve", { isHubOffline: true }, screenIds.dashboardTRV],
  ["valve", { isHubOffline: true, type: "GUEST" }, undefined],
  ["gone", {}, undefined],
])("a press on %s in the home %j opens %s", async (id, home, screen) => {
  await press(id, home);
  expect(opened()).toEqual(screen ? [screen] : []);
});

it("runs a quick action once, also when it is pressed again meanwhile", async () => {
  const { dispatch, getState } = await press("q", {});
  expect(quickActionStatus(getState(), { actionId: "q" }).displayState).toBe(triggerStates.TRIGGERED);
  dispatch(onCellShortPress({ customisationId: "q", deviceType: "" }));
  await settle();
  const runs = vi.spyOn(console, "info").mock.calls.filter((call) => /triggering/.test(call.join()));
  expect([runs.length, opened()]).toEqual([1, []]);
});

it("goes by what the home holds now, though the lists of products and devices follow only later", async () => {
  const { dispatch, getState, runWorkflow } = await openTestHome();
  const report = (presence: string) =>
    dispatch(
      changeNodes("home", ["zone1", "zone1-thermostat", "zone1-heating"], (node) =>
        withReports(
          node,
          reported(
            { "physical_device_v1.presence": presence, "physical_device_v1.model": "QPX3" },
            Date.now(),
          ),
        ),
      ),
    );
  const pressZone = () =>
    runWorkflow(onCellPressSaga, onCellShortPress({ customisationId: "zone1-heating", deviceType: "" }));
  dispatch(loadConfig({ config: { features: { heatingOfflineTroubleshootingEnabled: true } } }));
  dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home", type: "OWNER" }] } }));

  report("ABSENT");
  await pressZone();
  dispatch(nodesChanged());
  await vi.waitUntil(() => getProductItems(getState()).some(({ props }) => props.online === false));
  report("PRESENT");
  await pressZone();
  expect(opened()).toEqual([screenIds.troubleshootingHeatingOrHubOffline, screenIds.dashboardHeatingControl]);
});
