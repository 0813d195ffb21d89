/*
 * Renders Calibration on a test store filled from a simulated home, and judges it by the heading
 * on the page. Before each test a new store is opened and the calibration workflows are started on
 * it. From then on report plays the part of the valves, while begin marks a calibration as started
 * from this app. Where a result is expected, begin has to come before report, because only
 * calibrations begun here are told of.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Text } from "react-native";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { beginCalibration } from "@/state/valves/actions";
import { trvCalibrationFlagsSagas, trvCalibrationSagas } from "@/state/valves/calibration-workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../../simulator/attributes";
import { SimulatedHome } from "../../../../simulator/simulated-home";
import { Calibration } from "./calibration";

const [WINDOW, DOOR] = ["bedroom-window-valve", "bedroom-door-valve"] as const;
const STATUS = "trv_calibration_v1.status";
const GROUP = "bedroom-valve-control";

/**
 * The helpers read this when they are called, so a test that opens another home must do so before
 * it calls show.
 */
let store: TestStore;
/**
 * The status goes into the graph before the store is opened, so the store starts out with it
 * instead of seeing it arrive as a change.
 */
async function openHome(status = "NOT_CALIBRATED") {
  const { graph } = new SimulatedHome();
  graph.report(WINDOW, toReport({ [STATUS]: status }));
  store = await openTestHome(graph.all("elm-road"));
  await store.runWorkflow(startWatcherLists, [trvCalibrationSagas, trvCalibrationFlagsSagas]);
}
beforeEach(() => openHome());

/** Each report is newer than the last one. */
let moment = Date.now();
/**
 * Gives all the listed valves the same status at the same moment. The pause within act lets
 * workflows and renders settle before the test looks at the page.
 */
async function report(status: string, more: Record<string, unknown> = {}, ids: readonly string[] = [WINDOW]) {
  moment += 1000;
  const update = reported({ [STATUS]: status, ...more }, moment);
  for (const id of ids) store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, update)));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
}
const FAILED = { "trv_calibration_v1.failureReason": "FAILED" };
const show = (deviceId: string = WINDOW) =>
  render(
    <Provider store={store}>
      <Calibration deviceId={deviceId} productId={GROUP}>
        <Text>The controls</Text>
      </Calibration>
    </Provider>,
  );
/**
 * Without a heading it has to find the children's text, and getByText throws if that is absent
 * too, so an empty page can't pass for the controls.
 */
const title = () => (screen.queryAllByRole("heading")[0] ?? screen.getByText("The controls")).textContent;
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const begin = (...ids: string[]) => {
  for (const deviceId of ids) store.dispatch(beginCalibration({ deviceId }));
};

// A failure reason alone doesn't make a failure: with CALIBRATED the valve still counts as
// complete. A low battery turns the title from Unsuccessful to Incomplete.
it.each([
  ["NOT_CALIBRATED", {}, "The controls"],
  ["CALIBRATING", {}, "Calibrating..."],
  ["CANCEL_CALIBRATION", {}, "The controls"],
  ["CALIBRATED", {}, "Calibration Complete"],
  ["CALIBRATED", FAILED, "Calibration Complete"],
  ["NOT_CALIBRATED", FAILED, "Calibration Unsuccessful"],
  ["NOT_CALIBRATED", { ...FAILED, "battery_device_v1.batteryState": "LOW" }, "Calibration Incomplete"],
  ["CALIBRATION_LOST", {}, "The controls"],
])(
  "shows of a valve whose calibration was begun here and that is %s, with %j: %s",
  async (status, more, shown) => {
    begin(WINDOW);
    await report(status, more);
    show();
    expect(title()).toBe(shown);
  },
);

// The same reports give result screens in the table above; the only difference is that begin isn't
// called here.
it("tells nothing of a calibration that another phone has begun", async () => {
  await report("CALIBRATED");
  show();
  expect(title()).toBe("The controls");
  await report("NOT_CALIBRATED", FAILED);
  expect(title()).toBe("The controls");
});

// One Ok settles both valves, as they ended alike. The second render starts with new component
// state, so what has been told must be remembered in the store.
it("tells once how the calibration of a group has ended, whichever of its valves the page goes by", async () => {
  begin(WINDOW, DOOR);
  await report("CALIBRATED", {}, [WINDOW, DOOR]);
  show();
  press("Ok");
  expect(title()).toBe("The controls");
  cleanup();
  show(DOOR);
  expect(title()).toBe("The controls");
});

// The page goes by the window valve, yet the door's failure comes first. Closing it brings up the
// window's success, and only after that the controls.
it("tells of each valve of a group whose calibrations have ended otherwise, of a failure first", async () => {
  begin(WINDOW, DOOR);
  await report("CALIBRATED");
  await report("NOT_CALIBRATED", FAILED, [DOOR]);
  show();
  const told = () => [title(), screen.queryByText(/^Bedroom/)?.textContent];
  expect(told()).toEqual(["Calibration Unsuccessful", "Bedroom door"]);
  press("Done");
  expect(told()).toEqual(["Calibration Complete", "Bedroom window"]);
  press("Ok");
  expect(title()).toBe("The controls");
});

it("goes on with a calibration that can't be stopped, and lets the user try again", async () => {
  await openHome("CALIBRATING");
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  show();
  press("Stop calibration");
  press("Stop");
  // Checked right after the press, while the request is still open: isStopping holds the screen.
  expect(title()).toBe("Calibrating...");
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  expect(title()).toBe("Calibrating...");
  store.platform.answer.mockImplementation(async () => Response.json({}));
  // The sheet has stayed open after the refusal, so its button is there without going through the
  // first one again.
  press("Stop");
  // The controls return once the request succeeds; the test sends no new report from the valve.
  await screen.findByText("The controls");
});
