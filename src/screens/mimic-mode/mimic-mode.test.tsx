import { act, cleanup, fireEvent, render, renderHook, screen } from "@testing-library/react";
import type { ComponentProps, ReactNode } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { MimicMode } from "@/nodes/hub/mimic-mode";
import { getAlertItems } from "@/state/alerts/selectors";
import { mimicModeSagas } from "@/state/mimic-mode/workflows";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { BulbPicker } from "./bulb-picker";
import { MimicModeSetting } from "./mimic-mode-setting";
import { areFarApart, useMimicSettings } from "./use-mimic-settings";

afterEach(cleanup);

let store: TestStore;

async function open(page: ReactNode, isEnabled = false) {
  const { graph } = new SimulatedHome();
  graph.report("elm-road-hub-mimic-mode", toReport({ "enable_actions_v1.enabled": isEnabled }));
  store = await openTestHome(graph.all("elm-road"));
  store.platform.answer.mockImplementation(async (_, body) => Response.json(body ?? {}));
  void store.runWorkflow(startWatcherLists, [mimicModeSagas]);
  render(<Provider store={store}>{page}</Provider>);
}
const saved = () =>
  store.platform.answer.mock.calls.flatMap(([request, body]) => (request.includes("mimic") ? [body] : []));

it.each([
  ["18:00", "19:30", true],
  ["18:00", "19:29", false],
  ["23:00", "00:15", false],
  ["23:00", "00:30", true],
  ["00:15", "23:00", false],
])("from %s to %s is long enough: %s", (start, end, expected) => {
  expect(areFarApart(start, end)).toBe(expected);
});

it("saves each change at once, and nothing else with it", async () => {
  await open(<MimicModeSetting />);
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  fireEvent.click(screen.getByText("Choose Lights"));
  const [, props] = push.mock.lastCall as unknown as [string, ComponentProps<typeof BulbPicker>];
  const items = props.bulbs.map((bulb) => ({
    ...bulb,
    include: bulb.include || bulb.id === "kitchen-light",
  }));
  act(() => props.onBulbChange?.({ items }));
  await vi.waitFor(() => expect(screen.getByText("2 selected")).toBeTruthy());
  const consumers = ["kitchen-light", "living-room-light"];
  await vi.waitFor(() => expect(saved()).toEqual([{ consumers }]));

  const toggle = screen.getByRole("switch", { name: "Mimic mode toggle" });
  fireEvent.click(toggle);
  await vi.waitFor(() => expect(saved().at(-1)).toEqual({ enabled: true }));
  await vi.waitFor(() => expect(store.getState().mimicMode.updating).toBe(false));
  fireEvent.click(screen.getByRole("switch", { name: "Mimic mode toggle" }));
  await vi.waitFor(() => expect(saved().at(-1)).toEqual({ enabled: false }));
});

it("takes a new evening in whichever order its times are chosen, and keeps no lights back for that", async () => {
  await open(<MimicModeSetting />);
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useMimicSettings, { wrapper });
  const kitchen = { consumers: ["kitchen-light"] };
  const change = (wanted: Partial<MimicMode>) => act(() => result.current.change(wanted));
  change({ start: "21:00" });
  expect(result.current).toMatchObject({ start: "21:00", end: "22:00", isLongEnough: false });
  change({ enabled: true });
  expect(getAlertItems(store.getState())).toHaveLength(1);
  change(kitchen);
  await vi.waitFor(() => expect(saved()).toEqual([kitchen]));
  change({ end: "01:00" });
  expect(result.current.isLongEnough).toBe(true);
  await vi.waitFor(() => expect(saved().at(-1)).toEqual({ start: "21:00", end: "01:00" }));
});

const bulbs = [
  { id: "a", state: { name: "Hall" }, include: true },
  { id: "b", state: { name: "Attic" }, include: false, isGroup: true },
];

it("hands the chosen lights over as the user leaves, and always at least one", () => {
  const onBulbChange = vi.fn();
  render(
    <Provider store={store}>
      <BulbPicker bulbs={bulbs} onBulbChange={onBulbChange} />
    </Provider>,
  );
  const press = (name: RegExp) => fireEvent.click(screen.getByRole("checkbox", { name }));
  press(/^Hall/);
  expect(screen.getByRole("checkbox", { name: "Hall. selected" })).toBeTruthy();
  press(/^Attic/);
  press(/^Hall/);
  expect(onBulbChange).not.toHaveBeenCalled();
  cleanup();
  const [first, second] = bulbs;
  expect(onBulbChange).toHaveBeenCalledExactlyOnceWith({
    items: [
      { ...first, include: false },
      { ...second, include: true },
    ],
  });
});
