import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import * as dialogs from "@/phone/dialogs";
import { becomeGuest, openTestHome } from "@/state/nodes/test-store";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { BridgeIntro } from "./intro";

async function open(values: Record<string, unknown>, isGuest = false) {
  const home = new SimulatedHome();
  home.graph.report("hue-bridge", toReport(values));
  const store = await openTestHome(home.graph.all("elm-road"));
  if (isGuest) becomeGuest(store);
  render(
    <Provider store={store}>
      <BridgeIntro />
    </Provider>,
  );
  const { answer } = store.platform;
  return () => answer.mock.calls.filter(([request]) => request.startsWith("DELETE")).length;
}

const neverPaired = {
  "philips_hue_bridge_v1.authenticationState": "NOT_AUTHENTICATED",
  "lifecycle_state_v1.lifeCycleState": "INITIALISING",
};

it.each<[string, values: Record<string, unknown>, button: string, removals: number]>([
  ["keeps a bridge that is linked", {}, "Unlink", 0],
  ["keeps one that the hub can't find", { "philips_hue_bridge_v1.bridgeState": "NOT_FOUND" }, "Unlink", 0],
  ["removes one that was never paired", neverPaired, "Start", 1],
])("%s", async (_, values, button, removals) => {
  const countRemovals = await open(values);
  expect(await screen.findByRole("button", { name: button })).toBeTruthy();
  await vi.waitFor(() => expect(countRemovals()).toBe(removals));
});

it("lets a guest who was led here by a link change nothing", async () => {
  const countRemovals = await open(neverPaired, true);
  const button = await screen.findByText("Unlink");
  expect(button.closest("[inert]")).not.toBeNull();
  expect(countRemovals()).toBe(0);
});

it("unlinks a bridge once the user has confirmed that", async () => {
  const ask = vi.spyOn(dialogs, "showDialog").mockResolvedValueOnce(0).mockResolvedValueOnce(1);
  const countRemovals = await open({});
  const unlink = () => fireEvent.click(screen.getByRole("button", { name: "Unlink" }));
  unlink();
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(countRemovals()).toBe(0);
  unlink();
  expect(await screen.findByRole("button", { name: "Start" })).toBeTruthy();
});
