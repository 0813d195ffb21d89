import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { Button } from "@/components/button/button";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { useLightSwitch } from "./use-light-switch";

function Switch() {
  const { toggle, notice } = useLightSwitch("siren-light");
  return (
    <>
      <Button message="Switch on" onPress={() => toggle(true)} />
      {notice}
    </>
  );
}

it("tells why the light of a siren on battery stays off, and sends nothing", async () => {
  const store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
  render(
    <Provider store={store}>
      <Switch />
    </Provider>,
  );
  fireEvent.click(screen.getByText("Switch on"));
  await vi.waitFor(() => expect(store.platform.writeNode).toHaveBeenCalledOnce());
  act(() => {
    const reports = reported({ "siren_v1.powerSupplyType": "BATTERY" }, Date.now() + 1000);
    store.dispatch(changeNodes("home", ["siren"], (node) => withReports(node, reports)));
    store.dispatch(nodesChanged());
  });
  fireEvent.click(screen.getByText("Switch on"));
  expect(await screen.findByText("No power connection")).toBeTruthy();
  fireEvent.click(screen.getByText("OK"));
  expect(screen.queryByText("No power connection")).toBeNull();
  expect(store.platform.writeNode).toHaveBeenCalledOnce();
});
