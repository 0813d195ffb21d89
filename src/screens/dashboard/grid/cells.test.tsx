/*
 * Renders a single slot with a filled store and checks what it reads, who may edit it and which
 * action a touch ends in. The helper show mounts the cell, then dispatches a quick action, a
 * layout and, if given, the rights, and returns the mocked grid actions for the tests to inspect.
 * Time is faked in each test, so a hold can be played out by the millisecond.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOME_DASHBOARD_CONFIG, HOME_QUICK_ACTION_CONFIG } from "@/api/rights";
import { renderInHome } from "@/components/test-home";
import { type CrashReport, setCrashReportClient } from "@/log/crash-reports";
import { testProduct as item } from "@/nodes/test-product";
import type { ProductItem } from "@/nodes/types";
import { receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { receiveNodesSuccess, refreshedNodes } from "@/state/hub/actions";
import { receivePermissions } from "@/state/permissions/actions";
import { Cell, type GridActions } from "./cell";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * This is in the store in each test that calls show, but it is drawn only where the id "run" is
 * asked for.
 */
const quickAction = {
  id: "run",
  name: "Lights out",
  enabled: true,
  events: [
    { id: "", group: "when" as const, type: "quick-action" },
    { id: "lamp", group: "then" as const, type: "activeplug" },
  ],
};

/**
 * Made anew for each call of show, so that calls counted in one test don't reach into the next.
 */
const gridActions = (): GridActions => ({
  gotoNextPage: vi.fn(),
  gotoPreviousPage: vi.fn(),
  setCellBeingDragged: vi.fn(),
  updateCellPosition: vi.fn(),
  onMove: vi.fn(),
  onDeletePress: vi.fn(),
  onAddPress: vi.fn(),
  onCellShortPress: vi.fn(),
  dashboardEditOn: vi.fn(),
  isTarget: vi.fn(),
  onMount: vi.fn(),
});

interface Slot {
  id?: string;
  isEditModeOn?: boolean;
  products?: ProductItem[];
  /** What the user may change; nothing as long as that isn't known. */
  rights?: string[];
}

/**
 * Leaving products out gives the home one product, while an empty list gives a slot whose item the
 * home doesn't have.
 */
function show({ id = "it", isEditModeOn = false, products = [item("cad")], rights }: Slot) {
  const actions = gridActions();
  const store = renderInHome(
    <Cell
      coordinates={{ left: 0, top: 0, groupPosition: 1, itemPosition: 3 }}
      cellDiameter={120}
      dashboardItem={{ id, position: 3, type: "node" }}
      isEditModeOn={isEditModeOn}
      groupsLength={2}
      pageWidth={390}
      pageLeftMargin={30}
      triggerDeleteAnimation={false}
      actions={actions}
    />,
    products,
  );
  // Each item is at position 3 of a page of its own: "it" on page 0 and "run" on page 1. The
  // rendered cell takes its own place from its coordinates prop and not from this layout.
  const pages = ["it", "run"].map((placed, position) => ({
    position,
    items: [{ id: placed, position: 3, type: "node" as const }],
  }));
  // The cell is already mounted, so act is needed to let the renders that follow from these
  // dispatches finish before a test looks at the page.
  act(() => {
    store.dispatch(receiveNodesSuccess({ homeId: "home", actions: [quickAction] }));
    store.dispatch(refreshedNodes());
    store.dispatch(receiveDashboardCustomisation({ actions: [], products: [], customisation: { pages } }));
    const keys = rights?.map((template) => template.replace("#{homeId}", "home"));
    // No list and an empty list differ: undefined dispatches nothing and leaves the rights
    // unknown, while [] tells the store that there are none.
    if (keys) store.dispatch(receivePermissions({ Version: 1, Permissions: keys }));
  });
  return actions;
}

/**
 * A heating zone whose readings a row can override, as props are spread after the temperature. The
 * 19.25 lies between two tenths and is expected to read 19.3°.
 */
const zone = (props: ProductItem["props"], rest?: Partial<ProductItem>) =>
  item("heating", { temperature: 19.25, ...props }, { mode: "MANUAL", target: 18 }, rest);

test.each([
  ["a plug that is on", item("activeplug", { online: true }, { status: "ON" }), "active"],
  ["a plug that is off", item("activeplug", { online: true }, { status: "OFF" }), null],
  ["a leak", item("leakdetector", { online: true, leaking: "HIGH" }), "Needs attention"],
])("says of %s what only a colour or a badge shows", (_, product, description) => {
  // The link role is there because show leaves edit mode off by default; in edit mode the
  // pressable has no role.
  show({ products: [product] });
  // For the plug that is off the attribute has to be missing altogether, since getAttribute
  // returns null only then and not for an empty string.
  expect(screen.getByRole("link").getAttribute("aria-description")).toBe(description);
});

