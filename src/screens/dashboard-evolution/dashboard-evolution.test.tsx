import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { Node } from "@/nodes/types";
import { receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { largeHome } from "../../../simulator/large-home";
import { DashboardEvolution } from "./dashboard-evolution";

async function openPage(nodes: Node[]) {
  const store = await openTestHome(nodes);
  render(
    <Provider store={store}>
      <DashboardEvolution />
    </Provider>,
  );
}

test("a home that can't be read says so and is read again on request", () => {
  const store = renderInHome(<DashboardEvolution />);
  expect(screen.getByRole("progressbar")).toBeTruthy();
  act(() => void store.dispatch(receiveNodesFailure(new Error("no answer"))));
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(screen.getByRole("progressbar")).toBeTruthy();
});

test("a home without devices leads to the first one", async () => {
  await openPage([]);
  expect(screen.getByRole("button", { name: "Add a device" })).toBeTruthy();
});

test("an account without a home leads to the first one", () => {
  const store = renderInHome(<DashboardEvolution />);
  const account = { userData: { user: { id: "user" } }, homes: { homes: [] } };
  act(() => void store.dispatch(receiveNodesSuccess(account)));
  expect(screen.getByRole("button", { name: "Add new home" })).toBeTruthy();
});

test("a chip leaves the cards of its kind", async () => {
  await openPage(largeHome(1).filter(({ nodeType }) => !nodeType.includes("smartplug")));
  fireEvent.click(screen.getByRole("button", { name: "Monitoring" }));
  const cards = screen.getAllByRole("group").map((card) => card.getAttribute("aria-label"));
  expect(cards).toEqual(["Boiler monitor", "Leak sensor. All okay", "Energy display"]);
  fireEvent.click(screen.getByRole("button", { name: "Plugs" }));
  expect(screen.getByText(/no devices of this kind/)).toBeTruthy();
});
