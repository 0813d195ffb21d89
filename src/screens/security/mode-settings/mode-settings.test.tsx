import { act, fireEvent, render, renderHook, screen, waitFor } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { circlesFetched } from "@/state/homes/actions";
import { homesSagas } from "@/state/homes/workflows";
import { changeNodes } from "@/state/nodes/nodes-api";
import { becomeGuest, openTestHome, type TestStore } from "@/state/nodes/test-store";
import { receivePeople } from "@/state/security/people-actions";
import { settingsSagas } from "@/state/security/settings-workflows";
import { securitySagas } from "@/state/security/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../../simulator/simulated-home";
import { deepChangeEffect as useDeepChange } from "./deep-change-effect";
import { GracePeriodSettings } from "./grace-period-settings";
import { listNames } from "./list-names";
import { listValuesLabel } from "./list-values-label";
import { ProductLine } from "./product-line";
import { SecurityResponse } from "./security-response";
import { SecurityTriggers } from "./security-triggers";
import { toggleIsLinked } from "./toggle-is-linked";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
});

const show = (page: ReactNode) => render(<Provider store={store}>{page}</Provider>);
const isTicked = (name: string) =>
  screen.getByRole("checkbox", { name }).getAttribute("aria-checked") === "true";
const press = (name: string) => fireEvent.click(screen.getByRole("checkbox", { name }));
const written = () => store.platform.writeNode.mock.calls.map(([, body]) => body);
const start = () => {
  void store.runWorkflow(startWatcherLists, [securitySagas, settingsSagas, homesSagas]);
};

it("saves each trigger as it is pressed", async () => {
  start();
  show(<SecurityTriggers mode={SECURITY_MODES.sleep} />);
  expect([isTicked("Front door"), isTicked("Hallway")]).toEqual([true, false]);
  press("Hallway");
  expect(isTicked("Hallway")).toBe(true);
  const triggeringDevices = { targetValue: ["front-door-sensor", "hallway-motion-sensor"] };
  const nodes = [{ features: { asleep_mode_configuration_v1: { triggeringDevices } } }];
  await waitFor(() => expect(written()).toEqual([{ nodes }]));
});

it("shows a guest what triggers the alarm, and says why that is closed", async () => {
  start();
  becomeGuest(store);
  show(<SecurityTriggers mode={SECURITY_MODES.sleep} />);
  press("Hallway");
  expect(getAlertItems(store.getState()).map(({ text }) => text?.id)).toEqual(["permissions.no-right"]);
  expect([isTicked("Hallway"), written()]).toEqual([false, []]);
});

it("keeps a new response to itself until it is saved, and asks before it is lost", async () => {
  start();
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue(undefined as never);
  store.dispatch(
    receivePeople({
      ...{ invitations: [], owners: ["ann"], secondaryUsers: ["key"], homeUsers: { OWNER: ["ann"] } },
      multiUsers: [
        { uuid: "ann", fname: "Ann", profileUrl: "", profileEtag: "", homeUserUrl: "", homeUserEtag: "" },
      ],
      userNicknames: { key: "Who has only a PIN" },
    }),
  );
  store.dispatch(circlesFetched({ results: { asleep: [] }, homeId: "home" }));
  show(<SecurityResponse mode={SECURITY_MODES.sleep} />);
  expect(screen.queryByText("Who has only a PIN")).toBeNull();
  press("Siren");
  press("Ann");
  expect([isTicked("Siren"), isTicked("Ann"), written()]).toEqual([false, true, []]);

  const answer = (name: string) => fireEvent.click(screen.getByRole("button", { name, hidden: true }));
  answer("Back");
  await screen.findByText(/have not been saved/);
  answer("Cancel");
  expect(pop).not.toHaveBeenCalled();

  answer("Save");
  const circles = await vi.waitUntil(() =>
    store.platform.answer.mock.calls.find(([request]) => /^PUT .*circles$/.test(request)),
  );
  expect(written()).toEqual([
    { nodes: [{ features: { asleep_mode_configuration_v1: { alarmingDevices: { targetValue: [] } } } }] },
  ]);
  expect(circles[1]).toMatchObject({ homeMode: "ASLEEP", circles: [{ users: ["ann"] }] });
});

