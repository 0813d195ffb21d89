/*
 * Drives PairingWithHub through its search with the store of a simulated home, a faked clock and a
 * journey whose send is replaced by a recorder. Store actions play the part of what the search
 * finds, the recorder shows which events the screen sends, and the heading tells the status.
 * Reading with hear empties the record, so an expectation covers what was sent since the last
 * reading and the order of the calls matters.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { DeviceItem } from "@/nodes/types";
import { getDeviceById } from "@/state/devices/selectors";
import * as actions from "@/state/install-trv/actions";
import { valves } from "@/state/install-trv/journey";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { PairingWithHub } from "./pairing-with-hub";

const VALVE = "study-valve";

/** What the journey has heard since it was last asked. */
let sent: [event: string, payload?: object][];
/**
 * Payloads are dropped here; a test that needs one reads sent itself.
 */
const hear = () => sent.splice(0).map(([event]) => event);

let store: TestStore;
const tell = (action: Parameters<TestStore["dispatch"]>[0]) => act(() => store.dispatch(action));
const find = (valve: Partial<DeviceItem> = {}) => {
  // Fields given in valve replace the stored ones, so { id: "lost" } makes a copy of the study
  // valve under an id that the home doesn't have.
  const device = { ...getDeviceById(store.getState(), { id: VALVE }), ...valve } as DeviceItem;
  tell(actions.setDiscoveredDevices({ devices: [device] }));
};
/**
 * The async form also lets promises settle between timers, and act has React render before the
 * next line reads the screen.
 */
const wait = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const title = () => screen.getByRole("heading").textContent;
const getButtons = () => screen.getAllByRole("button").map((button) => button.textContent);

beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  sent = [];
  vi.spyOn(valves, "send").mockImplementation((...words) => void sent.push(words));
  // Has to come before render, or timers that the screen starts on mounting would run on the real
  // clock.
  vi.useFakeTimers();
  render(
    <Provider store={store}>
      <PairingWithHub />
    </Provider>,
  );
});
afterEach(() => void vi.useRealTimers());

it("leads on once a valve was found and has its control", () => {
  expect([title(), hear()]).toEqual(["Pairing Radiator Valve with Hub", ["START_DISCOVERY"]]);
  find();
  expect([title(), hear()]).toEqual(["Pairing Radiator Valve with Hub", ["STOP_DISCOVERY", "CONTINUE"]]);
  tell(actions.startSearchTrvControl());
  tell(actions.hasFoundAllTRVControls());
  expect(sent).toEqual([["DISCOVERY_COMPLETE", { deviceIds: [VALVE] }]]);
  expect([title(), getButtons()]).toEqual(["Successfully paired", ["", "Next"]]);
});

it("gives up after three minutes, or when the hub refuses, and tries again from the start", async () => {
  // 179 seconds are still within the three minutes; the two that follow make 181, just past them.
  await wait(179);
  expect(hear()).toEqual(["START_DISCOVERY"]);
  await wait(2);
  expect([title(), hear()]).toEqual(["Pairing didn’t work", ["STOP_DISCOVERY"]]);
  press("Try again");
  const [[event, answers] = []] = sent.splice(0);
  expect([title(), event]).toEqual(["Pairing Radiator Valve with Hub", "START_DISCOVERY"]);
  await wait(1);
  // START_DISCOVERY carries a reject callback in its payload, and calling it is how a refusal
  // reaches the screen.
  act(() => (answers as { reject: () => void }).reject());
  expect([title(), hear()]).toEqual(["Pairing didn’t work", ["STOP_DISCOVERY"]]);
});

it.each([
  ["only for the control of a valve that the home has", {}, ["CONTINUE"]],
  ["for a valve that the home has lost", { id: "lost" }, ["START_DISCOVERY"]],
])("looks again %s", async (_, valve, words) => {
  find(valve);
  tell(actions.startSearchTrvControl());
  await wait(181);
  hear();
  press("Try again");
  expect(hear()).toEqual(words);
});

it("counts a control that is found after all", async () => {
  find();
  tell(actions.startSearchTrvControl());
  await wait(181);
  expect(title()).toBe("Pairing didn’t work");
  // The control turns up after 181 seconds, with the error already showing, and still leads to
  // success.
  tell(actions.hasFoundAllTRVControls());
  expect([title(), hear().at(-1)]).toEqual(["Successfully paired", "DISCOVERY_COMPLETE"]);
});
