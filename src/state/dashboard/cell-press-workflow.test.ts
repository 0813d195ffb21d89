import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { DeviceItem } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { triggerStates } from "@/state/automations/reducer";
import { quickActionStatus } from "@/state/automations/selectors";
import { loadConfig } from "@/state/config/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { tell } from "@/state/nodes/test-items";
import { openTestHome } from "@/state/nodes/test-store";
import { receivePermissions } from "@/state/permissions/actions";
import { onCellShortPress } from "./actions";
import { onCellPressSaga } from "./cell-press-workflow";
import { openStore, product, settle } from "./test-store";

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
  dispatch(receiveNodesSuccess({ homes }));
  tell(store, { products, devices: [hub] });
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

it.each<{ type: Home["type"]; isRun: boolean; told: string[] }>([
  { type: "GUEST", isRun: false, told: ["closed-control.no-right"] },
  { type: "OWNER", isRun: true, told: [] },
])("without any rights, a quick action is closed to guests only: $type", async ({ type, isRun, told }) => {
  const { dispatch, getState } = await press("gone", { type });
  dispatch(receivePermissions({ Version: 1, Permissions: [] }));
  dispatch(onCellShortPress({ customisationId: "q", deviceType: "" }));
  await settle();
  const { displayState } = quickActionStatus(getState(), { actionId: "q" });
  expect(displayState === triggerStates.TRIGGERED).toBe(isRun);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(told);
});

/** A home whose devices report by themselves. */
async function openReportingHome(type: Home["type"]) {
  const store = await openTestHome();
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home", type }] } }));
  return {
    ...store,
    report: (presence: string, ...ids: string[]) =>
      store.dispatch(
        changeNodes("home", ids, (node) =>
          withReports(
            node,
            reported(
              { "physical_device_v1.presence": presence, "physical_device_v1.model": "QPX3" },
              Date.now(),
            ),
          ),
        ),
      ),
    press: (id: string) =>
      store.runWorkflow(onCellPressSaga, onCellShortPress({ customisationId: id, deviceType: "" })),
  };
}

it("opens the page of a zone that has just come back", async () => {
  const { dispatch, report, press: pressCell } = await openReportingHome("OWNER");
  const zone = ["zone1", "zone1-thermostat", "zone1-heating"];
  dispatch(loadConfig({ config: { features: { heatingOfflineTroubleshootingEnabled: true } } }));
  report("ABSENT", ...zone);
  await pressCell("zone1-heating");
  report("PRESENT", ...zone);
  await pressCell("zone1-heating");
  expect(opened()).toEqual([screenIds.troubleshootingHeatingOrHubOffline, screenIds.dashboardHeatingControl]);
});

it("offers a guest no help with a valve whose hub has just gone", async () => {
  const { dispatch, report, press: pressCell } = await openReportingHome("GUEST");
  dispatch(receiveNodesSuccess({ homeId: "home", products }));
  await pressCell("valve");
  report("ABSENT", "hub");
  await pressCell("valve");
  expect(opened()).toEqual([screenIds.trvTroubleshooting]);
});
