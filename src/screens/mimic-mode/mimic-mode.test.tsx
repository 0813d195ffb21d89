import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import type { ComponentProps, ReactNode } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { mimicModeSagas } from "@/state/mimic-mode/workflows";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { BulbPicker } from "./bulb-picker";
import { MimicModeSetting } from "./mimic-mode-setting";
import { areFarApart } from "./use-mimic-settings";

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

it("saves each change at once, with the switch as it stands", async () => {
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
  const settings = { start: "18:30", end: "22:00", consumers: ["living-room-light", "kitchen-light"] };
  await vi.waitFor(() => expect(saved()).toEqual([{ ...settings, enabled: false }]));

  const toggle = screen.getByRole("switch", { name: "Mimic mode toggle" });
  fireEvent.click(toggle);
  await vi.waitFor(() => expect(saved().at(-1)).toEqual({ ...settings, enabled: true }));
  await vi.waitFor(() => expect(store.getState().mimicMode.updating).toBe(false));
  fireEvent.click(screen.getByRole("switch", { name: "Mimic mode toggle" }));
  await vi.waitFor(() => expect(saved().at(-1)).toEqual({ enabled: false }));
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
