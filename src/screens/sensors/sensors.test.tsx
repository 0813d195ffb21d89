import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { eventLogSagas } from "@/state/event-logs/workflows";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { ContactSensor } from "./contact-sensor";
import { MotionDetectionLight } from "./motion-detection-light";
import { MotionSensor } from "./motion-sensor";

const NOW = Date.parse("2024-07-10T12:00:00+01:00");
const MINUTE = 60_000;

let store: TestStore;
let stream: object[] = [];
beforeEach(async () => {
  vi.useFakeTimers({ now: NOW, shouldAdvanceTime: true });
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
  store.platform.answer.mockImplementation(async () => Response.json(stream));
  void store.runWorkflow(startWatcherLists, [eventLogSagas]);
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const show = (page: ReactNode) => render(<Provider store={store}>{page}</Provider>);
const report = (id: string, values: object) =>
  act(async () => {
    const attributes = reported(values as Record<string, unknown>, Date.now() + MINUTE);
    store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, attributes)));
  });

it("shows at once that a door opens, and lists it with the next read", async () => {
  stream = [];
  show(<ContactSensor id="front-door-sensor" />);
  await screen.findAllByText("No events");
  expect(screen.getByText("Closed")).toBeTruthy();
  await report("front-door-sensor", { "contact_sensor_v1.isOpen": true });
  expect(await screen.findByText("Open")).toBeTruthy();
  stream = [
    { id: "1", type: "Opened", timestamp: NOW + 5 * MINUTE, start: NOW + 5 * MINUTE, end: NOW + 5 * MINUTE },
  ];
  await act(() => vi.advanceTimersByTimeAsync(50_000));
  expect(await screen.findByText("Still going on")).toBeTruthy();
  expect(screen.getByText("12:05")).toBeTruthy();
  expect(screen.getByText("1 event")).toBeTruthy();
});

it("lets any of the last seven days be picked, and no other", async () => {
  stream = [{ id: "1", type: "Motion", timestamp: NOW - 2 * 1440 * MINUTE }];
  show(<MotionSensor id="hallway-motion-sensor" />);
  fireEvent.click(await screen.findByRole("button", { name: /^Today. No events/ }));
  const days = screen.getAllByRole("button", { name: /July$/ });
  expect(days).toHaveLength(14);
  expect(days.filter((day) => !day.hasAttribute("disabled")).map((day) => day.textContent)).toEqual([
    "T4",
    "F5",
    "S6",
    "S7",
    "M8",
    "T9",
    "W10",
  ]);
  fireEvent.click(screen.getByRole("button", { name: "Monday 8 July" }));
  expect(await screen.findByRole("button", { name: /^08 Jul 2024. 1 event/ })).toBeTruthy();
});

it("says that events can't be read, in place of showing none", async () => {
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  show(<MotionSensor id="hallway-motion-sensor" />);
  expect(await screen.findByText(/couldn't load these events/)).toBeTruthy();
  expect(screen.queryByText("No events")).toBeNull();
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

it("switches the light of a sensor, and shows what the home holds when that is refused", async () => {
  show(<MotionDetectionLight id="hallway-motion-sensor" />);
  const light = () => screen.getByRole("switch", { name: /motion detection light/ });
  expect(light().getAttribute("aria-checked")).toBe("true");
  store.platform.writeNode.mockResolvedValue(Response.json({}, { status: 403 }));
  fireEvent.click(light());
  expect(light().getAttribute("aria-checked")).toBe("false");
  await vi.waitFor(() => expect(light().getAttribute("aria-checked")).toBe("true"));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});
