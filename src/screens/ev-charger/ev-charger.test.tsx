import { act } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getChargingHistory } from "@/state/charging-history/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { EVCharger } from "./ev-charger";

const id = "car-charger";

it("reads what was charged again once a charge is over", async () => {
  const store = await openTestHome(
    new SimulatedHome().graph.all("elm-road").filter((node) => node.id === id),
  );
  const dispatch = vi.spyOn(store, "dispatch");
  renderOnScreen(store, <EVCharger id={id} />);
  const readCount = () => dispatch.mock.calls.filter(([action]) => getChargingHistory.match(action)).length;
  const report = (status: string) =>
    act(
      () =>
        void store.dispatch(
          changeNodes("home", [id], (node) =>
            withAttributes(node, reported({ "ev_charger_v1.status": status }, Date.now())),
          ),
        ),
    );
  report("CHARGING");
  expect(readCount()).toBe(1);
  report("COMPLETED");
  await vi.waitFor(() => expect(readCount()).toBe(2));
});
