import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ItemProps, ItemState, ProductItem } from "@/nodes/types";
import { receiveNodesFailure } from "@/state/hub/actions";
import { Dashboard } from "./dashboard";

const product = (type: string, state: ItemState, props: ItemProps = {}): ProductItem => ({
  id: "zone",
  type,
  sortOrder: 1,
  props: { online: true, temperature: 19.5, ...props },
  state,
});

test.each([
  ["Now: 19.5° Manual: Heating", "21°", product("heating", { mode: "MANUAL", target: 21 })],
  ["Now: 19.5° Manual: Reached", "17.5°", product("heating", { mode: "MANUAL", target: 17.5 })],
  ["Now: 19.5° Boost: 22.0°", "22°", product("heating", { mode: "BOOST", target: 22 })],
  ["Now: 19.5° Protect", "Off", product("heating", { mode: "OFF", target: 21 })],
  ["Offline", "", product("heating", { mode: "OFF" }, { online: false })],
  ["On", "", product("hotwater", { mode: "MANUAL" })],
  ["Schedule", "", product("hotwater", { mode: "SCHEDULE" })],
])("a product's block reads '%s' %s", (description, badge, item) => {
  renderInHome(<Dashboard />, [{ ...item, state: { ...item.state, name: "Zone" } }]);
  expect(screen.getByText("Zone").parentElement?.parentElement?.textContent).toBe(
    `Zone${description}${badge}`,
  );
});

test("a press on a heating zone opens its page", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  renderInHome(<Dashboard />, [product("heating", { name: "Downstairs", mode: "MANUAL", target: 21 })]);
  fireEvent.click(screen.getByRole("button", { name: /Downstairs/ }));
  expect(push).toHaveBeenCalledWith(screenIds.dashboardHeatingControl, { id: "zone" });
});

test("a home that can't be read says so and is read again on request", () => {
  const store = renderInHome(<Dashboard />);
  expect(screen.getByRole("progressbar")).toBeTruthy();
  act(() => void store.dispatch(receiveNodesFailure(new Error("no answer"))));
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(screen.getByRole("progressbar")).toBeTruthy();
});

test("a home without devices says so", () => {
  renderInHome(<Dashboard />, []);
  expect(screen.getByText(/no devices/)).toBeTruthy();
});