// The text of the whole page is compared, so anything extra fails a row too, and name and status
// run together as in "HeatingOffline". A lone zone reads as its type, while a second zone brings
// back the own name; a charge of 56.6 has to come out as 57%.
test.each<[string, ProductItem[], string]>([
  ["the only zone", [zone({})], "19.3°Heating"],
  ["one of two zones", [zone({}), zone({}, { id: "other" })], "19.3°Own name"],
  ["a zone that is offline", [zone({ online: false })], "HeatingOffline"],
  ["a thermostat off the wall", [zone({}, { error: "BACKPLATE_REMOVED" })], "HeatingUnplugged"],
  ["hot water", [item("hotwater")], "Hot water"],
  ["a plug without a name", [item("activeplug", { model: "SLP2" }, { name: "" })], "SLP2"],
  ["a plug without anything", [item("activeplug", {}, { name: "" })], "Unnamed"],
  ["a charger", [item("evcharger", { status: "SCHEDULED" })], "Own nameWaiting"],
  [
    "a charger that is offline",
    [item("evcharger", { online: false, status: "CHARGING" })],
    "Own nameOffline",
  ],
  ["a tank", [item("mixergy", {}, { charge: 56.6 })], " 57%Own name"],
  ["a tank that is offline", [item("mixergy", { online: false }, { charge: 56.6 })], "Own nameOffline"],
  [
    "a group with one member online",
    [
      item("productgroup", { online: false, consumers: ["a"] }, {}, { isGroup: true }),
      item("warmwhitelight", {}, {}, { id: "a" }),
    ],
    "Own name",
  ],
  ["something unknown", [], ""],
])("the cell of %s reads '%s'", (_, products, text) => {
  show({ products });
  expect(document.body.textContent).toBe(text);
});

// Each kind is tried with both rights, because one right must not open the other kind. The row
// with undefined covers the time before the rights have arrived.
test.each<[string, string, string[] | undefined, boolean]>([
  ["a product", "it", [HOME_DASHBOARD_CONFIG], true],
  ["a product", "it", [HOME_QUICK_ACTION_CONFIG], false],
  ["a product", "it", undefined, false],
  ["a quick action", "run", [HOME_QUICK_ACTION_CONFIG], true],
  ["a quick action", "run", [HOME_DASHBOARD_CONFIG], false],
])("%s (%s) can be taken off with the rights %s: %s", (_, id, rights, isAllowed) => {
  const actions = show({ id, rights, isEditModeOn: true });
  // Of several such buttons each says whose it is.
  const button = screen.queryByRole("button", {
    name: /^.+\. (Remove from your dashboard|Delete quick action)$/,
  });
  expect(button !== null).toBe(isAllowed);
  if (button) fireEvent.click(button);
  expect(actions.onDeletePress).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
  // The button lies inside the pressable of the cell, so this makes sure that a click on it
  // doesn't open the item as well.
  expect(actions.onCellShortPress).not.toHaveBeenCalled();
});

// The layout still holds the id, but without its product the slot counts as empty in edit mode and
// offers the button.
test("the slot of a product that has left the home takes another one", () => {
  const actions = show({ products: [], isEditModeOn: true });
  fireEvent.click(screen.getByRole("button", { name: "Add to dashboard" }));
  // The "1:3" is the group and item position from the coordinates in show. The id of the lost item
  // goes along, so that the receiver knows what still holds the slot.
  expect(actions.onAddPress).toHaveBeenCalledWith("1:3", "it");
});

// A hold has to outlast both the long press delay and the progress that follows it: 1400 ms is
// enough, 900 ms is not. The last row is long enough but lacks the right.
test.each([
  [1400, [HOME_DASHBOARD_CONFIG], 1],
  [900, [HOME_DASHBOARD_CONFIG], 0],
  [1400, [], 0],
])("holding a cell for %i ms with the rights %s begins an edit %i times", (duration, rights, times) => {
  const actions = show({ rights });
  const name = screen.getByText("Energy display");
  fireEvent.mouseDown(name, { button: 0, buttons: 1 });
  // Time passes in two halves, each in its own act. React renders the running progress as the
  // first act ends, and its time can pass only in the second; a single step would be over before
  // the progress had begun.
  for (const part of [duration / 2, duration / 2]) act(() => void vi.advanceTimersByTime(part));
  fireEvent.mouseUp(name, { button: 0 });
  // More time passes after the release, so a progress that the release failed to stop would show
  // up as an unwanted edit.
  act(() => void vi.advanceTimersByTime(1000));
  expect(actions.dashboardEditOn).toHaveBeenCalledTimes(times);
});

test("a cell that can't be drawn says so, is reported once and can still be opened", () => {
  // React writes a caught render error to the console, and the mock keeps that out of the test
  // output.
  vi.spyOn(console, "error").mockImplementation(() => undefined);
  const reports: CrashReport[] = [];
  setCrashReportClient((report) => void reports.push(report));
  // The model is an object where a string belongs and the name is empty, which makes the content
  // throw while it is drawn.
  const actions = show({ products: [item("corvelcamera", { model: {} as string }, { name: "" })] });
  expect(document.body.textContent).toBe("Error");
  expect(reports.map(({ tags }) => tags)).toEqual([{ boundaryId: "dashboard-cell" }]);
  // The boundary sits inside the pressable, so a press on the fallback still reaches
  // onCellShortPress with the id and type of the product.
  fireEvent.click(screen.getByText("Error"));
  expect(actions.onCellShortPress).toHaveBeenCalledWith({
    customisationId: "it",
    deviceType: "corvelcamera",
  });
});
