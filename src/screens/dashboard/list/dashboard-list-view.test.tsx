import { act, fireEvent, screen, within } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOME_DASHBOARD_CONFIG } from "@/api/rights";
import { renderInHome } from "@/components/test-home";
import type { ProductItem } from "@/nodes/types";
import { receiveDashboardCustomisation, saveListEdit } from "@/state/dashboard/actions";
import { receiveNodesFailure } from "@/state/hub/actions";
import { receivePermissions } from "@/state/permissions/actions";
import { DashboardListView } from "./dashboard-list-view";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const sensor = (name: string): ProductItem => ({
  id: name,
  type: "contactsensor",
  sortOrder: 1,
  props: { online: true },
  state: { name },
});

function openList(products: ProductItem[]) {
  const store = renderInHome(<DashboardListView />, products);
  const layout = { homeId: "home", actions: [], products, customisation: {} };
  act(() => void store.dispatch(receiveDashboardCustomisation(layout)));
  return store;
}

test("a home that can't be read says so and is read again on request", () => {
  const store = renderInHome(<DashboardListView />);
  expect(screen.getByRole("progressbar")).toBeTruthy();
  act(() => void store.dispatch(receiveNodesFailure(new Error("no answer"))));
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(screen.getByRole("progressbar")).toBeTruthy();
});

test("a home without devices says so and offers to add one", () => {
  openList([]);
  expect(screen.getByText(/no devices/)).toBeTruthy();
  expect(screen.getByRole("button", { name: "Add a device" })).toBeTruthy();
});

test("buttons, too, bring devices into the user's order", () => {
  const store = openList([sensor("Back door"), sensor("Front door"), sensor("Gate")]);
  const dispatch = vi.spyOn(store, "dispatch");
  const Permissions = [HOME_DASHBOARD_CONFIG.replace("#{homeId}", "home")];
  act(() => void store.dispatch(receivePermissions({ Version: 1, Permissions })));
  fireEvent.click(screen.getByRole("button", { name: "Edit list" }));
  const dialog = within(screen.getByRole("dialog"));
  fireEvent.click(dialog.getByText("My order"));
  act(() => void vi.advanceTimersByTime(200));
  fireEvent.click(dialog.getByRole("button", { name: "Move Gate up" }));
  fireEvent.click(dialog.getByRole("button", { name: "Move Back door down" }));
  fireEvent.click(dialog.getByRole("button", { name: "Done" }));
  expect(dispatch).toHaveBeenCalledWith(
    saveListEdit({
      products: [{ id: "Gate" }, { id: "Back door" }, { id: "Front door" }],
      productListMode: "individually",
      onEnd: expect.any(Function),
    }),
  );
  // What is moved now would get lost, as the dialog closes once the order is stored.
  expect(dialog.getByText("My order").closest("[inert]")).toBeTruthy();
});
