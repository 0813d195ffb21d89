/*
 * Renders the selection page over a store filled from a simulated home and checks two outcomes:
 * what it writes to the nodes and what it tells the journey. The setup gives two valves a chosen
 * status, leaves a third as the home has it, and passes one id that the home doesn't know. The
 * tests share `store` and `sent`, which are made anew before each of them.
 */
import { act, fireEvent, render, screen, within } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { valves } from "@/state/install-trv/journey";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { CalibrationSelect } from "./calibration-select";

/** What the journey has heard. */
let sent: string[];

let store: TestStore;
beforeEach(async () => {
  // CALIBRATING makes a row that can't be ticked, CALIBRATION_LOST one that starts out ticked.
  const statuses: Record<string, string> = {
    "study-valve": "CALIBRATING",
    "kitchen-valve": "CALIBRATION_LOST",
  };
  // Nodes without an entry in `statuses` pass through untouched, so the bedroom valve keeps its
  // own status.
  const nodes = new SimulatedHome().graph.snapshot("elm-road").map((node) => {
    const status = statuses[node.id];
    return status ? withAttributes(node, reported({ "trv_calibration_v1.status": status })) : node;
  });
  store = await openTestHome(nodes);
  sent = [];
  // Records the name of the event and drops any payload. The journey itself doesn't move, so the
  // page stays on screen even after NEXT or POP_BACK.
  vi.spyOn(valves, "sendFrom").mockImplementation((_, event) => void sent.push(event));
  render(
    <Provider store={store}>
      <CalibrationSelect valveIds={["study-valve", "kitchen-valve", "bedroom-window-valve", "removed"]} />
    </Provider>,
  );
});

/**
 * One value per row in the order of `valveIds`; the id "removed" yields no row, which leaves
 * three.
 */
const getRows = () => screen.getAllByRole("checkbox").map((row) => row.getAttribute("aria-checked"));
const start = () => screen.getByRole("button", { name: "Start calibration" });
const answer = (name: string) =>
  fireEvent.click(within(screen.getByRole("dialog")).getByRole("button", { name }));
/** The valves of each order to calibrate. */
const orders = () =>
  store.platform.writeNode.mock.calls.map(([, body]) =>
    [...JSON.stringify(body).matchAll(/[a-z-]+-valve(?=")/g)].map(([id]) => id),
  );

it("ticks the valves that need it, and starts with those that stay ticked", async () => {
  expect(getRows()).toEqual(["false", "true", "true"]);
  // Presses the rows of the study and the kitchen. The first is disabled and stays unticked, so
  // just the second value changes.
  for (const row of screen.getAllByRole("checkbox").slice(0, 2)) fireEvent.click(row);
  expect(getRows()).toEqual(["false", "false", "true"]);
  fireEvent.click(start());
  // The first press on start merely opens the question; nothing is written before it is answered.
  expect(orders()).toEqual([]);
  answer("No, calibrate now");
  await vi.waitFor(() => expect(sent).toEqual(["NEXT"]));
  expect(orders()).toEqual([["bedroom-window-valve"]]);
});

it("stays open when the home refuses, and doesn't ask again whether another valve follows", async () => {
  // Refuses one write only, so the second attempt further down goes through.
  store.platform.writeNode.mockImplementationOnce(async () => Response.json({}, { status: 400 }));
  fireEvent.click(start());
  answer("No, calibrate now");
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  // While an order is under way the button is busy, and a press would be lost.
  await vi.waitFor(() => expect(start().getAttribute("aria-busy")).not.toBe("true"));
  // It takes presses only once its effects have run.
  await act(async () => undefined);
  // The refused order sent no event, and the ticks are as they were.
  expect([sent, getRows()]).toEqual([[], ["false", "true", "true"]]);
  // No answer is given after this press: the question was put once, so the order goes out
  // directly.
  fireEvent.click(start());
  await vi.waitFor(() => expect(sent).toEqual(["NEXT"]));
});

it("leads to the next valve, and needs a tick to start", () => {
  fireEvent.click(start());
  answer("Yes, setup another one");
  expect(sent).toEqual(["POP_BACK"]);
  // Unticks the kitchen and the bedroom; the study row ignores its press. With nothing left to
  // calibrate, start is disabled.
  for (const row of screen.getAllByRole("checkbox")) fireEvent.click(row);
  expect(start().getAttribute("aria-disabled")).toBe("true");
});