it("keeps what the home has refused, so that it can be saved again", async () => {
  start();
  show(<SecurityResponse mode={SECURITY_MODES.sleep} />);
  press("Siren");
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 500 }));
  fireEvent.click(screen.getByRole("button", { name: "Save" }));
  await vi.waitUntil(() => store.getState().security.isBatchUpdating);
  await vi.waitUntil(() => !store.getState().security.isBatchUpdating);
  await act(async () => undefined);
  expect(isTicked("Siren")).toBe(false);
});

const camera = { id: "garden-camera", name: "Garden", type: "corvelcamera", isLinked: false };
it.each([
  { what: "removes a camera that is a siren", device: { ...camera, isLinked: true }, calls: [0, 1] },
  { what: "asks before a camera becomes a siren", device: camera, isAsking: true, calls: [0, 0] },
  { what: "has a camera trigger the alarm", device: camera, isRespondWithDevice: false, calls: [1, 0] },
  { what: "adds a camera where hubs know no camera sirens", device: camera, capabilities: [], calls: [1, 0] },
  { what: "adds anything else", device: { ...camera, type: "siren" }, calls: [1, 0] },
  { what: "does nothing while it is disabled", device: camera, isDisabled: true, calls: [0, 0] },
])("$what at a press", ({ device, calls, capabilities, isAsking = false, ...row }) => {
  if (capabilities) {
    const hub = reported({ "corvel_hub_v1.capabilities": capabilities }, Date.now() + 1000);
    store.dispatch(changeNodes("home", ["elm-road-hub"], (node) => withReports(node, hub)));
  }
  const actions = { onAddAction: vi.fn(), onRemoveAction: vi.fn() };
  show(<ProductLine securityDevice={device} isRespondWithDevice {...actions} {...row} />);
  press("Garden");
  expect(Object.values(actions).map(({ mock }) => mock.calls.length)).toEqual(calls);
  expect(screen.queryByText("Enable camera as a siren") !== null).toBe(isAsking);
  if (!isAsking) return;
  fireEvent.click(screen.getByText("Enable"));
  expect(actions.onAddAction).toHaveBeenCalledExactlyOnceWith(device);
});

it("leads to lights when the alarm has none that could flash", async () => {
  start();
  store.dispatch(receiveAppSettings({}));
  show(<GracePeriodSettings />);
  act(() => fireEvent.click(screen.getByRole("switch", { name: /^Flashing lights/ })));
  expect(await screen.findByText("No lights in your alarm")).toBeTruthy();
  expect(written()).toEqual([]);
});

it.each([
  { values: [], text: "" },
  { values: ["A"], text: "P A" },
  { values: ["A", "B"], text: "P A W B" },
  { values: ["A", "B", "C"], text: "P A, B W C" },
])("lists $values as '$text'", ({ values, text }) => {
  const { container } = render(listValuesLabel({ values, prefix: "P", andString: "W" }));
  expect(container.textContent).toBe(text);
});

it.each([
  { count: 7, text: "1, 2, 3, 4, 5, 6, 7" },
  { count: 66, text: "1, 2, 3, 4, 5, 6 and 60 more" },
])("names some of $count devices in a summary", ({ count, text }) => {
  expect(listNames(Array.from({ length: count }, (_, place) => `${place + 1}`))).toBe(text);
});

it("links a device of a place anew, once and in the order of names, and leaves what it was given", () => {
  const door = { id: "door", name: "door", type: "contactsensor", isLinked: false };
  const window = { ...door, id: "window", name: "Window" };
  const groups = new Map([
    ["Hall", [door]],
    ["Attic", [door]],
  ]);
  const linked = toggleIsLinked(groups, "Hall", window, true);
  expect([...toggleIsLinked(linked, "Hall", door, true)]).toEqual([
    [
      "Hall",
      [
        { ...window, isLinked: true },
        { ...door, isLinked: true },
      ],
    ],
    ["Attic", [door]],
  ]);
  expect(groups.get("Hall")).toEqual([door]);
});

it("runs an effect anew for another value, and not for the same one made again", () => {
  const effect = vi.fn();
  const run = (ids: string[]) => useDeepChange(effect, [{ ids }]);
  const { rerender } = renderHook(run, { initialProps: ["a"] });
  rerender(["a"]);
  expect(effect).toHaveBeenCalledOnce();
  rerender(["b"]);
  expect(effect).toHaveBeenCalledTimes(2);
});
